export type CalendarPermission = 'authorized' | 'restricted' | 'denied' | 'undetermined';

export interface CalendarRecord {
  title: string;
  name: string;
  ownerAccount: string;
  accessLevel: string;
  color: string;
  source: { name: string; isLocalAccount: boolean };
  entityType: string;
}

export interface CalendarInfo {
  id: string;
  /** Name of the account that the calendar belongs to. */
  source: string;
}

export interface NewEvent {
  title: string;
  description: string;
  /** ISO 8601, like `endDate`. */
  startDate: string;
  endDate: string;
  /** Link that opens the app. */
  location: string;
  calendarId: string;
  /** Minutes between the reminder and the start of the event. */
  alarm: number;
}

export interface CalendarEvent extends NewEvent {
  id: string;
}
