import { lobbyImages } from '@app/assets/images';
import { Image } from '@app/ui/Image';
import { Row } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { TouchableView } from '@app/ui/TouchableView';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { type ReactNode, type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';
import { LayoutAnimation, StyleSheet, View } from 'react-native';

interface Props {
  sections: readonly { title: string; content: ReactNode }[];
  /** Called after a section has opened, with its view. */
  onOpened: (index: number, section: RefObject<View | null>) => void;
}

/** List of sections that open when pressed. At most one is open. */
export function Accordion({ sections, onOpened }: Props) {
  const [openIndex, setOpenIndex] = useState<number>();
  const openSection = useRef<View>(null);
  const notifyOpened = useEffectEvent((index: number) => onOpened(index, openSection));
  useEffect(() => {
    if (openIndex !== undefined) {
      notifyOpened(openIndex);
    }
  }, [openIndex]);

  const toggle = (index: number) => {
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    setOpenIndex(index === openIndex ? undefined : index);
  };
  return (
    <View style={styles.list}>
      {sections.map(({ title, content }, index) => {
        const isOpen = index === openIndex;
        return (
          <View key={title} ref={isOpen ? openSection : undefined} style={styles.section}>
            <TouchableView
              accessibilityLabel={title}
              aria-expanded={isOpen}
              onPress={() => toggle(index)}
            >
              <Row style={styles.header}>
                <Text fontSize={14} weight={600} flex={1}>
                  {title}
                </Text>
                <Image
                  source={lobbyImages.arrow}
                  tintColor={COLORS.Yellow3}
                  style={[styles.arrow, !isOpen && styles.closed]}
                />
              </Row>
            </TouchableView>
            {isOpen && <View style={styles.content}>{content}</View>}
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { width: '100%', gap: normalize(12) },
  section: { borderWidth: 1, borderRadius: normalize(10), borderColor: '#A0A3AE' },
  header: { minHeight: normalize(48), paddingHorizontal: normalize(16) },
  arrow: { width: normalize(24), height: normalize(24) },
  closed: { transform: [{ rotate: '270deg' }] },
  content: { paddingHorizontal: normalize(16), paddingBottom: normalize(16) },
});
