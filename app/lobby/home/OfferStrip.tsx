import { rootStore, useAppSelector } from '@app/store/rootStore';
import { useLazyComponent } from '@platform/core/lazyComponents';
import { normalize } from '@platform/core/screen';
import { stripOf } from '@platform/promotions/banners/strip';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { View } from 'react-native';

const strip = () => import('@platform/promotions/banners/OfferBanners');

function mayHaveOffers(): boolean {
  const { addCashBanners, banners } = rootStore.getState().splashStore;
  return stripOf(addCashBanners, banners).length > 0;
}

/**
 * Comes after the battles, which the player is here for, but keeps its place from the start, even if
 * no offer comes: none of the battles may move away from under a finger. Who comes back finds no gap.
 */
export function OfferStrip() {
  const [hasPlace, setPlace] = useState(mayHaveOffers);
  useFocusEffect(useCallback(() => setPlace(mayHaveOffers()), []));
  const hasBattles = useAppSelector(({ cashGame }) => Boolean(cashGame.gameInfo.battleTileList));
  const Banners = useLazyComponent(hasPlace && hasBattles ? strip : undefined);
  return hasPlace ? (
    <View style={{ minHeight: normalize(86) + 16 }}>{Banners && <Banners />}</View>
  ) : null;
}
