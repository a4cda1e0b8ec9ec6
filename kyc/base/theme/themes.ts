/*
 * Defines the built-in themes and the table that finds one by brand code. Each theme combines
 * colours, a set of pictures and the typography of one font family, and may add gradients. Three
 * brand themes start from the colours of `OstraTheme` and override some, so a change there reaches
 * them too, except where they set their own value. `OstraTheme` must therefore stay above them.
 */
import { neutralPictures, pictures } from './pictures';
import { type Theme, typographyOf } from './theme';

/** Used for apps whose brand isn't listed in `brandThemes`. */
export const OstraTheme: Theme = {
  colors: {
    background: 'rgba(19, 21, 32, 1)',
    primary: 'rgba(135, 189, 255, 1)',
    cardBackground: 'rgba(46, 50, 67, 1)',
    halfCardBackground: 'rgba(46, 50, 67, 1)',
    stroke: 'rgba(208, 217, 231, 0.2)',
    primaryText: 'rgba(255, 255, 255, 1)',
    secondaryText: 'rgba(238, 242, 246, 1)',
    tertiaryText: 'rgba(208, 217, 231, 1)',
    successGreen: 'rgba(33, 211, 153, 1)',
    warningYellow: 'rgba(248, 217, 28, 1)',
    errorRed: 'rgba(248, 100, 28, 1)',
    secondaryCtaBackground: 'rgba(135, 189, 255, 0.20)',
    primaryBtnText: 'rgba(19, 21, 32, 1)',
    secondaryBtnText: 'rgba(135, 189, 255, 1)',
  },
  icons: pictures,
  typography: typographyOf('PlusJakartaSans'),
};

/**
 * Sets each colour itself, so changes to `OstraTheme` don't affect it. Its secondary button is
 * opaque white with a green label, while the other themes use a translucent tint of their primary
 * colour.
 */
export const VDTheme: Theme = {
  colors: {
    background: 'rgba(23, 12, 41, 1)',
    primary: 'rgba(0, 158, 43, 1)',
    cardBackground: 'rgba(42, 28, 66, 1)',
    halfCardBackground: 'rgba(42, 28, 66, 1)',
    stroke: 'rgba(255, 255, 255, 0.12)',
    primaryText: 'rgba(255, 255, 255, 1)',
    secondaryText: 'rgba(226, 212, 240, 1)',
    tertiaryText: 'rgba(197, 170, 226, 1)',
    successGreen: 'rgba(0, 158, 43, 1)',
    warningYellow: 'rgba(255, 186, 12, 1)',
    errorRed: 'rgba(239, 57, 56, 1)',
    secondaryCtaBackground: 'rgba(255, 255, 255, 1)',
    primaryBtnText: 'rgba(23, 12, 41, 1)',
    secondaryBtnText: 'rgba(0, 158, 43, 1)',
  },
  icons: pictures,
  typography: typographyOf('Poppins'),
};

/**
 * The spread comes first so that the colours after it win. Cards, strokes, texts and status
 * colours stay those of `OstraTheme`. The gradient has no `start` or `end`, so it runs from top to
 * bottom, from the lighter to the darker orange.
 */
const VKTheme: Theme = {
  colors: {
    ...OstraTheme.colors,
    background: 'rgba(13, 20, 33, 1)',
    primary: 'rgba(255, 158, 68, 1)',
    secondaryCtaBackground: 'rgba(255, 158, 68, 0.16)',
    primaryBtnText: 'rgba(13, 20, 33, 1)',
    secondaryBtnText: 'rgba(255, 158, 68, 1)',
  },
  icons: neutralPictures,
  typography: typographyOf('DMSans'),
  lGButtonProps: { colors: ['rgba(255, 184, 92, 1)', 'rgba(245, 128, 42, 1)'] },
};

/**
 * The background gradient runs upwards, since `start` has y 1 and `end` has y 0: the first colour,
 * equal to `background`, is at the bottom, and the lightest is at the top. Without `locations` the
 * three colours are spread evenly, the middle one at half the height.
 */
const VMTheme: Theme = {
  colors: {
    ...OstraTheme.colors,
    background: 'rgba(10, 26, 30, 1)',
    primary: 'rgba(64, 214, 196, 1)',
    cardBackground: 'rgba(22, 46, 52, 1)',
    halfCardBackground: 'rgba(22, 46, 52, 1)',
    secondaryCtaBackground: 'rgba(64, 214, 196, 0.16)',
    primaryBtnText: 'rgba(10, 26, 30, 1)',
    secondaryBtnText: 'rgba(64, 214, 196, 1)',
  },
  icons: neutralPictures,
  typography: typographyOf('RedHatDisplay'),
  lGButtonProps: { colors: ['rgba(98, 232, 214, 1)', 'rgba(38, 184, 168, 1)'] },
  lGBackgroundProps: {
    colors: ['rgba(10, 26, 30, 1)', 'rgba(14, 36, 42, 1)', 'rgba(20, 52, 60, 1)'],
    start: { x: 0.5, y: 1 },
    end: { x: 0.5, y: 0 },
  },
};

/**
 * The button gradient runs diagonally, from the top left to the bottom right corner. The
 * background gradient reaches its second colour, equal to `background`, at 0.5, so the lower half
 * is plain. `locations` needs one entry for each colour.
 */
const VNTheme: Theme = {
  colors: {
    ...OstraTheme.colors,
    background: 'rgba(24, 16, 20, 1)',
    primary: 'rgba(255, 122, 156, 1)',
    cardBackground: 'rgba(52, 34, 42, 1)',
    halfCardBackground: 'rgba(52, 34, 42, 1)',
    secondaryCtaBackground: 'rgba(255, 122, 156, 0.16)',
    primaryBtnText: 'rgba(24, 16, 20, 1)',
    secondaryBtnText: 'rgba(255, 122, 156, 1)',
  },
  icons: neutralPictures,
  typography: typographyOf('Figtree'),
  lGButtonProps: {
    colors: ['rgba(255, 146, 174, 1)', 'rgba(240, 96, 134, 1)'],
    start: { x: 0, y: 0 },
    end: { x: 1, y: 1 },
  },
  lGBackgroundProps: {
    colors: ['rgba(44, 26, 34, 1)', 'rgba(24, 16, 20, 1)'],
    locations: [0, 0.5],
  },
  lGCardProps: { colors: ['rgba(62, 40, 50, 1)', 'rgba(46, 30, 38, 1)'] },
};

/** Built-in themes by brand code, which the app sets as `brandName`. */
export const brandThemes: Readonly<Record<string, Theme>> = {
  VD: VDTheme,
  VK: VKTheme,
  VM: VMTheme,
  VN: VNTheme,
};
