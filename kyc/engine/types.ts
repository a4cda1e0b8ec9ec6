import type { UIConfig } from './uiConfig';
import type { DocumentStatus, DocumentType } from './vocabulary';

/** One field of a document, as the gateway sends it. */
export interface DetailPair {
  field: string;
  value: string;
}

/** A code of the server's; a number never equals the same digits as text. */
export type ReasonCode = string | number;

/** What verifies a document; names its block in the UI configuration. */
export type VerificationMethod =
  'pan' | 'bank' | 'aadhar_lite' | 'digilocker_aadhar' | 'driving_license' | 'voter';

/** One submission of the user's that the gateway holds. */
export interface UserDocument {
  documentType: DocumentType;
  documentStatus: DocumentStatus;
  /** Of the last change of status. */
  statusChangeReason?: ReasonCode | null;
  method?: VerificationMethod;
  documentDetails?: readonly DetailPair[];
  /** Goes along as `existingTaskId` when the document is submitted again. */
  taskId?: string;
  /** Date and time. */
  updatedAt?: string;
  /** 1 for what only the check of a PAN's number has found; kept apart from full verifications. */
  isPartialVerification?: 0 | 1;
  autoVerificationStatus?: string;
  /** Once any document has it, the whole workflow is being verified. */
  isWorkflowVerificationInProgress?: boolean;
  /** Found by the check of a PAN's number. */
  documentNumber?: string;
  registeredDetails?: { name?: string };
  /** Of a document that DigiLocker has delivered and nobody has kept yet. */
  isTemporary?: boolean;
}

export type DocumentCategory = 'POI' | 'POA' | 'BANK';

/** What a workflow asks for: any one of the options will do. */
export interface RequiredDocument {
  type: DocumentCategory;
  options: readonly { documentType: DocumentType }[];
  /** Must be verified first where one document follows another. */
  preRequisiteDocumentType: readonly DocumentCategory[];
}

export type WorkflowType = 'MIN_POI' | 'MIN_POA' | 'PARALLEL' | 'SEQUENTIAL' | 'BANK' | 'UPI';

/** Trouble with a verification method: "down" bars it, anything else only shows the message. */
export interface Incident {
  method: VerificationMethod;
  alertMessage: string;
  status: string;
}

/** The user's own part of a workflow. */
export interface WorkflowDetails {
  workflowId: string;
  totalDocuments: number;
  userDocuments: UserDocument[];
}

/** What an invocation has found to be verified. */
export interface Workflow {
  workflowDetails: WorkflowDetails;
  workflowConfigDetails: {
    id: number;
    /** Name of its UI configuration on the configuration server. */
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

/** A file that the user took or chose, as screens hand it on and as it is uploaded. */
export interface PickedFile {
  name: string;
  /** Media type. */
  type: string;
  /** Of what is uploaded: a smaller copy where one was made; the rest is told of the original. */
  uri: string;
  size: number;
  /** Width by height; unknown for files. */
  aspectRatio?: number;
}

/** What the app is told at the end of an invocation: one of the two. */
export interface NavigationCallbacks {
  onComplete: () => void;
  onAbort: () => void;
}

/** What an invocation tells about the user's situation, by name. */
export type EventParameters = Readonly<
  Record<string, { value: unknown; type: 'STRING' | 'BOOLEAN' | 'INTEGER' } | null | undefined>
>;
