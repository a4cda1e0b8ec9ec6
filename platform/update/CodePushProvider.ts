import { overTheAir } from '@device/overTheAir';

export const CodePushProvider = {
  /** The over-the-air package that runs; none for the code that the app was installed with. */
  getCurrentUpdateMetaData: () => overTheAir.getRunningPackage(),
};
