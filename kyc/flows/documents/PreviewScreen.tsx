/*
 * Shows one picture of a document and lets the user accept or replace it. If the config requires a
 * single side, accepting it reads the details through useReading, and a failure puts an error text
 * on this screen. Otherwise accepting leads to the upload screen with the details still unread.
 * Replacing opens the upload dialog for the same side. The error text, the last error code and
 * hasReply together decide on the border, the buttons and the events.
 */
import { useBack } from '@device/screen/useBack';
import { useTheme } from '@kyc/base/theme/context';
import { responsivePX } from '@kyc/base/theme/responsivePX';
import { documentOf } from '@kyc/engine/documents';
import { useLandingConfig } from '@kyc/engine/kycState';
import { SCREENS } from '@kyc/engine/screens';
import { navigateToUploadScreen, type PreviewScreenParams } from '@kyc/engine/sdkNavigation';
import { trackEvent } from '@kyc/engine/trackEvent';
import { CustomButtonComponent } from '@kyc/engine/ui/CustomButtonComponent';
import { useScreenName } from '@kyc/engine/useScreenName';
import { DocumentSide, PDF_FILE_TYPE } from '@kyc/engine/vocabulary';
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { ExitDialog } from '../ui/ExitDialog';
import { SafeAreaScreen } from '../ui/SafeAreaScreen';
import { TitleBar } from '../ui/TitleBar';
import { useAskToLeave } from '../ui/useAskToLeave';
import { keepDocumentCopies } from '../upload/documentCopies';
import { UploadModalComponent } from '../upload/UploadModalComponent';
import { Checklist } from './Checklist';
import { documentConfigOf } from './documentConfig';
import { ErrorLine } from './ErrorLine';
import { ReadingProgress } from './ReadingProgress';
import { useReading } from './useReading';

/**
 * Shows a new picture of a document, so that the user can use or replace it. If the document has
 * only one side, such as a PAN, its details are also read here. Otherwise that happens on the
 * upload screen.
 */
export function PreviewScreen({ route }: { route: { params?: Partial<PreviewScreenParams> } }) {
  // documentSide is split off because it matters only to this screen and its dialog. The other
  // parameters go on unchanged to the reading, the dialog and the upload screen.
  const { documentSide = DocumentSide.FRONT, ...documentParams } = route.params ?? {};
  const { documentTypeString = 'pan', frontDocument, backDocument } = documentParams;
  const uiConfig = useLandingConfig();
  const config = documentConfigOf(uiConfig, documentTypeString);
  const side = config.documentSideConfigs[documentSide];
  const { errorRed, stroke } = useTheme().colors;
  const navigation = useNavigation();
  const { reading, read } = useReading(documentParams, config);
  const [errorText, setErrorText] = useState('');
  // Used only in events. The code of the last refusal stays here when a later failure has none.
  const [errorCode, setErrorCode] = useState<number>();
  const [hasReply, setHasReply] = useState(false);
  /**
   * Whether the server refused the picture. Without a reply the user may send the same one again.
   */
  const isRefused = errorText !== '' && hasReply;
  const [isChoosing, setChoosing] = useState(false);
  // Leaving goes through a dialog, and goBack is what it runs in the end.
  const exit = useAskToLeave(() => navigation.goBack());
  const eventData = { documentName: documentTypeString, documentSide };

  useEffect(keepDocumentCopies, []);
  useScreenName(SCREENS.PREVIEW_SCREEN);
  // As an effect event it reads the current errorCode and eventData without making them
  // dependencies. The view is therefore tracked on mount and whenever the error text changes, not
  // when only the code does.
  const trackView = useEffectEvent((error: string) =>
    trackEvent('KYC_DOC_PREVIEW_SCREEN_LOADED', {
      ...eventData,
      ...(error && { errorText: error, errorCode }),
    }),
  );
  useEffect(() => trackView(errorText), [errorText]);

  const handleNext = () => {
    trackEvent('KYC_DOC_PREVIEW_SCREEN_USEIMAGEBUTTON_CLICKED', eventData);
    // Tells the upload screen that the details have not been read yet.
    navigateToUploadScreen({ ...documentParams, isExtractionPerformed: false });
  };
  const handleRetake = () => {
    // A new picture after an error with a code counts as a re-upload, any other as a retake.
    if (errorText && errorCode) {
      const error = { errorCode, errorReason: errorText };
      trackEvent('KYC_DOC_PREVIEW_SCREEN_REUPLOADBUTTON_CLICKED', { ...eventData, ...error });
    } else {
      trackEvent('KYC_DOC_PREVIEW_SCREEN_RETAKEBUTTON_CLICKED', eventData);
    }
    setChoosing(true);
  };
  const handleUploadPress = async () => {
    // Clearing the old error first removes it from the screen during the reading. It also makes a
    // second failure with the same text a change again, so that the effect above tracks it.
    setErrorText('');
    trackEvent('KYC_DOC_PREVIEW_SCREEN_USEIMAGEBUTTON_CLICKED', eventData);
    const failure = await read();
    if (failure) {
      // React batches these three updates, so the effect that runs for the new text already sees
      // the new code. For example, a failure with code 4300 sets hasReply and hides the upload
      // button. One without a code keeps the button, so the user can send the same picture again.
      setErrorCode((before) => failure.errorCode ?? before);
      setHasReply(failure.errorCode !== undefined);
      setErrorText(failure.errorText);
    }
  };
  const handleBackButtonPress = () => {
    trackEvent('BACK_BUTTON_CLICKED', { screen: `preview${documentTypeString}` });
    // For a two-sided document, going back leads to the upload screen, which holds both sides.
    // With one side there is no such step, so the user is asked about leaving.
    if (documentOf(documentTypeString).isTwoSided) {
      handleNext();
    } else {
      exit.request();
    }
  };
  // Gives the system's back action the same handler as the title bar. As a hook it must come
  // before the early return below.
  useBack(handleBackButtonPress);

  // The config may lack this side, and the texts needed from here on come from it.
  if (!side) {
    return null;
  }
  const file = documentSide === DocumentSide.FRONT ? frontDocument : backDocument;
  // An Image can't display a PDF, so the placeholder from the config stands in. Without a file the
  // frame stays empty.
  const uri = file?.type === PDF_FILE_TYPE ? config.pdfPlaceholder : file?.uri;
  const { previewScreen: texts } = side;
  // Decides what the primary button does: read the details here, or go on to the upload screen.
  const isOneSided = config.requiredDocumentSides.length <= 1;
  // The buttons exist only while reading is 'none'. During a reading the progress bar replaces
  // them, so the picture can't be sent twice or exchanged midway.
  return (
    <SafeAreaScreen>
      <TitleBar onBackPress={handleBackButtonPress} title={texts.title} />
      <ScrollView contentContainerStyle={styles.content}>
        <View style={[styles.frame, { borderColor: isRefused ? errorRed : stroke }]}>
          {uri ? (
            <Image
              accessibilityLabel={side.type}
              resizeMode="contain"
              source={{ uri }}
              style={styles.picture}
            />
          ) : null}
        </View>
        <ErrorLine icon={uiConfig.main_screen.icons.errorExclamation} text={errorText} />
        <Checklist handbook={side.handbook} icon={config.handbook.icon} />
      </ScrollView>
      <View style={styles.foot}>
        {reading === 'none' ? (
          <View style={styles.buttons}>
            <CustomButtonComponent
              buttonVariant="secondaryButton"
              onPress={handleRetake}
              style={styles.sharing}
              title={isRefused ? texts.reuploadCTA : texts.retakeCTA}
            />
            {!isRefused && (
              <CustomButtonComponent
                buttonVariant="primaryButton"
                onPress={isOneSided ? handleUploadPress : handleNext}
                style={styles.sharing}
                title={isOneSided ? texts.uploadCTA : texts.nextCTA}
              />
            )}
          </View>
        ) : (
          <ReadingProgress isDone={reading === 'done'} texts={config.progressBar} />
        )}
      </View>
      <UploadModalComponent
        {...documentParams}
        closeModal={() => setChoosing(false)}
        documentSide={documentSide}
        documentTypeString={documentTypeString}
        openModal={isChoosing}
        setErrorText={setErrorText}
        uploadMethodsConfig={config.uploadModal}
        uploadModalConfig={side.uploadModal}
      />
      <ExitDialog exit={exit} texts={uiConfig.exitModalConfig} />
    </SafeAreaScreen>
  );
}

/**
 * The picture fills the frame, whose hidden overflow cuts it off at the rounded corners. The
 * buttons share the width equally, and a single one takes all of it.
 */
const styles = StyleSheet.create({
  content: { paddingHorizontal: responsivePX(16), paddingBottom: responsivePX(16) },
  frame: {
    overflow: 'hidden',
    height: responsivePX(206),
    marginTop: responsivePX(8),
    marginBottom: responsivePX(20),
    borderWidth: 1,
    borderRadius: responsivePX(12),
  },
  picture: { width: '100%', height: '100%' },
  foot: { padding: responsivePX(16) },
  buttons: { flexDirection: 'row', gap: responsivePX(16) },
  sharing: { flex: 1 },
});
