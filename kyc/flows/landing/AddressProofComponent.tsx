/*
 * Draws the address card of the landing screen and leads from it to the upload screen or to
 * DigiLocker. The card is open while `expandedComponent` is 'poa', and it asks for a change
 * through `setExpandedComponent`. An open card holds a list whose selection is kept in a ref until
 * its button is pressed; the choice then decides where to navigate. `useSentDocument` supplies
 * what was submitted before, which decides between a first submission and a reupload.
 */
import { convertPairsToObject } from '@kyc/engine/details';
import { proofsOf } from '@kyc/engine/documents';
import { useKycState, useLandingConfig } from '@kyc/engine/kycState';
import { navigateToDigilocker, navigateToUploadScreen } from '@kyc/engine/sdkNavigation';
import {
  arePrerequisiteDocumentsVerified,
  getUserName,
  isFirstDocument,
} from '@kyc/engine/sequentialRules';
import { getMandatoryDocumentList } from '@kyc/engine/statusRules';
import type { UserDocument, Workflow } from '@kyc/engine/types';
import { AddressProofConfirmationComponent } from '@kyc/engine/ui/ConfirmedDetails';
import { DocumentStatus, SEQUENTIAL_FLOW } from '@kyc/engine/vocabulary';
import { useEffect, useEffectEvent, useRef } from 'react';
import {
  type AddressOption,
  AddressProofSelectionComponent,
  isAadharPrerequisiteConditionSatisfied,
} from './AddressProofSelectionComponent';
import { methodTexts } from './cardState';
import { type CardProps, DocumentCard, OwnerLine, useSentDocument } from './DocumentCard';
import { trackWithDocuments } from './trackWithDocuments';

const TYPES = proofsOf('poa');

/**
 * Defined outside the component so that its identity stays the same on every render, as the memo
 * in `useSentDocument` depends on it.
 */
const isAddress = ({ documentType }: UserDocument) => TYPES.includes(documentType);

export function AddressProofComponent({
  expandedComponent,
  setExpandedComponent,
  ...card
}: CardProps) {
  const sent = useSentDocument(isAddress, card.externalError);
  const { workflow } = useKycState();
  const config = useLandingConfig();
  const texts = config.main_screen.categories.POA;
  // A ref is enough because nothing drawn here depends on the selection; it is read when the
  // button is pressed.
  const option = useRef<AddressOption>(undefined);
  const isOpen = expandedComponent === 'poa';
  const isLocked = !arePrerequisiteDocumentsVerified(workflow, 'POA');

  const openIfFirstStep = useEffectEvent(() => {
    if (workflow && isFirstStep(workflow, texts.options.length)) {
      setExpandedComponent('poa');
    }
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies(sent.status): checks again after every change of the document
  useEffect(() => openIfFirstStep(), [sent.status]);

  const trackOpening = useEffectEvent(() =>
    trackWithDocuments('EXPANDED_CARD_LOADED', {
      optionClicked: 'poa',
      documentDisabled: isAadharPrerequisiteConditionSatisfied(workflow) ? 'none' : 'aadhar_lite',
      errorShown: sent.errorText,
    }),
  );
  // Runs on `isOpen` and not in `toggle`, so an automatic opening is tracked too. The effect event
  // reads the current error and workflow without making them triggers.
  useEffect(() => {
    if (isOpen) {
      trackOpening();
    }
  }, [isOpen]);

  function toggle(): void {
    trackWithDocuments(
      isOpen ? 'COLLAPSE_CARD_CLICKED' : 'UPLOAD_OR_ADD_OR_SELECT_BUTTON_CARD_CLICKED',
      {
        optionClicked: 'poa',
      },
    );
    setExpandedComponent(isOpen ? 'none' : 'poa');
  }

  function openChosenDocument(): void {
    const key = option.current?.key;
    if (!key) {
      return;
    }
    trackWithDocuments('UPLOAD_ADDRESS_DOC_BUTTON_CARD_CLICKED', { optionClicked: key });
    const reUpload = sent.status !== DocumentStatus.NOT_SUBMITTED;
    // `existingTaskId` is null for a first submission and also for an empty task ID. For example,
    // a refused document with task 't1' gives `reUpload` true and 't1', while NOT_SUBMITTED gives
    // false and null.
    const submission = { reUpload, existingTaskId: (reUpload && sent.taskId) || null };
    if (key === 'digilocker_aadhar') {
      navigateToDigilocker(submission);
    } else {
      const document = { documentTypeString: key, isExtractionPerformed: false };
      navigateToUploadScreen({ ...document, ...submission });
    }
  }

  // False or undefined when there is nothing to choose from. It is turned into undefined below,
  // because the card tests `choice !== undefined`.
  const choice = isOpen && workflow && (
    <AddressProofSelectionComponent
      onButtonPress={openChosenDocument}
      onSelect={(chosen) => {
        trackWithDocuments('ADDRESS_OPTION_CARD_CLICKED', { optionClicked: chosen.key });
        option.current = chosen;
      }}
      workflowDetails={workflow}
    />
  );
  // `DocumentCard` spreads `toSend` over its own properties, so the owner line would replace the
  // list of an open card. That is why it needs `!isOpen`.
  const showsOwner =
    card.flow === SEQUENTIAL_FLOW && !isOpen && !isLocked && !isFirstDocument(workflow, 'POA');
  const commonProps = { handleOnButtonPress: toggle, handleOnPress: toggle };
  return (
    <DocumentCard
      {...card}
      again={{ ...commonProps, buttonTitle: texts.reuploadCTA }}
      choice={choice || undefined}
      iconUri={texts.accordionIcon}
      isLocked={isLocked}
      marksNameWhen="verified"
      messages={texts.messages}
      ownTypes={TYPES}
      renderDetails={(marks) => (
        <AddressProofConfirmationComponent
          confirmationDetails={convertPairsToObject(sent.details)}
          documentTypeString={sent.method}
          {...marks}
        />
      )}
      sent={sent}
      title={texts.title}
      toSend={{
        ...commonProps,
        buttonTitle: texts.selectCTA,
        expand: isOpen,
        ...(showsOwner && {
          showExternalComponent: true,
          externalComponent: (
            <OwnerLine text={texts.sequentialInfoText} userName={getUserName(workflow)} />
          ),
        }),
      }}
      verifyInfoText={methodTexts(config, sent.method).verifyInfoText}
    />
  );
}

/**
 * Whether the address is the obvious first step: nothing is submitted yet, and there is only one
 * way to prove an address or only one category of mandatory documents. The card then opens
 * automatically.
 */
function isFirstStep({ workflowDetails, workflowConfigDetails }: Workflow, options: number) {
  const { mandatoryDocuments = [] } = workflowConfigDetails.workflowConfigDetails;
  const categories = getMandatoryDocumentList(mandatoryDocuments).length;
  // With no documents, three options and one mandatory category this is true. With three options
  // and two categories it is false, and the user has to open the card.
  return workflowDetails.totalDocuments === 0 && (options === 1 || categories === 1);
}
