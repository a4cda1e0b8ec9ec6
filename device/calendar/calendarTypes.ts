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
  /** The account that the calendar belongs to. */
  source: string;
}

export interface NewEvent {
  title: string;
  description: string;
  /** ISO texts. */
  startDate: string;
  endDate: string;
  /** A link that leads back into the app. */
  location: string;
  calendarId: string;
  /** Minutes before the start. */
  alarm: number;
}

export interface CalendarEvent extends NewEvent {
  id: string;
}
