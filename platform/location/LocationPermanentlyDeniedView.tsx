/*
 * Shows the content of a location dialog: title, optional description, optional list of steps and
 * optional button. It doesn't decide anything about the permission itself; `AppPermissionModal`
 * passes in the texts and flags for the current view, and a press goes back to its flow. On its
 * own it reports that the dialog was shown, and saves a flag once the settings steps have been on
 * display.
 */
import { textsOf } from '@platform/config/languages';
import { AsyncStorageProvider } from '@platform/core/preferences';
import { normalize } from '@platform/core/screen';
import { GradientButtonWithLoader } from '@platform/ui/buttons';
import { CdnImages } from '@platform/ui/CdnImages';
import { Image } from '@platform/ui/Image';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';
import { useEffect, useRef } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { trackLocation } from './locationEvents';
import { locationStyles } from './locationStyles';

const text = textsOf('appPermission');

/**
 * The texts are looked up once, when the module loads. `Steps` uses each text as a React key, so
 * the texts within one list must differ.
 */
const SETTINGS_STEPS = [
  { text: text('goSettings'), icon: CdnImages.icGear },
  { text: text('selectPermission'), icon: CdnImages.icKey },
  { text: text('chooseLocation'), icon: CdnImages.icToggle },
];
/**
 * These steps have no icon, so `Steps` puts a bullet in front of them.
 */
const REPAIR_STEPS = [
  { text: text('toggleGps') },
  { text: text('checkInternet') },
  { text: text('restartPhone') },
];

interface Props {
  title: string;
  description?: string;
  buttonLabel?: string;
  onPress: () => void;
  showButtonLoader: boolean;
  showSettingsInfo: boolean;
  showTroubleShootingSteps: boolean;
  /** The flow that needs the location, for analytics. */
  page: string;
}

export function LocationPermanentlyDeniedView({
  title,
  description,
  buttonLabel,
  onPress,
  showButtonLoader,
  showSettingsInfo,
  showTroubleShootingSteps,
  page,
}: Props) {
  // Keeps the label of the first render. The parent can switch to another view while this
  // component stays mounted, and a new label alone must not send the event again.
  const firstLabel = useRef(buttonLabel);
  useEffect(
    () => trackLocation('MPF_LOC_MODAL_SHOWN', { page, buttonLabel: firstLabel.current }),
    [page],
  );
  // Also runs when the settings steps appear later, after a change of view. The flag is only ever
  // set to true here, so hiding the steps doesn't reset it.
  useEffect(() => {
    if (showSettingsInfo) {
      void AsyncStorageProvider.setSettingsInfoModalShown(true);
    }
  }, [showSettingsInfo]);

  // Closes an open keyboard first, so that it doesn't cover whatever the next step brings up.
  function press(): void {
    Keyboard.dismiss();
    onPress();
  }

  return (
    <>
      <VXText style={locationStyles.title} type={fontType.BC_16} weight={FONTS.semiBold}>
        {title}
      </VXText>
      {description ? (
        <VXText style={locationStyles.description} type={fontType.BC_12}>
          {description}
        </VXText>
      ) : null}
      {showSettingsInfo && <Steps heading={text('followSteps')} steps={SETTINGS_STEPS} />}
      {showTroubleShootingSteps && <Steps heading={text('trySteps')} steps={REPAIR_STEPS} />}
      {buttonLabel ? (
        <GradientButtonWithLoader
          buttonLabel={buttonLabel}
          customButtonContainerStyle={locationStyles.button}
          onButtonPress={press}
          showLoader={showButtonLoader}
        />
      ) : null}
    </>
  );
}

function Steps({ heading, steps }: { heading: string; steps: { text: string; icon?: string }[] }) {
  return (
    <View style={[locationStyles.box, styles.steps]}>
      <VXText type={fontType.BC_12} weight={FONTS.semiBold}>
        {heading}
      </VXText>
      {steps.map((step) => (
        <View key={step.text} style={styles.step}>
          {step.icon ? (
            <Image source={{ uri: step.icon }} style={styles.icon} />
          ) : (
            <VXText color={locationStyles.description.color}>•</VXText>
          )}
          <VXText color={locationStyles.description.color} type={fontType.BC_12}>
            {step.text}
          </VXText>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  steps: { gap: normalize(12) },
  step: { flexDirection: 'row', alignItems: 'center', gap: normalize(8) },
  icon: { width: normalize(18), height: normalize(18) },
});
