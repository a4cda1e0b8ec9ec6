/*
 * Shows the sentence about age and terms with three links, and one web view that all of them
 * share. A press on a link puts its address and title into the state, which opens the web view.
 * The choice itself belongs to the parent: this component only reports a change through
 * setAccepted and turns the sentence to its warning look while accepted is false.
 */
import { textsOf } from '@platform/config/languages';
import { KivoraPlatform } from '@platform/core/registry';
import { normalize } from '@platform/core/screen';
import { COLORS } from '@platform/ui/colors';
import { platformImages } from '@platform/ui/images';
import { FONTS } from '@platform/ui/theme';
import { VXLinkText, VXText } from '@platform/ui/VXText';
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Checkbox } from './Checkbox';
import { CustomWebView } from './CustomWebView';

const text = textsOf('login');

/**
 * Keys under which the platform's URLs are looked up, so they must match the names that getUrls
 * returns.
 */
type Page = 'TERMS_CONDITIONS_URL' | 'FAIR_PLAY_POLICY_URL' | 'PRIVACY_POLICY_URL';

interface Props {
  accepted: boolean;
  /**
   * May be left out where the choice is fixed, as on a screen that passes accepted as true; a
   * press on the checkbox then changes nothing.
   */
  setAccepted?: (accepted: boolean) => void;
  showCheckBox?: boolean;
}

/**
 * Statement that the player is old enough and accepts the terms and policies, if necessary with a
 * checkbox. The links open inside the app.
 */
export function TermsConditions({ accepted, setAccepted, showCheckBox = false }: Props) {
  // Closing resets only visible and keeps url and title, so the page doesn't change to an empty
  // one while it is closing.
  const [page, setPage] = useState({ url: '', title: '', visible: false });
  const color = accepted ? COLORS.white6 : COLORS.wildWatermelon;
  // The address is looked up when the link is pressed, not when it is drawn.
  const link = (name: Page, label: string) => (
    <VXLinkText
      accessibilityRole="link"
      color={color}
      onPress={() => setPage({ url: KivoraPlatform.getUrls()[name], title: label, visible: true })}
      style={styles.link}
      weight={FONTS.bold}
    >
      {label}
    </VXLinkText>
  );
  return (
    <View style={styles.row}>
      <CustomWebView {...page} onClose={() => setPage({ ...page, visible: false })} />
      {showCheckBox ? (
        <Checkbox
          checked={accepted}
          label={text('iConfirm')}
          onPress={() => setAccepted?.(!accepted)}
        />
      ) : null}
      {accepted ? null : (
        <Image source={platformImages.alert} style={styles.warning} tintColor={color} />
      )}
      <VXText color={color} style={[styles.text, showCheckBox && styles.besideBox]}>
        {text(showCheckBox ? 'iConfirm' : 'proceeding')}{' '}
        {link('TERMS_CONDITIONS_URL', text('tncLinkedLabel'))},{' '}
        {link('FAIR_PLAY_POLICY_URL', text('fairPlayLinkedLabel'))} &{' '}
        {link('PRIVACY_POLICY_URL', text('privacyPolicyLinkedLabel'))}.
      </VXText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', alignItems: 'center' },
  text: {
    maxWidth: normalize(296),
    fontSize: normalize(9),
    lineHeight: normalize(12),
    textAlign: 'center',
  },
  besideBox: { maxWidth: '80%', marginLeft: normalize(8), textAlign: 'left' },
  warning: { width: normalize(14), height: normalize(14), marginLeft: normalize(8) },
  link: { fontSize: normalize(9), textDecorationLine: 'underline' },
});
