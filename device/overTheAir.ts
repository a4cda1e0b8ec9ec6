import { standIn } from './standIn';

/** Updates of the app's code outside the store. */
export const overTheAir = {
  /** The package that runs; none for the code that the app was installed with. */
  async getRunningPackage(): Promise<{ label: string } | undefined> {
    return standIn.updateLabel ? { label: standIn.updateLabel } : undefined;
  },
};
