/*
 * Gets a file for one side of a document, from a source that the user chooses or from a camera
 * photo that was interrupted earlier, and passes it to the next screen. Opening the sheet starts
 * an effect that looks for an interrupted upload and shows a loader in place of the choices during
 * the recovery. Choosing a source closes the sheet first, then remembers the document while the
 * picker is open. Both paths check that the user is still on the same screen before they navigate.
 */
import { createOnScreenCheck } from '@device/screen/navigation';
import { useTheme } from '@kyc/base/theme/context';
import { responsivePX } from '@kyc/base/theme/responsivePX';
import { BaseModal } from '@kyc/base/ui/BaseModal';
import { ButtonLoader } from '@kyc/base/ui/ButtonLoader';
import { Icon } from '@kyc/base/ui/Icon';
import { Breakline, Card } from '@kyc/base/ui/layout';
import { Text } from '@kyc/base/ui/Text';
import {
  forgetUpload,
  loadInterruptedUpload,
  rememberUpload,
  type SideOfDocument,
} from '@kyc/engine/interruptedUpload';
import { trackEvent } from '@kyc/engine/trackEvent';
import type { DocumentConfig, DocumentSideConfig, UploadMethod } from '@kyc/engine/uiConfig';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { discardUnusedCopies } from './documentCopies';
import { openNextScreen } from './nextScreen';
import { pickDocumentFile } from './pickDocumentFile';
import { recoverUpload } from './recoverUpload';

/**
 * The inherited properties identify the document and its side. The component collects them in
 * `document` and passes them on as one object.
 */
export interface UploadModalProps extends SideOfDocument {
  openModal: boolean;
  closeModal: () => void;
  uploadModalConfig: DocumentSideConfig['uploadModal'];
  uploadMethodsConfig: DocumentConfig['uploadModal'];
  /** Called with "" when the user has added a file. */
  setErrorText?: (text: string) => void;
}

/** Time after which the user can choose again, even if the photo is still being recovered. */
const RECOVERY_TIMEOUT_MS = 15_000;

/**
 * Asks whether to add one side of a document with the camera, from the gallery or as a file. Then
 * opens the next screen with the file. If Android closed the app while the camera was open for the
 * same document, continues with that photo instead.
 */
export function UploadModalComponent({
  openModal,
  closeModal,
  uploadModalConfig: { title, instructions },
  uploadMethodsConfig: { methods, arrowIcon },
  setErrorText,
  ...document
}: UploadModalProps) {
  const { documentTypeString: documentName, documentSide } = document;
  const eventData = { uploadOptions: methods.map(({ type }) => type), documentName, documentSide };
  // An effect event reads the latest properties without being a dependency, so the effect below
  // runs when `openModal` changes and not on every new `eventData`.
  const trackOpening = useEffectEvent(() => trackEvent('KYC_DOC_UPLOAD_MODAL_LOADED', eventData));
  const { primary } = useTheme().colors;
  const [isRecovering, setRecovering] = useState(false);
  // `isOpen` belongs to one opening of the sheet. It stays false after that opening ends, even if
  // the sheet is opened again.
  const continueInterruptedUpload = useEffectEvent(async (isOpen: () => boolean) => {
    const interrupted = await loadInterruptedUpload();
    // Only the type of the document is compared, not its side. A record for another type is left
    // in place.
    if (interrupted?.document.documentTypeString !== documentName || !isOpen()) {
      return;
    }
    // The recovery is tried only once, because shrinking the photo may end the app again.
    forgetUpload();
    const isOnScreen = createOnScreenCheck();
    setRecovering(true);
    const upload = await recoverUpload(interrupted, document);
    // The cleanup has already hidden the loader. Changing it here could hide the loader of a later
    // opening.
    if (!isOpen()) {
      return;
    }
    setRecovering(false);
    if (upload && isOnScreen()) {
      closeModal();
      setErrorText?.('');
      // Uses the document that belongs to the recovered photo, which may be for the other side
      // than the one this sheet was opened for.
      openNextScreen(upload.document, upload.file);
    }
  });
  useEffect(() => {
    if (!openModal) {
      return undefined;
    }
    let isOpen = true;
    trackOpening();
    void continueInterruptedUpload(() => isOpen);
    // Counts from the opening of the sheet and only brings the choices back. The recovery goes on,
    // and still opens the next screen if it ends while the sheet is open.
    const timer = setTimeout(() => setRecovering(false), RECOVERY_TIMEOUT_MS);
    // Runs when the sheet closes or the component unmounts. Choosing a source closes the sheet
    // too, so a late recovery can't compete with the new file.
    return () => {
      isOpen = false;
      clearTimeout(timer);
      setRecovering(false);
    };
  }, [openModal]);

  const addFile = async (method: UploadMethod) => {
    trackEvent('KYC_UPLOAD_MODAL_OPTION_CLICKED', { ...eventData, optionClicked: method.type });
    // Close this sheet before the system's permission dialogs and file pickers open.
    closeModal();
    // The user may open another screen in the meantime, such as a game.
    const isOnScreen = createOnScreenCheck();
    // Has to happen before the picker opens, because the app may be closed while the camera is in
    // front, and the record is what the next opening looks for.
    rememberUpload(document);
    const file = await pickDocumentFile(method, isOnScreen);
    // Reaching this line means that the app has survived the picker, so the record is no longer
    // needed, whether or not there is a file.
    forgetUpload();
    if (file && isOnScreen()) {
      setErrorText?.('');
      openNextScreen(document, file);
    } else {
      // Reached if the picker returned no file or the user has gone to another screen.
      discardUnusedCopies();
    }
  };

  return (
    <BaseModal
      onClose={() => {
        // Choosing a source doesn't send this event, because `addFile` calls `closeModal`
        // directly.
        trackEvent('UPLOAD_MODAL_CLOSE_CLICKED');
        closeModal();
      }}
      style={styles.sheet}
      visible={openModal}
    >
      <Text accessibilityRole="header" style={styles.title} variant="h1Bold">
        {title}
      </Text>
      <View style={styles.instructions}>
        {instructions.map((text, index) => (
          <View key={text} style={styles.instruction}>
            <Text color="secondaryText" style={styles.number} variant="h4Regular">
              {`${index + 1}.`}
            </Text>
            <Text color="secondaryText" style={styles.filling} variant="h4Regular">
              {text}
            </Text>
          </View>
        ))}
      </View>
      <Card style={styles.methods}>
        {isRecovering ? (
          <View style={[styles.loader, { height: methods.length * METHOD_HEIGHT }]}>
            <ButtonLoader color={primary} />
          </View>
        ) : (
          methods.map((method, index) => (
            <View key={method.type}>
              {index > 0 && <Breakline />}
              <TouchableOpacity
                accessibilityLabel={method.text}
                accessibilityRole="button"
                activeOpacity={0.5}
                onPress={() => addFile(method)}
                style={styles.method}
              >
                <Icon src={{ uri: method.icon }} variant="xxs" />
                <Text style={styles.filling} variant="p1Medium">
                  {method.text}
                </Text>
                <Icon src={{ uri: arrowIcon }} variant="xxs" />
              </TouchableOpacity>
            </View>
          ))
        )}
      </Card>
    </BaseModal>
  );
}

/**
 * Also used for the loader, which is as high as all the rows together, so the sheet hardly changes
 * its height when they are swapped: three rows of 51 give 153. Must be declared before `styles`,
 * which reads it while the module loads.
 */
const METHOD_HEIGHT = responsivePX(51);

const styles = StyleSheet.create({
  sheet: { padding: responsivePX(16), paddingBottom: responsivePX(20) },
  title: { marginTop: -responsivePX(2), marginRight: responsivePX(32) },
  instructions: { gap: responsivePX(6), marginTop: responsivePX(11) },
  instruction: { flexDirection: 'row' },
  number: { width: responsivePX(20) },
  filling: { flex: 1 },
  methods: { marginTop: responsivePX(20), padding: 0 },
  loader: { alignItems: 'center', justifyContent: 'center' },
  method: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: responsivePX(12),
    height: METHOD_HEIGHT,
    paddingHorizontal: responsivePX(16),
  },
});
