import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { StyleSheet } from 'react-native';

/** Styles of the battle card and its play button, also for other cards that look the same. */
export const battleCardStyles = StyleSheet.create({
  card: {
    minHeight: normalize(104),
    borderRadius: normalize(10),
    backgroundColor: COLORS.White,
    overflow: 'hidden',
  },
  topRow: {
    height: normalize(32),
    paddingHorizontal: normalize(12),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  body: {
    flexGrow: 1,
    paddingHorizontal: normalize(12),
    paddingVertical: normalize(10),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  goldLine: { height: normalize(1), width: '100%', backgroundColor: COLORS.Yellow2 },
  mask: {
    ...StyleSheet.absoluteFill,
    pointerEvents: 'none',
    backgroundColor: 'rgba(255, 255, 255, 0.5)',
  },
  cornerTag: {
    position: 'absolute',
    top: 0,
    right: 0,
    height: normalize(22),
    // Leaves room for the longest text about players and winners on the left.
    maxWidth: '58%',
    paddingHorizontal: normalize(10),
    justifyContent: 'center',
    borderBottomLeftRadius: normalize(10),
    backgroundColor: COLORS.Purple,
  },
  playButton: { width: normalize(96), height: normalize(40) },
  instantButton: { width: normalize(128), height: normalize(47) },
});
