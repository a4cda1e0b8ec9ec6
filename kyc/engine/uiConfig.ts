import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { ReasonCode, VerificationMethod } from './types';
import type { DocumentSide, DocumentType } from './vocabulary';

/**
 * Texts, pictures, patterns and limits of the kit's screens, as the configuration server sends them
 * with a workflow. Pictures are addresses. Records by number have it as text, as JSON has.
 */
export interface UIConfig {
  componentConfigs?: ComponentConfigs;
  sdkConfigs?: SdkConfigs;
  /** What stands before the first screen when the app asks for a pop-up. */
  invocationPopupConfig?: {
    enabled: boolean;
    heading: string;
    subHeading: string;
    ctaText: string;
  };
  /** Whether pictures of the progress and result views move. */
  transitionScreen?: { lottie: boolean };
}

interface ButtonLook {
  buttonStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
}

/** Looks of the shared controls, over their own. */
interface ComponentConfigs {
  primaryButton?: ButtonLook;
  secondaryButton?: ButtonLook;
  secondaryButtonDisabled?: ButtonLook;
  tertiaryButton?: Pick<ButtonLook, 'titleStyle'>;
  textInput?: {
    props?: {
      disableHeaderText?: boolean;
      showTitle?: boolean;
      titleColor?: string;
      placeholderColor?: string;
      notFocusedBorderColor?: string;
      focusedBorderColor?: string;
      pointerColor?: string;
    };
    style?: StyleProp<TextStyle>;
  };
  /** Names of text variants. */
  kycGuideLines?: { style?: { headingSize?: string; pointsSize?: string } };
}

export type TimeLimitKey =
  | 'getWorkflow'
  | 'fetchWorkflow'
  | 'workflowSubmitApi'
  | 'minPOIInitiateVerification'
  | 'minPOICompleteVerification'
  | 'digilockerInitiateApi'
  | 'getTask'
  | 'persistDocument'
  | 'validateDocumentApi'
  | 'uploadExtractDocumentApi'
  | 'extractDocumentDetails'
  | 'verifyDocument'
  | 'MinPOAVerifyPoaDocument'
  | 'getMinPOAVerificationStatus'
  | 'getMinPOAServiceStatus'
  | 'bankValidateIFSC'
  | 'validateUPI';

interface SdkConfigs {
  /** In seconds. */
  apiTimeout?: Partial<Record<TimeLimitKey, number>>;
  /** Whether pictures are shrunk before the upload; never those of a type that is named here. */
  imageCompression?: {
    enabled: boolean;
    maxWidth: number;
    maxHeight: number;
    format: string;
    quality: number;
    disabledFormats: readonly string[];
  };
  /** Whether the user is asked before the camera, or his pictures and files, are opened. */
  permissionChecks?: { cameraPermission: boolean; storagePermission: boolean };
}

/** Texts by a code of the gateway's; "default" serves the codes that have none. */
export type CodeTexts = Readonly<Record<string, string>>;

/** The dialog that asks whether to leave. */
export interface ExitModalConfig {
  title: string;
  subTitle: string;
  /** Stays. */
  primaryCTA: string;
  /** Leaves. */
  secondaryCTA: string;
}

/** Of the workflows that collect several documents on a landing screen. */
export interface LandingConfig extends UIConfig, Record<PictureMethod, DocumentConfig> {
  main_screen: MainScreenConfig;
  exitModalConfig: ExitModalConfig;
  digilocker_aadhar: DigilockerConfig;
  bank: BankConfig;
}

export interface MainScreenConfig {
  title: string;
  successTitle: string;
  inProgressTitle: string;
  rejectedTitle: string;
  subTitle: string;
  footer: { primaryCTA: string };
  errorPopup: { heading: string; cta: string };
  /** Each "{}" stands for names of documents. */
  crossDocNameMessage: string;
  documentText: Partial<Record<DocumentType, string>>;
  /** The cards from top to bottom. */
  showComponents: readonly string[];
  kycGuideLines: {
    guideLinesHeading: string;
    guideLines: readonly string[];
    guideLinesBulletPointIcon: string;
  };
  /** Reasons that don't stand in the user's way. */
  happyStatusReasonCodes: readonly ReasonCode[];
  /** Reasons for which the names on two documents differ. */
  crossDocNameMatchErrorCodes: readonly ReasonCode[];
  /** By status of a document. */
  inProgressSubtitlesDocumentStatus: Readonly<Record<string, string>>;
  /** "${minPan}" stands for the number. */
  minPanVerified: string;
  minPanInProgress: string;
  icons: Record<
    | 'mainIcon'
    | 'inProgressIcon'
    | 'errorExclamation'
    | 'errorTriangle'
    | 'warningExclamation'
    | 'infoIcon'
    | 'gallery'
    | 'upArrow',
    string
  >;
  categories: {
    POA: CardConfig & {
      selectCTA: string;
      reuploadCTA: string;
      options: readonly { key: VerificationMethod; val: string; tag?: string }[];
      sequentialInfoText: string;
      messages: InProgressMessages;
    };
    POI: CardConfig & { uploadCTA: string; reuploadCTA: string };
    /** "${userName}" stands for the name on the PAN, here as in POA. */
    Bank: CardConfig & { sequentialInfoText: string; messages: InProgressMessages };
  };
}

interface CardConfig {
  title: string;
  accordionIcon: string;
}

export interface InProgressMessages {
  manualInProgressMessage: string;
  onHoldInProgressMessage: string;
  pendingCrossDocInProgressMessage: string;
}

/** Methods by which a document is verified from its pictures. */
export type PictureMethod = Exclude<VerificationMethod, 'bank' | 'digilocker_aadhar'>;

export interface FieldConfig {
  /** Of the detail that holds the value. */
  key: string;
  title: string;
  inputType?: 'text' | 'number' | 'modal' | 'date';
  placeholder?: string;
  maxLength?: number;
  regex?: string;
  regexError?: string;
  isRegexCheckRequired?: boolean;
  /** Shown for a minor's date of birth; without it the age isn't looked at. */
  adultCheckError?: string;
}

/** What all blocks of verification methods have. */
export interface MethodConfig {
  errorCodeMapping: CodeTexts;
  statusChangeReasonMapping: CodeTexts;
  /** Under a verified card. */
  verifyInfoText: string;
}

export interface ResultScreenConfig {
  title: string;
  subTitle: string;
  iconUri: string;
}

export interface DocumentConfig extends MethodConfig {
  documentType: DocumentType;
  requiredDocumentSides: readonly DocumentSide[];
  documentSideConfigs: Partial<Record<DocumentSide, DocumentSideConfig>>;
  fields: Readonly<Record<string, FieldConfig>>;
  uploadModal: { methods: readonly UploadMethod[]; arrowIcon: string };
  /** Of an address document, on the landing screen. */
  mainScreen?: AddressOptionConfig;
  handbook: HandbookConfig & { icon: string };
  uploadScreen: { title: string; primaryCTA: string };
  confirmScreen: { title: string; primaryCTA: string };
  editDetailsScreen: { title: string; primaryCTA: string };
  stateSelectScreen?: StateSelectConfig;
  progressBar: { displayText: readonly string[]; onFinishText: string; onFinishIcon: string };
  blockedFlowConfigs?: Partial<Record<'MINOR_DOB' | 'RESTRICTED_STATE', BlockedFlowConfig>>;
  successScreen: ResultScreenConfig;
  InProgressScreen: ResultScreenConfig;
  failureScreen: ResultScreenConfig;
  errorIcon: string;
  /** Shown in place of a PDF. */
  pdfPlaceholder: string;
}

export interface AddressOptionConfig {
  primaryCTA: string;
  /** Shown instead as long as the document that must come first isn't verified. */
  prerequisiteError?: string;
  consentDetails?: {
    consentMessage: string;
    linkText: string;
    modal: { title: string; content: string; primaryCTA: string };
  };
}

export interface UploadMethod {
  /** "Camera", "Gallery"; anything else picks a file. */
  type: string;
  icon: string;
  text: string;
  /** What is said when the permission was refused for good. */
  permissionAlert: { heading: string; details: string; isCancellable: boolean };
}

export interface DocumentSideConfig {
  /** The side's label. */
  type: string;
  reuploadIcon: string;
  reuploadCTA: string;
  uploadModal: { title: string; instructions: readonly string[] };
  previewScreen: {
    title: string;
    reuploadCTA: string;
    retakeCTA: string;
    nextCTA: string;
    uploadCTA: string;
  };
  handbook: HandbookConfig;
}

export interface HandbookConfig {
  title: string;
  criteria: readonly string[];
  guidelines: {
    title: string;
    sampleImage: string;
    sampleImageTile: string;
    instructions: readonly string[];
  };
}

export interface StateSelectConfig {
  title: string;
  info: { title: string; description: string };
  primaryCTA: string;
  inputIconImg: string;
  data: {
    orderingType: string;
    restrictedStateIcon: string;
    stateList: readonly { name: string; isRestricted: boolean }[];
  };
}

export interface BlockedFlowConfig {
  /** Codes of the gateway's that mean the same. */
  serviceErrorCodes?: readonly string[];
  reuploadCTA: string;
  modal: { modalTitle: string; modalSubtitle: string; primaryCTA: string; secondaryCTA: string };
}

interface DigilockerConfig extends MethodConfig {
  mainScreen: AddressOptionConfig;
  fields: { documentNumber: Pick<FieldConfig, 'key' | 'title'> };
}

interface InputConfig {
  title: string;
  placeholder: string;
  maxLength: number;
  regex?: string;
}

/** A block of the landing configuration, and the whole of a workflow that asks only for the bank. */
export interface BankConfig extends MethodConfig {
  mainScreen: TermsConfig & {
    title: string;
    /** Of the bank card's button too. */
    primaryCTA: string;
    errorMessaging: Record<
      | 'accountNumberMismatch'
      | 'invalidIfsc'
      | 'bannedStateBankIfsc'
      | 'bannedBankIfsc'
      | 'bankDigital',
      string
    >;
  };
  confirmScreen: { detailsComponent: { editCTA: string } };
  fields: {
    documentNumber: InputConfig & { displayName: string };
    confirmedDocumentNumber: InputConfig;
    ifsc: InputConfig & { displayName: string };
  };
  progressScreen: { text: string; subText: string; icon: string };
  successScreen: { text: string; subText: string };
  icons: { successLottie: string };
  failureScreen: {
    icon: string;
    title: string;
    cardTitle: string;
    /** Above the way of payment, the IFSC and the account number. */
    cardColumns: readonly [string, string, string];
    /** By the reason of the document's status, "" for none. */
    errorMessaging: Readonly<Record<string, { message: string; retryMessage: string }>>;
    primaryCTA: string;
    failureScreen: ResultScreenConfig;
  };
}

export type BankWorkflowConfig = UIConfig & BankConfig & { exitModalConfig: ExitModalConfig };

export interface TermsConfig {
  tncText: string;
  tnc: string;
  tncLink: string;
}

export interface UpiConfig extends UIConfig {
  mainScreen: TermsConfig & {
    title: string;
    headingLeftText: string;
    headingRightText: string;
    consentIcon: string;
    consentMessage: string;
    primaryCTA: string;
  };
  fields: {
    documentNumber: { title: string; placeholder: string; regex?: string; regexError?: string };
  };
  /** Each with its "@". */
  commonlyUsedVpaFamilies: readonly string[];
  findUpiSection: {
    header: string;
    options: readonly {
      text: string;
      icon: string;
      instructions: readonly { image: string; text: string }[];
    }[];
    ctaButton: string;
  };
  /** Beside the gateway's codes: `upiInValid` and `upiBanned`. */
  errorCodeMapping: CodeTexts;
  progressScreen: { icon: string; text: string; subText: string };
  successScreen: { text: string; subText: string };
  icons: { successLottie: string };
}

/** Of the check that needs only the PAN's number. */
export interface MinPoiConfig extends UIConfig {
  documentType: DocumentType;
  errorCodeMapping: CodeTexts;
  statusChangeReasonMapping: CodeTexts;
  inputScreen: MinPoiFormConfig;
  failureScreen: MinPoiFormConfig;
  confirmationScreen: MinPoiDetailsConfig;
  inProgressScreen: MinPoiDetailsConfig;
  successScreen: MinPoiDetailsConfig;
}

export interface MinPoiFormConfig {
  title: string;
  subTitle: string;
  inputs: { documentNumber: InputConfig & { isRegexCheckRequired?: boolean } };
  infoSection?: { text: string };
  consent: { displayConsent: boolean; consentMessage: string };
  primaryCTAText: string;
}

export interface MinPoiDetailsConfig {
  title: string;
  detailsSection: {
    fields: { documentNumber: { name: string; key?: string }; name: { name: string } };
    isEditEnabled: boolean;
    editCTAText: string;
  };
  /** "${name}" stands for the registered name. */
  infoSection?: { icon: string; text: string };
  primaryCTAText: string;
}

export type NumberedDocument = 'aadhar' | 'voter' | 'drivingLicense';

/** Of the check of an address by a document's number. */
export interface MinPoaConfig extends UIConfig {
  verificationScreen: Record<NumberedDocument, NumberFormConfig> & {
    title: string;
    subTitle: string;
    dropdown: { options: readonly { componentKey: NumberedDocument; text: string }[] };
  };
  /** From the gateway's names of the documents. */
  frontEndBackEndMapping: Readonly<Record<string, NumberedDocument>>;
  serviceStatusErrors: { FLUCTUATING: string; DOWN: string };
  validationErrors: Record<
    | 'veroffCheckErrorText'
    | 'voterIdRegexError'
    | 'drivingLicenseRegexError'
    | 'dobLessThan18Error',
    string
  >;
  errorCodeMapping: CodeTexts;
  successScreenMessage: Record<
    'aadharSuccessScreen' | 'voterIdSuccessScreen' | 'DrivingLicenseSuccessScreen',
    string
  >;
  icons: Record<
    'errorExclamation' | 'warningExclamation' | 'successLottie' | 'verifiedTick',
    string
  >;
}

interface NumberFormConfig {
  inputs: {
    documentNumber: InputConfig;
    dob?: { title: string; placeholder: string; regex?: string };
  };
  consent: { consentMessage: string; consentReadMoreText: string; consentReadMoreUrl: string };
  primaryCTAText: string;
}
