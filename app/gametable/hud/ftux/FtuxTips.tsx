/*
 * Steps through a list of tips with one timer per tip and draws the current one in the home
 * player's colour. The index is the only state: each timeout raises it, which selects the next tip
 * and starts the next timer. Once the index has passed the end of the list, there is no tip and no
 * further timer.
 */
import { HOME_COLOUR } from '@app/protocol/table/vocabulary';
import { useShallowSelector } from '@app/store/rootStore';
import { CustomReplaceText } from '@app/ui/CustomReplaceText';
import { normalize } from '@platform/core/screen';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FlipInXDown, FlipOutXUp } from 'react-native-reanimated';
import { getColorFromPlayerCode } from '../../player/colours';
import { HOME_COLOR_DESCRIPTION } from '../../vocabulary';

/** Shows the server's tips one after the other during the countdown before the game. */
export function FtuxTips() {
  const { tips, homeColor } = useShallowSelector(({ gameTable }) => ({
    tips: gameTable.gameConfig.initGameTipsInfo,
    homeColor: gameTable.homeColor,
  }));
  const [index, setIndex] = useState(0);
  const tip = tips?.[index];
  useEffect(() => {
    // A tip without a duration, or with 0, stays and ends the sequence. With durations of 2000 and
    // 3000, the index becomes 1 after 2 s and 2 after 5 s, where a list of two tips has no entry.
    if (tip?.duration) {
      const next = setTimeout(() => setIndex(index + 1), tip.duration);
      return () => clearTimeout(next);
    }
  }, [tip, index]);
  if (!tips?.length || !homeColor) {
    return null;
  }
  // The name selects the description that replaces `{{color}}` in the tip. `replace` with a string
  // changes only the first occurrence.
  const name = HOME_COLOUR[homeColor] as keyof typeof HOME_COLOR_DESCRIPTION;
  const color = getColorFromPlayerCode(homeColor);
  // The index is the key, so each tip is a new view: the old one flips out while the next flips
  // in.
  return (
    <View style={styles.place}>
      {tip?.text ? (
        <Animated.View key={index} entering={FlipInXDown} exiting={FlipOutXUp} style={styles.row}>
          <CustomReplaceText
            containerStyle={styles.text}
            parentStyle={{ ...styles.large, color }}
            replaceWithStyle={{ ...styles.small, color }}
          >
            {tip.text.replace('{{color}}', HOME_COLOR_DESCRIPTION[name])}
          </CustomReplaceText>
        </Animated.View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  // Keeps its height after the last tip, so that the countdown below doesn't move up.
  place: { width: '100%', minHeight: normalize(27), marginBottom: normalize(12) },
  row: { width: '100%' },
  text: { textAlign: 'center' },
  large: { fontSize: normalize(18), fontWeight: '600' },
  small: { fontSize: normalize(12), fontWeight: '600' },
});
