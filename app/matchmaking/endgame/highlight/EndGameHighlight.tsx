import { mixpanelEvent } from '@app/config/analytics';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { MixpanelEvents } from '../../events';
import { EndGameHighlightType, FAIR_PLAY_STATUS } from '../../vocabulary';
import type { FairPlayStatus } from '../endGameConfig';
import { EndGameGratification } from './EndGameGratification';
import { EndGameLoader } from './EndGameLoader';
import { FairplayVerification } from './FairplayVerification';

interface Props {
  resultType: number;
  /** Points for winning, or a negative number as the penalty for leaving. */
  bonusPoints: number;
  /** The player has forfeited a league game, and the result has not arrived yet. */
  awaitingResult: boolean;
  fairplayStatus: FairPlayStatus;
  showGratification: boolean;
}

/** Overlay on the table after the last move: a loader, the fair play check or the celebration. */
export function EndGameHighlight(props: Props) {
  const { awaitingResult, fairplayStatus, showGratification } = props;
  useEffect(() => {
    const status = { showGratification, fairplayStatus, awaitingResult };
    mixpanelEvent(MixpanelEvents.ENDGAME_HIGHLIGHT_STATUS, status);
  }, [showGratification, fairplayStatus, awaitingResult]);

  const content = contentFor(props);
  return content ? (
    <View style={styles.veil}>
      <Animated.View entering={FadeIn.duration(500)} key={content.type} style={styles.content}>
        {content.view}
      </Animated.View>
    </View>
  ) : null;
}

function contentFor(props: Props) {
  const { resultType, bonusPoints, awaitingResult, fairplayStatus, showGratification } = props;
  if (showGratification) {
    const result = { resultType, bonusPoints };
    return { type: EndGameHighlightType.GRATIFICATION, view: <EndGameGratification {...result} /> };
  }
  if (fairplayStatus !== FAIR_PLAY_STATUS.NONE) {
    return {
      type: EndGameHighlightType.FAIR_PLAY,
      view: <FairplayVerification fairplayStatus={fairplayStatus} />,
    };
  }
  return awaitingResult
    ? { type: EndGameHighlightType.NORMAL_LOADER, view: <EndGameLoader /> }
    : undefined;
}

const styles = StyleSheet.create({
  veil: {
    ...StyleSheet.absoluteFill,
    zIndex: 150,
    backgroundColor: 'rgba(23, 12, 41, 0.93)',
  },
  content: { flex: 1 },
});
