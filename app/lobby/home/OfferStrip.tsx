import { rootStore, useAppSelector } from '@app/store/rootStore';
import { useLazyComponent } from '@platform/core/lazyComponents';
import { normalize } from '@platform/core/screen';
import { selectOfferBanners } from '@platform/promotions/banners/selectOfferBanners';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { View } from 'react-native';

const loadBanners = () => import('@platform/promotions/banners/OfferBanners');

function mayHaveOffers(): boolean {
  const { addCashBanners, banners } = rootStore.getState().splashStore;
  return selectOfferBanners(addCashBanners, banners).length > 0;
}

/**
 * Strip of offers above the battles. Its code loads after the battles, but its space is reserved
 * from the start, even if no offer arrives: otherwise the battles could move while the player is
 * about to press one. An unused space is removed when the player next opens the lobby.
 */
export function OfferStrip() {
  const [hasSpace, setHasSpace] = useState(mayHaveOffers);
  useFocusEffect(useCallback(() => setHasSpace(mayHaveOffers()), []));
  const hasBattles = useAppSelector(({ cashGame }) => Boolean(cashGame.gameInfo.battleTileList));
  const Banners = useLazyComponent(hasSpace && hasBattles ? loadBanners : undefined);
  return hasSpace ? (
    <View style={{ minHeight: normalize(86) + 16 }}>{Banners && <Banners />}</View>
  ) : null;
}
