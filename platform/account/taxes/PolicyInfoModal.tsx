/*
 * Shows a dialog about the change in tax deduction, worded differently before and after the
 * configured date. Date and wording are fixed when the dialog opens, and that moment is reported
 * to analytics along with the wording used. The player can leave by the link to the policy or by
 * the button, which both close the dialog and report the press, or by going back, which only
 * closes it.
 */
import { ModalWindow } from '@device/dialogs/ModalWindow';
import { PALETTE } from '@device/views/palette';
import { textsOf } from '@platform/config/languages';
import type { DialogProps } from '@platform/core/area';
import { navigate } from '@platform/core/navigation';
import { KivoraPlatform } from '@platform/core/registry';
import { PlatformRoutes } from '@platform/core/routes';
import { normalize } from '@platform/core/screen';
import { checkIfDatePassed, getShortDateTime } from '@platform/core/utils/dates';
import { stringFormatting } from '@platform/core/utils/text';
import { EventCategory } from '@platform/services/analytics/events';
import {
  removeGenericProperties,
  trackAnalyticsEvent,
} from '@platform/services/analytics/tracking';
import { GradientButtonWithLoader } from '@platform/ui/buttons';
import { CdnImages } from '@platform/ui/CdnImages';
import { COLORS } from '@platform/ui/colors';
import { Image } from '@platform/ui/Image';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXLinkText, VXText } from '@platform/ui/VXText';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TdsEvents } from '../events';
import { tdsConfig } from './tdsConfig';

const text = textsOf('tdsPolicyInfo');
/**
 * One day: 24 × 60 × 60 × 1000 milliseconds.
 */
const DAY_MS = 86_400_000;

/**
 * Sends the key of the event, not its value in `TdsEvents`. Only the two presses use it, since the
 * event for the opening needs further arguments.
 */
function track(event: keyof typeof TdsEvents, details?: Record<string, unknown>): void {
  trackAnalyticsEvent(EventCategory.WITHDRAWAL, event, details);
}

/** Announces the date from which tax is deducted from withdrawals instead of winnings. */
export default function PolicyInfoModal({ onClose }: DialogProps<'TDS_POLICY_INFO'>) {
  // The initialiser runs only on the first render, so a configuration that arrives later does not
  // change an open dialog. A missing date becomes 0, which keeps the sum below a number.
  const [changeDate] = useState(() => tdsConfig().tdsPolicyChangeDate ?? 0);
  // Also decided once, so the title cannot switch while the player is reading.
  const [hasChanged] = useState(() => checkIfDatePassed(changeDate));
  // The date shown is one day after the configured one: 1700000000000 becomes 1700086400000.
  // `hasChanged` is tested against the configured date, without the added day.
  const date = getShortDateTime(changeDate + DAY_MS);

  // `hasChanged` never changes after the first render, so opening the dialog is reported once for
  // each mount, not on every render.
  useEffect(() => {
    const event = TdsEvents.MPF_TDS_INTIMATION_POPUP;
    const type = hasChanged ? 'updated' : 'update';
    // `type` goes in the last argument, apart from the event's own details, which are empty. The
    // clean-up removes it by the same name when the dialog disappears, so the two names must stay
    // equal.
    trackAnalyticsEvent(EventCategory.WITHDRAWAL, event, {}, true, { type });
    return () => removeGenericProperties(['type']);
  }, [hasChanged]);

  // Closes the dialog before navigating, so that it does not stay open over the guide page.
  const readPolicy = () => {
    onClose();
    navigate(PlatformRoutes.GUIDE, {
      header: text('policy'),
      guideUrl: KivoraPlatform.getUrls().TDS_POLICY_URL,
    });
    track('MPF_TDS_POLICY', { flow: 'withdrawal' });
  };
  // Only confirms that the player has seen the notice. Nothing is stored here, so whether the
  // dialog appears again is decided elsewhere.
  const acknowledge = () => {
    onClose();
    track('MPF_TDS_INTIMATION_POPUP_CLICK');
  };
  return (
    <ModalWindow onBack={onClose} visible>
      <View style={styles.backdrop}>
        <View style={styles.card}>
          <Image source={{ uri: CdnImages.tdsInsurance }} style={styles.picture} />
          <VXText style={styles.centred} type={fontType.BC_18} weight={FONTS.semiBold}>
            {hasChanged ? text('changedTitle') : stringFormatting(text('title'), [date])}
          </VXText>
          <VXText color={COLORS.white9} style={styles.centred} type={fontType.BC_12}>
            {text('policyInfo')}
          </VXText>
          <VXLinkText
            color={COLORS.green9}
            onPress={readPolicy}
            style={styles.link}
            type={fontType.BC_12}
          >
            {text('readPolicy')}
          </VXLinkText>
          {hasChanged && (
            <View style={styles.band}>
              <VXText color={COLORS.white9} type={fontType.BC_12}>
                {text('effectiveFrom')}
              </VXText>
              <VXText type={fontType.BC_16} weight={FONTS.semiBold}>
                {date}
              </VXText>
            </View>
          )}
          <GradientButtonWithLoader
            buttonLabel={text('okayButton')}
            customButtonContainerStyle={styles.button}
            onButtonPress={acknowledge}
          />
        </View>
      </View>
    </ModalWindow>
  );
}

/**
 * `card` centres its children, which shrinks them to their content. `band` and `button` therefore
 * need `alignSelf: 'stretch'` to fill the width, and without it `space-between` would have no room
 * to separate the label from the date.
 */
const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    justifyContent: 'center',
    padding: normalize(16),
    backgroundColor: COLORS.modalBackdrop,
  },
  card: {
    alignItems: 'center',
    gap: normalize(12),
    padding: normalize(24),
    borderWidth: 1,
    borderColor: COLORS.jacarta,
    borderRadius: normalize(12),
    backgroundColor: PALETTE.sheet,
  },
  picture: { width: normalize(72), height: normalize(72) },
  centred: { textAlign: 'center' },
  link: { textDecorationLine: 'underline' },
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    alignSelf: 'stretch',
    padding: normalize(12),
    borderRadius: normalize(8),
    backgroundColor: PALETTE.panelLight,
  },
  button: { alignSelf: 'stretch', marginTop: normalize(8) },
});
