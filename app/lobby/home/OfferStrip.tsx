import { useAppSelector } from '@app/store/rootStore';
import { usePart } from '@platform/core/parts';
import { normalize } from '@platform/core/screen';
import { View } from 'react-native';

const strip = () => import('@platform/promotions/banners/OfferBanners');

/**
 * Comes after the battles, which the player is here for, but keeps its place from the start: none of
 * them may move away from under a finger.
 */
export function OfferStrip() {
  const hasBattles = useAppSelector(({ cashGame }) => Boolean(cashGame.gameInfo.battleTileList));
  const Banners = usePart(hasBattles ? strip : undefined);
  return Banners ? <Banners /> : <View style={{ height: normalize(86) + 16 }} />;
}
