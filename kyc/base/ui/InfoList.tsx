import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { responsivePX } from '../theme/responsivePX';
import { HyperLink, Text } from './Text';

interface InfoAnchor {
  /** Position in `list` of the text that contains the link, from 0. */
  index: number;
  link: string;
  /** Label of the link. */
  text: string;
}

export interface InfoListProps {
  /**
   * Texts of the list. A text may contain one "<a>", which is replaced by the matching link of
   * `aList`.
   */
  list?: readonly string[];
  aList?: readonly InfoAnchor[];
  style?: StyleProp<ViewStyle>;
}

export function InfoList({ list = [], aList = [], style }: InfoListProps) {
  return (
    <View style={[style, styles.column]}>
      {list.map((text, position) => {
        const anchor = aList.find(({ index }) => index === position);
        const [before, after] = text.split('<a>');
        return (
          <View key={text} style={styles.row}>
            <View style={styles.dot} />
            <Text color="secondaryText" style={styles.text} variant="h4Medium">
              {anchor?.link && after !== undefined ? (
                <>
                  {`${before} `}
                  <HyperLink url={anchor.link}>{anchor.text}</HyperLink>
                  {` ${after}`}
                </>
              ) : (
                text
              )}
            </Text>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: responsivePX(8) },
  row: { flexDirection: 'row', gap: responsivePX(8) },
  dot: {
    width: responsivePX(4),
    height: responsivePX(4),
    marginTop: responsivePX(6),
    borderRadius: responsivePX(2),
    backgroundColor: '#FFFFFF',
  },
  text: { flex: 1, lineHeight: responsivePX(16) },
});
