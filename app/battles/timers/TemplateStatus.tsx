/*
 * Draws the status as a yellow pill: an arrow and the text in a row, with a `Glint` as the last
 * child so that it lies above both.
 */
import { lobbyImages } from '@app/assets/images';
import { Image } from '@app/ui/Image';
import { Row } from '@app/ui/layout';
import { Glint } from '@app/ui/ShimmerView';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { StyleSheet, View } from 'react-native';

/**
 * The arrow's width is derived from this height at a ratio of 81 to 61, so a height of 14 gives a
 * width of about 18.6. Changing the height alone keeps the proportions.
 */
const ARROW_HEIGHT = normalize(14);

/** Tag with the status text that the server has sent for a battle or league. */
export function TemplateStatus({ status }: { status: string }) {
  return (
    <View style={styles.tag}>
      <Row contentGravity="flex-start" style={styles.row}>
        <Image
          source={lobbyImages.instantArrow}
          width={(ARROW_HEIGHT * 81) / 61}
          height={ARROW_HEIGHT}
        />
        <Text fontSize={9} weight="bold" color="#2D0E50" style={styles.text}>
          {status}
        </Text>
      </Row>
      <Glint opacity={0.9} />
    </View>
  );
}

/**
 * `overflow: 'hidden'` on `tag` clips the glint to the rounded corners.
 */
const styles = StyleSheet.create({
  tag: {
    backgroundColor: COLORS.Yellow2,
    borderColor: COLORS.White,
    borderWidth: normalize(1),
    borderRadius: normalize(10),
    overflow: 'hidden',
  },
  row: {
    borderBottomColor: COLORS.Black,
    borderBottomWidth: normalize(1),
    borderRadius: normalize(10),
    overflow: 'hidden',
  },
  text: { paddingLeft: normalize(3), paddingRight: normalize(8) },
});
