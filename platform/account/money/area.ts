import type { Area } from '@platform/core/area';

/** Stand in until adding and withdrawing money have screens and a payment service of their own. */
declare module '@platform/core/routes' {
  interface RouteParams {
    AddCash: {
      src?: string;
      from_screen?: string;
      sourceGame?: string;
      lowBalance?: boolean;
      /** What is missing, in rupees. */
      delta_amount?: number;
      /** In rupees, as a link has it. */
      amount?: number | string;
      /** After a deposit. */
      successCallback?: () => void;
    };
    WithdrawCash: object;
  }
}

export const money: Area = {
  screens: {
    AddCash: () => import('./AddCash'),
    WithdrawCash: () => import('./WithdrawCash'),
  },
};
