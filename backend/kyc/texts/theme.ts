import { typographyOf } from '@kyc/base/theme/theme';

const picture = (name: string) => ({ uri: `/kyc/img/${name}.webp` });

/**
 * Colours and icons of the KYC SDK. Small text in these greens and this red is easier to read than in those of
 * the SDK's built-in theme.
 */
export const theme = {
  colors: {
    background: 'rgba(23,12,41,1)',
    primary: 'rgba(0,170,47,1)',
    cardBackground: 'rgba(42,28,66,1)',
    halfCardBackground: 'rgba(42,28,66,1)',
    stroke: 'rgba(255,255,255,0.12)',
    primaryText: 'rgba(255,255,255,1)',
    secondaryText: 'rgba(226,212,240,1)',
    tertiaryText: 'rgba(197,170,226,1)',
    successGreen: 'rgba(0,170,47,1)',
    warningYellow: 'rgba(255,186,12,1)',
    errorRed: 'rgba(255,96,106,1)',
    secondaryCtaBackground: 'rgba(255,255,255,1)',
    primaryBtnText: 'rgba(23,12,41,1)',
    secondaryBtnText: 'rgba(0,122,33,1)',
  },
  icons: {
    modalCloseButton: picture('modalCloseButton'),
    unselectedRadioOption: picture('unselectedRadioOption'),
    selectedRadioOption: picture('selectedRadioOption'),
    checked: picture('checked'),
    unchecked: picture('unchecked'),
    back: picture('back'),
    cross: picture('cross'),
    toastIcon: picture('toastIcon'),
    error: picture('somethingWrong'),
    arrow: picture('arrow'),
    downArrow: picture('downArrow'),
    gallery: picture('gallery'),
    loader: { uri: '/kyc/animations/loader.json' },
  },
  typography: typographyOf('Poppins'),
};
