/*
 * Draws a strip with the underlined count and an arrow turned down, and passes a press straight to
 * its caller. It keeps no state, so the expanding itself happens outside.
 */
import { Row } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { TouchableView } from '@app/ui/TouchableView';
import { normalize } from '@platform/core/screen';
import { StyleSheet } from 'react-native';
import { Arrow } from './Arrow';

/** Button that shows the player's hidden entries, below the last visible one. */
export function ShowMore({ count, onPress }: { count: number; onPress?: () => void }) {
  return (
    <TouchableView accessibilityLabel={`Show ${count} more`} onPress={onPress}>
      <Row gap={normalize(4)} contentGravity="center" style={styles.strip}>
        <Text fontSize={10} weight="bold" style={styles.text}>{`${count} more`}</Text>
        <Arrow direction="down" />
      </Row>
    </TouchableView>
  );
}

/**
 * The strip has no rounded corners of its own; the frame of the row clips it.
 */
const styles = StyleSheet.create({
  strip: { height: normalize(22), backgroundColor: '#643796' },
  text: { textDecorationLine: 'underline' },
});
