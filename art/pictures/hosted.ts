/*
 * Collects the pictures that the app fetches while it runs, most of them built from a few
 * templates: a violet tile, a plain icon, an identity card and a patterned header. Each template
 * takes an icon name or some content and returns a finished drawing, while the remaining entries
 * come from other modules or are composed in place. The tables are filled while the module loads,
 * so constants they use must stand above them. Some names share one design, such as shimmerCard
 * and voterBlurredFront, and each still gets its own file.
 */
import { markPattern } from '../backdrops';
import { crossBadge, tickBadge } from '../badges';
import { outline } from '../icons';
import { gameTile, papers } from '../illustrations';
import { paidAppStrip } from '../paidApp';
import { gold, lilac, line, panel, quiet, violet, white } from '../palette';
import { phoneWithUpdate } from '../phoneWithUpdate';
import { portraits } from '../portraits';
import { circle, type Drawing, drawing, ellipse, linear, placed, rect, ring } from '../svg';
import { cup, purse } from '../treasure';
import { emojiLaunch } from './emojiLaunch';
import { missionCup } from './offers';
import { invitation, videoButton } from './referral';

/**
 * The height follows from the width, so all these shadows have the same flat shape: a reach of 24
 * gives a vertical radius of about 3.4.
 */
const shadow = (x: number, y: number, reach: number) =>
  ellipse(x, y, reach, reach / 7, '#0B0418', { opacity: 0.4 });

/** A white icon on a violet tile, for the top of a dialog. */
const tile = (name: string, badge = ''): Drawing =>
  drawing(
    80,
    80,
    shadow(40, 75, 24),
    rect(12, 10, 56, 60, 15, '#4B1E94'),
    rect(12, 8, 56, 58, 15, lilac.base),
    placed(outline(name, white, 2), 24, 40, 37, 36),
    badge && placed(badge, 24, 65, 61, 24),
  );

const icon = (name: string, color: string) => drawing(24, 24, outline(name, color, 2));

/** Drawings on a patterned background, for the header of a screen. */
function scene(width: number, height: number, ...content: string[]): Drawing {
  // The lower colour has the value of panel from the palette, but is written out here, so a change
  // there doesn't reach it.
  const light = linear([
    [0, '#3C2274'],
    [1, '#24143C'],
  ]);
  const ground = rect(0, 0, width, height, 0, light.fill);
  // The pattern lies over the gradient and under the content. The definition of the gradient must
  // stay in the list, because the ground's fill refers to it.
  return drawing(width, height, light.definition, ground, markPattern(width, height), ...content);
}

/**
 * Places a portrait and a red play sign around the middle, so the same drawing fits several sizes.
 * For 328 × 140 the circle is centred at (118, 70), and the sign reaches from 160 to 234 with its
 * icon in its centre at 197. At a height of 110 only the vertical centre moves, to 55. The circle
 * needs a height of at least 60.
 */
const creator = (width: number, height: number) =>
  scene(
    width,
    height,
    circle(width / 2 - 46, height / 2, 30, violet),
    placed(portraits[1], 64, width / 2 - 46, height / 2, 56),
    rect(width / 2 - 4, height / 2 - 24, 74, 48, 12, '#EF3938'),
    placed(outline('player-play', white, 2), 24, width / 2 + 33, height / 2, 30),
  );

/** An identity card. Only the icon in its photo tells which kind of card it is. */
const card = (name: string, badge = ''): Drawing =>
  drawing(
    120,
    78,
    rect(2, 4, 116, 72, 10, '#0B0418', { opacity: 0.4 }),
    rect(2, 2, 116, 72, 10, '#F4EEFB'),
    rect(2, 2, 116, 16, 8, lilac.base),
    rect(12, 27, 30, 36, 5, '#D9CBEF'),
    placed(outline(name, violet, 2), 24, 27, 45, 24),
    rect(50, 30, 54, 6, 3, '#B7A2D6'),
    rect(50, 42, 40, 6, 3, '#D9CBEF'),
    rect(50, 54, 46, 6, 3, '#D9CBEF'),
    badge && placed(badge, 24, 108, 66, 22),
  );

/** Images that aren't part of the app. It downloads them when a screen shows them. */
export const hostedPictures: Readonly<Record<string, Drawing>> = {
  rocPayProof: drawing(80, 80, placed(papers(), 48, 40, 40, 78)),
  successTick: drawing(40, 40, placed(tickBadge(), 24, 20, 20, 40)),
  rocKyc: tile('id', tickBadge()),
  cardType: icon('credit-card', quiet),
  paytmHigh: icon('wallet', quiet),
  verifyDuplicateUser: tile('user-check'),
  missionDashboardHeader: missionCup(),
  missionTrophy: drawing(48, 48, placed(cup(), 48, 24, 24, 44)),
  expiryClock: icon('clock', '#FF606A'),
  emptyStar: drawing(80, 80, outlineStar()),
  youtubeCreate: creator(328, 140),
  youtubeBottom: creator(328, 110),
  referCardIcon: invitation(),
  referralCasual: { ...gameTile('green', 'blue'), scale: 4 },
  youtubeShare: videoButton(),
  shareTeam: tile('share'),
  privateTable: tile('lock'),
  icInternalBlock: tile('ban', crossBadge()),
  tdsInsurance: tile('shield-check'),
  rightArrow: icon('chevron-right', white),
  icKey: icon('key', quiet),
  icToggle: icon('toggle-right', quiet),
  deadlinePassedModalIcon: tile('hourglass'),
  rakebackHeader: scene(360, 140, placed(purse(), 64, 180, 72, 104)),
  locationIdCard: card('map-pin'),
  rewardIdCard: card('gift', tickBadge()),
  errorInfoCard: card('user', crossBadge()),
  shimmerCard: card('user'),
  aadhar: card('fingerprint'),
  emblem: drawing(
    48,
    48,
    circle(24, 24, 22, gold.base),
    placed(outline('building-bank', gold.dark, 2), 24, 24, 24, 28),
  ),
  bgCircle: drawing(160, 160, circle(80, 80, 78, panel), ring(80, 80, 78, line, 2)),
  voterBlurredFront: card('user'),
  voterBlurredBack: card('map-pin'),
  voterIdGuidelines: card('list-check'),
  profilePatternBg: scene(360, 200),
  trustImage: tile('shield-check', tickBadge()),
  icGear: icon('settings', quiet),
  referralScreenAd: paidAppStrip(),
  emojiLaunch: emojiLaunch(),
};

/** Default image of the dialog that offers a new release of the app. */
export const releasePictures: Readonly<Record<string, Drawing>> = {
  raraUpdate: drawing(193, 193, phoneWithUpdate()),
};

/**
 * A function declaration, because hostedPictures calls it further up while the module loads. As a
 * const at this place it would not be initialised yet, and the import would fail. The icon is
 * enlarged from 24 to 72, three times, so the thin stroke of 1.4 comes out about 4.2 wide.
 */
function outlineStar(): string {
  return placed(outline('star', line, 1.4), 24, 40, 40, 72);
}
