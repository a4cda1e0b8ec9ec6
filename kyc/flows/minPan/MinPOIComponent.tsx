/*
 * Keeps the state of the PAN sheet and switches between its two views: the form for entering the
 * number, and the view that shows the details of the PAN. When the workflow's documents are there,
 * an earlier check decides whether the sheet opens, and on which screen. After that, the views
 * make the requests and pass the replies up to the handlers here, which store the details and
 * error text and choose the next screen with the functions from `rules`. The sheet closes through
 * `closeModal`, whichever button or check asks for it.
 */
import { responsivePX } from '@kyc/base/theme/responsivePX';
import { BaseModal } from '@kyc/base/ui/BaseModal';
import { Bootstrap } from '@kyc/engine/Bootstrap';
import { withGlobalConfig } from '@kyc/engine/context';
import type { GatewayReply } from '@kyc/engine/gateway/calls';
import type { PartialVerification } from '@kyc/engine/gateway/numbers';
import { useKycState, useMinPoiConfig } from '@kyc/engine/kycState';
import { SCREENS } from '@kyc/engine/screens';
import { trackEvent } from '@kyc/engine/trackEvent';
import type { UserDocument } from '@kyc/engine/types';
import { useScreenName } from '@kyc/engine/useScreenName';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { type InputDetails, MinPOIInputForm } from './MinPOIInputForm';
import { MinPOIVerification } from './MinPOIVerification';
import {
  afterConfirmation,
  findEarlierCheck,
  initiationError,
  type Screen,
  type VerificationDetails,
} from './rules';

interface MinPOIProps {
  /** Closes the app's dialog that contains this component. */
  cleanUp?: () => void;
}

/**
 * Bottom sheet that verifies the user's PAN by its number. The user enters the number, sees the
 * name that is registered for it, and confirms that it is theirs.
 *
 * Closing the sheet always calls the app's `onAbort`. `onComplete` follows only if the user presses
 * the button that is shown after a success. If the PAN was already verified before, the sheet
 * doesn't open, and only `onAbort` is called.
 */
function MinPOI({ cleanUp }: MinPOIProps) {
  const uiConfig = useMinPoiConfig();
  const documents = useKycState().workflow?.workflowDetails.userDocuments;
  const [isVisible, setVisible] = useState(false);
  const [screen, setScreen] = useState<Screen>('inputScreen');
  // Kept here because the form unmounts while the other view is shown. It gives the form its
  // number back when the user returns to correct it.
  const [inputDetails, setInputDetails] = useState<InputDetails>();
  const [details, setDetails] = useState<VerificationDetails>({});
  const [errorText, setErrorText] = useState('');
  // Set when the sheet closes, so that the app's callbacks are called only once.
  const isOver = useRef(false);
  useScreenName(SCREENS.MIN_POI_SCREEN);

  const closeModal = (isComplete = false) => {
    if (isOver.current) {
      return;
    }
    isOver.current = true;
    // Read once before `cleanUp` and `onAbort` run, so both calls below go to the same object even
    // if one of them changes what `Bootstrap` holds.
    const callbacks = Bootstrap.navigationCallbacks;
    setVisible(false);
    cleanUp?.();
    callbacks?.onAbort();
    if (isComplete) {
      callbacks?.onComplete();
    }
  };

  // As an effect event, this sees the current `uiConfig` and `closeModal`, but a change of them
  // doesn't run the check again. Only a new `documents` value does.
  const openSheet = useEffectEvent((userDocuments: typeof documents) => {
    if (!userDocuments) {
      // Until the workflow is there, the sheet stays hidden and no callback is called.
      return;
    }
    // Must come before the check, as `closeModal` does nothing while this is true.
    isOver.current = false;
    const { isDone, inReview } = findEarlierCheck(userDocuments, uiConfig.documentType);
    if (isDone) {
      closeModal();
      return;
    }
    if (inReview) {
      setDetails(inReview);
      setScreen('inProgressScreen');
    }
    setVisible(true);
  });
  useEffect(() => openSheet(documents), [documents]);

  const handleMinPOIInitiation = (
    input: InputDetails,
    reply: GatewayReply<PartialVerification> | undefined,
  ) => {
    // Stored for failures too. It is a new object after each attempt, which is how the form
    // notices that the same error text has come twice.
    setInputDetails(input);
    // A success without data has nothing to confirm, so it is handled as a failure. The screen
    // then stays as it is and only the error text changes.
    if (reply?.status?.success && reply.data) {
      setDetails(reply.data);
      setErrorText('');
      setScreen('confirmationScreen');
      return;
    }
    const errorReason = initiationError(reply, uiConfig);
    trackEvent('MP_ENTERPANSCREENSUBMIT_CLICKED', {
      documentName: 'pan',
      errorReason,
      errorCode: reply?.status?.code,
    });
    setErrorText(errorReason);
  };

  const handleMinPOIConfirmation = (reply: GatewayReply<UserDocument> | undefined) => {
    const next = afterConfirmation(reply, uiConfig);
    const { documentStatus, statusChangeReason } = reply?.data ?? {};
    // Reports an error if there is no document status or if `next` has an error code, and
    // otherwise the status. For example, a refusal whose code has its own text is sent as an
    // error, while a rejected document is sent with its status and reason.
    trackEvent('MP_CONFIRMPANSCREENCONFIRMATIONBUTTON_CLICKED', {
      documentName: 'pan',
      ...(documentStatus === undefined || next.errorCode
        ? { errorCode: next.errorCode, errorReason: next.errorText }
        : { documentStatus, statusChangeReason }),
    });
    // Success and review have no error text, so this also removes the text of an earlier attempt.
    setErrorText(next.errorText ?? '');
    setScreen(next.screen);
  };

  if (!isVisible) {
    return null;
  }
  return (
    <BaseModal
      onClose={() => {
        trackEvent('MP_CROSSBUTTON_CLICKED', { documentName: 'pan' });
        closeModal();
      }}
      style={styles.sheet}
      type="bottomsheet"
      visible
    >
      {screen === 'inputScreen' || screen === 'failureScreen' ? (
        <MinPOIInputForm
          documentType={uiConfig.documentType}
          errorText={errorText}
          inputDetails={inputDetails}
          onInputSubmit={handleMinPOIInitiation}
          screen={screen}
          uiConfig={uiConfig[screen]}
        />
      ) : (
        <MinPOIVerification
          closeModal={closeModal}
          onConfirmation={handleMinPOIConfirmation}
          onEditClick={() => setScreen('inputScreen')}
          screen={screen}
          uiConfig={uiConfig[screen]}
          verificationDetails={details}
        />
      )}
    </BaseModal>
  );
}

export const MinPOIComponent = withGlobalConfig(MinPOI);

const styles = StyleSheet.create({
  sheet: { padding: responsivePX(16), paddingBottom: responsivePX(20) },
});
