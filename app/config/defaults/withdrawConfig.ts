import { HOST_URL } from '../environment';
import { tdsDefaults } from './platformConfig';

/** Methods for withdrawing winnings, their limits in rupees, and the texts about them. */
export const withdrawDefaults = {
  paymentMethods: { paytm: false, bankAccount: true, upiHandle: true },
  withdrawalLimit: 25,
  withdrawalMaxLimit: 200_000,
  paytmWithdrawalLimit: 500,
  withdrawProcessingFrequencyTime: 2,
  allowedWithdrawalFrequency: 1,
  paytmEditable: true,
  upiNewTag: true,
  enableUPIValidation: false,
  maxAccounts: { bank: 10, upi: 5 },
  paytmWarning: {
    shouldShow: true,
    title: 'Add Another Bank',
    warningMessage: 'Withdrawal from your Paytm payments bank will stop soon.',
    description:
      'We will be disabling Paytm Payments Bank soon. Please consider adding another bank.',
    withdrawButton: 'Withdraw',
    addBankButton: 'Add Bank',
  },
  /** In milliseconds. */
  withdrawlPopupTimeout: 10_000,
  withdrawlHowItWorks: [
    {
      title: 'How withdrawal works?',
      list: [
        'Only winnings can be withdrawn.',
        'Your KYC has to be complete before the first withdrawal.',
        'Money is sent by IMPS to your bank account or by UPI to your UPI ID.',
        'You can withdraw once a day.',
        'You can add up to 10 bank accounts.',
        'You can add up to 5 UPI IDs.',
        'The name at your bank has to match the name on your PAN card.',
        'TDS is deducted as per government guidelines.',
      ],
    },
    {
      title: 'Why withdrawals get delayed?',
      list: [
        'Your bank or its servers are not available.',
        'Your bank takes longer on holidays.',
        'Your request is being reviewed by our team.',
      ],
    },
    {
      title: 'Why withdrawal fails?',
      list: [
        'The account number, IFSC or UPI ID is wrong.',
        'The name at your bank does not match the name on your PAN card.',
        'Your bank has refused the payment.',
      ],
    },
  ],
  enableWithdrawDetails: false,
  remarks: {
    delay: 'Your bank is taking longer than usual.',
    delay1hr: 'Your bank is taking longer than usual. Please check again in 1 hour.',
    delay24hr: 'Your bank is taking longer than usual. It may take up to 24 hours.',
    delay48hr: 'Your bank is taking longer than usual. It may take up to 48 hours.',
    delay72hr: 'Your bank is taking longer than usual. It may take up to 72 hours.',
    pendingBank: 'Your bank is processing the withdrawal.',
    pendingPaytm: 'Paytm is processing the withdrawal.',
    failed: 'Withdrawal failed. The amount is back in your wallet.',
    cancelled: 'Cancelled by User.',
    success: 'Withdrawal successful.',
    superfastMsg: 'That was super fast!',
  },
};

/** Adds the texts about TDS, the tax on winnings, that only the pages for withdrawals need. */
export const allTdsDefaults = {
  ...tdsDefaults,
  taxFreeAmount: {
    ...tdsDefaults.taxFreeAmount,
    promptText: 'No TDS on withdrawals up to ₹%s',
  },
  taxBreakdown: {
    ...tdsDefaults.taxBreakdown,
    tdsPending: { title: 'Total TDS Pending' },
    withdrawAmount: { title: 'Selected withdrawal amount' },
    tdsWithdrawAmount: { title: '30% TDS on withdrawal amount' },
  },
  transactionSummary: {
    withdrawAmount: { title: 'Selected withdrawal amount' },
    tdsApplicable: { title: 'Current TDS Applicable' },
    amountToCredit: { title: 'Amount to be credited to bank account' },
    refundAmount: { title: 'Requested refund amount' },
  },
  certificate: {
    refundPrompt: {
      heading: 'Extra Tax deducted?',
      description: 'TDS Certificate will be available every quarter for claiming tax refund.',
    },
  },
  newGuidlinesPrompt: 'TDS is deducted on withdrawals as per new government guidelines.',
  tdsRefund: 'TDS that was deducted in excess is refunded to your wallet.',
  tdsRefundLastYear: 'TDS cannot be refunded after the financial year has ended.',
  tdsPolicyBox: {
    msg: 'New TDS policy changes will be applicable on withdrawals from 1 April 2023.',
    imgURI: `${HOST_URL}/images/tdsInsurance.webp`,
  },
};
