/*
 * Draws the icons of the referral pages, plus two larger pictures made on request. The icons sit
 * in a record that is filled at load, while `invitation` and `videoButton` are functions that draw
 * anew at each call. Tabs have a plain and an active entry, so switching a tab means choosing
 * another name, not recolouring a picture.
 */
import { crossBadge } from '../badges';
import { filled, filledPicture, iconPicture, invite, outline } from '../icons';
import { gold, quiet, violet, white } from '../palette';
import { pawn } from '../pieces';
import {
  circle,
  clipped,
  type Drawing,
  drawing,
  ellipse,
  lettering,
  placed,
  rect,
  ring,
  stroke,
} from '../svg';
import { creditCoin, star } from '../treasure';

/** Icon of the tab "My earnings": two credit coins, one in front of the other. */
const earnings = (color: string, isFilled: boolean): Drawing => {
  // On the filled coin the sign has to be dark, since the coin itself already has `color` and the
  // sign would vanish in it. The stroke runs evenly about (15, 14), the centre of the front coin.
  const percent = stroke('M12.4 16.6L17.6 11.4', isFilled ? '#170C29' : color, 1.5);
  const dots = [
    [12.9, 12],
    [17.1, 16],
  ] as const;
  // The coin behind is an open arc, interrupted where the front coin lies. The front coin keeps
  // nearly the same outer size in both states: radius 7.2 when filled, and 6.4 plus half the line
  // of 1.9, so 7.35, as a ring.
  return drawing(
    24,
    24,
    stroke('M6.6 14.4A6.2 6.2 0 1 1 14.4 6', color, 1.9),
    isFilled ? circle(15, 14, 7.2, color) : ring(15, 14, 6.4, color, 1.9),
    percent,
    ...dots.map(([x, y]) => circle(x, y, 1.1, isFilled ? '#170C29' : color)),
  );
};

/**
 * A ring of width 1 at radius 15.5 reaches exactly 16, the edge of the picture; a larger radius
 * would be cut off.
 */
const onDisc = (fill: string, edge: string, sign: string) =>
  drawing(32, 32, circle(16, 16, 15.5, fill), ring(16, 16, 15.5, edge, 1), sign);

/** Icons of the referral pages. */
export const referralPictures: Readonly<Record<string, Drawing>> = {
  refer_DCS: iconPicture('user-plus', white, 2),
  refer_DCS_active: drawing(24, 24, invite(gold.base)),
  my_earning_DCS: earnings(white, false),
  my_earning_DCS_active: earnings(gold.base, true),
  fb_share: filledPicture('brand-facebook', white),
  telegram_share: iconPicture('brand-telegram', white, 2),
  referral_share: iconPicture('share-2', white, 2),
  whatsapp_icon: filledPicture('brand-whatsapp', white),
  refer_timeline: onDisc(violet, violet, placed(outline('target-arrow', white, 2), 24, 16, 16, 20)),
  timeline_icon_locked: onDisc('#372454', '#5A3F86', placed(filled('lock', quiet), 24, 16, 16, 17)),
  missed: drawing(24, 24, placed(crossBadge(), 24, 12, 12, 24)),
  alert: filledPicture('alert-triangle', white),
  retry: iconPicture('refresh', white, 2.4),
};

/** Two pawns with a credit coin between them, for inviting friends. */
export const invitation = (): Drawing =>
  drawing(
    110,
    110,
    ellipse(58, 98, 46, 5, '#0B0418', { opacity: 0.35 }),
    placed(creditCoin(), 64, 54, 22, 38),
    placed(pawn('blue', { shadow: false }), 48, 76, 69, 62),
    placed(pawn('yellow', { shadow: false }), 48, 36, 68, 68),
    star('#FFE9A3', 94, 30, 15),
    star('#FFE9A3', 84, 12, 8),
  );

/** Button that opens the video site. */
export const videoButton = (): Drawing => {
  // Serves both as the clip shape and as the white ground. The grey strip along the bottom is a
  // plain rectangle, and the clip trims it to the plate's rounded corners.
  const plate = rect(0, 0, 120, 40, 6, white);
  return drawing(
    120,
    40,
    clipped(plate, plate, rect(0, 38, 120, 2, 0, '#C9C3D6')),
    rect(15, 11, 22, 17, 4.5, '#EF3938'),
    placed(filled('player-play', white), 24, 26.5, 19.5, 11),
    lettering('YouTube', {
      x: 44,
      y: 24.6,
      size: 14,
      weight: 600,
      fill: '#111835',
      anchor: 'start',
    }),
  );
};
