/*
 * Shows the terms of account deletion as a scrollable list of bullets. `DeletionTnc` puts the
 * fixed texts and one composed sentence with two links into a single array, and `BulletList` draws
 * one row for each entry. Pressing a link goes through `openPage`, which looks up the address and
 * opens the guide screen with it. Nothing here holds state or deletes anything.
 */
import { PALETTE } from '@device/views/palette';
import { navigate } from '@platform/core/navigation';
import { KivoraPlatform } from '@platform/core/registry';
import { PlatformRoutes } from '@platform/core/routes';
import { normalize } from '@platform/core/screen';
import { COLORS } from '@platform/ui/colors';
import { fontType, VXLinkText, VXText } from '@platform/ui/VXText';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

/**
 * The array order is the order on screen, and each string becomes a bullet of its own.
 */
const TERMS = [
  'This is a request to discontinue: our services to you end, and your account is deleted.',
  'Please note that this action cannot be undone.',
  'Your rewards and discount credits, if any, expire once the discontinuation or deletion is complete.',
  'Once your request has been processed, you can no longer register or sign in with the same phone number on the Rara Tarvine app of the app store.',
  'You can attempt to register again on the platform using a new phone number.',
];

/**
 * Ends without a full stop because the links continue the sentence.
 */
const RETAINED =
  'We continue to retain data that is required for compliance with government policies, for legal needs and to prevent fraud. Please refer to our';

/**
 * These values are used directly as keys of `KivoraPlatform.getUrls()`, so they have to match its
 * key names.
 */
type Page = 'TERMS_CONDITIONS_URL' | 'PRIVACY_POLICY_URL';

/**
 * The address is looked up at the press, not while rendering, so it comes from the URLs that are
 * set at that moment.
 */
function openPage(page: Page, header: string): void {
  navigate(PlatformRoutes.GUIDE, { guideUrl: KivoraPlatform.getUrls()[page], header });
}

/** Terms that the player accepts by deleting the account. */
export function DeletionTnc() {
  // The labels carry their own spaces, because JSX drops the line breaks between the parts.
  // Together they read "refer to our T&C'S & Privacy Policy for more details."
  const link = (label: string, page: Page, header: string) => (
    <VXLinkText color={COLORS.green9} onPress={() => openPage(page, header)} type={fontType.BC_12}>
      {label}
    </VXLinkText>
  );
  return (
    <ScrollView contentContainerStyle={styles.content} style={styles.scrolling}>
      <BulletList
        points={[
          ...TERMS,
          <VXText key="retained" color={COLORS.white9} type={fontType.BC_12}>
            {RETAINED}
            {link(" T&C'S ", 'TERMS_CONDITIONS_URL', 'Terms and Conditions')}
            {'&'}
            {link(' Privacy Policy ', 'PRIVACY_POLICY_URL', 'Privacy Policy')}
            for more details.
          </VXText>,
        ]}
      />
    </ScrollView>
  );
}

/**
 * Returns the rows without a container, so the parent has to set the distance between them, as
 * `content.gap` does above. A point may be a string or an element such as the sentence with links.
 * An empty list draws nothing.
 */
export function BulletList({ points }: { points: readonly ReactNode[] }) {
  return points.map((point, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the points never move.
    <View key={index} style={styles.point}>
      <View style={styles.bullet} />
      <VXText color={COLORS.white9} style={styles.text} type={fontType.BC_12}>
        {point}
      </VXText>
    </View>
  ));
}

/**
 * The dot is 5 high and starts 6 down, so its middle is at 8.5, close to the middle of the first
 * text line, which is 18 high.
 */
const styles = StyleSheet.create({
  scrolling: { flex: 1 },
  content: { gap: normalize(14), padding: normalize(24), paddingTop: normalize(12) },
  point: { flexDirection: 'row', gap: normalize(10) },
  bullet: {
    width: normalize(5),
    height: normalize(5),
    marginTop: normalize(6),
    borderRadius: normalize(3),
    backgroundColor: PALETTE.link,
  },
  text: { flex: 1, lineHeight: normalize(18) },
});
