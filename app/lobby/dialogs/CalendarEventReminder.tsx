/*
 * Asks whether to save a tournament in the calendar, and does so after checking the permission.
 * The steps run in order: permission, saving, the callback with the result, closing. A refused
 * permission ends the sequence early and leaves the dialog open, so the player can try again.
 */
import { lobbyImages } from '@app/assets/images';
import { LOBBY } from '@app/config/texts';
import type { LobbyDialogProps } from '@app/store/dialogs';
import { Button } from '@app/ui/Button';
import { GTPopupModal } from '@app/ui/dialogs/GTPopupModal';
import { Image } from '@app/ui/Image';
import { Column } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { normalize } from '@platform/core/screen';
import { showToastMessage } from '@platform/core/utils/messages';
import {
  CALENDAR_PERMISSION,
  getCalendarPermission,
  saveCalendarEvent,
} from '@platform/services/CalendarService';
import { useRef } from 'react';
import type { ReminderInfo } from '../area';

/** The toast appears after the dialog has closed. */
const TOAST_DELAY_MS = 1000;

/**
 * The conversion to a number matters for strings: Date would try to read a string of milliseconds
 * as a written date. A value that isn't a number makes toISOString throw.
 */
const isoTime = (time: number | string) => new Date(Number(time)).toISOString();

/**
 * A custom text replaces the whole question. Otherwise the tag "League" with an entry value of 50
 * gives "League Rs 50", and with 0 or no value "League Free".
 */
function questionOf({ customText, tag, entryValue }: ReminderInfo): string {
  const amount = entryValue ? `Rs ${entryValue}` : 'Free';
  return customText || `Add reminder to play Rara Tarvine's ${tag} ${amount} tournament`;
}

/** Offers to save a reminder in the phone's calendar. */
export default function CalendarEventReminder({
  info,
  onClose,
}: LobbyDialogProps<'CALENDAR_EVENT_REMINDER'>) {
  // A ref changes at once, while a state would still have its old value for a second press before
  // the next render.
  const isSaving = useRef(false);

  const save = async () => {
    const { success, permission } = await getCalendarPermission(info.calendarParams);
    if (!success) {
      // Only a restricted permission gets a hint about the settings. After a plain refusal nothing
      // is shown.
      if (permission === CALENDAR_PERMISSION.RESTRICTED) {
        showToastMessage('Calendar Permission Denied! Enable Permission from Settings');
      }
      return;
    }
    const { title = '', tag, startTime, endTime, deepLink } = info;
    const result = await saveCalendarEvent(
      title,
      tag,
      isoTime(startTime),
      isoTime(endTime),
      deepLink,
    );
    if (result.success) {
      setTimeout(showToastMessage, TOAST_DELAY_MS, 'Saved in your Calender');
    }
    // The caller and the dialog treat success and failure alike; only the toast depends on the
    // result.
    info.callback?.(result);
    onClose();
  };
  const saveOnce = async () => {
    if (!isSaving.current) {
      isSaving.current = true;
      await save();
      isSaving.current = false;
    }
  };

  return (
    <GTPopupModal onBackdropPress={onClose}>
      <Column gravity="center" gap={normalize(16)} padding={normalize(24)}>
        <Image source={lobbyImages.calendarReminder} width={normalize(70)} height={normalize(70)} />
        <Text fontSize={20} weight="semibold" textAlign="center">
          {questionOf(info)}
        </Text>
        <Button
          text={LOBBY.addToCalendar}
          fontSize={16}
          height={normalize(48)}
          fullWidth
          onPress={() => void saveOnce()}
        />
      </Column>
    </GTPopupModal>
  );
}
