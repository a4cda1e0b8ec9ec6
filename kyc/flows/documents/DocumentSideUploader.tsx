/*
 * Draws a tile for each required side of a document and opens the upload dialog for the tile that
 * was pressed. One dialog serves all tiles: chosenSide selects its texts, and isOpen shows or
 * hides it. The pictures belong to the parent and arrive as props, and a changed one resets the
 * parent's extraction error. Only a document that needs both sides gets buttons here; a single
 * side is just displayed.
 */
import { PALETTE } from '@device/views/palette';
import { useTheme } from '@kyc/base/theme/context';
import { responsivePX } from '@kyc/base/theme/responsivePX';
import { Text } from '@kyc/base/ui/Text';
import { documentOf } from '@kyc/engine/documents';
import { trackEvent } from '@kyc/engine/trackEvent';
import type { PickedFile } from '@kyc/engine/types';
import { CustomButtonComponent } from '@kyc/engine/ui/CustomButtonComponent';
import type { DocumentConfig, LandingConfig, PictureMethod } from '@kyc/engine/uiConfig';
import { DocumentSide, PDF_FILE_TYPE } from '@kyc/engine/vocabulary';
import { memo, useEffect, useState } from 'react';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { UploadModalComponent } from '../upload/UploadModalComponent';

/**
 * The component is memoized, so a parent that passes new setter functions or objects on every
 * render makes it render again each time.
 */
interface DocumentSideUploaderProps
  extends Pick<DocumentConfig, 'documentSideConfigs' | 'requiredDocumentSides'> {
  uiConfig: LandingConfig;
  documentTypeString: string;
  frontDocument?: PickedFile;
  backDocument?: PickedFile;
  /** Hides the buttons that replace a picture. */
  disableReupload: boolean;
  /** Gives the tiles a red border. */
  error: boolean;
  /** Whether the pictures could not be read. Reset when the user replaces one. */
  extractionError: boolean;
  setExtractionError: (hasFailed: boolean) => void;
  setErrorText: (text: string) => void;
  /**
   * This and reUpload aren't used here, only handed on to the upload dialog.
   */
  existingTaskId?: string | null;
  reUpload?: boolean;
}

/** A tile for each side of a document: its picture, or a button to add one. */
export const DocumentSideUploader = memo(function DocumentSideUploader({
  uiConfig,
  documentTypeString,
  documentSideConfigs,
  requiredDocumentSides,
  frontDocument,
  backDocument,
  disableReupload,
  error,
  extractionError,
  setExtractionError,
  setErrorText,
  existingTaskId,
  reUpload,
}: DocumentSideUploaderProps) {
  const { errorRed, cardBackground, tertiaryText } = useTheme().colors;
  const [chosenSide, setChosenSide] = useState<DocumentSide>();
  const [isOpen, setOpen] = useState(false);
  // The cast isn't checked at run time, so documentTypeString must be one of the picture methods
  // that uiConfig has an entry for.
  const config = uiConfig[documentTypeString as PictureMethod];
  // Tells whether this type of document has two sides. It affects the fading and the events, while
  // needsBothSides, taken from the config, decides on the layout and the buttons.
  const { isTwoSided } = documentOf(documentTypeString);
  const documents = {
    [DocumentSide.FRONT]: frontDocument,
    [DocumentSide.BACK]: backDocument,
  };
  // Undefined until a tile is pressed, and also if the config has no entry for the side. No dialog
  // is rendered then.
  const chosenConfig = chosenSide && documentSideConfigs[chosenSide];

  // An effect event can't be used here: React 19.2 never updates its function in a memoized component.
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs only when a picture changes.
  useEffect(() => {
    // The effect also runs after the first render. Thanks to this condition, an error text with
    // another cause stays when a picture changes.
    if (extractionError) {
      setExtractionError(false);
      setErrorText('');
    }
  }, [frontDocument?.uri, backDocument?.uri]);

  // Both tile variants open the dialog through this function. chosenSide is not reset on closing,
  // so the dialog stays mounted with its texts and is only hidden. isReplacement affects nothing
  // but the name of the event.
  const openUploadDialog = (side: DocumentSide, isReplacement = false) => {
    setChosenSide(side);
    setOpen(true);
    // The flags describe the pictures before the dialog changes them: image 1 is the front and
    // image 2 the back. Replacing the front of a complete document thus reports both as uploaded.
    trackEvent(
      isReplacement
        ? 'KYC_DOC_EXTRACTION_SCREEN_REUPLOAD_IMAGE_CLICKED'
        : 'KYC_DOC_EXTRACTION_SCREEN_UPLOAD_IMAGE_CLICKED',
      {
        isSingleSidedDoc: !isTwoSided,
        isTwoSidedDoc: isTwoSided,
        isImage1Uploaded: Boolean(frontDocument?.uri),
        isImage2Uploaded: Boolean(backDocument?.uri),
        DocumentName: documentTypeString,
        ImageClicked: side,
      },
    );
  };

  // Two required sides give two half tiles next to each other, anything else a tile of full width.
  const needsBothSides = requiredDocumentSides.length === 2;
  return (
    <View style={styles.tiles}>
      {requiredDocumentSides.map((side) => {
        const texts = documentSideConfigs[side];
        const file = documents[side];
        // Later styles win, so the red border must come after styles.tile, which sets the normal
        // colour. React Native skips the entry if error is false.
        const frame = [
          styles.tile,
          { backgroundColor: cardBackground },
          needsBothSides ? styles.half : styles.whole,
          error && { borderColor: errorRed },
        ];
        // Shared by the button for adding a picture and the one for replacing it. The const
        // assertion keeps the variants as literal types, which a plain object would widen to
        // string.
        const button = {
          buttonVariant: 'secondaryButton',
          iconImg: { uri: texts?.reuploadIcon },
          titleVariant: 'h4Bold',
        } as const;
        // A missing picture becomes an add button only if both sides are needed. The tile around
        // the button reacts to presses as well, which enlarges the target. With accessible set to
        // false it isn't an element of its own for screen readers, so they reach the button
        // inside. A press on the button is handled by the button alone, so the dialog opens once.
        return needsBothSides && !file?.uri ? (
          <TouchableOpacity
            key={side}
            accessible={false}
            activeOpacity={0.8}
            onPress={() => openUploadDialog(side)}
            style={frame}
          >
            <CustomButtonComponent
              {...button}
              buttonStyle={styles.button}
              onPress={() => openUploadDialog(side)}
              title={texts?.type}
            />
          </TouchableOpacity>
        ) : (
          <View key={side} style={frame}>
            <Image
              accessibilityLabel={texts?.type}
              source={{ uri: file?.type === PDF_FILE_TYPE ? config.pdfPlaceholder : file?.uri }}
              style={[
                needsBothSides ? styles.halfPicture : styles.wholePicture,
                isTwoSided && styles.faded,
              ]}
            />
            <Text
              color="background"
              style={[styles.badge, { backgroundColor: tertiaryText }]}
              variant="h5Bold"
            >
              {texts?.type}
            </Text>
            {needsBothSides && !disableReupload && (
              <CustomButtonComponent
                {...button}
                accessibilityLabel={`${texts?.reuploadCTA}, ${texts?.type}`}
                buttonStyle={styles.lowButton}
                onPress={() => openUploadDialog(side, true)}
                style={styles.again}
                title={texts?.reuploadCTA}
              />
            )}
          </View>
        );
      })}
      {chosenSide && chosenConfig && (
        <UploadModalComponent
          backDocument={backDocument}
          closeModal={() => setOpen(false)}
          documentSide={chosenSide}
          documentTypeString={documentTypeString}
          existingTaskId={existingTaskId}
          frontDocument={frontDocument}
          openModal={isOpen}
          reUpload={reUpload}
          uploadMethodsConfig={config.uploadModal}
          uploadModalConfig={chosenConfig.uploadModal}
        />
      )}
    </View>
  );
});

/**
 * Sizes depend on each other. A half picture of 137 by 87 in a tile of 155 by 111 leaves 9 at the
 * sides and 12 above and below. The badge rises 11 above the tile, within the 14 that the row
 * keeps free, and the replace button hangs 13 below it.
 */
const styles = StyleSheet.create({
  tiles: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    // Space for the badges, which extend above the tiles.
    marginTop: responsivePX(14),
  },
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderRadius: responsivePX(12),
    borderColor: PALETTE.fieldLine,
  },
  half: { width: responsivePX(155), height: responsivePX(111) },
  whole: { width: '100%', height: responsivePX(224) },
  halfPicture: {
    width: responsivePX(137),
    height: responsivePX(87),
    borderRadius: responsivePX(6),
  },
  wholePicture: {
    width: responsivePX(304),
    height: responsivePX(200),
    borderRadius: responsivePX(6),
  },
  faded: { opacity: 0.2 },
  badge: {
    position: 'absolute',
    top: -responsivePX(11),
    overflow: 'hidden',
    borderRadius: responsivePX(10),
    paddingHorizontal: responsivePX(10),
    paddingVertical: responsivePX(2.5),
  },
  button: { minHeight: responsivePX(36) },
  lowButton: { minHeight: responsivePX(28), paddingHorizontal: responsivePX(13) },
  again: { position: 'absolute', bottom: -responsivePX(13) },
});
