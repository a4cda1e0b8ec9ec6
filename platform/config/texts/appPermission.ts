/** Texts of the location check. */
export const appPermission = {
  locationPermissionTitle: 'Allow Location Access',
  gpsPermissionResolution:
    'In order for us to provide you the best gaming experience, it is mandatory that you allow location access at all times.',
  allowPermissionText: 'ALLOW PERMISSION',
  openSettingsTitle:
    'Unable to detect your location. It is mandatory to share your precise location to use %brandName',
  openSettingsText: 'Go to settings',
  turnOnGPSText: 'TURN GPS ON',
  determineLocationMsg: 'Determining your location to serve you the best %brandName experience',
  gpsOnBtnText: 'Verify Location',
  wentWrong: 'Something went wrong while fetching your location.',
  retry: 'Retry',
  processing: 'Fetching location..',
  processingBtnText: 'PROCESSING',
  outIndia: 'Cash games are not allowed outside India',
  coarseTitle: 'Allow Precise Location Access',
  coarseDesc:
    'In order for us to provide you the best gaming experience, it is mandatory that you allow precise location access at all times.',
  coarseBtn: 'GRANT PRECISE LOCATION ACCESS',
  followSteps: 'Please follow the below steps',
  goSettings: 'Go to settings',
  selectPermission: 'Select app permissions',
  chooseLocation: 'Choose location and click allow',
  trySteps: 'Please try the below steps',
  toggleGps: 'Toggle your GPS Setting.',
  checkInternet: 'Check your Internet.',
  restartPhone: 'Restart your Phone.',
  restrictedTitle1: 'Cash games are not allowed in your state as per govt policies',
  restrictedTitlePart: 'Cash games are',
  restrictedTitlePart2: 'This feature is',
  tryOutside: 'Please try again when you are outside',
  detectedGps: '%s (Identified by GPS).',
  queriesInfo1:
    'As per regulation, add cash or cash games not allowed at your location. Please reach us at',
  forQuery: 'for any queries.',
} as const;
