import { createEventChannel } from '@device/tools/eventChannel';

export const TouchType = {
  BOARD: 'TouchType_Board',
  EMOJI_BUTTON: 'TouchType_EmojiButton',
  DICE: 'TouchType_Dice',
  PROFILE_IMAGE: 'TouchType_ProfileImage',
} as const;
export type TouchType = (typeof TouchType)[keyof typeof TouchType];

/** The dice and the pictures say whose they are. */
export type TouchRecord = { playerId: number } | undefined;
type TouchHandler = (record: TouchRecord) => void;
type CatcherHandler = (on: boolean) => void;

/** Carries touches between the table's layers, which don't know each other. */
export class GlobalTouchController {
  private static instance?: GlobalTouchController;
  private readonly touches = createEventChannel<Record<TouchType, TouchRecord>>();
  private readonly catchers = createEventChannel<Record<TouchType, boolean>>();

  /** Switches the catch-all layers of these kinds on. */
  enableTouchListeners(kinds: readonly TouchType[]): void {
    for (const kind of kinds) {
      this.catchers.emit(kind, true);
    }
  }

  disableTouchListeners(kinds: readonly TouchType[]): void {
    for (const kind of kinds) {
      this.catchers.emit(kind, false);
    }
  }

  subscribeToTouchListener(kind: TouchType, handler: CatcherHandler): void {
    this.catchers.on(kind, handler);
  }

  removeTouchListener(kind: TouchType, handler: CatcherHandler): void {
    this.catchers.removeListener(kind, handler);
  }

  emitTouchEvent(kind: TouchType, record?: TouchRecord): void {
    this.touches.emit(kind, record);
  }

  subscribeToTouchEvent(kinds: readonly TouchType[], handler: TouchHandler): void {
    for (const kind of kinds) {
      this.touches.on(kind, handler);
    }
  }

  removeTouchEventSubscriber(kinds: readonly TouchType[], handler: TouchHandler): void {
    for (const kind of kinds) {
      this.touches.removeListener(kind, handler);
    }
  }

  static getInstance(): GlobalTouchController {
    GlobalTouchController.instance ??= new GlobalTouchController();
    return GlobalTouchController.instance;
  }
}
