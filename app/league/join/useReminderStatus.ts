import { LOBBY_ACTIONS } from '@app/store/actions';
import { sendAction } from '@platform/core/store';
import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import type { LeagueId } from '../leagues';
import { checkIfAddedCalenderEvent } from '../reminder';
import { BUTTON_STATE, type ButtonState, type League } from '../rules';

/** Returns the league's pre-registration period, or undefined if it isn't known. */
export function registrationOf({ scheduleInfo }: League) {
  const { preRegistrationOpenTime, preRegistrationEndTime } = scheduleInfo ?? {};
  return preRegistrationOpenTime && preRegistrationEndTime
    ? { start: Number(preRegistrationOpenTime), end: Number(preRegistrationEndTime) }
    : undefined;
}

/** Saves in the store whether the phone's calendar contains the league's reminder. */
export function saveReminderStatus(tournamentId: LeagueId, start: number, end: number): void {
  void checkIfAddedCalenderEvent(tournamentId, start, end, (status) =>
    sendAction(LOBBY_ACTIONS.UPDATE_TOURNAMENT_CALENDER_EVENT_STATUS, { tournamentId, status }),
  );
}

/** Checks the reminder each time the button's screen gets the focus. Does nothing in dialogs. */
export function useReminderStatus(
  tournamentId: LeagueId,
  state: ButtonState,
  league: League,
): void {
  const navigation = useContext(NavigationContext);
  const { start, end } = registrationOf(league) ?? {};
  useEffect(() => {
    if (state !== BUTTON_STATE.NOTIFY || !navigation || !start || !end) {
      return undefined;
    }
    const check = () => saveReminderStatus(tournamentId, start, end);
    if (navigation.isFocused()) {
      check();
    }
    return navigation.addListener('focus', check);
  }, [navigation, tournamentId, state, start, end]);
}
