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

/** Answers whether the refusal is about the account itself, in which case a dialog says so. */
export function showLockedModal({ code, message }: { code?: number | string; message: string }) {
  const isDeleted = Number(code) === ERROR_CODE.accDeleted;
  if (!isDeleted && Number(code) !== ERROR_CODE.loginLocked) {
    return false;
  }
  const config: LockedAccountConfig = KivoraPlatform.getFreeAppConfig() ?? {};
  const { cashAppLink = '', ...texts } =
    (isDeleted ? config.accountDeletedModal : config.loginBlockModal) ?? {};
  const hasTexts = Boolean(texts.title || texts.desc);
  const data: LockedModalData = {
    ...texts,
    desc: texts.desc || message,
    link: cashAppLink,
    source: 'Login',
    // Where all it has to say is the server's message, another number may be tried.
    closable: isDeleted || !hasTexts,
  };
  dispatchAction(updateDialogState({ type: PlatformModalType.LOCKED_MODAL, data }));
  return true;
}
