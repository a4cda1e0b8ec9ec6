/**
 * Builds the wording, icons, input patterns and error messages for identity documents and bank
 * accounts, as plain objects keyed by verification method. The function document() expands a few
 * words about a card into its full set of screens, and address() extends that result with a state
 * field, a state list and a main screen. The PAN card goes straight through document(), while
 * DigiLocker and the bank are written out as literals. Constants such as handbook and uploadModal
 * are shared by reference, so changing one at run time would change all cards. They must stand
 * above documentTexts, which calls the builders while the module loads.
 */
const picture = (name: string) => `/kyc/img/${name}.webp`;

/**
 * Exported because the UPI texts in singleFlows.ts spread it into their main screen, as the bank
 * texts do here. Its keys land directly beside title and primaryCTA there, so a new key must not
 * clash with those. The space at the end of tncText keeps it apart from the label that follows.
 */
export const termsTexts = {
  tncText: 'By continuing you accept the ',
  tnc: 'Terms & Conditions',
  tncLink: 'https://raratarvine.example/terms-and-conditions',
};

/**
 * Each upload method has its own wording for a missing permission, but all of these alerts can be
 * cancelled because the flag is set here.
 */
const ask = (heading: string, details: string) => ({ heading, details, isCancellable: true });

/**
 * One object serves all cards built by document(), so a method added here is offered for the PAN
 * card and the address cards alike. This is separate from the uploadModal inside side(), which
 * holds a title and instructions for one card.
 */
const uploadModal = {
  arrowIcon: picture('arrow'),
  methods: [
    {
      type: 'Camera',
      icon: picture('camera'),
      text: 'Take a photo',
      permissionAlert: ask('We need your camera', 'Allow it in the settings of your phone.'),
    },
    {
      type: 'Gallery',
      icon: picture('gallery'),
      text: 'Choose from your gallery',
      permissionAlert: ask('We need your photos', 'Allow them in the settings of your phone.'),
    },
    {
      type: 'Files',
      icon: picture('file'),
      text: 'Choose a file',
      permissionAlert: ask('We need your files', 'Allow them in the settings of your phone.'),
    },
  ],
};

/**
 * Nested in handbook, and therefore reached through each side of a card as well as through the
 * card's own handbook.
 */
const guidelines = {
  title: 'How to take a good picture',
  sampleImage: picture('samplePan'),
  sampleImageTile: 'A good picture',
  instructions: [
    'Lay the card on a plain, dark surface.',
    'Hold the phone straight above it.',
    'Switch the flash off.',
  ],
};

/**
 * Each side refers to this very object, while document() makes a shallow copy to add an icon. The
 * icon is thus present on the card's handbook but not on those of its sides; criteria and
 * guidelines remain shared by both.
 */
const handbook = {
  title: 'See a good picture',
  criteria: [
    'All four corners are in the picture',
    'Every word is easy to read',
    'No glare and no fingers on the card',
  ],
  guidelines,
};

/**
 * The type is a heading such as "Front side", whereas documentName goes into sentences. For the
 * back of a voter ID, type is "Back side" but both titles still name the whole document: "Add your
 * voter ID" and "Your voter ID".
 */
const side = (type: string, documentName: string) => ({
  type,
  reuploadIcon: picture('upload'),
  reuploadCTA: 'Re-upload',
  uploadModal: {
    title: `Add your ${documentName}`,
    instructions: [
      'Lay the card on a plain, dark surface.',
      'Show all four corners.',
      'Check that you can read every word.',
    ],
  },
  previewScreen: {
    title: `Your ${documentName}`,
    reuploadCTA: 'Choose another',
    retakeCTA: 'Retake',
    nextCTA: 'Use this',
    uploadCTA: 'Continue',
  },
  handbook,
});

/**
 * The same field object goes into the PAN card and the address cards, so its limit of 60
 * characters holds for all of them.
 */
const name = { key: 'name', inputType: 'text', title: 'Name', placeholder: 'Name', maxLength: 60 };
/**
 * Carries its own message for players under 18, separate from code 4305 and MINOR_DOB below, which
 * cover the same rule when it is reported as an error.
 */
const dob = {
  key: 'dob',
  inputType: 'date',
  title: 'Date of birth',
  placeholder: 'DD/MM/YYYY',
  adultCheckError: 'You must be 18 or older.',
};
/**
 * Added by address() only, so the PAN card has no state field. The inputType is "modal" rather
 * than "text" because the value is chosen from a list, not typed.
 */
const state = { key: 'state', inputType: 'modal', title: 'State', placeholder: 'Choose' };

/**
 * Messages shared by the cards, DigiLocker and the bank. Each of them spreads this map first and
 * then adds its own default, and some add codes such as 4401 or 4601, so a later entry with the
 * same key would win. JavaScript turns numeric keys into strings, which is why the code '4303'
 * that findProblems in workflows.ts reports for an absent document finds its text here.
 */
const errorCodeMapping = {
  4300: 'That took too long. Please add the document again.',
  4301: 'We could not read the picture. Please take another one.',
  4302: 'Another player uses this document. Please add your own.',
  4303: 'Please add this document first.',
  4305: 'You must be 18 or older to play for cash.',
  4306: 'Your state does not allow games for cash. You can still play free battles.',
  4307: 'This number is not right. Please add the document again.',
  NAME_MISMATCH: 'The name differs from the one on your PAN card. Please add your own document.',
  MINOR_DOB: 'You must be 18 or older to play for cash. You can still play free battles.',
  RESTRICTED_STATE: 'Your state does not allow games for cash. You can still play free battles.',
};

/** For error codes without a text of their own, and for calls without a reply. */
const couldNotCheck = (what: string) => `We could not check your ${what}. Please try again.`;

/**
 * The keys repeat those in errorCodeMapping, but here they lead to a dialog in which the player
 * confirms the value or changes it. The placeholders stand in ordinary quotes on purpose: with
 * backticks, JavaScript would try to fill them in while the module loads.
 */
const blockedFlowConfigs = {
  MINOR_DOB: {
    serviceErrorCodes: ['4305'],
    reuploadCTA: 'Use another document',
    modal: {
      modalTitle: 'Check your date of birth',
      // biome-ignore lint/suspicious/noTemplateCurlyInString: the app fills it in.
      modalSubtitle: 'It says ${dob}. You must be 18 or older to play for cash.',
      primaryCTA: 'It is right',
      secondaryCTA: 'Change it',
    },
  },
  RESTRICTED_STATE: {
    reuploadCTA: 'Use another document',
    modal: {
      modalTitle: 'Check your state',
      // biome-ignore lint/suspicious/noTemplateCurlyInString: the app fills it in.
      modalSubtitle: 'Games for cash are not allowed in ${state}.',
      primaryCTA: 'It is right',
      secondaryCTA: 'Change it',
    },
  },
};

/**
 * The list is built in two groups, so the six states that allow games for cash come first and the
 * three restricted ones follow. For example, 'Assam' becomes { name: 'Assam', isRestricted: true }
 * and stands seventh, although it would be first in the alphabet. To change the rule for a state,
 * move its name to the other array; leaving it in both would list it twice.
 */
const stateSelectScreen = {
  title: 'Choose your state',
  info: { title: 'Why we ask', description: 'Some states do not allow games for cash.' },
  primaryCTA: 'Go on',
  inputIconImg: picture('arrow'),
  data: {
    orderingType: 'category',
    restrictedStateIcon: picture('error'),
    stateList: ['Delhi', 'Gujarat', 'Karnataka', 'Kerala', 'Maharashtra', 'Punjab']
      .map((each) => ({ name: each, isRestricted: false }))
      .concat(['Assam', 'Odisha', 'Sikkim'].map((each) => ({ name: each, isRestricted: true }))),
  },
};

/**
 * Everything that differs between cards when document() builds them. The rest of the wording is
 * fixed there.
 */
interface DocumentWords {
  /**
   * Must agree with the numbers in documentText of landing.ts, where 1 is the PAN card, 4 Aadhaar,
   * 5 the voter ID and 6 the driving licence.
   */
  documentType: number;
  /** Name of the document within a sentence, as in "Add your PAN card". */
  document: string;
  /**
   * The values become the keys of documentSideConfigs, and the length decides whether sides are
   * called front and back. [1] gives a single entry under "1", and [1, 2] gives entries under "1"
   * and "2".
   */
  sides: readonly number[];
  /**
   * The title doubles as the placeholder and begins the heading of the edit screen, as in "PAN
   * details". The regex is a string, since a RegExp object would turn into {} in JSON. Keep
   * maxLength in step with it: the licence pattern takes 2 letters and 9 to 14 further characters,
   * so 11 to 16 in all, and maxLength is 16.
   */
  number: { key: string; title: string; maxLength: number; regex: string };
}

/**
 * The second parameter is the number of sides, not the list of them.
 */
function nameOfSide(side: number, sides: number, documentName: string): string {
  if (sides === 1) {
    // A card with one side needs no "front" or "back", so the PAN card yields "Your PAN card".
    return `Your ${documentName}`;
  }
  // Any side other than 1 counts as the back, so a card with a third side would get two headings
  // reading "Back side".
  return side === 1 ? 'Front side' : 'Back side';
}

/**
 * The number's properties are spread last into documentNumber, so one named like a default, such
 * as placeholder, would replace it. The sides are turned into pairs and then into an object: for
 * Aadhaar, [1, 2] becomes { 1: front, 2: back }. The default error is added here because its
 * sentence names the document, which the shared map cannot do.
 */
const document = ({ documentType, document: documentName, sides, number }: DocumentWords) => ({
  documentType,
  requiredDocumentSides: sides,
  documentSideConfigs: Object.fromEntries(
    sides.map((each) => [each, side(nameOfSide(each, sides.length, documentName), documentName)]),
  ),
  verifyInfoText: `Your ${documentName} is verified.`,
  errorIcon: picture('error'),
  pdfPlaceholder: picture('pdf'),
  fields: {
    name,
    documentNumber: {
      inputType: 'text',
      placeholder: number.title,
      regexError: 'Please check the number.',
      isRegexCheckRequired: true,
      ...number,
    },
    dob,
  },
  errorCodeMapping: { ...errorCodeMapping, default: couldNotCheck(documentName) },
  statusChangeReasonMapping: {
    NAME_MISMATCH: `The name on your ${documentName} differs from the one on your PAN card.`,
    default: `We could not verify your ${documentName}.`,
  },
  blockedFlowConfigs,
  uploadModal,
  handbook: { ...handbook, icon: picture('example') },
  uploadScreen: { title: `Add your ${documentName}`, primaryCTA: 'Continue' },
  confirmScreen: { title: 'Are these details right?', primaryCTA: 'Yes, submit' },
  editDetailsScreen: { title: `${number.title} details`, primaryCTA: 'Edit' },
  progressBar: {
    displayText: ['Sending your picture', 'Reading your card', 'Reading your details'],
    onFinishText: 'Got your details',
    onFinishIcon: picture('verified'),
  },
  successScreen: {
    title: `Your ${documentName} is verified`,
    subTitle: 'You can go on with the next step.',
    iconUri: '/kyc/animations/success.json',
  },
  InProgressScreen: {
    title: 'Checking your details',
    subTitle: 'This takes a few seconds.',
    iconUri: picture('checking'),
  },
  failureScreen: {
    title: `We could not verify your ${documentName}`,
    subTitle: 'You can try again from the KYC page.',
    iconUri: picture('failed'),
  },
});

/**
 * Keeps what document() returns and adds what an address needs. The entries in more come after
 * primaryCTA in the main screen, so they could replace it; Aadhaar uses them for its consent and
 * its PAN prerequisite, and the other cards leave them out.
 */
const address = (words: DocumentWords, primaryCTA: string, more: object = {}) => {
  const block = document(words);
  // Kept in a variable because its fields are needed a second time: writing fields: { state }
  // alone would drop the name, number and date of birth.
  return {
    ...block,
    fields: { ...block.fields, state },
    stateSelectScreen,
    mainScreen: { primaryCTA, ...more },
  };
};

/**
 * The argument completes the sentence, so 'my card' ends it with "from my card." for an uploaded
 * Aadhaar and 'DigiLocker' with "from DigiLocker." The explanation in the dialog is the same for
 * both.
 */
const consent = (what: string) => ({
  consentMessage: `I let Rara Tarvine read my Aadhaar details from ${what}.`,
  linkText: 'What is read',
  modal: {
    title: 'What is read',
    content: 'Your name, date of birth and address, and the last four digits of the number.',
    primaryCTA: 'Okay',
  },
});

/** Texts, patterns and rules of each kind of document, by verification method. */
export const documentTexts = {
  pan: document({
    documentType: 1,
    document: 'PAN card',
    sides: [1],
    number: { key: 'panId', title: 'PAN', maxLength: 10, regex: '^[A-Z]{5}[0-9]{4}[A-Z]$' },
  }),
  aadhar_lite: address(
    {
      documentType: 4,
      document: 'Aadhaar',
      sides: [1, 2],
      number: { key: 'aadharId', title: 'Aadhaar', maxLength: 12, regex: '^[0-9]{4,12}$' },
    },
    'Upload Aadhaar',
    {
      prerequisiteError: 'Add your PAN card first.',
      consentDetails: consent('my card'),
    },
  ),
  driving_license: address(
    {
      documentType: 6,
      document: 'driving licence',
      sides: [1, 2],
      number: {
        key: 'licenseId',
        title: 'Licence',
        maxLength: 16,
        regex: '^[A-Z]{2}[0-9A-Z -]{9,14}$',
      },
    },
    'Upload licence',
  ),
  voter: address(
    {
      documentType: 5,
      document: 'voter ID',
      sides: [1, 2],
      number: { key: 'voterId', title: 'Voter ID', maxLength: 17, regex: '^[A-Z0-9/]{4,17}$' },
    },
    'Upload voter ID',
  ),
  digilocker_aadhar: {
    mainScreen: { primaryCTA: 'Open DigiLocker', consentDetails: consent('DigiLocker') },
    verifyInfoText: 'Your Aadhaar is verified.',
    fields: { documentNumber: { key: 'aadharId', title: 'Aadhaar' } },
    errorCodeMapping: {
      ...errorCodeMapping,
      4401: 'Another player uses this Aadhaar. Please use your own.',
      default: 'DigiLocker does not answer. Please try again.',
    },
    statusChangeReasonMapping: {
      AGE: 'You must be 18 or older to play for cash. You can still play free battles.',
      STATE: 'Your state does not allow games for cash. You can still play free battles.',
      CONSENT_DENIED: 'Nothing was shared. Allow it, or choose another document.',
      CANCELLED: 'Nothing was shared. Try again, or choose another document.',
      NAME_MISMATCH: 'The name on your Aadhaar differs from the one on your PAN card.',
      default: 'We could not verify your Aadhaar.',
    },
  },
  bank: {
    verifyInfoText: 'Your bank account is verified.',
    confirmScreen: { detailsComponent: { editCTA: 'Edit' } },
    mainScreen: {
      title: 'Add your bank account',
      primaryCTA: 'Verify',
      ...termsTexts,
      errorMessaging: {
        accountNumberMismatch: 'The two account numbers are not the same.',
        invalidIfsc: 'This is not a valid IFSC. It stands on your cheque book.',
        bannedStateBankIfsc: 'This branch is in a state that does not allow games for cash.',
        bannedBankIfsc: 'We can’t pay to this bank.',
        bankDigital: 'We can’t pay to banks without branches.',
      },
    },
    fields: {
      documentNumber: {
        title: 'Account number',
        placeholder: 'Account number',
        maxLength: 18,
        displayName: 'Account',
      },
      confirmedDocumentNumber: {
        title: 'Confirm account number',
        placeholder: 'Confirm account number',
        maxLength: 18,
      },
      ifsc: {
        title: 'IFSC',
        placeholder: 'IFSC of your branch',
        maxLength: 11,
        regex: '^[A-Z]{4}0[A-Z0-9]{6}$',
        displayName: 'IFSC',
      },
    },
    errorCodeMapping: {
      ...errorCodeMapping,
      4601: 'Another player uses this account. Please add your own.',
      4602: 'We could not find this account. Please check the number.',
      default: couldNotCheck('account'),
    },
    statusChangeReasonMapping: {
      NAME_MISMATCH: 'This account belongs to somebody else. Please add one in your own name.',
      WRONG_ACCOUNT: 'We could not reach this account. Please check the number.',
      default: 'We could not verify your account.',
    },
    progressScreen: {
      text: 'Checking your account',
      subText: 'We send it one rupee.',
      icon: picture('checking'),
    },
    successScreen: { text: 'Your account is verified', subText: 'Your winnings can go there now.' },
    icons: { successLottie: '/kyc/animations/success.json' },
    failureScreen: {
      icon: picture('error'),
      title: 'Bank account',
      cardTitle: 'Not verified yet',
      cardColumns: ['Paid by', 'IFSC', 'Account number'],
      errorMessaging: {
        '': {
          message: 'We could not verify your account.',
          retryMessage: 'Go back and check the number.',
        },
        NAME_MISMATCH: {
          message: 'This account belongs to somebody else.',
          retryMessage: 'Go back and add one in your own name.',
        },
        UNDER_REVIEW: {
          message: 'We are checking your account. This can take a day.',
          retryMessage: '',
        },
        WRONG_ACCOUNT: {
          message: 'We could not reach this account.',
          retryMessage: 'Try again, or go back and check the number.',
        },
      },
      primaryCTA: 'Try again',
      failureScreen: {
        title: 'We could not verify your account',
        subTitle: 'Please check your details.',
        iconUri: picture('failed'),
      },
    },
  },
};
