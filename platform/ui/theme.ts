/*
 * Holds the gradients, fonts and sizes that components share. `SIZES` is computed once, when the
 * module loads, by passing each number in `SIZE_STEPS` through `normalize`. Its key type comes
 * from the same list, so a new size needs only a new number there: `s_12` exists, while `s_5` is a
 * type error because 5 isn't listed.
 */
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';

/** Gradients of two colours, from top to bottom. */
export const GRADIENTS = {
  loginScreenBg: [PALETTE.background, '#311055'],
  walletCard: ['rgba(55, 36, 84, 0.6)', 'rgba(36, 20, 60, 0.6)'],
  addCashBtn: ['#FFECA8', '#EDD16D'],
  addCashBtnGst: [PALETTE.act, PALETTE.actDark],
  addCashOfferInfo: ['rgba(55, 36, 84, 0.6)', 'rgba(36, 20, 60, 0.6)'],
  addCashBanner: ['#174882', '#5781C5'],
  button: ['rgba(1, 201, 129, 0.6)', 'rgba(0, 156, 77, 0.6)'],
  btnWithLoader: ['#45A55A', '#2F7E2D'],
  walletTotalBalanceGst: ['rgba(81, 28, 139, 1)', 'rgba(46, 14, 80, 1)'],
  withdrawalOption: ['rgba(55, 36, 84, 0.60)', 'rgba(36, 20, 60, 0.60)'],
  noTdsWithdrawalOption: ['#511C8B', '#2D0E50'],
  invoiceDownloadCta: ['rgba(55, 36, 84, 0.6)', 'rgba(36, 20, 60, 0.6)'],
  errorGradient: ['#FF4C4C55', '#FF4C4C11'],
  gstInfoBox: ['#511C8B88', '#2D0E50ee'],
  withdrawOfferCard: ['#511C8B', '#2D0E50'],
  withdrawOfferCardShimmer: ['#511C8B99', '#2D0E5099'],
  paymentSuccess: ['#27901f', '#29562e'],
} as const;

/**
 * Each weight is a font family of its own, so text changes weight through `fontFamily`, not
 * `fontWeight`. The names have to match the fonts in the app. `passion` currently names the same
 * family as `regular`, but is a separate entry that can change alone.
 */
export const FONTS = {
  regular: 'Poppins-Regular',
  medium: 'Poppins-Medium',
  semiBold: 'Poppins-SemiBold',
  bold: 'Poppins-Bold',
  passion: 'Poppins-Regular',
} as const;

// biome-ignore format: a list of numbers
const SIZE_STEPS = [
  1, 2, 3, 4, 6, 7, 8, 9, 10, 11, 12, 13, 14, 16, 18, 20, 22, 24, 26, 28, 30, 32, 34, 36, 40, 42,
  44, 48, 50, 52, 54, 56, 58, 59, 60, 64, 66, 70, 76, 80, 90, 100, 106, 110, 120, 130, 150, 170,
  200, 220, 250, 288, 328,
] as const;

/** Sizes of the design, scaled to this screen: `s_12` is size 12. */
export const SIZES = Object.fromEntries(
  SIZE_STEPS.map((size) => [`s_${size}`, normalize(size)]),
) as Readonly<Record<`s_${(typeof SIZE_STEPS)[number]}`, number>>;
