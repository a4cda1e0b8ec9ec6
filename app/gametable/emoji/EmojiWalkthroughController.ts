import { ConfigUtils } from '@app/store/ConfigUtils';
import { rootStore } from '@app/store/rootStore';
import type { EmojiNudge } from '@app/store/table/types';
import { updateTable } from '@app/store/table/updateTable';
import { JsUtils } from '@app/utils/JsUtils';
import { FtuxController } from '../hud/FtuxController';
import { isOut } from '../player/seating';
import { EmojiType } from './types';

const { SELF_MOJI, THROWABLE } = EmojiType;
const TYPES = [SELF_MOJI, THROWABLE] as const;
type NudgeType = (typeof TYPES)[number];

type Nudge = Omit<EmojiNudge, 'show'>;
type Request = Pick<Nudge, 'emojiId'> & { emojiType: NudgeType; forPlayerId?: number };

interface Trigger {
  show?: boolean;
  turnId?: number;
  emojiId?: string;
}
type TriggerName =
  | 'afterTurnId'
  | 'afterSelfGetsKilled'
  | 'afterSelfHome'
  | 'afterOpponentGetsKilled'
  | 'afterOpponentHome';

/** Returns undefined if the server's settings lack this trigger. */
function triggerOf(type: NudgeType, name: TriggerName): Trigger | undefined {
  const triggers: Partial<Record<TriggerName, Trigger>> | undefined =
    ConfigUtils.getEmojiFtuxConfig()[type];
  return triggers?.[name];
}

const homePlayerId = () => rootStore.getState().gameTable.userInfo.playerId;

function showEmojiFtux(nudge: Nudge): void {
  updateTable('SHOW_EMOJI_FTUX', { emojiFtux: { ...nudge, show: true } });
}

export function hideEmojiFtux(): void {
  updateTable('SHOW_EMOJI_FTUX', { emojiFtux: null });
}

/**
 * Decides when an emoji button is animated to suggest an emoji to a new player (a "nudge").
 *
 * - The server configures the triggers of each emoji type: a number of turns, a killed pawn, and a
 *   pawn that has become safe (`after…Home`). Each trigger works once per game.
 * - Nudges would disturb the player's own turn, so they wait until another player's turn starts.
 * - After `emojiWalkthroughRuns` games with nudges for an emoji type, there are no more for this
 *   type.
 */
export class EmojiWalkthroughController {
  private static instance?: EmojiWalkthroughController;
  private readonly walkthrough = {
    [SELF_MOJI]: new FtuxController('SELF_MOJI'),
    [THROWABLE]: new FtuxController('THROWABLE'),
  };
  private pendingNudges: Required<Pick<Request, 'emojiType' | 'forPlayerId'>>[] = [];
  private isSelfPlayerTurn = false;
  /** Triggers that have already worked in this game. */
  private readonly seenTriggers = new Set<string>();
  /** Emoji types for which this game already counts as a game with nudges. */
  private readonly countedTypes = new Set<number>();
  emojiTappedInGame = false;

  isFtuxEnabled(emojiType: NudgeType): boolean {
    const { emojiWalkthroughRuns = Number.POSITIVE_INFINITY } = ConfigUtils.getEmojiFtuxConfig();
    return this.walkthrough[emojiType].isFtuxEnabled(emojiWalkthroughRuns);
  }

  disableWalkthroughs(): void {
    for (const type of TYPES) {
      this.walkthrough[type].disableFtux();
    }
  }

  enableWalkthroughs(): void {
    for (const type of TYPES) {
      this.walkthrough[type].enableFtuxIfNotCompleted();
    }
  }

  nudgeForEmoji(request: Request): void {
    const { emojiType } = request;
    const forPlayerId = request.forPlayerId ?? playerFor(emojiType);
    if (forPlayerId === undefined || !this.isFtuxEnabled(emojiType)) {
      return;
    }
    const nudge = { ...request, forPlayerId };
    if (this.isSelfPlayerTurn) {
      this.pendingNudges.push(nudge);
      return;
    }
    if (!this.countedTypes.has(emojiType)) {
      this.countedTypes.add(emojiType);
      this.walkthrough[emojiType].ftuxSeen();
    }
    showEmojiFtux(nudge);
  }

  completePendingNudges(): void {
    const oldest = this.pendingNudges.shift();
    if (oldest) {
      this.nudgeForEmoji(oldest);
    }
  }

  onGameStart(): void {
    this.seenTriggers.clear();
    this.countedTypes.clear();
    this.pendingNudges = [];
    this.isSelfPlayerTurn = false;
    this.emojiTappedInGame = false;
    const { battleTemplate } = rootStore.getState().gameSearch.gameState;
    if (ConfigUtils.isEmojiEnabledForTemplate(battleTemplate)) {
      this.enableWalkthroughs();
    } else {
      this.disableWalkthroughs();
    }
  }

  onTurnIdUpdate(turnId: number, homeId: string, turnPlayerId: string): void {
    this.isSelfPlayerTurn = homeId === turnPlayerId;
    if (!this.isSelfPlayerTurn) {
      this.completePendingNudges();
    }
    for (const type of TYPES) {
      if (turnId > (triggerOf(type, 'afterTurnId')?.turnId ?? Number.POSITIVE_INFINITY)) {
        this.fireTrigger(type, 'afterTurnId');
      }
    }
  }

  onKilled(playerId: number): void {
    if (playerId === homePlayerId()) {
      this.fireTrigger(SELF_MOJI, 'afterSelfGetsKilled', playerId);
    } else {
      this.fireTrigger(THROWABLE, 'afterOpponentGetsKilled', playerId);
    }
  }

  onUserSafeZone(playerId: number): void {
    if (playerId === homePlayerId()) {
      this.fireTrigger(SELF_MOJI, 'afterSelfHome', playerId);
    } else {
      this.fireTrigger(THROWABLE, 'afterOpponentHome', playerId);
    }
  }

  /**
   * Called when the home player sends an emoji with this player's button. Ends the button's nudge.
   */
  onEmojiTap(playerId: number): void {
    this.emojiTappedInGame = true;
    if (rootStore.getState().gameTable.emojiFtux?.forPlayerId === playerId) {
      hideEmojiFtux();
    }
  }

  /** Shows the nudge of a trigger that is enabled and hasn't worked in this game yet. */
  private fireTrigger(emojiType: NudgeType, name: TriggerName, forPlayerId?: number): void {
    const trigger = triggerOf(emojiType, name);
    const key = `${emojiType} ${name}`;
    if (!trigger?.show || this.seenTriggers.has(key) || homePlayerId() === undefined) {
      return;
    }
    this.seenTriggers.add(key);
    const emojiId = name === 'afterTurnId' ? undefined : trigger.emojiId;
    this.nudgeForEmoji({ emojiType, forPlayerId, emojiId });
  }

  static getInstance(): EmojiWalkthroughController {
    EmojiWalkthroughController.instance ??= new EmojiWalkthroughController();
    return EmojiWalkthroughController.instance;
  }
}

/** Chooses the button for a nudge: the home player's, or a random opponent's for throwables. */
function playerFor(emojiType: NudgeType): number | undefined {
  const { gameTable } = rootStore.getState();
  if (emojiType === SELF_MOJI) {
    return gameTable.userInfo.playerId;
  }
  const opponents = Object.keys(gameTable.players)
    .map(Number)
    .filter((id) => id !== gameTable.userInfo.playerId && !isOut(id, gameTable));
  return JsUtils.getRandomElement(opponents);
}
