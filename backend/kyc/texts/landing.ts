/*
 * Puts together the configurations for the workflows that start on an overview of several
 * documents. Each one spreads the common texts, then the texts of all verification methods, and
 * finally sets main_screen, so a later part wins where keys coincide. The address workflow reuses
 * the full main screen, but replaces its titles and shows only the address component. The names
 * rara_kyc and rara_address must match the texts values in workflows.ts, which tell the SDK which
 * configuration to use.
 */
import { commonTexts } from './common';
import { documentTexts } from './documents';

/**
 * Returns a path from the root of the site, so picture('bank') gives "/kyc/img/bank.webp".
 */
const picture = (name: string) => `/kyc/img/${name}.webp`;

/**
 * Shared by the address and bank categories. The PAN category has no such messages.
 */
const messages = {
  manualInProgressMessage: 'We are checking it. This can take a day.',
  onHoldInProgressMessage: 'We need a little longer to check it.',
  pendingCrossDocInProgressMessage: 'We are comparing the names on your documents.',
};

/**
 * The address workflow spreads this object shallowly, so its footer replaces the whole footer
 * here, and a key added to this one would not reach it. The numbers in documentText are document
 * types, the same as documentType in documents.ts. The option keys under POA match keys of
 * documentTexts, so a new address document needs an entry in both places, and one in documentText
 * too.
 */
const mainScreen = {
  title: 'Complete your KYC',
  successTitle: 'Your KYC is complete',
  inProgressTitle: 'We are checking your KYC',
  rejectedTitle: 'We could not verify your KYC',
  subTitle: 'Needed once, so that you can withdraw your winnings.',
  footer: { primaryCTA: 'Verify my KYC' },
  errorPopup: { heading: 'Address not verified', cta: 'Okay' },
  crossDocNameMessage: 'The names on your {} differ.',
  documentText: {
    1: 'PAN card',
    2: 'bank account',
    4: 'Aadhaar',
    5: 'voter ID',
    6: 'driving licence',
  },
  showComponents: ['poi', 'poa', 'bank'],
  kycGuideLines: {
    guideLinesHeading: 'Good to know',
    guideLines: [
      'Use your original documents, not photocopies.',
      'Your name must be the same on all of them.',
      'You must be 18 or older to play for cash.',
    ],
    guideLinesBulletPointIcon: picture('bullet'),
  },
  happyStatusReasonCodes: ['AUTO_OK'],
  crossDocNameMatchErrorCodes: ['NAME_MISMATCH'],
  inProgressSubtitlesDocumentStatus: {
    2: 'We are looking at your documents. This can take a day.',
    7: 'We need a little longer to look at your documents.',
    9: 'We are comparing the names on your documents.',
  },
  // biome-ignore lint/suspicious/noTemplateCurlyInString: the app fills it in.
  minPanVerified: 'We know your PAN ${minPan}. Upload the card to finish.',
  minPanInProgress: 'We are checking the number of your PAN.',
  icons: {
    mainIcon: picture('kyc'),
    inProgressIcon: picture('clock'),
    errorExclamation: picture('error'),
    errorTriangle: picture('triangle'),
    warningExclamation: picture('clock'),
    infoIcon: picture('info'),
    gallery: picture('gallery'),
    upArrow: picture('up'),
  },
  categories: {
    POA: {
      title: 'Address',
      accordionIcon: picture('home'),
      selectCTA: 'Choose',
      reuploadCTA: 'Re-upload',
      options: [
        { key: 'digilocker_aadhar', val: 'Aadhaar with DigiLocker' },
        { key: 'aadhar_lite', val: 'Aadhaar card' },
        { key: 'driving_license', val: 'Driving licence' },
        { key: 'voter', val: 'Voter ID' },
      ],
      // biome-ignore lint/suspicious/noTemplateCurlyInString: the app fills it in.
      sequentialInfoText: 'The document must belong to ${userName}.',
      messages,
    },
    POI: {
      title: 'PAN card',
      accordionIcon: picture('pan'),
      uploadCTA: 'Upload',
      reuploadCTA: 'Re-upload',
    },
    Bank: {
      title: 'Bank account',
      accordionIcon: picture('bank'),
      // biome-ignore lint/suspicious/noTemplateCurlyInString: the app fills it in.
      sequentialInfoText: 'The account must belong to ${userName}.',
      messages,
    },
  },
};

/** Configurations of the workflows that begin on the landing screen, by their names. */
export const landingTexts = {
  rara_kyc: { ...commonTexts, ...documentTexts, main_screen: mainScreen },
  rara_address: {
    ...commonTexts,
    ...documentTexts,
    main_screen: {
      ...mainScreen,
      title: 'Confirm your address',
      successTitle: 'Your address is confirmed',
      inProgressTitle: 'We are checking your address',
      rejectedTitle: 'We could not confirm your address',
      subTitle: 'Some states do not allow games for cash.',
      footer: { primaryCTA: 'Confirm my address' },
      showComponents: ['poa'],
    },
  },
};
