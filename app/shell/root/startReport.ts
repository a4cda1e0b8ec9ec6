/** Milliseconds since the root container first drew, by mark; `mount` is the time of day of that. */
export interface StartTimes {
  mount: number;
  [mark: string]: number | string;
}

export interface StartReport {
  mark(name: string): void;
  times(): StartTimes;
  /** True only for the first call: the start is reported once. */
  finish(routingScreen: string): boolean;
  isFinished(): boolean;
}

export function createStartReport(now: () => number = Date.now): StartReport {
  let times: StartTimes = { mount: now() };
  let finished = false;
  const mark = (name: string) => {
    times = { ...times, [name]: now() - times.mount };
  };
  return {
    mark,
    times: () => times,
    isFinished: () => finished,
    finish(routingScreen) {
      if (finished) {
        return false;
      }
      finished = true;
      mark('splash_screen_removed');
      times = { ...times, routing_screen: routingScreen };
      return true;
    },
  };
}
