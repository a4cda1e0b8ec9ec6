import { createEventChannel } from '@device/tools/eventChannel';

export const TouchType = {
  BOARD: 'TouchType_Board',
  EMOJI_BUTTON: 'TouchType_EmojiButton',
  DICE: 'TouchType_Dice',
  PROFILE_IMAGE: 'TouchType_ProfileImage',
} as const;
export type TouchType = (typeof TouchType)[keyof typeof TouchType];

/** The player whose dice or profile image was touched. Undefined for other touches. */
export type TouchRecord = { playerId: number } | undefined;
type TouchHandler = (record: TouchRecord) => void;
type CatcherHandler = (on: boolean) => void;

/**
 * Tells layers of the table about touches on other layers. For example, an open emoji panel closes
 * when the player touches the board.
 *
 * - Touch events: the touched layer calls `emitTouchEvent`, interested layers subscribe with
 *   `subscribeToTouchEvent`.
 * - Touch listeners: the board normally ignores touches. `enableTouchListeners` asks the layers
 *   that called `subscribeToTouchListener` to catch touches and emit events for them.
 */
export class GlobalTouchController {
  private static instance?: GlobalTouchController;
  private readonly touches = createEventChannel<Record<TouchType, TouchRecord>>();
  private readonly catchers = createEventChannel<Record<TouchType, boolean>>();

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
