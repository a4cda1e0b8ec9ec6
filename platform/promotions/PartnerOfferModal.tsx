import type { DialogProps } from '@platform/core/area';
import { EventCategory, trackCategoryInBothServices } from '@platform/services/analytics/events';
import { BottomSheet } from '@platform/ui/BottomSheet';
import { useEffect, useRef } from 'react';
import { KnowMoreComponent } from './KnowMoreComponent';

declare module '@platform/core/actions/dialog' {
  interface Dialogs {
    PARTNER_OFFER_MODAL: {
      partnerLogo: string;
      partnerName: string;
      /** Number of discount credits that the player gets. */
      dcsAmount: number;
      /** Smallest deposit for the offer, in rupees. */
      minAddCash: number;
    };
  }
}

/** Offers discount credits for the next deposit to a player who came through a partner company. */
export default function PartnerOfferModal({ onClose, data }: DialogProps<'PARTNER_OFFER_MODAL'>) {
  const { partnerLogo, dcsAmount, minAddCash } = data;
  const offer = useRef(data);
  useEffect(() => {
    trackCategoryInBothServices(EventCategory.ADD_CASH, 'PARTNER_OFFER_MODAL_SHOW', {
      ...offer.current,
    });
  }, []);
  return (
    <BottomSheet closable onDismiss={onClose} style={{ backgroundColor: 'transparent' }}>
      <KnowMoreComponent
        knowMoreData={{
          imageUri: partnerLogo,
          title: 'Welcome Benefits',
          subTitle: `Get ${dcsAmount}#dc# extra on top of your existing offer on your next Add Cash of ₹${minAddCash} or more. Offer expiring soon.`,
        }}
        onClose={onClose}
      />
    </BottomSheet>
  );
}
