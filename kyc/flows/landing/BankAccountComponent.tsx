/*
 * Draws the bank account card of the landing screen. Unlike a card that opens in place, it passes
 * no `choice`: its button leads to the 'bank_flow' screen, for a first account as well as for a
 * change. The submitted document found by `useSentDocument` feeds both the lines on the card and
 * the data handed to that screen.
 */
import { useKycState, useLandingConfig } from '@kyc/engine/kycState';
import { navigate } from '@kyc/engine/sdkNavigation';
import {
  arePrerequisiteDocumentsVerified,
  getUserName,
  isFirstDocument,
} from '@kyc/engine/sequentialRules';
import type { UserDocument } from '@kyc/engine/types';
import { ConfirmedDetailsComponent } from '@kyc/engine/ui/ConfirmedDetails';
import { DocumentType, SEQUENTIAL_FLOW } from '@kyc/engine/vocabulary';
import { type CardProps, DocumentCard, OwnerLine, useSentDocument } from './DocumentCard';
import { trackWithDocuments } from './trackWithDocuments';

/**
 * Kept at module level because a new function on each render would make `useSentDocument` compute
 * its result again.
 */
const isBank = ({ documentType }: UserDocument) => documentType === DocumentType.BANK;

export function BankAccountComponent({
  expandedComponent,
  setExpandedComponent: _,
  ...card
}: CardProps) {
  const sent = useSentDocument(isBank, card.externalError);
  const { workflow } = useKycState();
  const { main_screen: landing, bank } = useLandingConfig();
  const { title, accordionIcon, messages, sequentialInfoText } = landing.categories.Bank;
  const isLocked = !arePrerequisiteDocumentsVerified(workflow, 'BANK');
  const showsOwner =
    card.flow === SEQUENTIAL_FLOW && !isLocked && !isFirstDocument(workflow, 'POA');

  function edit(): void {
    trackWithDocuments('UPLOAD_OR_ADD_OR_SELECT_BUTTON_CARD_CLICKED', { optionClicked: 'bank' });
    // `taskId` comes last, so it wins over a value of that name in the details. `workflowId` is
    // undefined while there is no workflow.
    const data = {
      workflowId: workflow?.workflowConfigDetails.id,
      bankDetails: { ...sent.details, taskId: sent.taskId },
    };
    navigate({ screen: 'bank_flow', params: { flow: 'parallel', data } });
  }

  return (
    <DocumentCard
      {...card}
      again={{
        buttonTitle: bank.confirmScreen.detailsComponent.editCTA,
        handleOnButtonPress: edit,
        // This handler just tracks the press. Here `edit` is reached through
        // `handleOnButtonPress`, whereas in `toSend` both handlers call it.
        handleOnPress: () =>
          trackWithDocuments('COLLAPSE_CARD_CLICKED', { optionClicked: expandedComponent }),
      }}
      iconUri={accordionIcon}
      isLocked={isLocked}
      marksNameWhen="again"
      messages={messages}
      ownTypes={[DocumentType.BANK]}
      renderDetails={({ nameError, errorText }) => (
        <ConfirmedDetailsComponent
          data={[
            { key: sent.details.name ?? '', value: '', error: nameError },
            lineOf(bank.fields.documentNumber.displayName, sent.details.accountNumber),
            lineOf(bank.fields.ifsc.displayName, sent.details.ifsc),
          ]}
          errorText={errorText}
        />
      )}
      sent={sent}
      title={title}
      toSend={{
        buttonTitle: bank.mainScreen.primaryCTA,
        handleOnButtonPress: edit,
        handleOnPress: edit,
        showExternalComponent: showsOwner,
        externalComponent: <OwnerLine text={sequentialInfoText} userName={getUserName(workflow)} />,
      }}
      verifyInfoText={bank.verifyInfoText}
    />
  );
}

/**
 * A missing value becomes an empty string: `lineOf('IFSC', undefined)` gives the key 'IFSC : ' and
 * the value ''.
 */
const lineOf = (label: string, value = '') => ({ key: `${label} : `, value, error: false });
