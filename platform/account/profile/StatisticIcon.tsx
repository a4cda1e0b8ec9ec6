/*
 * Draws a statistic's icon on a round disc. The table `ICONS` fixes symbol and colours for each
 * kind, and its keys form the type that callers may use.
 */
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { LineIcon, type LineIconName } from '@platform/ui/LineIcon';
import { StyleSheet, View } from 'react-native';

const PALE = { ground: '#EEE5F4', color: PALETTE.brand };
const DARK = { ground: PALETTE.panelLight, color: PALETTE.gold };

/** Icons of the statistics, each on a disc with the colour `ground`. */
const ICONS = {
  GAMES: { name: 'device-gamepad', ...PALE },
  WINNING: { name: 'crown', isFilled: true, ...DARK },
  COUPON: { name: 'ticket', ...PALE },
  LEADERBOARD: { name: 'chart-bar', ...PALE },
  REFERRAL: { name: 'users', ...PALE },
  REWARD: { name: 'award', ...PALE },
  CASHBACK: { name: 'rosette-discount', ...DARK },
  FOLLOWER: { name: 'users', ground: PALETTE.brand, color: '#FFFFFF' },
  TOTAL_GAMES: { name: 'device-gamepad', ground: '#511C8B', color: '#FFFFFF' },
  TOTAL_WINNINGS: { name: 'crown', isFilled: true, ground: '#5A3A10', color: PALETTE.gold },
} satisfies Record<
  string,
  { name: LineIconName; ground: string; color: string; isFilled?: boolean }
>;
/**
 * Derived from the table, so a new entry there is accepted at once. `satisfies` checks the entries
 * but keeps the exact keys; an annotation with `Record<string, …>` would allow any string here.
 */
export type StatIcon = keyof typeof ICONS;

export function StatisticIcon({ type, size = 24 }: { type: StatIcon; size?: number }) {
  // `ground` colours the disc; the rest goes to `LineIcon` as props.
  const { ground, ...icon } = ICONS[type];
  // The icon takes 60% of this, so a diameter of 24 gives 14.4.
  const diameter = normalize(size);
  return (
    <View
      style={[
        styles.disc,
        { width: diameter, height: diameter, borderRadius: diameter / 2, backgroundColor: ground },
      ]}
    >
      <LineIcon {...icon} size={diameter * 0.6} />
    </View>
  );
}

const styles = StyleSheet.create({ disc: { alignItems: 'center', justifyContent: 'center' } });
