import { deepStrictEqual, equal, ok } from 'node:assert/strict';
import { type Battle, openTable, type Standing } from '../../backend/table';
import { type RandomInteger, seededRandom } from '../../backend/table/dice';
import type { Match } from '../../backend/table/match';
import { AppPlayer } from './AppPlayer';
import { appBoard, serverBoard } from './board';
import type { SimulatedClock } from './clock';
import { Network } from './network';
import { PlainPlayer } from './PlainPlayer';

/**
 * Simulates whole games in seconds: the real table server, one player with the app's own code, and
 * one or three others who only use the protocol. All of them share a simulated clock and a
 * simulated network, whose connections fail at random.
 *
 * Whenever the app has received everything, its board must equal the server's. The app must show
 * each outage of more than 5 s, may miss a turn only because of an outage, and must show the result
 * in the end.
 */

/** User id of the player with the app's code. */
const APP_PLAYER = 7;

export interface Report {
  standings: Standing[];
  /** How often the app's board was compared with the server's. */
  comparisons: number;
  /** Number of network failures, including times in which the app was in the background. */
  mishaps: number;
  turns: number;
  minutes: number;
}

interface Plan {
  seed: number;
  /** The other players also send what isn't allowed. */
  cheats?: boolean;
  /** Connections fail, and the app goes to the background, at random times. */
  mishaps?: boolean;
}

const MAX_GAME_MS = 3 * 3_600_000;
/** Time after which the app must show that it has lost the connection. */
const OUTAGE_SHOWN_MS = 5000;
/** How long after an outage a turn may still be missed because of it. Turns have extra time. */
const OUTAGE_EFFECT_MS = 30_000;

function battleOf(seed: number): Battle {
  const isTimed = seed % 2 === 0;
  return {
    battleId: String(seed),
    seed,
    prizes: seed % 4 < 2 ? [9, 0] : [24, 12, 0, 0],
    ...(isTimed ? { mode: 'time', duration: 240_000 } : { mode: 'turns', turns: 15 }),
  };
}

class Game {
  private readonly chance: RandomInteger;
  private readonly battle: Battle;
  private readonly networks: Network[];
  private readonly appNetwork: Network;
  private readonly match: Match;
  private readonly others: PlainPlayer[];
  private readonly app: AppPlayer;
  private readonly report = { comparisons: 0, mishaps: 0 };
  private readonly startedAt = Date.now();
  private standings: Standing[] | undefined;
  private lastConnectedAt = Date.now();
  private lastOutageEnd = 0;
  private missedTurns = 0;
  private isOver = false;

  constructor(private readonly plan: Plan) {
    const { seed, cheats = false } = plan;
    this.chance = seededRandom(`plan ${seed}`);
    this.battle = battleOf(seed);
    const ids = this.battle.prizes.slice(1).map((_, index) => 1001 + index);
    ids.splice(this.chance(ids.length + 1), 0, APP_PLAYER);
    const seats = ids.map((userId) => ({ userId, name: `Player_${userId}`, avatar: '' }));
    const { urlOf, match } = openTable(this.battle, seats, (standings) => {
      equal(this.standings, undefined, 'The server reported the result twice');
      this.standings = standings;
    });
    this.match = match;
    this.networks = ids.map((userId) => new Network(urlOf(userId, 'localhost')));
    this.appNetwork = Network.of(urlOf(APP_PLAYER, 'localhost'));
    this.others = ids
      .filter((userId) => userId !== APP_PLAYER)
      .map((userId) => {
        const random = seededRandom(`player ${seed} ${userId}`);
        return new PlainPlayer(userId, urlOf(userId, 'localhost'), random, cheats);
      });
    this.app = new AppPlayer(
      APP_PLAYER,
      this.appNetwork.address,
      seededRandom(`player ${seed} app`),
    );
  }

  play(clock: SimulatedClock): Report {
    if (this.plan.mishaps) {
      this.scheduleMishap();
    }
    while (!this.standings || !this.app.result) {
      const isMoreDue = clock.step();
      if (!isMoreDue) {
        this.compare();
        this.checkMissedTurns();
      }
      ok(Date.now() - this.startedAt < MAX_GAME_MS, 'The game takes longer than three hours');
    }
    this.checkResult(this.standings);
    this.isOver = true;
    this.app.leaveTable();
    for (const player of this.others) {
      player.stop();
    }
    for (const network of this.networks) {
      network.end();
    }
    return {
      ...this.report,
      standings: this.standings,
      turns: this.match.turn?.id ?? 0,
      minutes: (Date.now() - this.startedAt) / 60_000,
    };
  }

  /**
   * Whether the app's board must equal the server's: the app has a state, and no message is on its
   * way.
   */
  private isSettled(): boolean {
    return this.appNetwork.isSettled && this.app.hasState;
  }

  private compare(): void {
    const now = Date.now();
    if (this.appNetwork.isUp) {
      this.lastConnectedAt = now;
    } else if (
      now - this.lastConnectedAt > OUTAGE_SHOWN_MS &&
      !this.app.isAway &&
      !this.app.result
    ) {
      ok(this.app.knowsOutage, 'The app does not show that it has lost the connection');
    }
    const isPlaying = !this.match.playerOf(APP_PLAYER)?.out;
    if (this.isSettled() && (isPlaying || this.standings)) {
      deepStrictEqual(appBoard(), serverBoard(this.match));
      this.report.comparisons += 1;
    }
  }

  /** Fails if the app's player misses a turn without an outage. */
  private checkMissedTurns(): void {
    const { missedTurns = 0 } = this.match.playerOf(APP_PLAYER) ?? {};
    if (missedTurns > this.missedTurns) {
      this.missedTurns = missedTurns;
      ok(
        Date.now() - this.lastOutageEnd < OUTAGE_EFFECT_MS,
        'The app missed a turn although it was connected',
      );
    }
  }

  private scheduleMishap(): void {
    setTimeout(() => {
      if (!this.isOver) {
        this.causeMishap();
        this.scheduleMishap();
      }
    }, this.chance(40_000));
  }

  private causeMishap(): void {
    const { chance, app } = this;
    const network = this.networks[chance(this.networks.length)] ?? this.appNetwork;
    const kind = chance(3);
    const ms = 1000 + chance(12_000);
    this.report.mishaps += 1;
    if (kind === 0) {
      network.cut();
    } else if (kind === 1 || app.isAway) {
      network.startOutage(ms);
    } else {
      app.isAway = true;
      this.appNetwork.startOutage(ms);
      setTimeout(() => app.wake(), ms);
    }
    if (network === this.appNetwork || app.isAway) {
      this.lastOutageEnd = Date.now() + ms;
    }
  }

  private checkResult(standings: Standing[]): void {
    const { prizes, battleId } = this.battle;
    const wasOut = Boolean(this.match.playerOf(APP_PLAYER)?.out);
    for (const { userId, score, rank, prize } of standings) {
      const shown = this.app.result?.[userId];
      if (!shown && wasOut && userId !== APP_PLAYER) {
        // Players who are out early only get their own result at first.
        continue;
      }
      deepStrictEqual([shown?.score, shown?.position], [score, rank], battleId);
      equal(Math.fround(prize), shown?.winAmount, battleId);
      const steps = this.match.playerOf(userId)?.pawns.reduce((sum, pawn) => sum + pawn.steps, 0);
      equal(score, steps, battleId);
    }
    const stayers = standings.filter(({ outcome }) => outcome !== 'left' && outcome !== 'timedOut');
    const paid = standings.reduce((sum, { prize }) => sum + prize, 0);
    const due = prizes.slice(0, stayers.length).reduce((sum, prize) => sum + prize, 0);
    equal(Math.round(paid * 100), Math.round(due * 100), battleId);
  }
}

export function playGame(clock: SimulatedClock, plan: Plan): Report {
  return new Game(plan).play(clock);
}
