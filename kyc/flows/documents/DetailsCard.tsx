/*
 * Shows the details read from a document in an accordion whose button starts editing. The document
 * type decides which confirmation component lists them, and the caller handles the edit.
 */
import { documentOf } from '@kyc/engine/documents';
import type { DetailPair } from '@kyc/engine/types';
import { Accordion } from '@kyc/engine/ui/Accordion';
import {
  AddressProofConfirmationComponent,
  PanConfirmationComponent,
} from '@kyc/engine/ui/ConfirmedDetails';
import type { DocumentConfig } from '@kyc/engine/uiConfig';

interface DetailsCardProps {
  /** Details that the server has read from the pictures. */
  details?: readonly DetailPair[];
  documentTypeString: string;
  texts: DocumentConfig['editDetailsScreen'];
  onEdit: () => void;
}

export function DetailsCard({ details, documentTypeString, texts, onEdit }: DetailsCardProps) {
  // Documents of the category 'poi' get the PAN layout, and those of any other category the one
  // for address proofs.
  const Confirmation =
    documentOf(documentTypeString).category === 'poi'
      ? PanConfirmationComponent
      : AddressProofConfirmationComponent;
  // Without details the accordion still appears, with its title and button but no content.
  return (
    <Accordion
      buttonTitle={texts.primaryCTA}
      buttonVariant="tertiaryButton"
      externalComponent={
        details && (
          <Confirmation confirmationDetails={details} documentTypeString={documentTypeString} />
        )
      }
      handleOnButtonPress={onEdit}
      showExternalComponent
      title={texts.title}
    />
  );
}
