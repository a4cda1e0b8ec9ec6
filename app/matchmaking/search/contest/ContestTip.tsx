/*
 * Cycles through a fixed list of messages, one every five seconds, for as long as it is mounted.
 */
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { useEffect, useState } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

const TIPS = [
  'Zorvak ka dhurandar banne ke liye taiyaar?',
  'Zorvak mein jeeto damdaar prize money',
  'Inviting players from every corner of India',
  'Do not leave this screen, game starts soon',
  'Players won over ₹20L in Rara Zorvak',
] as const;
const TIP_MS = 5000;

interface Props {
  fontSize?: number;
  color?: string;
  style?: StyleProp<TextStyle>;
}

/**
 * A `style` from the caller replaces the default as a whole, including its top margin.
 */
export function ContestTip({
  fontSize = 14,
  color = COLORS.White5,
  style = { marginTop: normalize(8) },
}: Props) {
  const [index, setIndex] = useState(0);
  // The updater receives the current index, so one interval serves all changes. Reading `index`
  // here directly would keep it at 0 and stop at the second tip.
  useEffect(() => {
    const timer = setInterval(() => setIndex((shown) => (shown + 1) % TIPS.length), TIP_MS);
    return () => clearInterval(timer);
  }, []);
  return (
    <Text fontSize={fontSize} color={color} textAlign="center" style={style}>
      {TIPS[index]}
    </Text>
  );
}
