import type { UIConfig } from './uiConfig';
import type { DocumentStatus, DocumentType } from './vocabulary';

/** A field of a document, in the gateway's format. */
export interface DetailPair {
  field: string;
  value: string;
}

/** Reason code of the server. Codes are compared with their type: 5 is not "5". */
export type ReasonCode = string | number;

/** How a document is verified. Also the key of the method's texts in the UI configuration. */
export type VerificationMethod =
  'pan' | 'bank' | 'aadhar_lite' | 'digilocker_aadhar' | 'driving_license' | 'voter';

/** A document that the user has submitted. */
export interface UserDocument {
  documentType: DocumentType;
  documentStatus: DocumentStatus;
  /** Reason of the latest change of status. */
  statusChangeReason?: ReasonCode | null;
  method?: VerificationMethod;
  documentDetails?: readonly DetailPair[];
  /** Sent as `existingTaskId` when the user submits the document again. */
  taskId?: string;
  /** Date and time of the latest change. */
  updatedAt?: string;
  /** 1 if only the number of a PAN was checked. The full KYC still requires its picture. */
  isPartialVerification?: 0 | 1;
  autoVerificationStatus?: string;
  /** True while the gateway reviews the whole workflow. One document with this flag is enough. */
  isWorkflowVerificationInProgress?: boolean;
  /** Only for a PAN of which the number was checked. */
  documentNumber?: string;
  registeredDetails?: { name?: string };
  /** DigiLocker has delivered the document, but it isn't saved yet. */
  isTemporary?: boolean;
}

export type DocumentCategory = 'POI' | 'POA' | 'BANK';

/** A kind of proof in a workflow. The user submits only one of the options. */
export interface RequiredDocument {
  type: DocumentCategory;
  options: readonly { documentType: DocumentType }[];
  /** Categories that must be verified first. Only used in sequential workflows. */
  preRequisiteDocumentType: readonly DocumentCategory[];
}

export type WorkflowType = 'MIN_POI' | 'MIN_POA' | 'PARALLEL' | 'SEQUENTIAL' | 'BANK' | 'UPI';

/**
 * A problem with a verification method. With the status "down" the user can't select it; otherwise
 * only the message is shown.
 */
export interface Incident {
  method: VerificationMethod;
  alertMessage: string;
  status: string;
}

/** The user's documents in a workflow. */
export interface WorkflowDetails {
  workflowId: string;
  totalDocuments: number;
  userDocuments: UserDocument[];
}

/** The documents that a user has to verify for an event, and those already submitted. */
export interface Workflow {
  workflowDetails: WorkflowDetails;
  workflowConfigDetails: {
    id: number;
    /** Name of the UI configuration on the configuration server. */
    workflowUiConfigKey: string;
    workflowConfigDetails: {
      workflowType: WorkflowType;
      mandatoryDocuments?: readonly RequiredDocument[];
      optionalDocuments?: readonly RequiredDocument[];
      uiConfig?: UIConfig;
    };
  };
  incidents?: readonly Incident[];
}

/** A picture or PDF of a document that the user has selected. */
export interface PickedFile {
  name: string;
  /** Media type, such as "image/jpeg". */
  type: string;
  /**
   * URI of the file to upload. This can be a smaller copy; the other fields describe the original.
   */
  uri: string;
  size: number;
  /** Width divided by height. Missing for files from the file picker. */
  aspectRatio?: number;
}

/**
 * The app's callbacks for the end of an identity check. Neither is called if the user, before a
 * success, goes back from the screen for a bank account, a UPI id or the number of an address
 * document.
 */
export interface NavigationCallbacks {
  /** Called if there is nothing to verify, or after a success in a check without landing screen. */
  onComplete: () => void;
  /**
   * Called when the user leaves the landing screen, even if all documents are verified, when the
   * sheet for the PAN's number closes, and if the check can't start.
   */
  onAbort: () => void;
}

/** Data about the user's situation, by name. The gateway uses it to choose the workflow. */
export type EventParameters = Readonly<
  Record<string, { value: unknown; type: 'STRING' | 'BOOLEAN' | 'INTEGER' } | null | undefined>
>;
