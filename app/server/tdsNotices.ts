/**
 * Notices about TDS, the tax on winnings. The tax of a year is deducted at the end of the financial
 * year, and games are paused during that time.
 */

import { trackInBothServices } from '@app/config/analytics';
import { type WalletTdsConfig, walletTdsDefaults } from '@app/config/defaults/tdsConfig';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { updateDialogAction } from '@app/store/dialogs';
import { getConfig, remoteConfigConstants } from '@platform/config/remoteConfig';
import { updateDialogState } from '@platform/core/actions/dialog';
import { PlatformModalType } from '@platform/core/constants';
import { AsyncStorageProvider } from '@platform/core/preferences';
import { dispatchAction } from '@platform/core/store';
import { cleanAndResetToHome } from './closeSearchScreen';

const DAY_MS = 86_400_000;

interface TdsData {
  isDeducted?: boolean;
  nextYearStartBalance?: number;
}

type LobbyNotices = Partial<Pick<WalletTdsConfig, 'lobbyModal'>>;

/**
 * Returns whether the lobby should show a notice now. Before the deduction it appears at most once in
 * `interval` days, and after the deduction or a refund only once. The caller has to save the time of
 * each notice.
 */
export async function showTDSNoticeOnLobby(
  tds: TdsData | undefined,
  refundData: { refund?: number } | undefined,
  { lobbyModal }: LobbyNotices,
): Promise<boolean> {
  const [lastPostNotice, lastNotice] = await Promise.all([
    AsyncStorageProvider.getLastTDSPostNoticeTime(),
    AsyncStorageProvider.getLastTDSNoticeTime(),
  ]);
  const isSettled = tds?.isDeducted === true || refundData !== undefined;
  const { interval, pre, post, refund } = lobbyModal ?? {};
  const hasIntervalPassed =
    !lastNotice || Boolean(interval && Date.now() - lastNotice >= interval * DAY_MS);
  if (isSettled ? lastPostNotice : !hasIntervalPassed) {
    return false;
  }
  return Boolean(
    (tds?.isDeducted && tds.nextYearStartBalance && post?.shouldShow) ||
      (tds && !tds.isDeducted && pre?.shouldShow) ||
      (refundData?.refund && refund?.shouldShow),
  );
}

/** Opens the dialog that says that games are paused during the deduction. */
export function showTDSBlockModal(resetToHome = false): void {
  if (resetToHome) {
    updateDialogAction(MODAL_TYPE.NONE, {});
    cleanAndResetToHome();
  }
  const { gameBlockModal = walletTdsDefaults.gameBlockModal } = getConfig<WalletTdsConfig>(
    remoteConfigConstants.WALLET_TDS_CONFIG,
  );
  const { description, shouldShow: _, ...content } = gameBlockModal;
  dispatchAction(
    updateDialogState({
      type: PlatformModalType.TDS_BLOCK_MODAL,
      data: {
        ...content,
        descriptionList: description,
        initCall: () => {
          trackInBothServices('GAME_BLOCK_MODAL_SHOWN');
        },
      },
    }),
  );
}
