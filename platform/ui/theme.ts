import { normalize } from '@platform/core/screen';

export const COLORS = {
  white: '#FFFFFF',
  white3: '#FFFFFF',
  white4: 'rgba(255, 255, 255, 0.25)',
  white5: 'rgba(255, 255, 255, 0.2)',
  white6: 'rgba(255, 255, 255, 0.5)',
  white8: 'rgba(255, 255, 255, 0.12)',
  white9: 'rgba(255, 255, 255, 0.7)',
  white10: 'rgba(255, 255, 255, 0.5)',
  white14: 'rgba(255, 255, 255, 0.6)',
  transparent: 'transparent',
  defaultShimmer: '#fff2',

  BG: '#170C29',
  bodyColor: '#170C29',
  headerColor: '#170C29',
  jacarta: '#48306C',

  black: '#000000',
  black1: '#111835',
  night: '#111835',
  black5: '#170C29',
  black17: '#707486',
  rippleColor: 'rgba(0, 0, 0, .4)',
  modalBackdrop: 'rgba(0, 0, 0, 0.8)',
  modalBackdropDark: 'rgba(0, 0, 0, 0.9)',

  grey2: '#C0C9DB',
  grey3: '#707486',
  grey7: '#666E8D',
  grey8: '#C4C4C4',
  grey16: '#666E8D',
  grey17: '#A0A3AE',
  concrete: '#F2F2F2',
  alto2: '#E0E0E0',
  promoBackground: '#d2d5db',

  green1: '#009A4B',
  contestGreen: '#00753B',
  green2: '#1FBB6B',
  green9: '#00CA82',
  green17: '#01C981',
  green18: '#009C4D',
  green19: '#01C981',
  green24: '#009C4D',
  green30: '#04462B',
  green35: '#56D041',
  springGreen: '#03FF7E',

  red1: '#D14B54',
  contestRed: '#D9292F',
  wildWatermelon: '#FF5F69',
  espresso: '#4C141E',

  yellow3: '#F8D149',
  yellow14: '#F8D149',
  yellow19: '#F8D149',

  /** Services that players know by their colour. */
  blue16: '#1877F2',
  blue17: '#229ED9',

  purple1: '#C1A4EC',
  purple5: '#6D2AB6',
  purple7: '#6D2AB6',
  purple18: '#6D2AB6',
  purple21: '#EEE5F4',
  purple22: '#BC9CD6',
  lightWisteria: '#BC9CD6',
  purple37: '#372454',
  purple38: '#24143C',
  purple44: 'rgba(23, 12, 41, 1)',
  gradientButtonTop: '#8756C8',
  gradientButtonBottom: '#461F82',
  primaryColorHighlighted: '#6E088B',

  gradientButtonDefault: ['#00CA82', '#009A4B'],
  teamCreationMatchDetails: ['#511C8B', '#2D0E50'],
  missionGradient: ['#372454', '#24143C'],
  missionBg: ['#372454', '#170C29'],
  inAppScreen: ['#2F1A63', '#170C29'],
} as const;

/** Two stops each, the first one on top. */
export const GRADIENTS = {
  loginScreenBg: ['#170C29', '#311055'],
  walletCard: ['rgba(55, 36, 84, 0.6)', 'rgba(36, 20, 60, 0.6)'],
  addCashBtn: ['#FFECA8', '#EDD16D'],
  addCashBtnGst: ['#01C981', '#009C4D'],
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

/** `s_12` is 12 of the design on this screen. */
export const SIZES = Object.fromEntries(
  SIZE_STEPS.map((size) => [`s_${size}`, normalize(size)]),
) as Readonly<Record<`s_${(typeof SIZE_STEPS)[number]}`, number>>;
