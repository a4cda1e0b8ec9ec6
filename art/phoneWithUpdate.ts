/*
 * Builds the markup of a phone whose screen shows the four player marks on a light card, above a
 * green button with a download arrow. The shapes are joined in painting order, from the shadow on
 * the ground up to the arrow, so moving one in the list can hide it. The result has no frame of
 * its own, and hosted.ts wraps it in a drawing of 193 × 193.
 */
import { MARK_OUTLINES } from '../platform/ui/marks';
import { circle, ellipse, path, rect, stroke } from './svg';

/**
 * The outline is first enlarged, then moved, so x and y aren't scaled. They place the outline's
 * origin, not its centre: with x = 70.7 and y = 44.4, its point (10, 10) lands at (81.2, 54.9).
 */
const mark = (outline: string, x: number, y: number, fill: string) =>
  `<path transform="translate(${x} ${y}) scale(1.05)" d="${outline}" fill="${fill}" />`;

/** A phone that receives a new version of the game, 193 × 193. */
export const phoneWithUpdate = (): string =>
  [
    ellipse(96.5, 180, 56, 6, '#000000', { opacity: 0.35 }),
    rect(46, 14, 101, 164, 17, '#4B2390'),
    rect(46, 10, 101, 164, 17, '#8B5BD6'),
    path('M130 10a17 17 0 0 1 17 17v130a17 17 0 0 1-17 17h-9V10z', '#6D3FBC'),
    rect(53, 19, 87, 146, 10, '#1E1037'),
    rect(84, 23.5, 25, 5, 2.5, '#8B5BD6'),
    rect(66.7, 45.4, 59.4, 57.2, 14.8, '#B9A27C'),
    rect(66.7, 41.2, 59.4, 57.2, 14.8, '#FFF9EC'),
    mark(MARK_OUTLINES.star, 70.7, 44.4, '#EE9B0A'),
    mark(MARK_OUTLINES.drop, 97, 44.6, '#278EF4'),
    mark(MARK_OUTLINES.clover, 70.4, 69.9, '#1F8A28'),
    mark(MARK_OUTLINES.diamond, 97.3, 70.6, '#D7212E'),
    circle(96.5, 135, 17, '#00894A'),
    circle(96.5, 133, 17, '#01C981'),
    stroke('M96.5 124.5v16M89.5 134l7 7 7-7', '#FFFFFF', 3.6),
  ].join('');
