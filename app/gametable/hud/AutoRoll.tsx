/*
 * Draws the switch from the stored `autoRoll` value and writes taps back through
 * `gameTableVariables`. The component keeps no state of its own, so the picture follows whatever
 * `useStored` returns. Each tap is also reported to analytics and to the battle log, and switching
 * on emits an event on the UI bus as well.
 */
import { AUTO_ROLL } from '@app/assets/images';
import { mixpanelEvent } from '@app/config/analytics';
import { Logger } from '@app/connection/battleLog';
import { useStored } from '@app/store/storedValue';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { autoRoll } from '@app/store/table/tableSettings';
import { Image } from '@app/ui/Image';
import { TouchableView } from '@app/ui/TouchableView';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { normalize } from '@platform/core/screen';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { MixpanelEvents } from '../events';
import { LOGS_TYPE } from '../vocabulary';

/** Switch that makes the home player's dice roll automatically. */
export function AutoRoll() {
  const isOn = useStored(autoRoll);
  useEffect(() => {
    // The empty dependency list ties this to mounting, so the log has a starting value to compare
    // with the taps that follow.
    Logger.write(LOGS_TYPE.AUTO_ROLL, 'INITIAL_CONFIG', gameTableVariables.AutoRoll);
  }, []);

  const onAutoRollButton = () => {
    const state = !isOn;
    // Not awaited: the event and the reports below go out without waiting for the save.
    void gameTableVariables.AutoRollSetAsync(state);
    if (state) {
      uiEventEmitter.emit(EM_UI_EVENTS.GAME_TABLE.AUTO_ROLL_ENABLED);
    }
    mixpanelEvent(MixpanelEvents.AUTO_ROLL_TOGGLED, { state });
    Logger.write(LOGS_TYPE.AUTO_ROLL, 'AUTO_ROLL_TAPPED', 'NEW_VALUE', state);
  };

  // These are plain variables without a subscription, so a changed board position moves the switch
  // at its next render, not at once.
  const { GameBoardTop, GameBoardHeight } = gameTableVariables;
  return (
    <TouchableView
      accessibilityLabel="Auto roll"
      accessibilityRole="switch"
      aria-checked={isOn}
      hitSlop={normalize(12)}
      onPress={onAutoRollButton}
      style={[styles.toggle, { top: GameBoardTop + GameBoardHeight - normalize(48) }]}
    >
      <Image source={isOn ? AUTO_ROLL.ON : AUTO_ROLL.OFF} style={styles.picture} />
    </TouchableView>
  );
}

const styles = StyleSheet.create({
  toggle: { position: 'absolute', alignSelf: 'center', zIndex: 15 },
  picture: { width: normalize(64), height: normalize(20, 'height') },
});
