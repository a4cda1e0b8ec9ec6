import { responsivePX } from '@kyc/base/theme/responsivePX';
import { HyperLink, Text } from '@kyc/base/ui/Text';
import type { TermsConfig } from '@kyc/engine/uiConfig';
import { StyleSheet } from 'react-native';

/** Text with a link to the terms that the user accepts by pressing the button below. */
export function TermsLine({ tncText, tnc, tncLink }: TermsConfig) {
  return (
    <Text color="secondaryText" style={styles.line} variant="h4Regular">
      {tncText}
      <HyperLink url={tncLink} variant="h4Regular">
        {tnc}
      </HyperLink>
    </Text>
  );
}

const styles = StyleSheet.create({
  line: { marginBottom: responsivePX(12), textAlign: 'center' },
});
