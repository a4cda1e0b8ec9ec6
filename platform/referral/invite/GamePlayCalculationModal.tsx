/*
 * Shows a bottom sheet with the reward rules: a heading, a game picture with a caption, the list
 * of rules and the terms. All texts come from the rewardsDetail part of the referral config, while
 * the picture comes from the CDN images. The sheet has no open or closed flag, so the parent
 * mounts it to show it and unmounts it in onClose.
 */
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { BottomSheet } from '@platform/ui/BottomSheet';
import { CdnImages } from '@platform/ui/CdnImages';
import { Image } from '@platform/ui/Image';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';
import { StyleSheet, View } from 'react-native';
import type { RewardsDetail } from '../config';

interface Props {
  /**
   * Optional, because the config may lack it. The sheet then opens without texts or rules.
   */
  rewardsDetail?: RewardsDetail;
  onClose: () => void;
  dismissable?: boolean;
}

/** Explains which games count for the rewards. */
export function GamePlayCalculationModal({ rewardsDetail = {}, onClose, dismissable }: Props) {
  // The defaults cover missing values, so the map below also works without rules. Each rule's
  // point serves as its React key and must therefore differ from the others, while its header is
  // optional and leaves no empty line when absent.
  const { header, iconText, rules = [], tnc } = rewardsDetail;
  return (
    <BottomSheet closable={dismissable} onDismiss={onClose} style={styles.sheet}>
      <VXText role="heading" type={fontType.BC_16} weight={FONTS.semiBold}>
        {header}
      </VXText>
      <View style={styles.row}>
        <View style={styles.game}>
          <Image source={{ uri: CdnImages.referralCasual }} style={styles.picture} />
          <VXText color={PALETTE.quiet} type={fontType.BC_10}>
            {iconText}
          </VXText>
        </View>
        <View style={styles.rules}>
          {rules.map((rule) => (
            <View key={rule.point}>
              {rule.header ? (
                <VXText type={fontType.BC_14} weight={FONTS.semiBold}>
                  {rule.header}
                </VXText>
              ) : null}
              <VXText style={styles.text} type={fontType.BC_14}>
                {rule.point}
              </VXText>
            </View>
          ))}
        </View>
      </View>
      <VXText color="#FFFFFF99" style={styles.terms} type={fontType.BC_12}>
        {tnc}
      </VXText>
    </BottomSheet>
  );
}

/**
 * The rules column takes the width that the picture leaves, so long rules wrap beside the picture
 * and not below it.
 */
const styles = StyleSheet.create({
  sheet: {
    padding: normalize(24),
    borderTopLeftRadius: normalize(16),
    borderTopRightRadius: normalize(16),
    backgroundColor: PALETTE.sheet,
  },
  row: { flexDirection: 'row', gap: normalize(16), marginVertical: normalize(18) },
  game: { alignItems: 'center', gap: normalize(4) },
  picture: { width: normalize(42.5), height: normalize(42.5), borderRadius: normalize(10) },
  rules: { flex: 1, gap: normalize(20) },
  text: { lineHeight: normalize(22) },
  terms: {
    paddingTop: normalize(16),
    borderTopWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.12)',
    lineHeight: normalize(18),
  },
});
