/*
 * Sets the promo card, in its delayed form, between margins of 14 design units.
 */
import { Column } from '@app/ui/layout';
import { normalize } from '@platform/core/screen';
import { PromoCard } from './PromoCard';

export default function EndGamePromo() {
  return (
    <Column paddingHorizontal={normalize(14)}>
      <PromoCard delayedView />
    </Column>
  );
}
