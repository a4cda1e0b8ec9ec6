/*
 * Describes the ways to add cash as plain data, grouped into cards, UPI, wallets and netbanking.
 * Small helpers fill in the common fields, so an entry states only what differs from them. A
 * method name can occur in more than one group, such as `PHONEPE` under both UPI and wallets, so
 * it identifies an option only together with its group. The group keys are repeated in
 * `paymentModesPosition` and `paymentModeSpecificAmount`, which have to change with them.
 */
import { HOST_URL } from '../environment';

/**
 * What an entry may add to or change in the result of `option`. A misspelled key written directly
 * in such an object is a compile error.
 */
interface Option {
  /**
   * Has no default in `option`. Without it only the group has a colour, as for Paytm under UPI.
   */
  color?: string;
  /**
   * False unless given.
   */
  disabled?: boolean;
  /**
   * True unless given, and separate from `disabled`; `off` sets both.
   */
  display?: boolean;
  /** Package name of the payment app on Android. */
  pkgId?: string;
  /** URL scheme of the payment app on iOS, or "NA" if it has none. */
  iOSPkgId?: string;
  /** Highest amount in rupees that the player can add with this method. */
  maxAmountLimit?: number;
  /**
   * Set only for Amazon Pay and Mobikwik in `WALLET`. For the other options it is undefined, not
   * false.
   */
  showUnderOtherWallets?: boolean;
}

/**
 * `more` is spread last so that it can replace the defaults. `{ ...off, maxAmountLimit: 5000 }`
 * turns `disabled` to true and `display` to false, adds the limit, and keeps the empty `msg` and
 * both systems. A key passed as undefined would also replace its default.
 */
const option = (paymentMethod: string, displayName: string, more: Option = {}) => ({
  displayName,
  paymentMethod,
  disabled: false,
  display: true,
  msg: '',
  OS: ['ios', 'android'],
  ...more,
});

/**
 * `object[]` accepts options of differing shapes, but the type no longer knows their fields, so
 * code that reads them through this result needs a cast or a wider declaration.
 */
const mode = (title: string, color: string, options: object[]) => ({
  title,
  color,
  disabled: false,
  display: true,
  msg: '',
  options,
});

/**
 * `code` serves as image name, as method name after `NB_`, and as display name unless another is
 * given: `SBI` gives `NB_SBI` and `SBI.webp`. Banks are disabled by default. The recommended banks
 * are built separately from `allBanks`, so enabling or disabling one of them takes a change in
 * both lists.
 */
const bank = (code: string, description: string, isEnabled = false, displayName = code) => ({
  description,
  displayName,
  disabled: !isEnabled,
  imgUrl: `${HOST_URL}/images/banks/${code}.webp`,
  paymentMethod: `NB_${code}`,
});

/**
 * Spread into an option to both disable and hide it.
 */
const off = { disabled: true, display: false };
/**
 * Shares no key with `off`, so the order in which the two are spread doesn't matter.
 */
const wallet = { color: '#FE4850' };

/** Payment methods for adding cash, with their minimum and maximum amounts. */
export const paymentDefaults = {
  configSource: 'local',
  CARD: mode('Credit, Debit and ATM Card', '#029A4A', [
    option('CARD', 'Add New Credit, Debit and ATM Card'),
  ]),
  UPI: mode('UPI: Choose from any UPI option below', '#FE4850', [
    option('GOOGLEPAY', 'Google Pay UPI', {
      color: '#EE7D08',
      pkgId: 'com.google.android.apps.nbu.paisa.user',
      iOSPkgId: 'gpay',
    }),
    option('PHONEPE', 'PhonePe UPI', {
      color: '#EE7D08',
      pkgId: 'com.phonepe.app',
      iOSPkgId: 'phonepe',
    }),
    option('PAYTM', 'Paytm UPI', { pkgId: 'net.one97.paytm', iOSPkgId: 'paytmmp' }),
    option('AMAZONPAY', 'Amazon Pay UPI', {
      pkgId: 'in.amazon.mShop.android.shopping',
      iOSPkgId: 'NA',
    }),
    option('BHIM', 'BHIM UPI', { pkgId: 'in.org.npci.upiapp', iOSPkgId: 'bhim' }),
    option('COLLECT', 'UPI ID', { ...off, maxAmountLimit: 5000 }),
  ]),
  WALLET: mode('Wallets', '#029A4A', [
    option('PHONEPE', 'PhonePe', { ...wallet, ...off }),
    option('PAYTM', 'Paytm', wallet),
    option('AMAZONPAY', 'Amazon Pay', { ...wallet, ...off, showUnderOtherWallets: true }),
    option('MOBIKWIK', 'Mobikwik', { ...wallet, ...off, showUnderOtherWallets: true }),
  ]),
  NETBANKING: {
    ...mode('Netbanking', '#FE4850', [option('NETBANKING', 'Netbanking', off)]),
    allBanks: [
      bank('AXIS', 'Axis Bank'),
      bank('BOB', 'Bank of Baroda'),
      bank('BOI', 'Bank of India'),
      bank('BOM', 'Bank of Maharashtra'),
      bank('COSMOS', 'COSMOS Bank'),
      bank('CANR', 'Canara Bank', true),
      bank('CSB', 'Catholic Syrian Bank'),
      bank('CBI', 'Central Bank Of India'),
      bank('CUB', 'CityUnion'),
      bank('DBS', 'DBS Bank Ltd', true),
      bank('DEUT', 'Deutsche Bank'),
      bank('DLS', 'Dhanalaxmi Bank'),
      bank('FED', 'Federal Bank', true),
      bank('ICICI', 'ICICI Bank', true),
      bank('INDB', 'Indian Bank', true),
      bank('IOB', 'Indian Overseas Bank', true),
      bank('INDUS', 'IndusInd Bank'),
      bank('IDBI', 'Industrial Development Bank of India'),
      bank('JNK', 'Jammu and Kashmir Bank'),
      bank('JSB', 'Janata Sahakari Bank'),
      bank('KARN', 'Karnataka Bank'),
      bank('KVB', 'Karur Vysya'),
      bank('KOTAK', 'Kotak Bank', true),
      bank('PAYTM', 'Paytm Payment Bank', true, 'Paytm'),
      bank('PNB', 'Punjab National Bank'),
      bank('RATN', 'Ratnakar Bank'),
      bank('SBI', 'State Bank of India', true),
      bank('UCOB', 'UCO Bank', true),
      bank('UBI', 'Union Bank of India'),
      bank('YESB', 'Yes Bank'),
    ],
    recommendedBanks: [
      { ...bank('SBI', 'State Bank of India', true), display: true },
      { ...bank('PAYTM', 'Paytm Payment Bank', true, 'Paytm Bank'), display: true },
      { ...bank('KOTAK', 'Kotak Bank', true), display: true },
      { ...bank('ICICI', 'ICICI Bank', true), display: true },
    ],
  },
  paymentModesPosition: ['UPI', 'WALLET', 'CARD', 'NETBANKING'],
  /** All amounts are in rupees. */
  defaultAmount: 100,
  minAddCashLimit: 25,
  minDeltaAmountLimit: 25,
  minAmountErrorMsg: 'Please enter minimum amount ₹%s or select a pack',
  enableModeSpecificMinAmount: false,
  paymentModeSpecificAmount: { UPI: 2, CARD: 90, WALLET: 60, NETBANKING: 150 },
  maxAmountLimitErrorMsg: 'The max allowed limit for this mode is ₹%s.',
  enableDeleteCard: true,
  /** First digits of the cards that are not accepted. */
  unsupportedCardBins: [
    { bin: '403776', bank: 'Fampay' },
    { bin: '34', bank: 'Amex' },
    { bin: '37', bank: 'Amex' },
  ],
};
