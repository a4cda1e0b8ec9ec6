/*
 * Shows a note with an optional link behind it, or nothing at all if the note has no text, even
 * when a link is given.
 */
import { openLink } from '@device/links/links';
import { PALETTE } from '@device/views/palette';
import { textsOf } from '@platform/config/languages';
import { fontType, VXLinkText, VXText } from '@platform/ui/VXText';
import { StyleSheet } from 'react-native';
import type { Note } from '../config';

export function ReferralNote({ data = {} }: { data?: Note }) {
  const { text, linkText, link } = data;
  // Without a link a press does nothing. A rejection by openLink is swallowed, so the note stays
  // as it is and no unhandled rejection arises.
  function open(): void {
    if (link) {
      void openLink(link).catch(() => {});
    }
  }
  return text ? (
    <VXText color={PALETTE.dimmed} type={fontType.BC_12}>
      {textsOf('referAndEarn')('noteTitle')}
      {text}{' '}
      {linkText ? (
        <VXLinkText color={PALETTE.dimmed} onPress={open} style={styles.link} type={fontType.BC_12}>
          {linkText}
        </VXLinkText>
      ) : null}
    </VXText>
  ) : null;
}

const styles = StyleSheet.create({ link: { textDecorationLine: 'underline' } });
