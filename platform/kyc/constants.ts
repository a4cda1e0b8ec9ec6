// Constants for apps that ask for documents on their own screens, outside the KYC SDK.

export const CAPTURE_TYPE = { GALLERY: 'GALLERY', CAMERA: 'CAMERA', DOCUMENT: 'DOCUMENT' } as const;

/** Result of the verification of one document. */
export const KYC_METHOD_STATUS = {
  DEFAULT: undefined,
  LOCKED: 100,
  MANUAL_REVIEW: 2,
  VERIFIED: 4,
  REJECTED: 5,
} as const;

/** Players below this age are minors. */
export const MINOR_AGE = 18;
export const PAN_NUMBER_LENGTH = 10;
export const IFSC_LENGTH = 11;

/** Colours of messages about a document. Other parts of a screen use the platform's colours. */
export const COLORS = {
  white: '#FFFFFF',
  white10: '#fff2',
  buttercup: '#EFAB1C',
  buttercup10: 'rgba(239, 171, 28, 0.1)',
  bittersweet: '#FF6F5B',
  bittersweet10: 'rgba(255, 111, 91, 0.1)',
  gradientButtonDefault: ['#00CA82', '#009A4B'],
} as const;
