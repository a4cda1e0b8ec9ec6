import { Bootstrap } from '@kyc/engine/Bootstrap';
import type { DocumentConfig, LandingConfig, PictureMethod } from '@kyc/engine/uiConfig';

/** The block of a document that is verified from its pictures. */
export const documentConfigOf = (documentTypeString = 'pan'): DocumentConfig =>
  Bootstrap.getUIConfig<LandingConfig>()[documentTypeString as PictureMethod];
