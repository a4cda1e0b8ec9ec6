import { ConfigUtils } from '@app/store/ConfigUtils';
import { ChatAnimations } from '../emojiStore';
import type { Emoji } from '../types';

export type CarouselType = 'Emojis' | 'Stickers' | 'Throwables';

const LISTS = {
  Emojis: 'SelfMojis',
  Stickers: 'Stickers',
  Throwables: 'ThrowableEmojis',
} as const satisfies Record<CarouselType, keyof typeof ChatAnimations>;

/** Returns the tabs of a player's panel: emojis for the home player, throwables for an opponent. */
export function getCarouselTypes(isHome: boolean): CarouselType[] {
  if (!isHome) {
    return ['Throwables'];
  }
  return ConfigUtils.getEmojiFtuxConfig().stickersEnabled ? ['Emojis', 'Stickers'] : ['Emojis'];
}

/** Returns a tab's emojis in the server's order. Emojis that the order doesn't list come first. */
export function getSortedCarouselData(type: CarouselType): Emoji[] {
  const { emojiOrder } = ConfigUtils.getEmojiFtuxConfig();
  const order = (emojiOrder as Partial<Record<CarouselType, string[]>> | undefined)?.[type];
  const emojis = ChatAnimations[LISTS[type]];
  return order ? emojis.sort((a, b) => order.indexOf(a.id) - order.indexOf(b.id)) : emojis;
}
