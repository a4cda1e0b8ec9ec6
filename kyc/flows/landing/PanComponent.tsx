/*
 * Renders the card for the PAN together with its upload dialog. The submitted document is looked
 * up with isPan and handed to DocumentCard with two sets of button props, one for the first
 * submission and one for a repeated one; both lead to the same handler, which opens the dialog. A
 * PAN of which only the number was submitted doesn't count as the card's document and appears just
 * as a disclaimer. A current incident of the PAN verification adds a message, and blocks the
 * buttons if the service is down.
 */
import { useTheme } from '@kyc/base/theme/context';
import { responsivePX } from '@kyc/base/theme/responsivePX';
import { convertPairsToObject } from '@kyc/engine/details';
import { useKycState, useLandingConfig } from '@kyc/engine/kycState';
import { arePrerequisiteDocumentsVerified } from '@kyc/engine/sequentialRules';
import type { Incident, UserDocument } from '@kyc/engine/types';
import { PanConfirmationComponent } from '@kyc/engine/ui/ConfirmedDetails';
import { MessageComponent } from '@kyc/engine/ui/cardParts';
import type { MainScreenConfig } from '@kyc/engine/uiConfig';
import { DocumentSide, DocumentStatus, DocumentType } from '@kyc/engine/vocabulary';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { UploadModalComponent } from '../upload/UploadModalComponent';
import { type CardProps, DocumentCard, useSentDocument } from './DocumentCard';
import { trackWithDocuments } from './trackWithDocuments';

/**
 * Only the number 1 marks a partial verification, so a document without this field counts as
 * complete.
 */
const isPartial = ({ isPartialVerification }: UserDocument) => isPartialVerification === 1;
const isPan = (document: UserDocument) =>
  document.documentType === DocumentType.PAN && !isPartial(document);

interface PanProps extends CardProps {
  /** Opens the dialog for uploading the PAN at once. */
  triggerOpenModal?: boolean;
}

/**
 * The two props that control expansion are taken out here so that they don't reach DocumentCard
 * through `...card`.
 */
export function PanComponent({
  triggerOpenModal,
  expandedComponent: _open,
  setExpandedComponent: _setOpen,
  ...card
}: PanProps) {
  const [isSheetOpen, setSheetOpen] = useState(false);
  const { workflow, reloadMainScreen } = useKycState();
  // biome-ignore lint/correctness/useExhaustiveDependencies(reloadMainScreen): changes whenever `navigateToMainScreen` is called.
  useEffect(() => {
    // Only opens the dialog; a missing trigger doesn't close one that is open. Thanks to the
    // dependency on reloadMainScreen, a second navigation with the same value opens the dialog
    // again after the user has closed it.
    if (triggerOpenModal) {
      setSheetOpen(true);
    }
  }, [triggerOpenModal, reloadMainScreen]);

  // Its status also tells the dialog whether this is a repeated upload: NOT_SUBMITTED and
  // PARTIALLY_VERIFIED count as a first one, all others as a repeated one.
  const sent = useSentDocument(isPan, card.externalError);
  // The initialiser runs at the first render only, so the incident stays the same while the card
  // is mounted, even if the workflow changes.
  const incident = useState(() => findIncident(workflow?.incidents))[0];
  // An incident with the status 'fluctuating' shows its message too, but leaves the buttons
  // enabled.
  const isDown = incident?.status === 'down';
  const { main_screen: landing, pan } = useLandingConfig();
  const { title, accordionIcon, uploadCTA, reuploadCTA } = landing.categories.POI;

  function upload(): void {
    trackWithDocuments('UPLOAD_OR_ADD_OR_SELECT_BUTTON_CARD_CLICKED', { optionClicked: 'poi' });
    setSheetOpen(true);
  }

  // Shared by both sets of props, so an incident affects first and repeated submissions alike.
  // Without one, the style is false and the top component undefined, which React Native renders as
  // nothing.
  const commonProps = {
    handleOnButtonPress: upload,
    handleOnPress: upload,
    buttonDisabled: isDown,
    mainContainerStyle: isDown && styles.faded,
    externalComponentTop: incident && <IncidentLine text={incident.alertMessage} />,
  };
  // The details are an empty object before anything is submitted, and may lack single fields
  // later.
  const { panId = '', name = '', dob = '' } = sent.details;
  // The dialog is rendered only if the front side is configured.
  const side = pan.documentSideConfigs[DocumentSide.FRONT];
  return (
    <>
      <DocumentCard
        {...card}
        again={{ ...commonProps, buttonTitle: reuploadCTA }}
        iconUri={accordionIcon}
        isLocked={!arePrerequisiteDocumentsVerified(workflow, 'POI')}
        marksNameWhen="again"
        messages={landing.categories.POA.messages}
        ownTypes={[DocumentType.PAN]}
        renderDetails={(marks) => (
          <PanConfirmationComponent
            confirmationDetails={convertPairsToObject({ panId, name, dob })}
            documentTypeString="pan"
            {...marks}
          />
        )}
        sent={sent}
        title={title}
        toSend={{
          ...commonProps,
          buttonTitle: uploadCTA,
          disclaimerText: describeNumberCheck(
            workflow?.workflowDetails.userDocuments.find(isPartial),
            landing,
          ),
          disclaimerUri: landing.icons.inProgressIcon,
        }}
        verifyInfoText={pan.verifyInfoText}
      />
      {side && (
        <UploadModalComponent
          closeModal={() => setSheetOpen(false)}
          documentSide={DocumentSide.FRONT}
          documentTypeString="pan"
          existingTaskId={sent.taskId ?? null}
          openModal={isSheetOpen}
          reUpload={
            sent.status !== DocumentStatus.NOT_SUBMITTED &&
            sent.status !== DocumentStatus.PARTIALLY_VERIFIED
          }
          uploadMethodsConfig={pan.uploadModal}
          uploadModalConfig={side.uploadModal}
        />
      )}
    </>
  );
}

/** Returns the latest incident of the PAN verification, unless it is over. */
const findIncident = (incidents: readonly Incident[] = []) => {
  // The array's order decides which incident is the latest. If a PAN incident that is 'down' is
  // followed by one with a status other than the two below, the result is undefined, because the
  // earlier one is no longer considered.
  const last = incidents.findLast(({ method }) => method === 'pan');
  return last && ['down', 'fluctuating'].includes(last.status) ? last : undefined;
};

/**
 * Returns a text if the user has already submitted the number of the PAN without a picture, and it
 * is verified or still being checked.
 */
function describeNumberCheck(
  partial: UserDocument | undefined,
  texts: Pick<MainScreenConfig, 'minPanVerified' | 'minPanInProgress'>,
): string | undefined {
  // Without a partial document the value is undefined, which ends in the default case.
  switch (partial?.documentStatus) {
    // The function inserts the number literally, even if it contains `$`. A missing number leaves
    // the place empty.
    case DocumentStatus.PARTIALLY_VERIFIED:
      // biome-ignore lint/suspicious/noTemplateCurlyInString: placeholder in the configured text.
      return texts.minPanVerified.replace('${minPan}', () => partial.documentNumber ?? '');
    case DocumentStatus.MANUAL_REVIEW:
      return texts.minPanInProgress;
    default:
      return undefined;
  }
}

function IncidentLine({ text }: { text: string }) {
  const { errorRed } = useTheme().colors;
  const { icons } = useLandingConfig().main_screen;
  return (
    <MessageComponent
      containerStyle={styles.trouble}
      iconUri={icons.errorExclamation}
      message={text}
      textStyle={{ color: errorRed }}
    />
  );
}

const styles = StyleSheet.create({
  faded: { opacity: 0.5 },
  trouble: { marginBottom: responsivePX(8), backgroundColor: 'rgba(248, 100, 28, 0.1)' },
});
