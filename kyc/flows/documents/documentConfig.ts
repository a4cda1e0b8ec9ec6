import type { DocumentConfig, LandingConfig, PictureMethod } from '@kyc/engine/uiConfig';

/** Returns the configuration of a document that is verified from pictures. */
export const documentConfigOf = (
  landing: LandingConfig,
  documentTypeString = 'pan',
): DocumentConfig => landing[documentTypeString as PictureMethod];
