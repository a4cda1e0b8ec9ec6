import { mixpanelEvent } from '@app/config/analytics';
import { MATCH_MAKING } from '@app/config/texts';
import { SEARCH_STATUS } from '@app/protocol/lobby/vocabulary';
import { useAppSelector } from '@app/store/rootStore';
import { Column, Row } from '@app/ui/layout';
import { SimpleCountDown } from '@app/ui/SimpleCountDown';
import { secondsUntil } from '@app/ui/secondsUntil';
import { Text } from '@app/ui/Text';
import { DEFAULT_LOBBY_THEME } from '@app/ui/theme';
import { useTimedValue } from '@app/ui/useTimedValue';
import { normalize } from '@platform/core/screen';
import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { MixpanelEvents } from '../events';

const { title: titleColor, desc: descColor } = DEFAULT_LOBBY_THEME.lobby.match_making;

interface Props {
  isFreeGame: boolean;
  isLeaving: boolean;
}

/** Shows the state of the search, and a countdown while the server searches. */
export function FooterView({ isFreeGame, isLeaving }: Props) {
  const status = useAppSelector(({ gameSearch }) => gameSearch.status);
  const endTs = useAppSelector(({ gameSearch }) => gameSearch.gameState.endTs);
  const title = {
    fontSize: 20,
    weight: 'semibold',
    color: titleColor,
    textAlign: 'center',
  } as const;
  const content = () => {
    switch (status) {
      case SEARCH_STATUS.IDLE:
        return <Text {...title}>Loading ...</Text>;
      case SEARCH_STATUS.SEARCHING:
        return (
          <BattleFooterTimer
            key={endTs}
            endTs={Number(endTs)}
            isFreeGame={isFreeGame}
            onCounterEnd={() =>
              mixpanelEvent(MixpanelEvents.MATCHMAKING_TIMER_TURNED_ZERO, {
                countdownTime: endTs ? secondsUntil(Number(endTs)) : null,
                endTs,
                status,
              })
            }
          />
        );
      case SEARCH_STATUS.MATCH_FOUND:
      case SEARCH_STATUS.RESUME_GAME:
        return (
          <Text {...title} role="status">
            Match found loading the game...
          </Text>
        );
      default:
        return null;
    }
  };
  return (
    <Column gravity="center" style={styles.footer}>
      {isLeaving ? (
        <Text {...title} role="status">
          Cancelling ...
        </Text>
      ) : (
        content()
      )}
    </Column>
  );
}

interface TimerProps {
  endTs: number;
  isFreeGame: boolean;
  onCounterEnd: () => void;
}

function BattleFooterTimer({ endTs, isFreeGame, onCounterEnd }: TimerProps) {
  const isCounting = useTimedValue(() => secondsUntil(endTs) > 0);
  const wasCounting = useRef(false);
  const notifyEnd = useEffectEvent(onCounterEnd);
  useEffect(() => {
    if (wasCounting.current && !isCounting) {
      notifyEnd();
    }
    wasCounting.current = isCounting;
  }, [isCounting]);
  useEffect(() => {
    const timeLeft = secondsUntil(endTs);
    // Plain battles send this event, too, always with `isInstant: true`.
    mixpanelEvent(MixpanelEvents.CONTEST_SEARCHING_STARTED, { isInstant: true, timeLeft });
  }, [endTs]);
  return (
    <>
      <Row contentGravity="center">
        <Text fontSize={20} weight="semibold" color={titleColor} role="status">
          {MATCH_MAKING.searching.title}
        </Text>
        {isCounting && (
          <View style={styles.countdown}>
            <SimpleCountDown
              endTime={endTs}
              prefix=" "
              fontSize={20}
              fontWeight="semibold"
              timerColor="#3BE2A0"
            />
          </View>
        )}
      </Row>
      {!isFreeGame && (
        <Text fontSize={12} textAlign="center" color={descColor} style={styles.warning}>
          {MATCH_MAKING.searching.desc}
        </Text>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  // Has a minimum height, so that the title stays in its place when a text appears below it.
  footer: {
    minHeight: normalize(170),
    paddingTop: normalize(46),
    paddingHorizontal: normalize(48),
  },
  countdown: { minWidth: normalize(100) },
  warning: { marginTop: normalize(12) },
});
