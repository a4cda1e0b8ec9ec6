import { NETWORK_TOAST, TOAST } from '../vocabulary';
import { GameTableToast, useTableToast } from './GameTableToast';
import { GameTableToolTips } from './GameTableToolTips';
import { NetworkToast } from './NetworkToast';
import { useNetworkToast } from './useNetworkToast';

/**
 * Short messages to the player. The most important one hides the others: first a lost connection,
 * then toasts, then tooltips.
 */
export function TableNotices({ hasToolTips }: { hasToolTips: boolean }) {
  const toast = useTableToast();
  const networkToast = useNetworkToast();
  const isConnectionLost = networkToast === NETWORK_TOAST.NO_INTERNET;
  return (
    <>
      {hasToolTips && <GameTableToolTips isHidden={isConnectionLost || toast !== TOAST.NONE} />}
      <GameTableToast type={isConnectionLost ? TOAST.NONE : toast} />
      <NetworkToast type={networkToast} />
    </>
  );
}
