/*
 * Shows how far the check of the player's address has come, as a card that starts `verifyAddress`
 * when pressed. The status from the server is translated into a `CardContent`, which says what the
 * card displays. The same parts are joined into one label for screen readers, so a status shown as
 * a chip is also spoken.
 */
import { PALETTE } from '@device/views/palette';
import { languagesJson } from '@platform/config/languages';
import type { UserAddress } from '@platform/core/records';
import { normalize } from '@platform/core/screen';
import type { PlatformState } from '@platform/core/slices';
import { COLORS } from '@platform/ui/colors';
import { LineIcon, type LineIconName } from '@platform/ui/LineIcon';
import { FONTS } from '@platform/ui/theme';
import { RippleSurface, useSlowPress } from '@platform/ui/touchables';
import { fontType, VXText } from '@platform/ui/VXText';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { ArrowOrSpinner } from './ArrowOrSpinner';
import { verifyAddress } from './actions';
import { frame, row } from './cardFrame';

/** Status of the address check, as the server sends it. */
const VERIFICATION_STATUS = {
  DEFAULT: null,
  MANUAL_REVIEW: 2,
  VERIFIED: 4,
  REJECTED: 5,
} as const;

/**
 * Just the title is required. An icon marks the first and the last step, a chip the states in
 * between, and the card leaves out whatever is undefined.
 */
interface CardContent {
  icon?: LineIconName;
  title: string;
  chip?: { text: string; color: string; ground: string };
  subtitle?: string;
}

/** Returns undefined for an unknown status. */
function getAddressButtonTexts(status: number | null, subtitle = ''): CardContent | undefined {
  // Shared by the two states with a chip, where the chip tells them apart.
  const title = languagesJson.getValue('addressVerification', 'title');
  const chipText = (key: 'progress' | 'failed') =>
    languagesJson.getValue('addressVerificationCashApp', key);
  // Compares strictly, so undefined would not match `DEFAULT`, which is null. The caller therefore
  // turns a missing status into null first.
  switch (status) {
    case VERIFICATION_STATUS.DEFAULT:
      return {
        icon: 'map-pin',
        title: languagesJson.getValue('addressVerificationCashApp', 'verify'),
        subtitle,
      };
    case VERIFICATION_STATUS.MANUAL_REVIEW:
      // The last two digits of `ground` are its opacity: hexadecimal 26 is 38 of 255, about 15%, a
      // faint tint of the text colour.
      return { title, chip: { text: chipText('progress'), color: '#FFB531', ground: '#FFB53126' } };
    case VERIFICATION_STATUS.REJECTED:
      // Appending the opacity works as long as `PALETTE.warning` is written as # and six digits.
      return {
        title,
        chip: { text: chipText('failed'), color: PALETTE.warning, ground: `${PALETTE.warning}26` },
      };
    case VERIFICATION_STATUS.VERIFIED:
      return {
        icon: 'circle-check',
        title: languagesJson.getValue('addressVerification', 'addressVerified'),
      };
    default:
      return undefined;
  }
}

export function AddressCard({ address }: { address?: UserAddress }) {
  // Used as the subtitle, and only while no check has been started; the other states ignore it.
  const method = useSelector(({ splashStore }: PlatformState) => splashStore.verifyAddressUsing);
  // A missing address is treated like one that was never checked, so the card offers the check.
  // The empty object keeps the destructuring from failing when the status is unknown.
  const { icon, title, chip, subtitle } =
    getAddressButtonTexts(address?.addressStatus ?? VERIFICATION_STATUS.DEFAULT, method) ?? {};
  // The press does the same for every status, a verified address included.
  const { isBusy, press } = useSlowPress(verifyAddress);
  const isVerified = address?.addressStatus === VERIFICATION_STATUS.VERIFIED;
  // `filter(Boolean)` drops the parts that are absent, so no stray comma is read. Status 5 gives
  // the title, a comma and the chip's text; status 4 gives the title alone.
  return (
    <RippleSurface
      accessibilityLabel={[title, chip?.text, subtitle].filter(Boolean).join(', ')}
      onPress={press}
      style={styles.card}
    >
      {icon && (
        <LineIcon color={isVerified ? '#34E3A0' : PALETTE.link} name={icon} size={normalize(18)} />
      )}
      <View style={styles.texts}>
        <View style={styles.titleRow}>
          <VXText type={fontType.BC_14} weight={FONTS.medium}>
            {title}
          </VXText>
          {chip && (
            <VXText
              color={chip.color}
              style={[styles.chip, { backgroundColor: chip.ground }]}
              type={fontType.BC_9}
              weight={FONTS.semiBold}
            >
              {chip.text}
            </VXText>
          )}
        </View>
        {subtitle ? (
          <VXText color={COLORS.white14} type={fontType.BC_10}>
            {subtitle}
          </VXText>
        ) : null}
      </View>
      <ArrowOrSpinner color={COLORS.white14} isBusy={isBusy} size={18} />
    </RippleSurface>
  );
}

/**
 * In `card`, the values after the two spreads win over equal keys from `row` and `frame`. The
 * height is a minimum so that a subtitle can make the card grow. In `chip`, `overflow` clips the
 * tinted ground to the rounded corners.
 */
const styles = StyleSheet.create({
  card: {
    ...row,
    ...frame,
    minHeight: normalize(48),
    paddingHorizontal: normalize(14),
    paddingVertical: normalize(8),
    backgroundColor: PALETTE.panel,
  },
  texts: { flex: 1 },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: normalize(8) },
  chip: {
    paddingHorizontal: normalize(6),
    paddingVertical: normalize(2),
    borderRadius: normalize(4),
    overflow: 'hidden',
  },
});
