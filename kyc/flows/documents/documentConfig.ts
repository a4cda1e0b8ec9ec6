import type { DocumentConfig, LandingConfig, PictureMethod } from '@kyc/engine/uiConfig';

/** The block of a document that is verified from its pictures. */
export const documentConfigOf = (
  landing: LandingConfig,
  documentTypeString = 'pan',
): DocumentConfig => landing[documentTypeString as PictureMethod];
