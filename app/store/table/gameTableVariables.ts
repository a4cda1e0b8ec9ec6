import { SoundController } from '@app/assets/SoundController';
import { mixpanelEvent } from '@app/config/analytics';
import { CACHE, cacheGetData, cacheStoreData } from '@platform/core/cache';
import { MixpanelEvents } from '../events';
import { type Point, pathCoordinates } from './geometry';
import { interpolateXYNew } from './hops';

/** The table's socket as its users see it. */
export interface TableConnection {
  sendMessage(payload: object, type: number): void;
  /** A `CLOSE_TYPE` code decides whether the connection ends or is replaced. */
  close(code?: number): void;
  disposeWS(): void;
  /** Nothing before the first answer to a ping. */
  getP99(): number | undefined;
}

export interface Keyframes {
  inputRange: number[];
  outputRange: number[];
}

/** How a pawn and its trail move along one path; progress 1 is one cell. */
export type HopKeyframes = Record<'x' | 'y' | 'trailOpacity' | 'trailX' | 'trailY', Keyframes>;

/** What the table needs besides its store state: layout in pixels, connection, settings. */
class GameTableVariables {
  CellWidth = 0;
  GameBoardWidth = 0;
  GameBoardHeight = 0;
  GameBoardTop = 0;
  GameBoardLeft = 0;
  /** The grid sits this far below the top of the taller board picture. */
  GameBoardMargin = 0;
  private positions: readonly Point[] = pathCoordinates;
  private hops?: Readonly<Record<string, HopKeyframes>>;
  TopSafeAreaInset = 0;

  HomePlayerId = 0;
  BattleId = '';
  /** Players who still play, in the order of their turns. */
  ActivePlayerSeating: number[] = [];
  OnGameTableLoader = false;
  GameTableWebsocketManager: TableConnection | null = null;
  GamesPlayedInSession = 0;

  AutoRoll = false;
  SoundEnabled = true;
  VibrateEnabled = true;
  private tipsShownCount = 0;

  /** Top left corners of the cells, index = cell id - 1. */
  get GameBoardAbsolutePositions(): readonly Point[] {
    return this.positions;
  }

  set GameBoardAbsolutePositions(positions: readonly Point[]) {
    this.positions = positions;
    this.hops = undefined;
  }

  /** By from-cell and to-cell id, joined by "_". Made for the first pawn that moves. */
  get InterpolationValues(): Readonly<Record<string, HopKeyframes>> {
    this.hops ??= interpolateXYNew(this.positions);
    return this.hops;
  }

  /** Visits to the table so far, for the first-visit hints. */
  get TipsShownCount(): number {
    return this.tipsShownCount;
  }

  set TipsShownCount(count: number) {
    this.tipsShownCount = count;
    void this.TipsShownCountSetAsync(count);
  }

  /** For the logout. The layout stays, so the next table needs no new one. */
  reset(): void {
    this.AutoRoll = false;
    this.BattleId = '';
    this.SoundEnabled = true;
    this.VibrateEnabled = true;
    this.ActivePlayerSeating = [];
    this.OnGameTableLoader = false;
    this.GameTableWebsocketManager = null;
    this.tipsShownCount = 0;
    SoundController.getInstance().unMuteSound();
  }

  async AutoRollGetFromAsync(): Promise<void> {
    this.AutoRoll = (await cacheGetData(CACHE.AUTO_ROLL)) === 'true';
  }

  async AutoRollSetAsync(value: boolean): Promise<void> {
    this.AutoRoll = value;
    await cacheStoreData(CACHE.AUTO_ROLL, String(value));
  }

  async SoundEnabledGetFromAsync(): Promise<void> {
    this.SoundEnabled = (await cacheGetData(CACHE.SOUND_ENABLED)) !== 'false';
    hearSounds(this.SoundEnabled);
  }

  async SoundEnabledSetAsync(value: boolean): Promise<void> {
    hearSounds(value);
    this.SoundEnabled = value;
    await cacheStoreData(CACHE.SOUND_ENABLED, String(value));
    mixpanelEvent(MixpanelEvents.SOUND_TOGGLED, { state: value });
  }

  async VibrateEnabledGetFromAsync(): Promise<void> {
    this.VibrateEnabled = (await cacheGetData(CACHE.VIBRATE_ENABLED)) !== 'false';
  }

  async VibrateEnabledSetAsync(value: boolean): Promise<void> {
    this.VibrateEnabled = value;
    await cacheStoreData(CACHE.VIBRATE_ENABLED, String(value));
  }

  async TipsShownCountGetFromAsync(): Promise<void> {
    this.TipsShownCount =
      Number.parseInt((await cacheGetData(CACHE.TIPS_SHOWN_COUNT)) ?? '', 10) || 0;
  }

  async TipsShownCountSetAsync(count: number): Promise<void> {
    await cacheStoreData(CACHE.TIPS_SHOWN_COUNT, String(count));
  }
}

function hearSounds(on: boolean): void {
  const sounds = SoundController.getInstance();
  if (on) {
    sounds.unMuteSound();
  } else {
    sounds.muteSound();
  }
}

export const gameTableVariables = new GameTableVariables();
