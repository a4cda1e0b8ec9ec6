import leaderboardIdentity from '@app/assets/animations/leaderboardIdentity.json';
import { trackInBothServices } from '@app/config/analytics';
import { ROUTE_NAMES } from '@app/config/routes';
import { ConfigUtils } from '@app/store/ConfigUtils';
import { Image } from '@app/ui/Image';
import { LottieView } from '@app/ui/LottieView';
import { Column, Row } from '@app/ui/layout';
import { Glint } from '@app/ui/ShimmerView';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { BackButton } from '../BackButton';
import { RulesAndTerms } from './RulesAndTerms';
import { ScrollContainer } from './ScrollContainer';

/** Screen that explains leagues, with their features, videos and rules. */
export default function LBHowToPlay() {
  const {
    title1,
    title2,
    features = [],
  } = ConfigUtils.getLeaderboardConfig().leaderboardFtux ?? {};

  useEffect(() => {
    trackInBothServices('LEADERBOARD_HOW_TO_PLAY_SHOWN');
  }, []);

  return (
    <View style={styles.screen}>
      <BackButton backgroundColor={`${PALETTE.background}E6`} />
      <ScrollContainer contentContainerStyle={styles.content}>
        <Column gravity="center">
          <LottieView source={leaderboardIdentity} autoPlay loop={false} style={styles.identity} />
          <NewLaunchTag />
          <View style={styles.titles}>
            {title1 ? (
              <Text fontSize={24} weight="medium" textAlign="center" style={styles.shadowed}>
                {title1}
              </Text>
            ) : null}
            {title2 ? (
              <Text
                fontSize={28}
                weight="bold"
                textAlign="center"
                color={COLORS.Yellow3}
                style={styles.shadowed}
              >
                {title2}
              </Text>
            ) : null}
          </View>
          <Row fillWidth style={styles.features}>
            {features.map(({ imageUrl, title, text }) => (
              <Column key={title} gravity="center">
                <Image source={{ uri: imageUrl }} width={normalize(38)} height={normalize(38)} />
                <Text weight="bold" color={COLORS.Yellow3} style={styles.featureTitle}>
                  {title}
                </Text>
                <Text>{text}</Text>
              </Column>
            ))}
          </Row>
          <RulesAndTerms screen={ROUTE_NAMES.LeaderboardHowToPlay} />
        </Column>
      </ScrollContainer>
    </View>
  );
}

function NewLaunchTag() {
  return (
    <View style={styles.tag}>
      <Text weight="semibold">New Launch</Text>
      <Glint />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: PALETTE.background },
  content: { paddingHorizontal: normalize(16), paddingVertical: normalize(16) },
  identity: { width: normalize(184), height: normalize(184) },
  tag: {
    position: 'absolute',
    top: normalize(4),
    paddingHorizontal: normalize(12),
    paddingVertical: normalize(2),
    borderRadius: normalize(12),
    backgroundColor: COLORS.Green4,
    overflow: 'hidden',
  },
  titles: { marginTop: -normalize(24) },
  shadowed: {
    textShadowColor: COLORS.Black,
    textShadowOffset: { width: 2, height: 2 },
    textShadowRadius: 1,
  },
  features: { marginTop: normalize(16), marginBottom: normalize(24) },
  featureTitle: { marginTop: normalize(8) },
});
