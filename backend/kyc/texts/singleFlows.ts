/*
 * Holds the configurations for workflows that check just one thing: a bank account, a UPI ID, a
 * PAN by its number or an address by a document's number. The number workflows share one map of
 * errors and build their forms from small reusable pieces, while the bank texts come ready-made
 * from documents.ts. At the end each set is spread over the common texts, so its own top-level
 * keys win. The names in singleFlowTexts must match the texts values in workflows.ts.
 */
import { commonTexts } from './common';
import { documentTexts, termsTexts } from './documents';

/**
 * Takes the bare name of an image; the animations are .json files in another folder and are
 * therefore written out in full.
 */
const picture = (name: string) => `/kyc/img/${name}.webp`;

/**
 * Used for both PAN and address numbers, so the wording says "this number" and never names a
 * document.
 */
const numbers = {
  4201: 'We could not find this number. Please check it.',
  4300: 'That took too long. Please enter the number again.',
  4302: 'Another player uses this number. Please enter your own.',
  4305: 'You must be 18 or older to play for cash. You can still play free battles.',
  default: 'We could not check this number. Please try again.',
};

/**
 * Read-only by default, as the progress and success screens need it. The confirmation screen
 * spreads it and sets isEditEnabled to true, which is the only place where editing is switched on.
 */
const details = {
  fields: { documentNumber: { name: 'PAN', key: 'panId' }, name: { name: 'Name' } },
  isEditEnabled: false,
  editCTAText: 'Edit',
};

/**
 * Serves as the first input screen and, with another title, as the failure screen, so a player
 * whose PAN was refused gets the same form with the same checks. The pattern wants five capitals,
 * four digits and a capital, ten characters in all, as in the placeholder's ABCDE1234F.
 */
const panForm = {
  title: 'Enter your PAN',
  subTitle: 'We need it once, so that you can play on for cash.',
  inputs: {
    documentNumber: {
      title: 'PAN',
      placeholder: 'PAN, as in ABCDE1234F',
      isRegexCheckRequired: true,
      regex: '^[A-Z]{5}[0-9]{4}[A-Z]$',
      maxLength: 10,
    },
  },
  infoSection: { text: 'Use your own PAN, not a relative’s.' },
  consent: {
    displayConsent: true,
    consentMessage: 'I agree that Rara Tarvine checks my PAN with the income tax records.',
  },
  primaryCTAText: 'Check my PAN',
};

/**
 * Shows the player's details on three screens in turn, but only the confirmation screen lets them
 * be changed, before the player says yes. Both forms come from panForm, so a change to its pattern
 * or consent applies to the first attempt and to later ones.
 */
const minPoi = {
  documentType: 1,
  errorCodeMapping: numbers,
  statusChangeReasonMapping: {
    MINOR: 'You must be 18 or older to play for cash. You can still play free battles.',
    NAME_MISMATCH: 'This PAN belongs to somebody else. Please enter your own.',
  },
  inputScreen: panForm,
  failureScreen: { ...panForm, title: 'Try another PAN' },
  confirmationScreen: {
    title: 'Is this you?',
    detailsSection: { ...details, isEditEnabled: true },
    infoSection: {
      icon: picture('notice'),
      // biome-ignore lint/suspicious/noTemplateCurlyInString: the app fills it in.
      text: 'Only ${name} will be able to withdraw from this account.',
    },
    primaryCTAText: 'Yes, this is me',
  },
  inProgressScreen: {
    title: 'We are checking',
    detailsSection: details,
    infoSection: {
      icon: picture('notice'),
      text: 'This can take a day. You can go on playing free battles.',
    },
    primaryCTAText: 'Okay',
  },
  successScreen: {
    title: 'You are verified',
    detailsSection: details,
    primaryCTAText: 'Play now',
  },
};

/**
 * Attached to each form made by numberForm. The PAN form has a consent of its own, since it names
 * the income tax records.
 */
const consent = {
  consentMessage: 'I agree that Rara Tarvine checks this number with the government.',
  consentReadMoreText: 'Read more',
  consentReadMoreUrl: 'https://raratarvine.example/privacy-policy',
};

/**
 * The title is also the placeholder. The pattern and maxLength are passed separately because the
 * limit applies to what is typed, which may contain spaces that the pattern does not allow.
 */
const numberForm = (title: string, maxLength: number, regex: string) => ({
  inputs: { documentNumber: { title, placeholder: title, maxLength, regex } },
  consent,
  primaryCTAText: 'Verify',
});

/**
 * Built on its own because its inputs are needed twice below: once through the form and once to
 * add the date of birth beside the number. The pattern takes small letters too, unlike the one for
 * an uploaded licence in documents.ts.
 */
const licence = numberForm('Licence number', 16, '^[A-Za-z]{2}[0-9A-Za-z -]{9,14}$');

/**
 * Each componentKey in the dropdown names a form beside it, and the values of
 * frontEndBackEndMapping are the same names, so renaming 'voter' means changing all three places.
 * For the licence, the inner spread of inputs keeps documentNumber; without it, dob would be the
 * only input.
 */
const minPoa = {
  verificationScreen: {
    title: 'Verify your address',
    subTitle: 'Choose a document and enter its number.',
    dropdown: {
      options: [
        { componentKey: 'aadhar', text: 'Aadhaar' },
        { componentKey: 'voter', text: 'Voter ID' },
        { componentKey: 'drivingLicense', text: 'Driving licence' },
      ],
    },
    // The field shows 12 digits in three groups, so two of the 14 characters are spaces.
    aadhar: numberForm('Aadhaar number', 14, '^[0-9]{12}$'),
    voter: numberForm('Voter ID', 17, '^[A-Za-z0-9/]{4,17}$'),
    drivingLicense: {
      ...licence,
      inputs: { ...licence.inputs, dob: { title: 'Date of birth', placeholder: 'Date of birth' } },
    },
  },
  frontEndBackEndMapping: { AADHAAR_LITE: 'aadhar', VOTER: 'voter', DL: 'drivingLicense' },
  serviceStatusErrors: {
    FLUCTUATING: 'This check is slow today.',
    DOWN: 'This check does not work today. Please choose another document.',
  },
  validationErrors: {
    veroffCheckErrorText: 'Please check the number: one digit is wrong.',
    voterIdRegexError: 'This is not a voter ID. It stands above your picture.',
    drivingLicenseRegexError: 'This is not a licence number. It begins with your state.',
    dobLessThan18Error: 'You must be 18 or older to play for cash.',
  },
  errorCodeMapping: numbers,
  successScreenMessage: {
    aadharSuccessScreen: 'Your Aadhaar is verified',
    voterIdSuccessScreen: 'Your voter ID is verified',
    DrivingLicenseSuccessScreen: 'Your driving licence is verified',
  },
  icons: {
    errorExclamation: picture('error'),
    warningExclamation: picture('clock'),
    successLottie: '/kyc/animations/confetti.json',
    verifiedTick: picture('verified'),
  },
};

/**
 * The first step is the same for both kinds of app, so callers supply only the label and the
 * sentence for the second step.
 */
const whereToFind = (text: string, place: string) => ({
  text,
  icon: picture('bank'),
  instructions: [
    { image: picture('home'), text: 'Open the app and sign in.' },
    { image: picture('pan'), text: place },
  ],
});

/**
 * The pattern allows letters, digits, dots, underscores and hyphens before the @ but only letters
 * after it: name@bank passes, name@bank1 does not. The error map is written out in full instead of
 * spreading numbers, because its sentences speak of a UPI ID.
 */
const upi = {
  mainScreen: {
    title: 'Add your UPI ID',
    headingLeftText: 'Where shall we pay to?',
    headingRightText: 'How to find it',
    consentIcon: picture('info'),
    consentMessage: 'The ID must belong to you.',
    ...termsTexts,
    primaryCTA: 'Verify',
  },
  fields: {
    documentNumber: {
      title: 'UPI ID',
      placeholder: 'name@bank',
      regex: '^[a-zA-Z0-9._-]+@[a-zA-Z]+$',
      regexError: 'A UPI ID looks like name@bank.',
    },
  },
  commonlyUsedVpaFamilies: ['@okbank', '@upi', '@mybank'],
  findUpiSection: {
    header: 'Where you find your UPI ID',
    options: [
      whereToFind('Your bank’s app', 'It stands under "UPI" or "Payments".'),
      whereToFind('Your payment app', 'Press your picture: it stands under your name.'),
    ],
    ctaButton: 'Okay',
  },
  errorCodeMapping: {
    upiInValid: 'There is no such UPI ID. Please check it.',
    upiBanned: 'We can’t pay to this UPI ID. Please use another one.',
    4601: 'Another player uses this UPI ID. Please use your own.',
    4603: 'This UPI ID belongs to somebody else. Please use your own.',
    WRONG_ACCOUNT: 'We could not pay to this UPI ID. Please check it.',
    default: 'We could not check your UPI ID. Please try again.',
  },
  progressScreen: {
    icon: picture('checking'),
    text: 'Checking your UPI ID',
    subText: 'We send it one rupee.',
  },
  successScreen: { text: 'Your UPI ID is verified', subText: 'Your winnings can go there now.' },
  icons: { successLottie: '/kyc/animations/success.json' },
};

/** Configurations of the workflows that verify a single document or account, by their names. */
export const singleFlowTexts: Readonly<Record<string, object>> = {
  rara_bank: { ...commonTexts, ...documentTexts.bank },
  rara_upi: { ...commonTexts, ...upi },
  rara_min_poi: { ...commonTexts, ...minPoi },
  rara_min_poa: { ...commonTexts, ...minPoa },
};
