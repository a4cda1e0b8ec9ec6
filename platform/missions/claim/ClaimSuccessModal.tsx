/*
 * Shows the reward of a claimed mission in a bottom sheet that closes by itself. On mounting, one
 * effect sends the analytics event, announces the reward to screen readers and starts the timer.
 * The player can also dismiss the sheet earlier, and both ways end in the parent's onClose.
 */
import { announce } from '@device/screen/announce';
import { textsOf } from '@platform/config/languages';
import type { DialogProps } from '@platform/core/area';
import { normalize } from '@platform/core/screen';
import { getPlatformState } from '@platform/core/store';
import { BottomSheet } from '@platform/ui/BottomSheet';
import { COLORS } from '@platform/ui/colors';
import { TextWithLogo } from '@platform/ui/TextWithLogo';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { SuccessTick } from '../cards/SuccessTick';
import { trackMission } from '../events';
import { toSpokenText } from '../texts';
import { Sparkles } from './Sparkles';

/**
 * Used when the store has no closing time, or has 0.
 */
const CLOSE_DELAY_MS = 3000;
const text = textsOf('gameMissions');

/** Shows the reward that the player has just claimed. Closes automatically. */
export default function ClaimSuccessModal({ onClose, data }: DialogProps<'MISSION_CLAIM_SUCCESS'>) {
  // Lets the timer call the newest onClose without making it a dependency, which could restart the
  // countdown at a render of the parent.
  const close = useEffectEvent(onClose);
  const trackReward = useEffectEvent(() => {
    // Takes the reward text out, so that the event holds only the ids, the type and the page flag.
    const { reward: _, ...mission } = data;
    trackMission('MPF_MISSION_GRATIFICATION', mission);
  });
  const announceReward = useEffectEvent(() =>
    announce(`${text('claimSuccessTitle')} ${toSpokenText(data.reward)}`),
  );
  // The empty dependency list matters: with data as a dependency, a new object from the parent
  // would send the event and speak the reward again.
  useEffect(() => {
    trackReward();
    announceReward();
    const { claimSuccessAutoCloseTime } = getPlatformState().splashStore;
    const timer = setTimeout(() => close(), claimSuccessAutoCloseTime || CLOSE_DELAY_MS);
    // Stops the timer if the sheet is removed early, so onClose is not called later for a dialog
    // that is gone.
    return () => clearTimeout(timer);
  }, []);
  return (
    <BottomSheet closable onDismiss={onClose} style={styles.sheet}>
      <View style={styles.content}>
        <View>
          <Sparkles />
          <SuccessTick size={normalize(72)} />
        </View>
        <VXText style={styles.title} type={fontType.BC_16} weight={FONTS.semiBold}>
          {text('claimSuccessTitle')}
        </VXText>
        <TextWithLogo
          logoStyle={styles.logo}
          text={data.reward}
          textStyle={styles.reward}
          type={fontType.BC_36}
          weight={FONTS.bold}
        />
        <VXText color={COLORS.white14} style={styles.info} type={fontType.BC_11}>
          {text('claimInfo')}
        </VXText>
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  sheet: {
    borderTopLeftRadius: normalize(10),
    borderTopRightRadius: normalize(10),
    backgroundColor: COLORS.green30,
  },
  content: { alignItems: 'center', paddingTop: normalize(32), paddingBottom: normalize(24) },
  title: { marginTop: normalize(20), textAlign: 'center', lineHeight: normalize(24) },
  reward: { marginTop: normalize(16), lineHeight: normalize(48), textAlign: 'center' },
  logo: { width: normalize(36), height: normalize(36), transform: [{ translateY: normalize(5) }] },
  info: {
    marginTop: normalize(72),
    paddingHorizontal: normalize(12),
    textAlign: 'center',
    lineHeight: normalize(18),
  },
});
