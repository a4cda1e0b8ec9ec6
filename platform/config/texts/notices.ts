// Texts of small dialogs and forms. Each constant is one section in `languages.ts`.

export const userBlocking = {
  internalInfo:
    'Cash game and other benefits are not allowed for internal users, for queries, please reach out to',
  okButton: 'Okay',
} as const;

/**
 * `%s` takes the smallest allowed length: with 20 the hint reads "(Minimum 20 characters
 * required)".
 */
export const formContainer = {
  minCharactersRequired: '(Minimum %s characters required)',
  notSent: 'Your report has not been sent.',
} as const;

/**
 * The line breaks are fixed in the text, so a new wording needs them placed again.
 */
export const messageContainer = {
  issueNoted:
    'We have noted your concern and\nwe will look into this issue. Thank\nyou for your feedback',
} as const;

/**
 * The two gaps look the same, so their order matters: the first takes the name of what gets
 * unlocked, the second the email address.
 */
export const paymentProofPopup = {
  heading: 'Almost there',
  paymentProofInfo:
    'Our support team will call you shortly and help you with the next steps needed to unlock all %s features. Feel free to email us at %s for any assistance ',
  okay: 'Okay',
} as const;

export const policyUpdates = {
  popupTitleText: 'To serve you better, we have updated the following platform policies',
  popupInfoText:
    'Your continued use of the app signifies your acceptance of the revised Platform Policies.',
  acceptErrorText: 'Something went wrong. Please try again!',
  acceptBtnText: 'Continue',
} as const;

export const addCash = { okButton: 'Okay' } as const;

export const withdrawCash = { okText: 'Okay', namePlaceholder: 'Enter your name' } as const;

/**
 * Begins like `issueNoted` in `messageContainer`, but also points to an email with details, so the
 * two texts can't replace each other.
 */
export const myGames = {
  reportedIssueDescription:
    'We have noted your concern and\nwe will look into this issue. Please check\n your email for further details.',
} as const;
