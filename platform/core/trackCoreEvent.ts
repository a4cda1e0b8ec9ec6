type Tracker = (
  category: 'API_CALL' | 'CONFIG_QUORVAN',
  event: string,
  details: Readonly<Record<string, unknown>>,
) => void;

let tracker: Tracker = () => {};

/**
 * Sets the function that sends events to analytics. Analytics itself imports files of this folder,
 * so they can't import it. It registers its function here when it starts.
 */
export function setCoreEventTracker(next: Tracker): void {
  tracker = next;
}

export function trackCoreEvent(...event: Parameters<Tracker>): void {
  tracker(...event);
}
