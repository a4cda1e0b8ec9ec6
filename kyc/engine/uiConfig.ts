import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { ReasonCode, VerificationMethod } from './types';
import type { DocumentSide, DocumentType } from './vocabulary';

/**
 * Texts, images, patterns and limits of the SDK's screens, from the configuration server. Each
 * workflow has its own configuration. Images are URLs. Numeric keys are strings, because the
 * configuration is JSON.
 */
export interface UIConfig {
  componentConfigs?: ComponentConfigs;
  sdkConfigs?: SdkConfigs;
  /**
   * Dialog that announces the check before its first screen. Only shown if the app uses
   * `WorkflowPopup`.
   */
  invocationPopupConfig?: {
    enabled: boolean;
    heading: string;
    subHeading: string;
    ctaText: string;
  };
  /** Whether the images of progress and result screens are animations. */
  transitionScreen?: { lottie: boolean };
}

interface ButtonStyles {
  buttonStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
}

/** Styles of the shared controls. They have priority over the theme. */
interface ComponentConfigs {
  primaryButton?: ButtonStyles;
  secondaryButton?: ButtonStyles;
  secondaryButtonDisabled?: ButtonStyles;
  tertiaryButton?: Pick<ButtonStyles, 'titleStyle'>;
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
  /** Text variants of the theme. */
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
  /** Time limits of requests, in seconds. */
  apiTimeout?: Partial<Record<TimeLimitKey, number>>;
  /**
   * Pictures are shrunk before the upload, unless their media type contains an entry of
   * `disabledFormats`, such as "pdf".
   */
  imageCompression?: {
    enabled: boolean;
    maxWidth: number;
    maxHeight: number;
    format: string;
    quality: number;
    disabledFormats: readonly string[];
  };
  /**
   * Whether the SDK asks for permission before it opens the camera, or pictures and files.
   * Required: without this object the user can't add any file.
   */
  permissionChecks?: { cameraPermission: boolean; storagePermission: boolean };
}

/** Texts by code of the gateway. "default" is used for all other codes. */
export type CodeTexts = Readonly<Record<string, string>>;

/** The dialog that asks whether to leave the check. */
export interface ExitModalConfig {
  title: string;
  subTitle: string;
  /** Label of the button that stays. */
  primaryCTA: string;
  /** Label of the button that leaves. */
  secondaryCTA: string;
}

/**
 * Configuration of the parallel and sequential workflows, which have a landing screen with several
 * documents.
 */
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
  /** "{}" is replaced by the names of the documents. */
  crossDocNameMessage: string;
  documentText: Partial<Record<DocumentType, string>>;
  /** Keys of the cards, from top to bottom. */
  showComponents: readonly string[];
  kycGuideLines: {
    guideLinesHeading: string;
    guideLines: readonly string[];
    guideLinesBulletPointIcon: string;
  };
  /** Reason codes of documents without a problem. */
  happyStatusReasonCodes: readonly ReasonCode[];
  /** Reason codes that mean "the names on two documents differ". */
  crossDocNameMatchErrorCodes: readonly ReasonCode[];
  /** Subtitles by document status. */
  inProgressSubtitlesDocumentStatus: Readonly<Record<string, string>>;
  /** "${minPan}" is replaced by the number of the PAN. */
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
    /**
     * In `sequentialInfoText`, "${userName}" is replaced by the name on the PAN. The same applies
     * to POA.
     */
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

/** Methods that verify a document from pictures. */
export type PictureMethod = Exclude<VerificationMethod, 'bank' | 'digilocker_aadhar'>;

export interface FieldConfig {
  /** `field` of the document detail that this input shows. */
  key: string;
  title: string;
  inputType?: 'text' | 'number' | 'modal' | 'date';
  placeholder?: string;
  maxLength?: number;
  regex?: string;
  regexError?: string;
  isRegexCheckRequired?: boolean;
  /** Error for a date of birth under 18 years. Without this text the age isn't checked. */
  adultCheckError?: string;
}

/** Texts that all verification methods have. */
export interface MethodConfig {
  errorCodeMapping: CodeTexts;
  statusChangeReasonMapping: CodeTexts;
  /** Shown below the card of a verified document. */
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
  /** Only for address documents: texts of the option on the landing screen. */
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
  /** Image that is shown instead of a PDF. */
  pdfPlaceholder: string;
}

export interface AddressOptionConfig {
  primaryCTA: string;
  /** Shown with the option while another document must be verified first. */
  prerequisiteError?: string;
  consentDetails?: {
    consentMessage: string;
    linkText: string;
    modal: { title: string; content: string; primaryCTA: string };
  };
}

export interface UploadMethod {
  /** "Camera" or "Gallery". Other values open a file picker. */
  type: string;
  icon: string;
  text: string;
  /** Shown if the user has refused the permission permanently. */
  permissionAlert: { heading: string; details: string; isCancellable: boolean };
}

export interface DocumentSideConfig {
  /** Label of the side, such as "Front". */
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
  /** Only used in `MINOR_DOB`: codes with which the gateway refuses documents of minors. */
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

/** Texts for bank accounts, on the landing screen and in the separate workflow. */
export interface BankConfig extends MethodConfig {
  mainScreen: TermsConfig & {
    title: string;
    /** Also the label of the button on the landing screen's card. */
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
    /** Labels of the payment method, the IFSC and the account number. */
    cardColumns: readonly [string, string, string];
    /**
     * Messages by `statusChangeReason` of the document. The key "" is used for all other reasons.
     */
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
  /** Endings of UPI ids, with their "@". */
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
  /** Also contains texts for the keys `upiInValid` and `upiBanned`. */
  errorCodeMapping: CodeTexts;
  progressScreen: { icon: string; text: string; subText: string };
  successScreen: { text: string; subText: string };
  icons: { successLottie: string };
}

/** Configuration of the workflow that only checks the number of a PAN. */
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
  /** "${name}" is replaced by the registered name. */
  infoSection?: { icon: string; text: string };
  primaryCTAText: string;
}

export type NumberedDocument = 'aadhar' | 'voter' | 'drivingLicense';

/** Configuration of the workflow that verifies an address by the number of a document. */
export interface MinPoaConfig extends UIConfig {
  verificationScreen: Record<NumberedDocument, NumberFormConfig> & {
    title: string;
    subTitle: string;
    dropdown: { options: readonly { componentKey: NumberedDocument; text: string }[] };
  };
  /** Converts the gateway's names of documents. */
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
