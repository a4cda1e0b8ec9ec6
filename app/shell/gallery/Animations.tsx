/*
 * Plays every animation of the two collections side by side, under a heading for each collection.
 * The samples are generated from the entries of the collections, so an animation added to one of
 * them appears here without a change to this code.
 */
import { leaderboardLottie, lottieUrl } from '@app/assets/animations';
import { LottieView } from '@app/ui/LottieView';
import { PALETTE } from '@device/views/palette';
import { StyleSheet, View } from 'react-native';
import { Heading, Sample } from './Sample';

/**
 * The keys serve as headings and as React keys, so they must differ.
 */
const SETS = { 'Lobby and table': lottieUrl, Leagues: leaderboardLottie };

export function Animations() {
  return Object.entries(SETS).map(([title, set]) => (
    <View key={title}>
      <Heading text={title} />
      <View style={styles.row}>
        {Object.entries(set).map(([name, document]) => (
          <Sample key={name} name={name}>
            <LottieView source={document} style={styles.animation} />
          </Sample>
        ))}
      </View>
    </View>
  ));
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  animation: { width: 100, height: 100, backgroundColor: PALETTE.panel },
});
