import { startLeagueGame } from '@app/league/join/leagueGame';
import { resetToScreen } from '@app/navigation/actions';
import { rootStore } from '@app/store/rootStore';
import { endSearch, searchOf } from '../../backend/lobby/matchmaking';
import { chance, oneIn, pick, seed } from './chance';
import { idOf, SearchChecker } from './checker';
import { emptyDisk, stored } from './disk';
import { BATTLES, buttons, currentRoute, killApp, press, startApp, table, thePhone } from './phone';
import { ask, type Fate, simulatedNetwork } from './simulatedNetwork';
import { as, later, now, player, server, startServer, step } from './time';

const HOUR = 3_600_000;
const PLAY = 120_000;
const REST = 120_000;
const LAST_GAME = 10_000;
const NO = /^(Cancel|Exit|Go to lobby)$/i;
const AGAIN = /^(Retry|Search Again)$/;

const control = async (name: string, options: object) =>
  (await ask(`/control/${name}`, JSON.stringify(options))).json();

const PERFECT = { fateOf: () => ({ there: 50, back: 50 }), frameTakes: () => 50 };
const BAD = {
  fateOf(): Fate {
    const slow = () => (oneIn(5) ? chance(40_000) : 30 + chance(400));
    if (!simulatedNetwork.isUp) {
      return oneIn(2) ? { failsAfter: 20 } : { there: 5000 + chance(35_000), back: slow() };
    }
    const failsAfter = oneIn(2) ? 10_000 + chance(20_000) : undefined;
    if (oneIn(15)) {
      return { failsAfter };
    }
    return oneIn(12) ? { there: slow(), failsAfter } : { there: slow(), back: slow() };
  },
  frameTakes: () => (oneIn(15) ? chance(oneIn(2) ? 8000 : 1500) : 20 + chance(100)),
};

let players = 0;

class SearchSimulation {
  private readonly checker: SearchChecker;
  private isPlaying = true;

  constructor(
    private readonly userId: number,
    private readonly league: number,
    private readonly isBad: boolean,
  ) {
    this.checker = new SearchChecker(userId);
    simulatedNetwork.onCall = (...call) => this.checker.onCall(...call);
    simulatedNetwork.onStatus = (status) => this.checker.onStatus(status);
  }

  async spend(): Promise<SearchChecker> {
    const { checker } = this;
    Object.assign(simulatedNetwork, this.isBad ? BAD : PERFECT);
    thePhone().ahead = 0;
    startApp();
    this.act();
    if (this.isBad) {
      later(player, chance(30_000), () => this.loseLine());
    }
    await this.pass(PLAY);
    this.isPlaying = false;
    Object.assign(simulatedNetwork, PERFECT, { isUp: true });
    checker.say('he rests, and the line is good');
    await this.pass(REST);
    checker.rest();
    if (currentRoute().name === 'Lobby') {
      this.play(5002);
      await this.pass(LAST_GAME);
      checker.startAnew();
    }
    killApp();
    return checker;
  }

  private async pass(ms: number): Promise<void> {
    // Without this timer, the last step could go beyond the end.
    later(player, ms, () => {});
    for (const end = now() + ms; now() < end; ) {
      await step();
      this.checker.look();
    }
  }

  /** Makes the player press something on the current screen at random times. */
  private act(phone = thePhone()): void {
    later(player, oneIn(4) ? 30 + chance(600) : 500 + chance(6000), () => {
      if (phone.isOver) {
        return;
      }
      const { name } = currentRoute();
      if (name === 'Lobby') {
        this.isPlaying && this.play(oneIn(5) ? this.league : pick(BATTLES));
      } else if (name === 'GameTable') {
        this.sitAtTable();
      } else {
        this.answer();
      }
      if (this.isPlaying && this.isBad && oneIn(12)) {
        later(player, oneIn(2) ? chance(60) : chance(5000), () => this.kill());
      }
      if (this.isPlaying && this.isBad && oneIn(40)) {
        this.pressOnOtherPhone();
      }
      if (this.isPlaying && this.isBad && oneIn(100)) {
        this.restartServer();
      }
      if (this.isBad && oneIn(30)) {
        phone.ahead += chance(2 * HOUR) - HOUR;
        this.checker.say('the clock of his phone jumps');
      }
      this.act(phone);
    });
  }

  private play(battleId: number): void {
    const isLeague = battleId === this.league;
    const id = isLeague ? `league ${battleId}` : String(battleId);
    const { status, gameState } = rootStore.getState().gameSearch;
    const isRunning =
      status === 'SEARCHING' && gameState.battleTemplate?.templateId === String(battleId);
    this.checker.say(`he presses Play for ${id}`);
    this.checker.pressPlay(id);
    press(() =>
      isLeague
        ? startLeagueGame(battleId, 303)
        : resetToScreen('GameSearch', { battleId, gameID: 300, callJoinApi: !isRunning }),
    );
  }

  private sitAtTable(): void {
    const hasResult = table.hasResult();
    if (hasResult || (this.isPlaying && oneIn(5))) {
      this.checker.say(hasResult ? 'he has seen the result' : 'he forfeits the game');
      this.checker.leaveTable(!hasResult);
      press(hasResult ? table.exit : () => void table.forfeit());
    }
  }

  private answer(): void {
    const all = buttons();
    const names = [...all.keys()].filter((name) => this.isPlaying || NO.test(name));
    const isSearching = names.length === 1 && names[0] === 'Cancel search';
    if (names.length === 0 || (isSearching && (!this.isPlaying || oneIn(2)))) {
      return;
    }
    const name = pick(names);
    this.checker.say(`he presses "${name}"`);
    if (NO.test(name)) {
      this.checker.pressNo();
    } else if (AGAIN.test(name) && this.checker.wish) {
      this.checker.pressPlay(this.checker.wish.id);
    }
    press(all.get(name) ?? (() => {}));
  }

  private pressOnOtherPhone(): void {
    later(server, 50, () => {
      const running = searchOf(this.userId)?.template.id;
      const id = running ?? pick(BATTLES);
      const call = running ? 'battleLeave' : 'battleJoin';
      this.checker.say(`his other phone: ${call} ${id}`);
      const body = JSON.stringify({ id, gameID: id });
      void this.checker.followOtherPhone(String(id), () => ask(`/api/casual/v3/${call}`, body));
    });
  }

  private restartServer(): void {
    this.checker.say('the server starts anew');
    this.checker.restartServer();
    for (const socket of simulatedNetwork.sockets) {
      socket.cut(20);
    }
    as(server, () => endSearch(this.userId));
  }

  private loseLine(): void {
    if (!this.isPlaying) {
      return;
    }
    const ms = oneIn(3) ? 20_000 + chance(50_000) : chance(8000);
    this.checker.say(`the line is down for ${ms} ms`);
    simulatedNetwork.isUp = false;
    for (const socket of simulatedNetwork.sockets) {
      socket.cut(oneIn(2) ? 20 : 5000 + chance(20_000));
    }
    later(player, ms, () => {
      simulatedNetwork.isUp = true;
      this.checker.say('the line is up');
    });
    later(player, ms + chance(40_000), () => this.loseLine());
  }

  private kill(): void {
    if (thePhone().isOver || !this.isPlaying) {
      return;
    }
    this.checker.say('the app is closed');
    killApp();
    this.checker.kill();
    later(player, oneIn(2) ? 1000 : 1000 + chance(15_000), () => {
      this.checker.say('the app is opened');
      startApp();
      this.act();
    });
  }
}

/**
 * Simulates a new player who plays for two minutes and then starts no more searches for two
 * minutes. The same number gives the same simulation.
 */
export async function runSearchSimulation(number: number, isBad: boolean): Promise<SearchChecker> {
  startServer();
  seed(number);
  emptyDisk();
  players += 1;
  const mobile = String(9_000_000_000 + players);
  const { userId, sid } = await control('signIn', { mobile });
  await control('location', { mobile, state: 'Maharashtra' });
  stored.set('USER_ID', String(userId));
  simulatedNetwork.cookie = `connect.sid=${sid}`;
  await control('announcements', { isTold: false });
  await control('matchmaking', {
    computersAfter: oneIn(4) ? null : 2000 + chance(20_000),
    rules: { mode: 'time', duration: 5000 + chance(15_000), seed: number },
  });
  const { id } = await control('league', { state: 'LEADERBOARD_STARTED' });
  await control('leagueEntry', { id, mobile });
  const checker = await new SearchSimulation(userId, id, isBad).spend();
  // Otherwise the next player could be matched with this one.
  as(server, () => endSearch(userId));
  return checker;
}
export { idOf };
