/**
 * Screen names for user events. The names of the upload, bank and UPI screens also contain their
 * state: UPLOAD_SCREEN + state + SCREEN.
 */
export const SCREENS = {
  ROOT: 'root',
  MAIN_SCREEN: 'main_screen',
  UPLOAD_SCREEN: 'upload_screen',
  BANK_SCREEN: 'bank_screen',
  SCREEN: '_screen',
  PREVIEW_SCREEN: 'preview_screen',
  MIN_POI_SCREEN: 'min_poi_screen',
  MIN_POA_SCREEN: 'min_poa_screen',
  UPI_SCREEN: 'upi_screen',
} as const;
