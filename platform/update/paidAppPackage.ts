/** The paid app's package as the free build's upgrade screen leaves it on the phone. */
export const paidAppPackage = {
  /** Whole and genuine. Nothing downloads it yet. */
  async isReady(): Promise<boolean> {
    return false;
  },

  /** Hands it to the phone's installer. */
  async install(): Promise<void> {},
};
