/*
 * Provides the views that a list shows in place of its rows: one for an empty result and one for a
 * failed request. Both are built on the same centred column of picture, heading and smaller text,
 * and the failure view adds a retry button below. They hold no state, so the caller decides when
 * to show them and what a retry does.
 */
import { textsOf } from '@platform/config/languages';
import { normalize } from '@platform/core/screen';
import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { COLORS } from './colors';
import { type PlatformImageName, platformImages } from './images';
import { FONTS } from './theme';
import { buttonType, VXButton } from './typedButtons';
import { fontType, VXText } from './VXText';

const text = textsOf('common');

interface NoDataProps {
  heading?: string;
  subHeading?: string;
}

/**
 * Extends the texts with what the two exported views choose themselves.
 */
interface NoticeProps extends NoDataProps {
  picture: PlatformImageName;
  children?: ReactNode;
}

/**
 * A missing or empty text is left out entirely, so the column's `gap` adds no blank space for it.
 */
function Notice({ picture, heading, subHeading, children }: NoticeProps) {
  return (
    <View style={styles.notice}>
      <Image source={platformImages[picture]} style={styles.picture} />
      {heading ? (
        <VXText style={styles.centred} type={fontType.BC_16} weight={FONTS.semiBold}>
          {heading}
        </VXText>
      ) : null}
      {subHeading ? (
        <VXText color={COLORS.white14} style={styles.centred} type={fontType.BC_12}>
          {subHeading}
        </VXText>
      ) : null}
      {children}
    </View>
  );
}

/**
 * Has no default texts: without props, just the picture appears.
 */
export function NoData(props: NoDataProps) {
  return <Notice picture="no_data_image" {...props} />;
}

/**
 * The texts are fixed and come from the `common` group; the caller supplies only the action.
 */
export function ApiFailed({ onRetry }: { onRetry: () => void }) {
  return (
    <Notice
      heading={text('fetchDetailsFailed')}
      picture="something_went_wrong_titanic"
      subHeading={text('clickRetry')}
    >
      <VXButton
        buttonType={buttonType.GREEN}
        containerStyle={styles.retry}
        isEnabled
        onPress={onRetry}
        style={styles.retryLabel}
        text={text('retry')}
      />
    </Notice>
  );
}

const styles = StyleSheet.create({
  notice: { alignItems: 'center', gap: normalize(8), padding: normalize(24) },
  picture: { width: normalize(120), height: normalize(120), resizeMode: 'contain' },
  centred: { textAlign: 'center' },
  retry: { minWidth: normalize(120), height: normalize(40), borderRadius: normalize(10) },
  retryLabel: { fontFamily: FONTS.semiBold, fontSize: normalize(14) },
});
