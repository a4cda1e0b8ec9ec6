import { type DataOf, updateDialogState } from '@platform/core/actions/dialog';
import { ERROR_CODE, PlatformModalType } from '@platform/core/constants';
import { KivoraPlatform } from '@platform/core/registry';
import { dispatchAction } from '@platform/core/store';

type LockedModalData = DataOf<'LOCKED_MODAL'>;
type LockedAccountTexts = Partial<LockedModalData> & { cashAppLink?: string };

/** Texts for locked and deleted accounts, from the settings of the free app. */
interface LockedAccountConfig {
  accountDeletedModal?: LockedAccountTexts;
  loginBlockModal?: LockedAccountTexts;
}

/** Returns whether the error code means that the account is locked or deleted. */
export const isLockedAccountCode = (code?: number | string): boolean => Number(code) in ERROR_CODE;

/**
 * If the account is locked or deleted, opens a dialog that says so. Returns whether it has opened.
 */
export function showLockedModal({ code, message }: { code?: number | string; message: string }) {
  if (!isLockedAccountCode(code)) {
    return false;
  }
  const isDeleted = Number(code) === ERROR_CODE.accDeleted;
  const defaultText = isDeleted
    ? 'This account was deleted and can no longer sign in.'
    : `Your login is locked. Please write to ${KivoraPlatform.getSupportEmail()}.`;
  const config: LockedAccountConfig = KivoraPlatform.getFreeAppConfig() ?? {};
  const { cashAppLink = '', ...texts } =
    (isDeleted ? config.accountDeletedModal : config.loginBlockModal) ?? {};
  const hasTexts = Boolean(texts.title || texts.desc);
  const data: LockedModalData = {
    ...texts,
    desc: texts.desc || message || defaultText,
    link: cashAppLink,
    source: 'Login',
    // The player can close the dialog to try another phone number, unless the account is locked and
    // there are configured texts for that.
    closable: isDeleted || !hasTexts,
  };
  dispatchAction(updateDialogState({ type: PlatformModalType.LOCKED_MODAL, data }));
  return true;
}
