/*
 * Shows the KYC SDK's buttons, fields, cards, sheets and screens on one page, filled with fixed
 * sample data. Importing the module already has effects: it replaces the theme on the shared
 * default context, hands a UI configuration to `Bootstrap` and then ends the SDK's session, all
 * before anything here can render. Other readers of that context object see the new theme too.
 * While the page is mounted, its own state is just the name of the open sheet and the variant of
 * the toast; buttons set them, and the overlays work out from them whether to show.
 */
import { backendOrigin } from '@device/network/backendOrigin';
import { DEFAULT_CONTEXT } from '@kyc/base/theme/context';
import { pictures } from '@kyc/base/theme/pictures';
import { VDTheme } from '@kyc/base/theme/themes';
import { Accordion as PlainAccordion } from '@kyc/base/ui/Accordion';
import { Button } from '@kyc/base/ui/Button';
import { CheckBox } from '@kyc/base/ui/CheckBox';
import { DropDown } from '@kyc/base/ui/DropDown';
import { DefaultFallback } from '@kyc/base/ui/ErrorBoundary';
import { Header } from '@kyc/base/ui/Header';
import { InfoList } from '@kyc/base/ui/InfoList';
import { Loader, ShimmerBox } from '@kyc/base/ui/loaders';
import { ModalComponent } from '@kyc/base/ui/ModalComponent';
import { RadioButton as PlainRadioButton } from '@kyc/base/ui/RadioButton';
import { HyperLink, Text } from '@kyc/base/ui/Text';
import { TextInput } from '@kyc/base/ui/TextInput';
import { Toast } from '@kyc/base/ui/Toast';
import { Bootstrap } from '@kyc/engine/Bootstrap';
import { Accordion } from '@kyc/engine/ui/Accordion';
import { BulletPointComponent } from '@kyc/engine/ui/BulletPointComponent';
import {
  AddressProofConfirmationComponent,
  ConfirmedDetailsComponent,
  PanConfirmationComponent,
} from '@kyc/engine/ui/ConfirmedDetails';
import { CustomModalComponent } from '@kyc/engine/ui/CustomModalComponent';
import {
  InProgressTagComponent,
  MessageComponent,
  VerifiedTagComponent,
} from '@kyc/engine/ui/cardParts';
import { HeaderTextInput } from '@kyc/engine/ui/HeaderTextInput';
import { RadioButton } from '@kyc/engine/ui/RadioButton';
import { UploadModalComponent } from '@kyc/flows/upload/UploadModalComponent';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Heading, Sample } from './Sample';

// Colours that the server sends. They make small text easier to read than the defaults.
DEFAULT_CONTEXT.theme = {
  ...VDTheme,
  colors: {
    ...VDTheme.colors,
    primary: 'rgba(0,170,47,1)',
    successGreen: 'rgba(0,170,47,1)',
    errorRed: 'rgba(255,96,106,1)',
    secondaryBtnText: 'rgba(0,122,33,1)',
  },
};

/**
 * The names here have to stay in step with the samples. `pan` and `aadhar_lite` are also passed as
 * `documentTypeString` to the confirmation components, and the keys `panId` and `aadharId` are
 * also field names in `DETAILS`. A rename in one place needs the same rename in the others.
 */
const CONFIGURATION = {
  pan: { fields: { documentNumber: { key: 'panId' } } },
  aadhar_lite: { fields: { documentNumber: { key: 'aadharId', title: 'Aadhaar' } } },
  componentConfigs: { textInput: { props: { notFocusedBorderColor: '#8F6BD0' } } },
  sdkConfigs: { permissionChecks: { cameraPermission: true, storagePermission: true } },
};
// Runs once at import, so the configuration is in place before the first render, and mounting the
// page again does not set it again.
Bootstrap.setUIConfig(CONFIGURATION);
// End the KYC SDK's session, so that the gallery's components send no events.
Bootstrap.terminateSdk();

/**
 * Turns a plain object into the list of field and value pairs that the confirmation components
 * take, in the order written; the entry for `aadharId` becomes `{ field: 'aadharId', value: '7306'
 * }`. The PAN card and the address card get this same list, which is why it holds the numbers of
 * both documents.
 */
const DETAILS = Object.entries({
  name: 'Arjun Mehta',
  panId: 'BQTPM4821K',
  aadharId: '7306',
  dob: '1996-08-14',
}).map(([field, value]) => ({ field, value }));

/**
 * Press handler that returns a new promise on each call, resolved after 2000 ms and never
 * rejected. It gives the buttons with `showLoader` an action that takes a visible time. It changes
 * no state, so the secondary button of the "Leave" sheet, which uses it, does not itself clear
 * `sheet`.
 */
const wait = () => new Promise((done) => setTimeout(done, 2000));
/**
 * Fills callbacks whose result the page does not need. The check boxes and radio buttons get just
 * a starting value, such as `defaultCheck`, so a choice made in them is not passed back down from
 * here.
 */
const nothing = () => {};

/**
 * Key, value and text are the same string, so `defaultSelectedOption="Aadhaar"` matches the first
 * option whichever of the three it is compared with; change both together. Just "Voter ID" is
 * disabled. With "Aadhaar" chosen, the three options therefore give the three states that the
 * sample's title names: chosen, not chosen, not available.
 */
const documents = ['Aadhaar', 'Driving licence', 'Voter ID'].map((text) => ({
  key: text,
  value: text,
  text,
  disabled: text === 'Voter ID',
}));
/**
 * Adds a ready-made element to each option and keeps its other properties, so the third row still
 * carries `disabled: true`. The elements are created once at import and reused on each render.
 */
const rows = documents.map((option) => ({
  ...option,
  customComponent: <Text style={{ paddingVertical: 11 }}>{option.text}</Text>,
}));
/**
 * Lives outside the component so that the drop-down receives the same object on every render; a
 * literal in the JSX would be a new object each time.
 */
const parentOfDropDown = {};

/**
 * Takes the file name without its extension: `picture('pan')` gives the backend's origin followed
 * by `/kyc/img/pan.webp`. These pictures come from the backend, unlike those from `pictures` and
 * `require`, which belong to the app's own code. A wrong name is not noticed here, as the function
 * just joins strings.
 */
const picture = (name: string) => `${backendOrigin}/kyc/img/${name}.webp`;
/**
 * Each method gets its own `permissionAlert` object with the same texts, added by `map` to avoid
 * writing it three times. As the spread comes first, an alert written on a single method would be
 * replaced by this one.
 */
const uploadMethods = {
  arrowIcon: picture('arrow'),
  methods: [
    { type: 'Camera', icon: picture('camera'), text: 'Take a photo' },
    { type: 'Gallery', icon: picture('gallery'), text: 'Choose from your gallery' },
    { type: 'Files', icon: picture('file'), text: 'Choose a file' },
  ].map((method) => ({
    ...method,
    permissionAlert: {
      heading: 'Not allowed',
      details: 'Allow it in the settings.',
      isCancellable: true,
    },
  })),
};

/**
 * `as const` keeps the names as literal types, so comparing `sheet` with a misspelt name does not
 * compile. Each name is also the title and the React key of the button that opens the sheet, so
 * names must be unique. A new name gets its button by itself, but the sheet that reacts to it has
 * to be added to the JSX by hand.
 */
const SHEETS = ['How to add it', 'Leave', 'Not verified', 'Plain', 'Busy'] as const;

/**
 * Four of the sheets stay mounted and are switched by a boolean, `visible` or `openModal`, which
 * lets them react to being closed. The loader for "Busy" has no such prop here, so it is mounted
 * when needed and removed by `close`.
 */
export function KycComponents() {
  // Undefined means that no sheet is open. One value serves all the sheets, so two of them can't
  // be asked to show at the same time.
  const [sheet, setSheet] = useState<(typeof SHEETS)[number]>();
  // Undefined means no toast. The value is also the toast's `key`, so going from "success" to
  // "warning" mounts a fresh `Toast` instead of updating the old one, and nothing kept inside the
  // old one carries over. Pressing the same variant again while it shows changes nothing.
  const [toast, setToast] = useState<'success' | 'warning' | 'error'>();
  // Serves every sheet, because there is just one name to clear. It ignores its arguments, so it
  // can be passed straight to press handlers; `setSheet` in its place would store whatever the
  // handler is called with.
  const close = () => setSheet(undefined);
  // States are forced through props, and no input is checked here: the "wrong" IFSC has 10
  // characters against 11 in the filled one, but its error shows because `errorText` is set. The
  // accordions follow the order of the words in their sample's title, so keep both in step; the
  // base accordion comes after them. In `InfoList`, the link has `index: 1` and the string with
  // the placeholder is at position 1, counted from zero. The red text in "Not verified" reads the
  // shared context at render time, so it gets the replaced colour.
  return (
    <>
      <Heading text="Buttons" />
      <Sample name="Primary, disabled">
        <View style={styles.row}>
          <Button onPress={wait} showLoader style={styles.sharing} title="Submit" />
          <Button disabled style={styles.sharing} title="Submit" />
        </View>
      </Sample>
      <Sample name="Secondary, disabled">
        <View style={styles.row}>
          <Button
            buttonVariant="secondaryButton"
            onPress={wait}
            showLoader
            style={styles.sharing}
            title="Exit"
          />
          <Button buttonVariant="secondaryButton" disabled style={styles.sharing} title="Exit" />
        </View>
      </Sample>
      <Sample name="HyperLink">
        <HyperLink url="https://raratarvine.example">Terms</HyperLink>
      </Sample>

      <Heading text="Fields" />
      <Sample name="HeaderTextInput: empty, filled, wrong, with a prefix, not to be edited">
        <HeaderTextInput placeholder="IFSC of your branch" title="IFSC" />
        <HeaderTextInput defaultValue="KVBA0004821" title="IFSC" />
        <HeaderTextInput
          defaultValue="KVBA000482"
          errorText="This is not a valid IFSC."
          title="IFSC"
        />
        <HeaderTextInput prefix="+91 " title="Phone" />
        <HeaderTextInput
          defaultValue="1996-08-14"
          editable={false}
          iconImg={pictures.downArrow}
          title="Date of birth"
        />
      </Sample>
      <Sample name="TextInput">
        <TextInput placeholder="Name" placeholderToTop title="As on your card" />
        <TextInput defaultValue="Arjun" errorText="Too short" placeholder="Name" placeholderToTop />
      </Sample>
      <Sample name="CheckBox: off, on">
        <View style={styles.row}>
          <CheckBox accessibilityLabel="Off" onCheck={nothing} />
          <CheckBox accessibilityLabel="On" defaultCheck onCheck={nothing} />
        </View>
      </Sample>
      <Sample name="RadioButton: chosen, not chosen, not available">
        <RadioButton
          containerStyle={styles.card}
          defaultSelectedOption="Aadhaar"
          onSelectOption={nothing}
          options={documents}
        />
      </Sample>
      <Sample name="Base RadioButton">
        <PlainRadioButton
          defaultSelectedOption="Aadhaar"
          onSelectOption={nothing}
          options={documents}
        />
      </Sample>
      <Sample name="DropDown">
        <View style={styles.raised}>
          <DropDown
            accessibilityLabel="Document"
            customOptionComponents={rows}
            onSelectOption={nothing}
            refToChildFunction={parentOfDropDown}
          />
        </View>
      </Sample>

      <Heading text="Cards" />
      <Sample name="Accordion: to do, locked, sent, refused, checked, verified, open">
        <Accordion buttonTitle="Upload" iconUri={picture('pan')} title="PAN card" />
        <Accordion buttonDisabled iconUri={picture('bank')} title="Bank account" />
        <Accordion
          buttonTitle="Re-upload"
          buttonVariant="tertiaryButton"
          externalComponent={
            <PanConfirmationComponent confirmationDetails={DETAILS} documentTypeString="pan" />
          }
          iconUri={picture('pan')}
          showExternalComponent
          title="PAN card"
        />
        <Accordion
          buttonTitle="Edit"
          error
          externalComponent={
            <ConfirmedDetailsComponent
              data={[
                { key: '', value: 'ARJUN MEHTA', error: false },
                { key: 'Account : ', value: '50100483726194', error: false },
              ]}
              errorText="We could not reach this account."
            />
          }
          iconUri={picture('bank')}
          showExternalComponent
          title="Bank account"
        />
        <Accordion
          externalComponent={
            <>
              <AddressProofConfirmationComponent
                confirmationDetails={DETAILS}
                documentTypeString="aadhar_lite"
              />
              <MessageComponent
                containerStyle={styles.message}
                iconUri={picture('clock')}
                message="We are checking your address. This can take a day."
              />
            </>
          }
          hideButton
          iconUri={picture('home')}
          showExternalComponent
          tagComponent={<InProgressTagComponent />}
          title="Address"
        />
        <Accordion
          disclaimerText="Verified with DigiLocker"
          disclaimerUri={picture('info')}
          hideButton
          iconUri={picture('home')}
          tagComponent={<VerifiedTagComponent />}
          title="Address"
        />
        <Accordion expand iconUri={picture('home')} title="Address" />
        <PlainAccordion infoText="Your own account only" />
      </Sample>
      <Sample name="BulletPointComponent, InfoList">
        <BulletPointComponent bulletPoint="Use your original documents, not photocopies." />
        <InfoList
          aList={[{ index: 1, link: 'https://raratarvine.example', text: 'terms' }]}
          list={['Your name must be the same on all of them.', 'Read the <a> before you go on.']}
        />
      </Sample>

      <Heading text="Sheets and messages" />
      <View style={styles.row}>
        {SHEETS.map((name) => (
          <Button key={name} onPress={() => setSheet(name)} title={name} />
        ))}
      </View>
      <View style={styles.row}>
        {(['success', 'warning', 'error'] as const).map((variant) => (
          <Button key={variant} onPress={() => setToast(variant)} title={variant} />
        ))}
      </View>
      <View style={styles.stage}>
        <Toast
          key={toast}
          icon={pictures.toastIcon}
          message="Your PAN is verified"
          onClose={() => setToast(undefined)}
          variant={toast}
          visible={toast !== undefined}
        />
      </View>
      <CustomModalComponent
        headerTxt="Leave your KYC?"
        headerTxtStyle={styles.start}
        onClose={close}
        onPrimaryBtnClick={close}
        onSecondaryBtnClick={wait}
        primaryBtnText="Stay"
        secondaryBtnText="Leave"
        subHeaderTxt="What you have sent is saved. You can add the rest later."
        subHeaderTxtStyle={styles.start}
        variant="decision"
        visible={sheet === 'Leave'}
      />
      <CustomModalComponent
        headerTxt="Address not verified"
        headerTxtStyle={styles.start}
        onClose={close}
        onSecondaryBtnClick={close}
        secondaryBtnText="Okay"
        subHeaderIcon={require('@kyc/assets/pictures/triangle.webp')}
        subHeaderTxt="The name on your Aadhaar differs from the one on your PAN card."
        subHeaderTxtStyle={[styles.start, { color: DEFAULT_CONTEXT.theme.colors.errorRed }]}
        variant="action"
        visible={sheet === 'Not verified'}
      />
      <ModalComponent
        headerTxt="Your PAN is verified"
        modalIcon={require('@kyc/assets/pictures/verified.webp')}
        onClose={close}
        onPrimaryBtnClick={close}
        primaryBtnText="Go on"
        subHeaderTxt="Next, we need your address."
        visible={sheet === 'Plain'}
      />
      <UploadModalComponent
        closeModal={close}
        documentSide={1}
        documentTypeString="pan"
        openModal={sheet === 'How to add it'}
        uploadMethodsConfig={uploadMethods}
        uploadModalConfig={{
          title: 'Add your PAN card',
          instructions: [
            'Lay the card on a plain, dark surface.',
            'Show all four corners.',
            'Check that you can read every word.',
          ],
        }}
      />
      {sheet === 'Busy' && <Loader onClose={close} />}

      <Heading text="Screens" />
      <Sample name="Header, ShimmerBox, and what is left after a failure">
        <Header onBackPress={nothing} title="PAN card" />
        <ShimmerBox style={{ height: 40 }} />
        <View style={styles.fallback}>
          <DefaultFallback onBackPress={nothing} />
        </View>
      </Sample>
    </>
  );
}

/**
 * Some sizes make room for things that open or float. `raised` leaves 170 below the drop-down for
 * its options, `stage` keeps a strip of 72 for the toast, and `fallback` gives the failure view a
 * bounded height of 260. `sharing` makes two buttons in a row equally wide. `card` reads `VDTheme`
 * directly, which gives the same colour as the replaced theme, since `cardBackground` is not among
 * the colours changed above.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, marginBottom: 12 },
  sharing: { flex: 1 },
  start: { textAlign: 'left' },
  message: { marginTop: 8 },
  card: { padding: 12, backgroundColor: VDTheme.colors.cardBackground },
  raised: { zIndex: 1, marginBottom: 170 },
  stage: { height: 72 },
  fallback: { height: 260 },
});
