/*
 * Makes the hosted league pictures and the previews of two videos. A single list of weekdays
 * produces both a crest and a banner for each day, so the wording and the file names can't drift
 * apart. The icons for the rules share one small tile, and the previews share one frame, into
 * which the caller passes drawings that are already placed.
 */
import { crest } from '../crest';
import { die, pawn } from '../pieces';
import { circle, type Drawing, drawing, lettering, linear, path, placed, rect } from '../svg';
import { rupeeCoin } from '../treasure';

/**
 * Each name is used in two forms: in lower case for the keys, such as sunday and sundayBanner, and
 * in capitals on the picture. Seven names give 14 entries. Changing a spelling also changes file
 * names.
 */
const DAYS = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'];

const banner = (title: string): Drawing => {
  // Shared by both copies of the title, so that they differ only in height and colour. The dark
  // copy lies 2 lower and is painted first, which makes it a shadow.
  const text = { x: 180, size: 24, weight: 800, spacing: 1 };
  return drawing(
    360,
    34,
    lettering(title, { ...text, y: 28, fill: '#1E0A3C' }),
    lettering(title, { ...text, y: 26, fill: '#FFF9EE' }),
  );
};

/**
 * The things must be placed in the tile's own box of 38, whose centre is 19.
 */
const feature = (...things: string[]): Drawing =>
  drawing(38, 38, rect(0, 0, 38, 38, 9, '#3A1C68'), ...things);

/** Images that the app downloads: a logo and a banner for each weekday, and icons for the rules. */
export const hostedLeaguePictures: Readonly<Record<string, Drawing>> = {
  ...Object.fromEntries(
    DAYS.flatMap((day) => [
      [day.toLowerCase(), drawing(96, 120, crest(day.toUpperCase()))],
      [`${day.toLowerCase()}Banner`, banner(`${day.toUpperCase()} LEAGUE`)],
    ]),
  ),
  turns: feature(placed(die(6), 64, 19, 19, 26)),
  entry: feature(
    placed(pawn('blue', { shadow: false }), 48, 25, 16.5, 17),
    placed(pawn('green', { shadow: false }), 48, 15, 20.5, 23),
  ),
  win: feature(placed(rupeeCoin(), 64, 19, 19, 25)),
};

/** Preview image of a video about leagues, with a drawing on each side of the play button. */
function videoPreview(title: string, left: string, right: string): Drawing {
  const light = linear([
    [0, '#5A2E9E'],
    [1, '#3A1C68'],
  ]);
  // The gradient covers only the part above 86 and leaves the darker strip below for the title.
  // The outline is moved in by 0.5 so that its stroke of 1 isn't cut off at the border. The button
  // comes after both side drawings and would cover them where they reach into 57 to 97.
  return drawing(
    154,
    120,
    light.definition,
    rect(0.5, 0.5, 153, 119, 9.5, '#24143C'),
    path('M.5 86V10A9.5 9.5 0 0 1 10 .5H144A9.5 9.5 0 0 1 153.5 10V86z', light.fill),
    rect(0.5, 0.5, 153, 119, 9.5, 'none', { stroke: '#6D4BAE' }),
    left,
    right,
    circle(77, 48, 20, '#FFFFFF'),
    path('M73 42v12L83 48z', '#6D2AB6', {
      stroke: '#6D2AB6',
      'stroke-width': 2,
      'stroke-linejoin': 'round',
    }),
    lettering(title, { x: 77, y: 107, size: 12, weight: 600, fill: '#FFFFFF' }),
  );
}

/**
 * The side drawings keep clear of the button: the crest, centred at 29 with a size of 42, ends at
 * 50, and the coin, centred at 124 with a size of 36, begins at 106.
 */
export const leagueVideoPreviews: Readonly<Record<string, Drawing>> = {
  vdlWhatIs: videoPreview(
    'What is it?',
    placed(crest('LEAGUE'), 96, 29, 41, 42),
    placed(rupeeCoin(), 64, 124, 48, 36),
  ),
  vdlHowToPlay: videoPreview(
    'How to play',
    placed(pawn('green'), 48, 29, 48, 44),
    placed(die(5), 64, 123, 48, 36),
  ),
};
