import { textsOf } from '@platform/config/languages';
import { normalize } from '@platform/core/screen';
import { memo } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { platformImages } from './images';
import { COLORS, FONTS } from './theme';
import { buttonType, VXButton } from './typedButtons';
import { fontType, VXText } from './VXText';

const text = textsOf('common');

interface NoDataProps {
  heading?: string;
  subHeading?: string;
}

export const NoData = memo(function NoData({ heading, subHeading }: NoDataProps) {
  return (
    <View style={styles.notice}>
      <Image source={platformImages.no_data_image} style={styles.picture} />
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
    </View>
  );
});

export function ApiFailed({ onRetry }: { onRetry: () => void }) {
  return (
    <View style={styles.notice}>
      <Image source={platformImages.something_went_wrong_titanic} style={styles.picture} />
      <VXText style={styles.centred} type={fontType.BC_16} weight={FONTS.semiBold}>
        {text('fetchDetailsFailed')}
      </VXText>
      <VXText color={COLORS.white14} style={styles.centred} type={fontType.BC_12}>
        {text('clickRetry')}
      </VXText>
      <VXButton
        buttonType={buttonType.GREEN}
        containerStyle={styles.retry}
        isEnabled
        onPress={onRetry}
        style={styles.retryLabel}
        text={text('retry')}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { alignItems: 'center', gap: normalize(8), padding: normalize(24) },
  picture: { width: normalize(120), height: normalize(120), resizeMode: 'contain' },
  centred: { textAlign: 'center' },
  retry: { minWidth: normalize(120), height: normalize(40), borderRadius: normalize(10) },
  retryLabel: { fontFamily: FONTS.semiBold, fontSize: normalize(14) },
});
