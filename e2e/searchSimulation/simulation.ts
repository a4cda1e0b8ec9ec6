/**
 * Random test of search, join and leave. The real app and backend run in one process with simulated
 * time. A simulated player presses random buttons, while the network loses and delays calls, the app is
 * closed, and so on. `checker.ts` decides whether the app has made a mistake. `app/server/search.md`
 * explains the tested rules.
 */

import { startLeagueGame } from '@app/league/join/leagueGame';
import { resetToScreen } from '@app/navigation/actions';
import { rootStore } from '@app/store/rootStore';
import { endSearch, searchOf } from '../../backend/lobby/matchmaking';
import { chance, oneIn, pick, seed } from './chance';
import { SearchChecker } from './checker';
import { emptyDisk, stored } from './disk';
import {
  BATTLES,
  buttons,
  currentPhone,
  currentRoute,
  killApp,
  press,
  startApp,
  table,
} from './phone';
import { type CallDelays, callServer, simulatedNetwork } from './simulatedNetwork';
import { as, later, now, player, server, startServer, step } from './time';

const HOUR_MS = 3_600_000;
const PLAY_MS = 120_000;
/**
 * Long enough for old calls to finish: one sent just before the rest takes less than 40 s in each
 * direction, so less than 80 s in total.
 */
const REST_MS = 120_000;
const LAST_SEARCH_MS = 10_000;
/**
 * Matches whole labels, so "Cancel search" is not among them and pressing it does not count as
 * cancelling.
 */
const CANCEL_BUTTONS = /^(Cancel|Exit|Go to lobby)$/i;
const RETRY_BUTTONS = /^(Retry|Search Again)$/;

/**
 * Goes through `callServer` and not `transmit`, so the simulated network cannot delay or lose it.
 */
const control = async (name: string, options: object) =>
  (await callServer(`/control/${name}`, JSON.stringify(options))).json();

const GOOD_NETWORK = {
  nextCallDelays: () => ({ toServer: 50, toPhone: 50 }),
  nextFrameDelay: () => 50,
};
const BAD_NETWORK = {
  nextCallDelays(): CallDelays {
    // One in five takes up to 40 s, the others 30 to 429 ms.
    const slow = () => (oneIn(5) ? chance(40_000) : 30 + chance(400));
    if (!simulatedNetwork.isUp) {
      // While the network is down, a call either fails at once or is held back for 5 to 40 s
      // before it reaches the server.
      return oneIn(2) ? { failsAfter: 20 } : { toServer: 5000 + chance(35_000), toPhone: slow() };
    }
    const failsAfter = oneIn(2) ? 10_000 + chance(20_000) : undefined;
    if (oneIn(15)) {
      return { failsAfter };
    }
    // In the first case only the reply is lost: the server has handled the call, although the app
    // gets no answer.
    return oneIn(12) ? { toServer: slow(), failsAfter } : { toServer: slow(), toPhone: slow() };
  },
  // `Socket.deliver` keeps the order of frames, so a slow one also holds back those sent after it
  // in the same direction.
  nextFrameDelay: () => (oneIn(15) ? chance(oneIn(2) ? 8000 : 1500) : 20 + chance(100)),
};

/**
 * Keeps counting across simulations, so that each one signs in with its own mobile number, for
 * example 9000000001 for the first.
 */
let players = 0;

/**
 * Plays one player on one phone. Timers made with `later` press buttons and cause trouble, while
 * `run` advances the simulated time. The checker is told of each action before the app or the
 * server carries it out, except for closing the app, which it hears of afterwards.
 */
class SearchSimulation {
  private readonly checker: SearchChecker;
  private isPlaying = true;

  constructor(
    private readonly userId: number,
    private readonly league: number,
    private readonly isBad: boolean,
  ) {
    this.checker = new SearchChecker(userId);
    // These two hooks survive the later changes of the network, because neither `GOOD_NETWORK` nor
    // `BAD_NETWORK` contains them.
    simulatedNetwork.onCall = (...call) => this.checker.onCall(...call);
    simulatedNetwork.onStatus = (status) => this.checker.onStatus(status);
  }

  async run(): Promise<SearchChecker> {
    const { checker } = this;
    Object.assign(simulatedNetwork, this.isBad ? BAD_NETWORK : GOOD_NETWORK);
    // `startApp` takes over the clock shift of the previous phone. Without this reset, the result
    // would depend on the simulations that ran before.
    currentPhone().ahead = 0;
    startApp();
    this.schedulePress();
    if (this.isBad) {
      later(player, chance(30_000), () => this.loseConnection());
    }
    await this.passTime(PLAY_MS);
    // Timers that are already waiting still run, but they look at this flag before they start a
    // search or cause most kinds of trouble.
    this.isPlaying = false;
    Object.assign(simulatedNetwork, GOOD_NETWORK, { isUp: true });
    checker.addToLog('player: starts no more searches; the connection is good');
    await this.passTime(REST_MS);
    checker.checkAfterRest();
    // The player may still be at a table, since no game is forfeited during the rest. Then there
    // is no last search.
    if (currentRoute().name === 'Lobby') {
      this.pressPlay(5002);
      await this.passTime(LAST_SEARCH_MS);
      checker.checkLastSearch();
    }
    killApp();
    return checker;
  }

  private async passTime(ms: number): Promise<void> {
    // Without this timer, the last step could go beyond the end.
    later(player, ms, () => {});
    // Checks after each step and not only at the end, so that a mistake that lasts only a short
    // time is noticed, too.
    for (const end = now() + ms; now() < end; ) {
      await step();
      this.checker.check();
    }
  }

  /**
   * Makes the player press something on the current screen at random times, until the app is closed.
   * Each time, an event such as a restart of the server may happen, too.
   */
  private schedulePress(phone = currentPhone()): void {
    later(player, oneIn(4) ? 30 + chance(600) : 500 + chance(6000), () => {
      // Each run of the app has its own chain of presses. The chain of a closed app must end here,
      // because `closeApp` starts a new one for the next run.
      if (phone.isOver) {
        return;
      }
      const { name } = currentRoute();
      if (name === 'Lobby') {
        this.isPlaying && this.pressPlay(oneIn(5) ? this.league : pick(BATTLES));
      } else if (name === 'GameTable') {
        this.leaveTable();
      } else {
        this.pressButton();
      }
      if (this.isPlaying && this.isBad && oneIn(12)) {
        // Half of the closings come within 60 ms of the press, when a call that it caused may
        // still be on its way.
        later(player, oneIn(2) ? chance(60) : chance(5000), () => this.closeApp());
      }
      if (this.isPlaying && this.isBad && oneIn(40)) {
        this.pressOnOtherPhone();
      }
      if (this.isPlaying && this.isBad && oneIn(100)) {
        this.restartServer();
      }
      if (this.isBad && oneIn(30)) {
        // Shifts the clock by up to an hour back or forth. Shifts add up, and a restart of the app
        // keeps them.
        phone.ahead += chance(2 * HOUR_MS) - HOUR_MS;
        this.checker.addToLog('phone: its clock changes');
      }
      this.schedulePress(phone);
    });
  }

  private pressPlay(battleId: number): void {
    const isLeague = battleId === this.league;
    const id = isLeague ? `league ${battleId}` : String(battleId);
    const { status, gameState } = rootStore.getState().gameSearch;
    // If this battle is already being searched for, the screen opens with `callJoinApi` false, so
    // that it does not ask to join a second time.
    const isRunning =
      status === 'SEARCHING' && gameState.battleTemplate?.templateId === String(battleId);
    this.checker.addToLog(`player: presses Play for ${id}`);
    // Comes before the press, because the app may send its call while the handler is still
    // running.
    this.checker.pressPlay(id);
    press(() =>
      isLeague
        ? startLeagueGame(battleId, 303)
        : resetToScreen('GameSearch', { battleId, gameID: 300, callJoinApi: !isRunning }),
    );
  }

  /** Closes the result of the game. A game that is still running is sometimes forfeited. */
  private leaveTable(): void {
    const hasResult = table.hasResult();
    // During the rest, a result is still closed, but a running game is left alone.
    if (hasResult || (this.isPlaying && oneIn(5))) {
      this.checker.addToLog(hasResult ? 'player: closes the result' : 'player: forfeits the game');
      this.checker.leaveTable(!hasResult);
      press(hasResult ? table.exit : () => void table.forfeit());
    }
  }

  private pressButton(): void {
    const shown = buttons();
    const names = [...shown.keys()].filter((name) => this.isPlaying || CANCEL_BUTTONS.test(name));
    // If the search can only be cancelled, half of the presses are skipped, which lets more
    // searches go on until something else happens.
    const isSearching = names.length === 1 && names[0] === 'Cancel search';
    if (names.length === 0 || (isSearching && (!this.isPlaying || oneIn(2)))) {
      return;
    }
    const name = pick(names);
    this.checker.addToLog(`player: presses "${name}"`);
    if (CANCEL_BUTTONS.test(name)) {
      this.checker.pressCancel();
    } else if (RETRY_BUTTONS.test(name) && this.checker.intent) {
      // Retrying repeats the last wish of the player, so the checker gets the same id again.
      this.checker.pressPlay(this.checker.intent.id);
    }
    press(shown.get(name) ?? (() => {}));
  }

  /** Ends the player's search from another phone. If there is none, starts one. */
  private pressOnOtherPhone(): void {
    later(server, 50, () => {
      // Looked up only when the timer fires, so the choice between leaving and joining fits the
      // search that the server has at that moment.
      const running = searchOf(this.userId)?.template.id;
      const id = running ?? pick(BATTLES);
      const call = running ? 'battleLeave' : 'battleJoin';
      this.checker.addToLog(`other phone: ${call} ${id}`);
      const body = JSON.stringify({ id, gameID: id });
      void this.checker.handleOtherPhone(String(id), () =>
        callServer(`/api/casual/v3/${call}`, body),
      );
    });
  }

  private restartServer(): void {
    this.checker.addToLog('server: restarts');
    this.checker.restartServer();
    for (const socket of simulatedNetwork.sockets) {
      socket.cut(20);
    }
    // The process keeps running, so the loss of the search in a restart is imitated by ending it
    // here.
    as(server, () => endSearch(this.userId));
  }

  private loseConnection(): void {
    // Ends the chain of failures once the rest has begun.
    if (!this.isPlaying) {
      return;
    }
    const ms = oneIn(3) ? 20_000 + chance(50_000) : chance(8000);
    this.checker.addToLog(`network: down for ${ms} ms`);
    simulatedNetwork.isUp = false;
    for (const socket of simulatedNetwork.sockets) {
      // The socket loses frames from now on, but both sides may learn of it much later. If the
      // network is down for 3 s and the notice takes 20 s, the app keeps a dead socket for 17 s
      // after the network is back.
      socket.cut(oneIn(2) ? 20 : 5000 + chance(20_000));
    }
    later(player, ms, () => {
      simulatedNetwork.isUp = true;
      this.checker.addToLog('network: up again');
    });
    // Counts from the start of this failure, so the next one begins no earlier than this one ends.
    later(player, ms + chance(40_000), () => this.loseConnection());
  }

  private closeApp(): void {
    // Several closings can be waiting at once. One that fires while the app is already closed must
    // not open it a second time.
    if (currentPhone().isOver || !this.isPlaying) {
      return;
    }
    this.checker.addToLog('phone: the app is closed');
    killApp();
    this.checker.closeApp();
    // Does not depend on `isPlaying`: an app that was closed just before the rest is opened again
    // within 16 s, so the rest can be checked.
    later(player, oneIn(2) ? 1000 : 1000 + chance(15_000), () => {
      this.checker.addToLog('phone: the app is opened');
      startApp();
      this.schedulePress();
    });
  }
}

/**
 * Simulates a new player who plays for two minutes and then starts no more searches for two
 * minutes. The same number gives the same simulation.
 */
export async function runSearchSimulation(number: number, isBad: boolean): Promise<SearchChecker> {
  startServer();
  // Has to come before the first random choice, or the same number would not repeat the
  // simulation.
  seed(number);
  emptyDisk();
  players += 1;
  const mobile = String(9_000_000_000 + players);
  const { userId, sid } = await control('signIn', { mobile });
  await control('location', { mobile, state: 'Maharashtra' });
  // Must follow `emptyDisk`, which would delete it, and precede the start of the app.
  stored.set('USER_ID', String(userId));
  // Calls to the server read the cookie when they are sent, so those below and those of the app
  // belong to this player's session.
  simulatedNetwork.cookie = `connect.sid=${sid}`;
  await control('announcements', { isTold: false });
  await control('matchmaking', {
    computersAfter: oneIn(4) ? null : 2000 + chance(20_000),
    rules: { mode: 'time', duration: 5000 + chance(15_000), seed: number },
  });
  const { id } = await control('league', { state: 'LEADERBOARD_STARTED' });
  await control('leagueEntry', { id, mobile });
  const checker = await new SearchSimulation(userId, id, isBad).run();
  // Otherwise the next player could be matched with this one.
  as(server, () => endSearch(userId));
  return checker;
}
