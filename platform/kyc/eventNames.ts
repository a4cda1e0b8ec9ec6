/*
 * Translates events reported by the KYC SDK into the app's own analytics events.
 * `getEventNameMapping` looks up the SDK's event name in `MAPPINGS`, and the function found there
 * builds a list of zero or more `HostEvent`s from the event's data. The landing event also depends
 * on stored properties, the current player and the enabled flow, and reading the stored properties
 * makes the whole lookup asynchronous. Nothing is sent from here; the list goes back to the
 * caller.
 */
import { EVENT_CONSTANTS } from '@kyc/engine/events';
import { DocumentStatus, KYCStatus } from '@kyc/engine/vocabulary';
import { AsyncStorageProvider } from '@platform/core/preferences';
import { getPlatformState } from '@platform/core/store';
import { EventCategory, KycEvents, WithdrawalEvents } from '@platform/services/analytics/events';
import type { EventProperties } from '@platform/services/analytics/tracking';
import { getEnabledOstraFlow } from './settings';

/** The app's own analytics event for an event of the KYC SDK. */
export interface HostEvent {
  MPFCategory: EventCategory;
  MPF: string;
  props?: EventProperties;
  superProps?: EventProperties;
}

/** Names of the documents in the SDK's events. */
const DocType = { PAN: 'poi', BANK: 'bank', ADDRESS: 'poa' } as const;
type DocType = (typeof DocType)[keyof typeof DocType];

/** The fields of the SDK's events that this file reads. */
interface EventData {
  mandatoryDocuments?: readonly DocType[];
  optionalDocuments?: readonly DocType[];
  documentNameStatus?: Partial<Record<DocType, DocumentStatus>>;
  kycStatus?: KYCStatus;
  documentName?: string;
  optionClicked?: string;
  errorCode?: unknown;
  errorReason?: unknown;
  isExtractionComplete?: boolean;
  isUserInputEdited?: boolean;
  editedField?: unknown;
  res?: { status?: { success?: boolean } };
}

/**
 * `more` is spread last, so a category or name in it would replace the one set here.
 */
const kyc = (MPF: keyof typeof KycEvents, more: Partial<HostEvent> = {}): HostEvent => ({
  MPFCategory: EventCategory.KYC,
  MPF: KycEvents[MPF],
  ...more,
});

const CAPTURE_TYPES: Readonly<Record<string, string>> = {
  Camera: 'CAMERA',
  Gallery: 'GALLERY',
  Files: 'DOCUMENT',
};

/**
 * An option outside the table gives undefined, not an error, so the event is still reported.
 */
const captureOf = ({ optionClicked = '' }: EventData) => CAPTURE_TYPES[optionClicked];

type Mapping = (data: EventData) => HostEvent[] | Promise<HostEvent[]>;

/**
 * Lets a mapping run only for events about the PAN; other documents give an empty list.
 * `documentName` holds 'pan' here, whereas the lists and statuses of documents use 'poi'.
 */
const ofPan =
  (describe: Mapping): Mapping =>
  (data) =>
    data.documentName === 'pan' ? describe(data) : [];

async function describeLanding(data: EventData): Promise<HostEvent[]> {
  const { mandatoryDocuments = [], optionalDocuments = [], documentNameStatus = {} } = data;
  const kycVerified = data.kycStatus === KYCStatus.COMPLETED;
  // Matches only if the address is the sole mandatory document: ['poa'] becomes 'poa', but ['poa',
  // 'bank'] becomes 'poa,bank'. Optional documents don't matter. This case returns early, so it
  // needs no stored properties.
  if (String(mandatoryDocuments) === DocType.ADDRESS) {
    return [
      {
        MPFCategory: EventCategory.ADDRESS,
        MPF: 'MPF_ADDRESS_VERIFICATION_PAGE',
        superProps: { kycVerified },
      },
    ];
  }
  const isVerified = (document: DocType) =>
    documentNameStatus[document] === DocumentStatus.VERIFIED;
  // A document in neither list is not open, even if it is unverified.
  const isOpen = (document: DocType) =>
    [...mandatoryDocuments, ...optionalDocuments].includes(document) && !isVerified(document);
  const panVerified = isVerified(DocType.PAN);
  // The code that opens the check saves the reason for it. Ignore a reason that belongs to another
  // player.
  const { userId, ...stored } = (await AsyncStorageProvider.getKycSuperProperties()) ?? {};
  const reasons = userId === getPlatformState().authStore.userId ? stored : {};
  // `reasons` comes last, so a stored property replaces a computed one of the same name. `userId`
  // was taken out above and is not sent.
  const superProps = { kycVerified, panVerified, newFlow: true, ...reasons };
  // Outside the parallel flow, the bank section counts as loaded only once the PAN is verified.
  // With 'poi' and 'bank' both mandatory and unverified, only the PAN section is reported; once
  // 'poi' is verified, only the bank section is.
  const canAddBank = getEnabledOstraFlow() === 'PARALLEL_' || panVerified;
  return [
    kyc('MPF_KYC_STARTED', { superProps }),
    ...(isOpen(DocType.PAN) ? [kyc('MPF_KYC_PAN_SECTION_LOADED')] : []),
    ...(isOpen(DocType.BANK) && canAddBank ? [kyc('MPF_KYC_BANK_SECTION_LOADED')] : []),
  ];
}

const MAPPINGS: Readonly<Record<string, Mapping | undefined>> = {
  [EVENT_CONSTANTS.KYC_LANDING_SCREEN_LOADED]: describeLanding,
  [EVENT_CONSTANTS.KYC_UPLOAD_MODAL_OPTION_CLICKED]: ofPan((data) => [
    kyc('MPF_KYC_PAN_UPLOAD_OPTION_CLICK', { superProps: { clickType: captureOf(data) } }),
  ]),
  [EVENT_CONSTANTS.KYC_DOC_PREVIEW_SCREEN_REUPLOADBUTTON_CLICKED]: ofPan(() => [
    kyc('MPF_PAN_REUPLOAD_CLICK'),
  ]),
  [EVENT_CONSTANTS.KYC_DOC_PROCESSING_SCREEN_LOADED]: ofPan((data) => [
    kyc('MPF_KYC_PAN_UPLOADED', { superProps: { uploadType: captureOf(data) } }),
  ]),
  [EVENT_CONSTANTS.KYC_DOC_EXTRACTION_SCREEN_LOADED]: ofPan(() => [
    kyc('MPF_KYC_PAN_UPLOADED_STATUS', { props: { status: true } }),
  ]),
  [EVENT_CONSTANTS.KYC_DOC_PREVIEW_SCREEN_LOADED]: ofPan(({ errorCode }) =>
    errorCode ? [] : [kyc('MPF_KYC_PAN_UPLOAD_CONFIRMATION')],
  ),
  [EVENT_CONSTANTS.KYC_DOC_EXTRACTION_SCREEN_VALIDATEBUTTON_CLICKED]: ofPan((data) => [
    kyc('MPF_KYC_PAN_IMAGE_SUBMIT_CLICK', {
      props: {
        status: data.isExtractionComplete,
        errorMessage: data.errorReason,
        errorCode: data.errorCode,
      },
    }),
    kyc('MPF_KYC_PAN_OCR_DETAIL_EDIT', {
      props: { edited: data.isUserInputEdited, editedFields: data.editedField },
    }),
  ]),
  // Any option other than 'digilocker_aadhar', even a missing one, is reported as 'voter'.
  [EVENT_CONSTANTS.UPLOAD_ADDRESS_DOC_BUTTON_CARD_CLICKED]: ({ optionClicked }) => [
    {
      MPFCategory: EventCategory.ADDRESS,
      MPF: 'MPF_ADDRESS_VERIFICATION_MODE',
      superProps: { mode: optionClicked === 'digilocker_aadhar' ? 'aadhar' : 'voter' },
    },
  ],
  // This event names the document in `optionClicked`, as 'poi', so `ofPan` would not fit.
  [EVENT_CONSTANTS.UPLOAD_OR_ADD_OR_SELECT_BUTTON_CARD_CLICKED]: ({ optionClicked }) =>
    optionClicked === DocType.PAN ? [kyc('MPF_KYC_PAN_UPLOAD_OPTION_CLICK')] : [],
  [EVENT_CONSTANTS.UPI_LANDINGSCREEN_LOADED]: () => [
    kyc('MPF_UPI_INFO_PAGE_LANDED', { props: { paymentMethod: 'Upi' } }),
  ],
  // Built without `kyc` because the category is WITHDRAWAL, although the name comes from
  // `KycEvents`.
  [EVENT_CONSTANTS.BANK_SCREEN_LOADED]: () => [
    {
      MPFCategory: EventCategory.WITHDRAWAL,
      MPF: KycEvents.MPF_KYC_BANK_INFO_PAGE_LOADED,
      props: { paymentMethod: 'Bank' },
    },
  ],
  [EVENT_CONSTANTS.BANK_PENDING_SUBMISSION_SCREEN_LOADED]: () => [kyc('MPF_KYC_BANK_VERIFY_CLICK')],
  // Data without `res`, as after a request that got no reply, counts as a failure.
  [EVENT_CONSTANTS.BANK_SUBMIT]: ({ res }) => [
    {
      MPFCategory: EventCategory.WITHDRAWAL,
      MPF: WithdrawalEvents.MPF_ADDED_PAYMENT_METHOD,
      props: { paymentMethod: 'Bank', status: res?.status?.success ? 'success' : 'failure' },
    },
  ],
};

export async function getEventNameMapping(
  eventName: string,
  data: Record<string, unknown>,
): Promise<HostEvent[]> {
  // The cast checks nothing at run time. `await` accepts both plain and promised lists, and an
  // event name without a mapping ends as an empty list.
  return (await MAPPINGS[eventName]?.(data as EventData)) ?? [];
}
