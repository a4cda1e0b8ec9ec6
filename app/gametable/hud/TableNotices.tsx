import { NETWORK_TOAST, TOAST } from '../vocabulary';
import { GameTableToast, useTableToast } from './GameTableToast';
import { GameTableToolTips } from './GameTableToolTips';
import { NetworkToast } from './NetworkToast';
import { useNetworkToast } from './useNetworkToast';

/** All that speaks to the player for a moment. Only the most important is heard. */
export function TableNotices({ hasToolTips }: { hasToolTips: boolean }) {
  const toast = useTableToast();
  const networkToast = useNetworkToast();
  const isLineLost = networkToast === NETWORK_TOAST.NO_INTERNET;
  return (
    <>
      {hasToolTips && <GameTableToolTips isHeldBack={isLineLost || toast !== TOAST.NONE} />}
      <GameTableToast type={isLineLost ? TOAST.NONE : toast} />
      <NetworkToast type={networkToast} />
    </>
  );
}
