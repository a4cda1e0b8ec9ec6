/*
 * Renders one document's upload flow as a view of the state held by `useDocumentUpload`.
 * `screenState` is examined first: a running submission or a result replaces the whole screen.
 * Otherwise the same layout serves two phases, chosen by `isExtractionPerformed` from the route:
 * collecting pictures with a checklist, then showing the details as a card or as a form. Children
 * change the state through the pure functions of `uploadState`, and the button and its text are
 * derived from that state on each render.
 */
import { useBack } from '@device/screen/useBack';
import { responsivePX } from '@kyc/base/theme/responsivePX';
import { useLandingConfig } from '@kyc/engine/kycState';
import { navigateToMainScreen, type UploadScreenParams } from '@kyc/engine/sdkNavigation';
import { trackEvent } from '@kyc/engine/trackEvent';
import { CustomButtonComponent } from '@kyc/engine/ui/CustomButtonComponent';
import { useCallback, useEffect } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native';
import { ExitDialog } from '../ui/ExitDialog';
import { FailureScreen, InProgressScreen, SuccessScreen } from '../ui/resultViews';
import { SafeAreaScreen } from '../ui/SafeAreaScreen';
import { TitleBar } from '../ui/TitleBar';
import { useAskToLeave } from '../ui/useAskToLeave';
import { keepDocumentCopies } from '../upload/documentCopies';
import { BlockedFlowSheet } from './BlockedFlowSheet';
import { Checklist } from './Checklist';
import { DetailsCard } from './DetailsCard';
import { DocumentSideUploader } from './DocumentSideUploader';
import { EditScreen } from './EditScreen';
import { ErrorLine } from './ErrorLine';
import { ReadingProgress } from './ReadingProgress';
import { applyEdit, getCTAButtonText, isPrimaryCTADisabled, startEditing } from './uploadState';
import { useDocumentUpload } from './useDocumentUpload';

/** Screen for one document: adding its pictures, checking the details, and submitting them. */
export function UploadScreen({ route }: { route: { params?: UploadScreenParams } }) {
  // The route may come without parameters. The defaults then describe a PAN card with no pictures
  // and no reading done.
  const params = route.params ?? {};
  const { documentTypeString = 'pan', frontDocument, backDocument } = params;
  const { isExtractionPerformed = false, documentDetails } = params;
  const uiConfig = useLandingConfig();
  const upload = useDocumentUpload(params);
  const { config, screenState, reading, state, setState, change, documentSummary } = upload;
  // The empty dependency list runs this once after mounting. If the function returns a cleanup,
  // React calls it on unmounting.
  useEffect(keepDocumentCopies, []);

  const leave = () => navigateToMainScreen({ reload: true });
  const exit = useAskToLeave(leave);
  // Asks before leaving only if a picture would be given up: one was supplied and no result is
  // shown yet. During 'INPROGRESS' it therefore still asks, while after 'SUCCESS' or 'FAILED' it
  // leaves at once.
  const handleBackButtonPress = () => {
    trackEvent('BACK_BUTTON_CLICKED', { screen: `upload${documentTypeString}` });
    const isResultShown = screenState === 'SUCCESS' || screenState === 'FAILED';
    if (!isResultShown && (frontDocument || backDocument)) {
      exit.request();
    } else {
      leave();
    }
  };
  // Has to stay above the early returns below, because React requires the same hooks in the same
  // order on every render.
  useBack(handleBackButtonPress);

  // Pass the same functions on every render, because `DocumentSideUploader` is memoized.
  const setExtractionError = useCallback(
    (extractionError: boolean) => setState((before) => ({ ...before, extractionError })),
    [setState],
  );
  const setErrorText = useCallback(
    (errorText: string) => setState((before) => ({ ...before, errorText })),
    [setState],
  );

  // Built once because two branches render it: the progress screen and the main layout. Without it
  // in both, `exit.request()` would have no dialog to show there.
  const exitDialog = <ExitDialog exit={exit} texts={uiConfig.exitModalConfig} />;
  if (screenState === 'INPROGRESS') {
    return (
      <>
        <InProgressScreen {...config.InProgressScreen} />
        {exitDialog}
      </>
    );
  }
  // The result screens need no exit dialog, since going back from them never asks.
  if (screenState === 'SUCCESS') {
    return <SuccessScreen {...config.successScreen} />;
  }
  if (screenState === 'FAILED') {
    return <FailureScreen {...config.failureScreen} />;
  }

  // True before the reading, and again once the user has confirmed details that exclude them. The
  // second case puts the checklist back in place of the card and the form, as these details will
  // not be submitted. With a finished reading and no confirmation it is false.
  const isCollecting = !isExtractionPerformed || state.isBlockedFlowConfirmed;
  // What `isPrimaryCTADisabled` needs besides the state: the pictures at hand and whether the
  // details have been read.
  const supplied = {
    hasFront: documentSummary.isImage1Uploaded,
    hasBack: documentSummary.isImage2Uploaded,
    isExtractionPerformed,
  };
  // After an unanswered request the text still appears in `ErrorLine`, but the uploader gets no
  // `error`, because a missing reply says nothing about the pictures.
  return (
    <SafeAreaScreen>
      <TitleBar
        onBackPress={handleBackButtonPress}
        title={(isExtractionPerformed ? config.confirmScreen : config.uploadScreen).title}
      />
      <KeyboardAvoidingView behavior="padding" style={styles.filling}>
        <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
          <DocumentSideUploader
            backDocument={backDocument}
            disableReupload={!isCollecting || state.isBlockedFlowConfirmed || reading !== 'none'}
            documentSideConfigs={config.documentSideConfigs}
            documentTypeString={documentTypeString}
            error={state.errorText !== '' && !state.isUnanswered}
            existingTaskId={params.existingTaskId}
            extractionError={state.extractionError}
            frontDocument={frontDocument}
            requiredDocumentSides={config.requiredDocumentSides}
            reUpload={params.reUpload}
            setErrorText={setErrorText}
            setExtractionError={setExtractionError}
            uiConfig={uiConfig}
          />
          <View style={documentSummary.isTwoSidedDoc ? styles.farBelow : styles.below}>
            <ErrorLine icon={config.errorIcon} text={state.errorText} />
            {isCollecting && <Checklist handbook={config.handbook} icon={config.handbook.icon} />}
            {!isCollecting && state.isEditing && (
              <EditScreen
                documentTypeString={documentTypeString}
                onEdit={(changed) =>
                  setState((before) => applyEdit(before, documentTypeString, changed, config))
                }
                state={state}
              />
            )}
            {!isCollecting && !state.isEditing && (
              <DetailsCard
                details={documentDetails}
                documentTypeString={documentTypeString}
                onEdit={() => {
                  trackEvent('KYC_DOC_EXTRACTION_SCREEN_EDITBUTTON_CLICKED', documentSummary);
                  // Besides opening the form, `startEditing` drops the details that have no field
                  // in it. The updater works on the latest state, so a change queued just before
                  // is kept.
                  setState((before) => startEditing(before, config));
                }}
                texts={config.editDetailsScreen}
              />
            )}
          </View>
        </ScrollView>
        <View style={styles.foot}>
          {reading === 'none' ? (
            <CustomButtonComponent
              buttonVariant="primaryButton"
              disabled={isPrimaryCTADisabled(state, supplied, config)}
              onPress={upload.handlePrimaryCTAPress}
              showLoader
              title={getCTAButtonText(state, isExtractionPerformed, config)}
            />
          ) : (
            <ReadingProgress isDone={reading === 'done'} texts={config.progressBar} />
          )}
        </View>
      </KeyboardAvoidingView>
      <BlockedFlowSheet change={change} config={config} state={state} />
      {exitDialog}
    </SafeAreaScreen>
  );
}

/**
 * The foot lies outside the `ScrollView`, so the button or the progress bar stays in view while
 * the content scrolls.
 */
const styles = StyleSheet.create({
  filling: { flex: 1 },
  content: { paddingHorizontal: responsivePX(16), paddingBottom: responsivePX(16) },
  below: { marginTop: responsivePX(20) },
  farBelow: { marginTop: responsivePX(36) },
  foot: { paddingHorizontal: responsivePX(16), paddingVertical: responsivePX(16) },
});
