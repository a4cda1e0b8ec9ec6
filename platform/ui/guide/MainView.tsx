import { normalize } from '@platform/core/screen';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { COLORS } from '../colors';
import { BackButton } from '../DefaultHeader';
import { Loader } from '../Loader';
import { FONTS } from '../theme';
import { Text } from '../VXText';

export const HeaderType = { DEFAULT_HEADER: 'DEFAULT_HEADER', NONE: 'NONE' } as const;

interface HeaderInfo {
  title: string;
  onBackPressed: () => void;
}

interface MainViewProps {
  style?: StyleProp<ViewStyle>;
  headerType?: (typeof HeaderType)[keyof typeof HeaderType];
  /** If missing, there is no header. */
  headerInfo?: HeaderInfo;
  isLoading?: boolean;
  doNotShowLoader?: boolean;
  children?: ReactNode;
}

/** Frame of a screen: header, content, and a loading animation that covers the content. */
export function MainView({
  style,
  headerType,
  headerInfo,
  isLoading = false,
  doNotShowLoader,
  children,
}: MainViewProps) {
  return (
    <View style={style}>
      {!doNotShowLoader && <Loader isLoading={isLoading} />}
      {headerInfo && headerType !== HeaderType.NONE && <DefaultHeader {...headerInfo} />}
      {children}
    </View>
  );
}

export function DefaultHeader({ title, onBackPressed }: HeaderInfo) {
  return (
    <View role="banner" style={styles.bar}>
      <BackButton onPress={onBackPressed} style={styles.back} />
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    // Above the loader, so that the player can leave a page that never finishes loading.
    zIndex: 101,
    flexDirection: 'row',
    alignItems: 'center',
    padding: normalize(16),
    backgroundColor: COLORS.headerColor,
  },
  back: { marginRight: normalize(24) },
  title: { flex: 1, fontFamily: FONTS.semiBold, fontSize: normalize(14), color: COLORS.white },
});
