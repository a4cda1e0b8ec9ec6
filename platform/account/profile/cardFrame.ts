import { normalize } from '@platform/core/screen';
import { COLORS } from '@platform/ui/colors';

/** Border of the cards on the profile screen. */
export const frame = {
  borderWidth: 1,
  borderColor: COLORS.jacarta,
  borderRadius: normalize(10),
} as const;
export const row = { flexDirection: 'row', alignItems: 'center', gap: normalize(12) } as const;
