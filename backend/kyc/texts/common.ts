/** Settings and texts that the configurations of all workflows contain. */
export const commonTexts = {
  exitModalConfig: {
    title: 'Leave your KYC?',
    subTitle: 'What you have sent is saved. You can add the rest later.',
    primaryCTA: 'Stay',
    secondaryCTA: 'Leave',
  },
  componentConfigs: { textInput: { props: { notFocusedBorderColor: '#8F6BD0' } } },
  sdkConfigs: {
    /** In seconds, by API call. */
    apiTimeout: {
      getWorkflow: 10,
      fetchWorkflow: 10,
      workflowSubmitApi: 15,
      minPOIInitiateVerification: 15,
      minPOICompleteVerification: 15,
      digilockerInitiateApi: 15,
      getTask: 10,
      persistDocument: 15,
      validateDocumentApi: 20,
      uploadExtractDocumentApi: 30,
      verifyDocument: 20,
      MinPOAVerifyPoaDocument: 20,
      getMinPOAVerificationStatus: 10,
      getMinPOAServiceStatus: 10,
      bankValidateIFSC: 10,
      validateUPI: 10,
    },
    permissionChecks: { cameraPermission: true, storagePermission: true },
    imageCompression: {
      enabled: true,
      maxWidth: 1600,
      maxHeight: 1600,
      format: 'JPEG',
      quality: 80,
      disabledFormats: ['pdf'],
    },
  },
  invocationPopupConfig: {
    enabled: true,
    heading: 'Verify who you are',
    subHeading: 'It takes two minutes, and you do it only once.',
    ctaText: 'Start',
  },
  transitionScreen: { lottie: false },
};
