import { deepStrictEqual, equal, ok } from 'node:assert/strict';
import { type Battle, openTable, type Standing } from '../../backend/table';
import { type Chance, chanceOf } from '../../backend/table/dice';
import type { Match } from '../../backend/table/match';
import { AppPlayer } from './AppPlayer';
import { appBoard, serverBoard } from './board';
import type { SimulatedClock } from './clock';
import { Network } from './network';
import { PlainPlayer } from './PlainPlayer';

/** One seat runs the app's own code, the others speak the protocol only. */
const APP_PLAYER = 7;

export interface Report {
  standings: Standing[];
  /** How often the app's board was held against the server's. */
  comparisons: number;
  /** Connections cut, silenced, or left for the background. */
  mishaps: number;
  turns: number;
  minutes: number;
}

interface Plan {
  seed: number;
  /** The other players also try everything that isn't allowed. */
  cheats?: boolean;
  /** Connections fail, and the app goes to the background. */
  mishaps?: boolean;
}

const MAX_GAME_MS = 3 * 3_600_000;
/** By then a player must have been told that nothing arrives. */
const NOTICED_AFTER = 5000;
/** A turn with all its extra time, and the way back after an outage. */
const TURN_AND_RETURN = 30_000;

function battleOf(seed: number): Battle {
  const isTimed = seed % 2 === 0;
  return {
    battleId: String(seed),
    seed,
    prizes: seed % 4 < 2 ? [9, 0] : [24, 12, 0, 0],
    ...(isTimed ? { mode: 'time', duration: 240_000 } : { mode: 'turns', turns: 15 }),
  };
}

/** One game from the first connection to the result that the app shows. */
class Game {
  private readonly chance: Chance;
  private readonly battle: Battle;
  private readonly networks: Network[];
  private readonly home: Network;
  private readonly match: Match;
  private readonly others: PlainPlayer[];
  private readonly app: AppPlayer;
  private readonly report = { comparisons: 0, mishaps: 0 };
  private readonly startedAt = Date.now();
  private standings: Standing[] | undefined;
  private lastTouch = Date.now();
  private lastOutage = 0;
  private missedTurns = 0;
  private isOver = false;

  constructor(private readonly plan: Plan) {
    const { seed, cheats = false } = plan;
    this.chance = chanceOf(`plan ${seed}`);
    this.battle = battleOf(seed);
    const ids = this.battle.prizes.slice(1).map((_, index) => 1001 + index);
    ids.splice(this.chance(ids.length + 1), 0, APP_PLAYER);
    const seats = ids.map((userId) => ({ userId, name: `Player_${userId}`, avatar: '' }));
    const { address, match } = openTable(this.battle, seats, (standings) => {
      equal(this.standings, undefined, 'the result came twice');
      this.standings = standings;
    });
    this.match = match;
    this.networks = ids.map((userId) => new Network(address(userId, 'localhost')));
    this.home = Network.of(address(APP_PLAYER, 'localhost'));
    this.others = ids
      .filter((userId) => userId !== APP_PLAYER)
      .map((userId) => {
        const mind = chanceOf(`player ${seed} ${userId}`);
        return new PlainPlayer(userId, address(userId, 'localhost'), mind, cheats);
      });
    this.app = new AppPlayer(APP_PLAYER, this.home.address, chanceOf(`player ${seed} app`));
  }

  play(clock: SimulatedClock): Report {
    if (this.plan.mishaps) {
      this.expectMishap();
    }
    while (!this.standings || !this.app.result) {
      const isMoreDue = clock.step();
      if (!isMoreDue) {
        this.compare();
        this.checkLives();
      }
      ok(Date.now() - this.startedAt < MAX_GAME_MS, 'the game never ends');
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

  /** Nothing is on its way to the app, which has seen a whole state over this connection. */
  private isSettled(): boolean {
    return this.home.isSettled && this.app.hasState;
  }

  private compare(): void {
    const now = Date.now();
    if (this.home.isUp) {
      this.lastTouch = now;
    } else if (now - this.lastTouch > NOTICED_AFTER && !this.app.isAway && !this.app.result) {
      ok(this.app.knowsOutage, 'the app believes that it is in touch');
    }
    const isPlaying = !this.match.playerOf(APP_PLAYER)?.out;
    if (this.isSettled() && (isPlaying || this.standings)) {
      deepStrictEqual(appBoard(), serverBoard(this.match));
      this.report.comparisons += 1;
    }
  }

  /** Whoever is in touch can act: no turn is lost but to an outage. */
  private checkLives(): void {
    const { missedTurns = 0 } = this.match.playerOf(APP_PLAYER) ?? {};
    if (missedTurns > this.missedTurns) {
      this.missedTurns = missedTurns;
      ok(Date.now() - this.lastOutage < TURN_AND_RETURN, 'the app lost a turn for no reason');
    }
  }

  private expectMishap(): void {
    setTimeout(() => {
      if (!this.isOver) {
        this.goWrong();
        this.expectMishap();
      }
    }, this.chance(40_000));
  }

  private goWrong(): void {
    const { chance, app } = this;
    const network = this.networks[chance(this.networks.length)] ?? this.home;
    const kind = chance(3);
    const ms = 1000 + chance(12_000);
    this.report.mishaps += 1;
    if (kind === 0) {
      network.cut();
    } else if (kind === 1 || app.isAway) {
      network.silence(ms);
    } else {
      app.isAway = true;
      this.home.silence(ms);
      setTimeout(() => app.wake(), ms);
    }
    if (network === this.home || app.isAway) {
      this.lastOutage = Date.now() + ms;
    }
  }

  private checkResult(standings: Standing[]): void {
    const { prizes, battleId } = this.battle;
    const wasOut = Boolean(this.match.playerOf(APP_PLAYER)?.out);
    for (const { userId, score, rank, prize } of standings) {
      const shown = this.app.result?.[userId];
      if (!shown && wasOut && userId !== APP_PLAYER) {
        // Whoever is out before the end is told only of himself at first.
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
