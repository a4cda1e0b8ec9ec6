import type { AnimationDocument } from '@device/animationPlayer';

/** Apart from the other animations, since the lobby's cards show it. */
export const raraZorvakCard: AnimationDocument = require('./animations/raraZorvakCard.json');
