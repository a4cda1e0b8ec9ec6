type Reporter = (
  category: 'API_CALL' | 'CONFIG_QUORVAN',
  event: string,
  details: Readonly<Record<string, unknown>>,
) => void;

let reporter: Reporter = () => {};

/** Analytics stands above those who report here, and hands itself down when it starts. */
export function setReporter(next: Reporter): void {
  reporter = next;
}

export function report(...event: Parameters<Reporter>): void {
  reporter(...event);
}
