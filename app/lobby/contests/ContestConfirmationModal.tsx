/*
 * Chooses what a player sees before joining a contest, from the battle in the store and the state
 * that `useContest` reports. A contest that is over leads to `PastContest`, and one that isn't
 * known yet to a placeholder. An open one gets the instant or the pooling confirmation, with the
 * WhatsApp checkbox below. If there is no such contest, the dialog closes itself.
 */
import { kindOf } from '@app/battles/cards/battleState';
import { mixpanelEvent } from '@app/config/analytics';
import type { LobbyDialogProps } from '@app/store/dialogs';
import { useAppSelector, useShallowSelector } from '@app/store/rootStore';
import { SheetClose } from '@app/ui/dialogs/SheetClose';
import { sheetEdge } from '@app/ui/dialogs/sheetEdge';
import { ModalView } from '@app/ui/ModalView';
import { DEFAULT_GAME_TABLE_THEME } from '@app/ui/theme';
import { TapBlocker } from '@device/dialogs/TapBlocker';
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { LoadingPlaceholder } from '@platform/ui/LoadingPlaceholder';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import { MixpanelEvents } from '../events';
import { CommsCheckbox } from './CommsCheckbox';
import { InstantConfirmation } from './InstantConfirmation';
import { PastContest } from './PastContest';
import { PoolingConfirmation } from './PoolingConfirmation';
import { useContest } from './useContest';

/**
 * Asks the player to confirm before joining a contest. With `isIntro`, also introduces instant
 * matches.
 */
export default function ContestConfirmationModal({
  info: { battleId, source, isIntro = false },
  onClose,
}: LobbyDialogProps<'CONTEST_CONFIRMATION'>) {
  // Undefined until the store holds this battle, hence the checks for a missing tile below.
  const tile = useAppSelector(({ cashGame }) => cashGame.battles[battleId]);
  const contest = useContest(battleId);
  const { isInstant } = useShallowSelector((state) => kindOf(state, battleId));
  const isSomebodyWaiting = useAppSelector(({ cashGame }) =>
    Boolean(cashGame.battlesStatus[battleId]?.value),
  );
  // During an introduction this stays false, even if somebody is waiting.
  const isInstantMatchAvailable = !isIntro && isSomebodyWaiting;
  const isLoading = !tile;

  // Closing happens in an effect because `onClose` may change state elsewhere, which React doesn't
  // allow during rendering.
  useEffect(() => {
    if (contest === 'none') {
      onClose();
    }
  }, [contest, onClose]);

  // As an effect event it reads the current `battleId` and `source`, without a change of either
  // sending the event again.
  const trackShown = useEffectEvent((details: object) =>
    mixpanelEvent(MixpanelEvents.CONTEST_CONFIRMATION_MODAL_SHOWN, {
      battleId,
      source,
      ...details,
    }),
  );
  // Reports once the tile is there, and again if one of the three flags changes while the dialog
  // is open.
  useEffect(() => {
    if (!isLoading) {
      trackShown({ isInstant, isInstantMatchAvailable, isIntro });
    }
  }, [isLoading, isInstant, isInstantMatchAvailable, isIntro]);

  // Comes before the check for the tile, so a contest that is over gets its message even if the
  // store has no tile for it.
  if (contest === 'over') {
    return <PastContest onClose={onClose} />;
  }
  // Also covers 'none', for the moment until the effect above has closed the dialog.
  if (!tile || contest !== 'open') {
    return <LoadingPlaceholder />;
  }
  return (
    <ModalView
      backdropColor={PALETTE.background}
      backdropOpacity={0.92}
      containerStyle={styles.sheet}
    >
      <SheetClose onPress={onClose} />
      {isInstant ? (
        <InstantConfirmation
          tile={tile}
          isIntro={isIntro}
          isMatchAvailable={isInstantMatchAvailable}
        />
      ) : (
        <PoolingConfirmation tile={tile} />
      )}
      <CommsCheckbox />
      {isIntro && <TapBlocker blocks="earlyTaps" />}
    </ModalView>
  );
}

const styles = StyleSheet.create({
  sheet: {
    ...sheetEdge,
    alignItems: 'center',
    paddingTop: normalize(32),
    paddingHorizontal: normalize(24),
    paddingBottom: normalize(12),
    backgroundColor: DEFAULT_GAME_TABLE_THEME.bottomUpModal.bg,
  },
});
