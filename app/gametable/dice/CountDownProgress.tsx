/*
 * Turns the clock values in the store into one timer ring and its sounds. `timesOf` derives the
 * times, `showsExtraTime` selects the turn's ring or the extra-time ring, and both rings receive
 * the same `onUpdate`, which starts and stops the sounds by the seconds left. The `sounds` record
 * remembers between updates what has been started.
 */
import { SoundController, SoundType } from '@app/assets/SoundController';
import { Logger } from '@app/connection/battleLog';
import { useShallowSelector } from '@app/store/rootStore';
import type { GameTableState } from '@app/store/table/types';
import { DEFAULT_LOBBY_THEME } from '@app/ui/theme';
import { useEffect, useRef, useState } from 'react';
import { gameTableProfileViewType, type QuadrantNumber } from '../player/quadrantLayout';
import { extraTimeEndOf, isGamePaused } from '../player/serverVariables';
import { ProfileTimerView } from './ProfileTimerView';

/**
 * Also used when the configured value is 0, because the fallback is made with `||`.
 */
const DEFAULT_WARNING_SECONDS = 4;
const { colors, extra_time } = DEFAULT_LOBBY_THEME.gameTable.countdown_timer;

/**
 * Returns a flat object of plain values, so the shallow comparison can skip a render when none of
 * them has changed.
 */
function timesOf(table: GameTableState) {
  const { turnInfo, gameState, gameConfig } = table;
  const { totalExtraTime, extraTimeStartTime } = gameState.servVars ?? {};
  // Times are in milliseconds: a `serverTS` of 1,000,000 and a `turnTime` of 9,000 end the turn at
  // 1,009,000. If both are missing the end is 0, which hides the ring. A missing
  // `extraTimeStartTime` becomes NaN, which isn't below 0, so it doesn't count as stopped.
  return {
    totalTurnTime: turnInfo.totalTurnTime ?? 0,
    turnEndTs: (turnInfo.serverTS ?? 0) + (turnInfo.turnTime ?? 0),
    isInExtraTime: isGamePaused(table),
    totalExtraTime: Number(totalExtraTime) || 0,
    isExtraTimeStopped: Number(extraTimeStartTime) < 0,
    extraEndTs: extraTimeEndOf(table) ?? 0,
    warning: gameConfig.timerEndWarning || DEFAULT_WARNING_SECONDS,
  };
}

interface Props {
  userHome: QuadrantNumber;
  isPlaying: boolean;
}

/**
 * Ring around the dice that shows the time left in a turn, with its warning sounds. When the turn's
 * time is over, the player's extra time starts, and the game clock pauses until the player has
 * moved or the extra time is over, too.
 */
export function CountDownProgress({ userHome, isPlaying }: Props) {
  const times = useShallowSelector(({ gameTable }) => timesOf(gameTable));
  const { totalTurnTime, turnEndTs, isInExtraTime, warning } = times;
  // Stays true after the extra time, so that the stopped ring remains until the turn ends.
  const [showsExtraTime, setShowsExtraTime] = useState(isInExtraTime);
  const sounds = useRef({ isWarning: false, hasPlayedExtraTime: false }).current;

  useEffect(() => {
    Logger.write('DICE_DEBUG TURN TIMER STARTED');
    // Both sounds belong to this turn and could otherwise go on after the ring has gone.
    return () => {
      Logger.write('TURN TIMER ENDED');
      SoundController.getInstance().stopSound(SoundType.TIMER_END);
      SoundController.getInstance().stopSound(SoundType.EXTRA_TIME);
    };
  }, []);

  useEffect(() => {
    if (isInExtraTime) {
      // Nothing here sets it back to false, so the turn's ring returns only with a new mount.
      setShowsExtraTime(true);
    } else {
      // Lets the sound play again if another extra time begins during the same mount.
      sounds.hasPlayedExtraTime = false;
    }
  }, [isInExtraTime, sounds]);

  const onUpdate = (secondsLeft: number) => {
    const player = SoundController.getInstance();
    // `isWarning` stays set until the callback clears it, so repeated updates with the same second
    // don't start the sound twice.
    if (secondsLeft === warning && !isInExtraTime && !sounds.isWarning) {
      sounds.isWarning = true;
      player.playSound(SoundType.TIMER_END, false, () => {
        sounds.isWarning = false;
      });
    }
    if (secondsLeft === 0) {
      player.stopSound(SoundType.TIMER_END);
      if (sounds.hasPlayedExtraTime) {
        player.stopSound(SoundType.EXTRA_TIME);
      }
    }
    // Runs on the first update within the extra time. The flag then keeps later updates from
    // restarting the sound.
    if (isInExtraTime && !sounds.hasPlayedExtraTime) {
      sounds.hasPlayedExtraTime = true;
      player.playSound(SoundType.EXTRA_TIME);
    }
  };

  const ring = {
    size: gameTableProfileViewType[userHome].progressContainer / 2,
    isHome: userHome === 1,
    onUpdate,
  };
  // The `key` makes React mount a new timer view instead of reusing the turn's, so no state is
  // carried over.
  if (showsExtraTime) {
    return (
      <ProfileTimerView
        key="extra"
        {...ring}
        timerEndTS={times.extraEndTs}
        totalTurnTime={times.totalExtraTime}
        colors={extra_time}
        isPlaying={isPlaying && !times.isExtraTimeStopped}
      />
    );
  }
  if (!turnEndTs || !totalTurnTime) {
    return null;
  }
  // `colorsTime` is in seconds: a turn of 15,000 ms with a warning of 4 gives [15, 4].
  return (
    <ProfileTimerView
      {...ring}
      timerEndTS={turnEndTs}
      totalTurnTime={totalTurnTime}
      colors={colors}
      colorsTime={[totalTurnTime / 1000, warning]}
      isPlaying={isPlaying}
    />
  );
}
