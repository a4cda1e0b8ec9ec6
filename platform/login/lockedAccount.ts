import { type DataOf, updateDialogState } from '@platform/core/actions/dialog';
import { ERROR_CODE, PlatformModalType } from '@platform/core/constants';
import { KivoraPlatform } from '@platform/core/registry';
import { dispatchAction } from '@platform/core/store';

type LockedModalData = DataOf<'LOCKED_MODAL'>;
type LockedAccountTexts = Partial<LockedModalData> & { cashAppLink?: string };

/** What the configuration of the free build says about such accounts. */
interface LockedAccountConfig {
  accountDeletedModal?: LockedAccountTexts;
  loginBlockModal?: LockedAccountTexts;
}

/** The refusal is about the account itself. */
export const isAboutAccount = (code?: number | string): boolean => Number(code) in ERROR_CODE;

/** Says so in a dialog, if that is the reason; answers whether it is. */
export function showLockedModal({ code, message }: { code?: number | string; message: string }) {
  if (!isAboutAccount(code)) {
    return false;
  }
  const isDeleted = Number(code) === ERROR_CODE.accDeleted;
  const ownWords = isDeleted
    ? 'This account was deleted and can no longer sign in.'
    : `Your login is locked. Please write to ${KivoraPlatform.getSupportEmail()}.`;
  const config: LockedAccountConfig = KivoraPlatform.getFreeAppConfig() ?? {};
  const { cashAppLink = '', ...texts } =
    (isDeleted ? config.accountDeletedModal : config.loginBlockModal) ?? {};
  const hasTexts = Boolean(texts.title || texts.desc);
  const data: LockedModalData = {
    ...texts,
    desc: texts.desc || message || ownWords,
    link: cashAppLink,
    source: 'Login',
    // Where all it has to say is the server's message, another number may be tried.
    closable: isDeleted || !hasTexts,
  };
  dispatchAction(updateDialogState({ type: PlatformModalType.LOCKED_MODAL, data }));
  return true;
}
