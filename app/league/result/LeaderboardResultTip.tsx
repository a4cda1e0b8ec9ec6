/*
 * Shows a tip on the league result screen: an icon beside a sentence that tells the player how
 * many games count toward the leaderboard rank. The number comes in as totalMatches and is put
 * into the text unchanged.
 */
import { lobbyImages } from '@app/assets/images';
import { Image } from '@app/ui/Image';
import { Row } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { StyleSheet, View } from 'react-native';

export const LeaderboardResultTip = ({ totalMatches }: { totalMatches: number }) => (
  <View style={styles.line}>
    <Row gap={normalize(8)} contentGravity="center">
      <Image
        source={lobbyImages.popupTip}
        tintColor={COLORS.White}
        width={normalize(20)}
        height={normalize(20)}
      />
      <Text style={styles.text}>
        {`Best score across ${totalMatches} games will decide your leaderboard rank`}
      </Text>
    </Row>
  </View>
);

/**
 * The line is positioned absolutely, so it takes no space in its parent's layout, and left and
 * right of 0 let alignItems center it across the full width.
 */
const styles = StyleSheet.create({
  line: { position: 'absolute', top: normalize(380), left: 0, right: 0, alignItems: 'center' },
  text: { maxWidth: normalize(190) },
});
