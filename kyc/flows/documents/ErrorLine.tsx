/*
 * Draws an error message in a row with its icon. Callers can leave it in place and pass an empty
 * string while there is no error, which also removes the margin below.
 */
import { responsivePX } from '@kyc/base/theme/responsivePX';
import { Icon } from '@kyc/base/ui/Icon';
import { Text } from '@kyc/base/ui/Text';
import { StyleSheet, View } from 'react-native';

/** Error text with an icon. Renders nothing if the text is empty. */
export function ErrorLine({ text, icon }: { text: string; icon: string }) {
  return text ? (
    <View style={styles.row}>
      <Icon src={{ uri: icon }} variant="xxs" />
      <Text color="errorRed" role="alert" style={styles.text} variant="h4Medium">
        {text}
      </Text>
    </View>
  ) : null;
}

/**
 * The text takes the width beside the icon, so a long message wraps.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: responsivePX(8),
    marginBottom: responsivePX(12),
  },
  text: { flex: 1 },
});
