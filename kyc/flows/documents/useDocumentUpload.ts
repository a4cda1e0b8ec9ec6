import { Bootstrap } from '@kyc/engine/Bootstrap';
import { documentOf } from '@kyc/engine/documents';
import { useLandingConfig } from '@kyc/engine/kycState';
import { SCREENS } from '@kyc/engine/screens';
import {
  isLandingInFront,
  navigateToMainScreen,
  navigateToUploadScreen,
  type UploadScreenParams,
} from '@kyc/engine/sdkNavigation';
import { trackEvent } from '@kyc/engine/trackEvent';
import { useScreenName } from '@kyc/engine/useScreenName';
import { useEffect, useEffectEvent, useState } from 'react';
import { pause, useRunWhenFocused } from '../screenHooks';
import { documentConfigOf } from './documentConfig';
import { submitDetails } from './submission';
import {
  applyDetails,
  capitalizeObjectValues,
  findWrongFields,
  INITIAL_STATE,
  startEditing,
  type UploadState,
} from './uploadState';
import { useReading } from './useReading';

type View = 'DEFAULT' | 'INPROGRESS' | 'SUCCESS' | 'FAILED';

const REFUSAL_DELAY_MS = 1000;
const RESULT_SHOWN_MS = 3000;

/**
 * State and actions of the upload screen, which has the same button for three steps:
 *
 * 1. Read: the server reads the details from the pictures. They come back as new parameters of the
 *    screen (`useReading`).
 * 2. Submit: the user checks the details, corrects them if necessary, and submits them. The result
 *    is shown for 3 s, then the landing screen opens. Without a decision it opens at once.
 * 3. Reupload: only if the document was refused, or if its details exclude the user from paid
 *    games. After a refusal the user adds new pictures of the same document. Otherwise the landing
 *    screen opens and asks for a PAN, whatever the document was.
 */
export function useDocumentUpload(params: UploadScreenParams) {
  const {
    documentTypeString = 'pan',
    frontDocument,
    backDocument,
    taskId,
    existingTaskId,
    reUpload = false,
    isExtractionPerformed = false,
    documentDetails,
  } = params;
  const landing = useLandingConfig();
  const config = documentConfigOf(landing, documentTypeString);
  const { category, isTwoSided } = documentOf(documentTypeString);
  const runWhenFocused = useRunWhenFocused();
  const [screenState, setScreenState] = useState<View>('DEFAULT');
  const { reading, read } = useReading(
    { documentTypeString, frontDocument, backDocument, existingTaskId, reUpload },
    config,
  );
  const [state, setState] = useState<UploadState>(INITIAL_STATE);
  const change = (changes: Partial<UploadState>) =>
    setState((before) => ({ ...before, ...changes }));

  const documentSummary = {
    isSingleSidedDoc: !isTwoSided,
    isTwoSidedDoc: isTwoSided,
    isImage1Uploaded: Boolean(frontDocument?.uri),
    isImage2Uploaded: Boolean(backDocument?.uri),
    isExtractionComplete: isExtractionPerformed,
    documentName: documentTypeString,
  };

  useScreenName(SCREENS.UPLOAD_SCREEN + screenState + SCREENS.SCREEN);
  const handleDetails = useEffectEvent((extractedDetails: typeof documentDetails) => {
    if (!state.errorText) {
      trackEvent('KYC_DOC_EXTRACTION_SCREEN_LOADED', { ...documentSummary, extractedDetails });
    }
    if (extractedDetails) {
      setState((before) => applyDetails(before, extractedDetails, config));
    }
  });
  useEffect(() => handleDetails(documentDetails), [documentDetails]);

  const returnToLanding = () => runWhenFocused(() => navigateToMainScreen({ reload: true }));

  async function readPictures(): Promise<void> {
    change({ errorText: '', isUnanswered: false, extractionError: false });
    const failure = await read();
    if (failure) {
      const { errorText, errorCode } = failure;
      if (errorCode) {
        const reason = { errorReason: errorText, errorCode };
        trackEvent('KYC_DOC_EXTRACTION_SCREEN_LOADED', { ...documentSummary, ...reason });
      }
      change({ errorText, isUnanswered: !errorCode, extractionError: true });
    }
  }

  async function submit(): Promise<void> {
    const details = capitalizeObjectValues(state.data);
    const wrongFields = findWrongFields(details, config);
    if (Object.keys(wrongFields).length > 0) {
      // Open the form, which marks the fields that the user has to correct.
      setState((before) =>
        startEditing({ ...before, errorText: '', errorTextObject: wrongFields }, config),
      );
      return;
    }
    change({ errorText: '', isUnanswered: false });
    setScreenState('INPROGRESS');
    const { editedField } = state;
    const editData = { ...documentSummary, isUserInputEdited: editedField.length > 0, editedField };
    trackEvent('KYC_DOC_EXTRACTION_SCREEN_VALIDATEBUTTON_CLICKED', editData);
    const outcome = await submitDetails(details, params, landing);
    if (outcome.result === 'failed' && category === 'poa') {
      Bootstrap.setAddressErrorMsg(outcome.reason ?? '');
    }
    if (isLandingInFront()) {
      // The user has gone back before the reply, so refresh the landing screen with the new status.
      navigateToMainScreen({ reload: true });
    } else if (outcome.result === 'pending') {
      returnToLanding();
    } else if (outcome.result === 'verified') {
      setScreenState('SUCCESS');
      await pause(RESULT_SHOWN_MS);
      returnToLanding();
    } else if (outcome.result === 'failed') {
      setScreenState('FAILED');
      await pause(RESULT_SHOWN_MS);
      returnToLanding();
    } else {
      const { errorCode, errorText } = outcome;
      if (errorCode) {
        const reason = { errorCode, errorReason: errorText };
        trackEvent('KYC_DOC_EXTRACTION_SCREEN_VALIDATEBUTTON_CLICKED', { ...editData, ...reason });
        change({ errorText, showReupload: true });
        await pause(REFUSAL_DELAY_MS);
      }
      change({ errorText, isUnanswered: !errorCode });
      setScreenState('DEFAULT');
    }
  }

  /** Starts again with new pictures after a refusal. */
  function navigateToReupload(): void {
    trackEvent('EXTRACTOIN_SCREEN_REUPLOAD_BUTTON_CLICKED', {
      documentName: documentTypeString,
      isTwoSidedDocument: isTwoSided,
      isImage1Uploaded: Boolean(frontDocument),
      isImage2Uploaded: Boolean(backDocument),
      errorText: state.errorText,
      isExtractionComplete: isExtractionPerformed,
    });
    // The same screen stays open, so forget the details of the refused document.
    setState(INITIAL_STATE);
    if (category === 'poi') {
      openPanUpload();
    } else {
      navigateToUploadScreen({
        documentTypeString,
        reUpload,
        existingTaskId: taskId,
        isExtractionPerformed: false,
      });
    }
  }

  async function handlePrimaryCTAPress(): Promise<void> {
    if (state.isBlockedFlowConfirmed) {
      openPanUpload();
    } else if (state.showReupload) {
      navigateToReupload();
    } else {
      await (isExtractionPerformed ? submit() : readPictures());
    }
  }

  return {
    config,
    screenState,
    reading,
    state,
    setState,
    change,
    documentSummary,
    handlePrimaryCTAPress,
  };
}

const openPanUpload = () => navigateToMainScreen({ reload: true, triggerPanOpenModal: true });
