/*
 * Shows the notice about an exceeded deposit limit, by putting the formatted amount into a text
 * from the remote configuration and passing it to the shared notice card. The button and a
 * dismissal both only close the dialog.
 */
import type { DialogProps } from '@platform/core/area';
import { AMOUNT_FORMAT_TYPE } from '@platform/core/constants';
import { getFormattedRupeeAmount } from '@platform/core/utils/format';
import { stringFormatting } from '@platform/core/utils/text';
import { platformImages } from '@platform/ui/images';
import { LimitNotice } from './LimitNotice';
import { limitMessages } from './limitMessages';

declare module '@platform/core/actions/dialog' {
  interface Dialogs {
    /** `limit` is in rupees, per month if `isDaily` is false, otherwise per day. */
    ADD_CASH_LIMIT_REACHED: { isDaily?: boolean; limit?: number };
  }
}

export default function AddCashLimitReached({
  onClose,
  data: { isDaily = true, limit = 5000 },
}: DialogProps<'ADD_CASH_LIMIT_REACHED'>) {
  // The fallback keeps the destructuring from throwing when the configuration has no
  // `addCashLimit`. The message then starts from an empty text.
  const { daily, monthly } = limitMessages().addCashLimit ?? {};
  const message = (isDaily ? daily : monthly)?.limitReachedMessage ?? '';
  const amount = getFormattedRupeeAmount(limit, AMOUNT_FORMAT_TYPE.COMMA_SEPARATED_NUMBERS);
  return (
    <LimitNotice
      message={stringFormatting(message, [amount])}
      onClose={onClose}
      onPress={onClose}
      picture={platformImages.budgetIcon}
    />
  );
}
