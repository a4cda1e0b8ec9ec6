/*
 * Shows the platform's texts, buttons, fields, loaders, connection messages and headers in their
 * various states. The page holds no state of its own: busy, disabled, loading and error looks are
 * all forced through props, and press handlers are empty or left out, so pressing a button here
 * starts nothing on the page. Most samples are written out one by one, but the typed buttons are
 * generated from the `buttonType` table and follow it when it changes. Components that cover an
 * area, or that need a light background, are wrapped in a view that provides it.
 */
import { PALETTE } from '@device/views/palette';
import { InternetStatus } from '@platform/core/sentinels';
import {
  BorderedButton,
  CustomGradientButtonWithLoader,
  GradientButtonWithLoader,
  PrimaryButton,
  PrimaryButtonWithLoader,
  PrimaryGradientButton,
  PrimaryGradientButtonWithLoader,
} from '@platform/ui/buttons';
import { CloseButton } from '@platform/ui/CloseIcon';
import { COLORS } from '@platform/ui/colors';
import { DefaultHeader } from '@platform/ui/DefaultHeader';
import { LabelInput, LabelInputButton, LabelInputFile } from '@platform/ui/fields';
import { ConnectivityToast } from '@platform/ui/InternetCheckToast';
import { LiveIndicator } from '@platform/ui/LiveIndicator';
import { Loader } from '@platform/ui/Loader';
import { MatchListLoader, Shimmer } from '@platform/ui/Shimmer';
import { TextWithLogo } from '@platform/ui/TextWithLogo';
import { FONTS, GRADIENTS } from '@platform/ui/theme';
import {
  buttonType,
  GradButton,
  IconButton,
  LinearGradientButton,
  RippleGradientButton,
  VXButton,
} from '@platform/ui/typedButtons';
import { fontType, VXLinkText, VXText } from '@platform/ui/VXText';
import { StyleSheet, View } from 'react-native';
import { Heading, Sample } from './Sample';

/**
 * Passed to a `GradientButtonWithLoader` next to short labels, to show what the button does with
 * text that does not fit. Keep it longer than the button is wide, or the sample shows nothing
 * special.
 */
const LONG = 'A label that is far too long for the button that it stands on';

/**
 * The typed buttons use each entry's name as key and as visible text, so a type added to
 * `buttonType` appears without a change here. They pass `isEnabled` explicitly; the button after
 * them leaves it out, and that is what makes it the disabled one. `GRAY_OL` and `NONE` get a text
 * colour of their own from `styles.dark`, while the other types get an empty style and keep their
 * usual colour.
 */
export function PlatformComponents() {
  // Some samples differ by a single prop. The first header has `goBack` and the second does not,
  // which shows the header with and without a way back. The disabled ripple button needs its label
  // dimmed by hand, because the label is a child that the page colours itself. The two connection
  // messages stand in separate stages, so that the lost and the restored state can be seen at once
  // without one covering the other.
  return (
    <>
      <Heading text="Texts" />
      <Sample name="VXText by size and face">
        <VXText type={fontType.BC_20} weight={FONTS.semiBold}>
          Verify Mobile Number
        </VXText>
        <VXText type={fontType.BC_14}>Please add cash to continue</VXText>
        <VXText color={COLORS.white6} type={fontType.BC_10}>
          By proceeding, you accept
        </VXText>
        <VXLinkText color={COLORS.purple22} type={fontType.BC_12} onPress={() => {}}>
          Terms and Conditions
        </VXLinkText>
      </Sample>
      <Sample name="TextWithLogo">
        <TextWithLogo text="Earn up to 12,516 #dc# every time you refer!" />
      </Sample>

      <Heading text="Buttons" />
      <Sample name="GradientButtonWithLoader">
        <GradientButtonWithLoader buttonLabel="Get Started" />
        <GradientButtonWithLoader buttonLabel="Disabled" disabled />
        <GradientButtonWithLoader buttonLabel="Busy" inProgress showLoader />
        <GradientButtonWithLoader buttonLabel={LONG} />
      </Sample>
      <Sample name="PrimaryGradientButton, private, disabled">
        <PrimaryGradientButton buttonLabel="Continue" />
        <PrimaryGradientButton
          buttonLabel="Private"
          customLabelStyle={{ color: COLORS.black1 }}
          isPrivate
        />
        <PrimaryGradientButton buttonLabel="Disabled" disabled />
        <PrimaryGradientButtonWithLoader buttonLabel="With loader" showLoader />
        <CustomGradientButtonWithLoader accessibilityLabel="Claim">
          <TextWithLogo text="Claim 50 #dc#" />
        </CustomGradientButtonWithLoader>
      </Sample>
      <Sample name="VXButton by type; the last one is disabled">
        <View style={styles.row}>
          {Object.entries(buttonType).map(([name, type]) => (
            <VXButton
              key={name}
              buttonType={type}
              isEnabled
              style={type === buttonType.GRAY_OL || type === buttonType.NONE ? styles.dark : {}}
              text={name}
            />
          ))}
          <VXButton containerStyle={styles.disabled} text="Disabled" />
        </View>
      </Sample>
      <Sample name="GradButton, RippleGradientButton, LinearGradientButton, IconButton">
        <View style={styles.row}>
          <GradButton buttonType={buttonType.YELLOW} text="Yellow" />
          <RippleGradientButton accessibilityLabel="Invite">
            <VXText type={fontType.BC_14}>Invite</VXText>
          </RippleGradientButton>
          <RippleGradientButton accessibilityLabel="Invite" disabled showDisabledStyle>
            <VXText color={COLORS.black17} type={fontType.BC_14}>
              Invite
            </VXText>
          </RippleGradientButton>
          <LinearGradientButton
            colors={GRADIENTS.addCashBtnGst}
            containerStyle={styles.pill}
            text="Add cash"
          />
          <IconButton fontSize={fontType.BC_12} mode="contained" text="Share" />
        </View>
      </Sample>
      <Sample name="PrimaryButton, with loader, disabled, BorderedButton">
        <PrimaryButton buttonLabel="Submit" />
        <PrimaryButtonWithLoader buttonLabel="Submit" showLoader />
        <PrimaryButton buttonLabel="Disabled" isButtonDisabled />
        <View style={styles.white}>
          <BorderedButton buttonLabel="Report" customContainerStyle={styles.bordered} />
        </View>
      </Sample>

      <Heading text="Fields" />
      <Sample name="LabelInput, LabelInputFile, LabelInputButton">
        <View style={styles.white}>
          <LabelInput hint="name@example.com" label="E-mail" rightViewText="Verify" />
          <LabelInput
            error="Enter a valid e-mail"
            info="We never share it"
            label="E-mail"
            value="asha"
          />
          <LabelInputFile
            label="Screenshot"
            rightViewText="Choose"
            validation="table.png"
            value="table.png"
          />
          <LabelInputButton hint="Pick a game" label="Game" />
        </View>
      </Sample>

      <Heading text="Waiting and connection" />
      <Sample name="LiveIndicator">
        <View style={styles.row}>
          {(['loading', 'reminder', 'popper', 'live', 'lineup'] as const).map((type) => (
            <LiveIndicator key={type} type={type} />
          ))}
        </View>
      </Sample>
      <Sample name="Loader over its parent">
        <View style={styles.stage}>
          <Loader isLoading text="Verifying" />
        </View>
      </Sample>
      <Sample name="Shimmer, MatchListLoader">
        <Shimmer height={24} width="60%" />
        <View style={styles.list}>
          <MatchListLoader customHeight={60} items={2} />
        </View>
      </Sample>
      <Sample name="Connection lost, and back">
        <View style={styles.stage}>
          <ConnectivityToast status={InternetStatus.DISCONNECTED} />
        </View>
        <View style={styles.stage}>
          <ConnectivityToast status={InternetStatus.RESTORED} />
        </View>
      </Sample>

      <Heading text="Header" />
      <Sample name="DefaultHeader">
        <DefaultHeader goBack={() => {}} pageNameCt="Profile" />
        <DefaultHeader pageNameCt="My Games" />
        <CloseButton />
      </Sample>
    </>
  );
}

/**
 * `stage` has a fixed height of 170 because what it holds is laid over its parent and may add no
 * height of its own; without it, the loader and the connection messages could have no area to
 * cover. `list` likewise bounds the match list's placeholder, whose two items of 60 take 120 of
 * its 150. `white` puts the form fields and the bordered button on a light ground, and `disabled`
 * colours the container of the disabled typed button.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  dark: { color: PALETTE.ink },
  disabled: { backgroundColor: '#3A2858' },
  pill: { paddingHorizontal: 16, paddingVertical: 10 },
  white: { padding: 12, backgroundColor: '#FFFFFF' },
  bordered: { padding: 8 },
  stage: { height: 170, backgroundColor: PALETTE.panel },
  list: { height: 150 },
});
