import { mixpanelEvent } from '@app/config/analytics';
import { GAME_TABLE_MODAL } from '@app/store/dialogKinds';
import { useAppSelector } from '@app/store/rootStore';
import { useCallback, useEffect, useRef, useState } from 'react';
import {
  GlobalTouchController,
  type TouchRecord,
  TouchType,
} from '../../board/GlobalTouchController';
import { MixpanelEvents } from '../../events';
import { getPlayerPosition } from '../../player/seating';
import { EmojiUtils } from '../EmojiUtils';

const { NONE } = GAME_TABLE_MODAL;
const { BOARD, DICE, EMOJI_BUTTON, PROFILE_IMAGE } = TouchType;

interface Panel {
  playerId: number;
  isHome: boolean;
  /**
   * While true, the player's emoji button, profile image and dice don't open or close the panel.
   */
  isBlocked: boolean;
}

/** Opens and closes a player's emoji panel. A touch outside closes it, so only one can be open. */
export function useCarousel({ playerId, isHome, isBlocked }: Panel) {
  const [isOpen, setOpen] = useState(false);
  // The ref has the same value as `isOpen`, but at once: several touches may arrive before the next render.
  const current = useRef(false);
  const change = useCallback((open: boolean) => {
    current.current = open;
    setOpen(open);
  }, []);

  const close = useCallback(() => {
    if (current.current && EmojiUtils.areAssetsDownloaded()) {
      change(false);
      GlobalTouchController.getInstance().disableTouchListeners([BOARD, DICE]);
      mixpanelEvent(MixpanelEvents.EMOJI_CAROUSEL_CLOSED, {
        playerPosition: getPlayerPosition(playerId),
      });
    }
  }, [change, playerId]);

  const open = useCallback(() => {
    if (EmojiUtils.areAssetsDownloaded()) {
      const touches = GlobalTouchController.getInstance();
      touches.emitTouchEvent(EMOJI_BUTTON);
      change(true);
      touches.enableTouchListeners([BOARD, DICE]);
    }
  }, [change]);

  const toggle = useCallback(() => {
    if (!isBlocked) {
      (current.current ? close : open)();
    }
  }, [isBlocked, close, open]);

  useEffect(() => {
    const touches = GlobalTouchController.getInstance();
    const isOwn = (record: TouchRecord) => record?.playerId === playerId;
    const onPicture = (record: TouchRecord) => isOwn(record) && toggle();
    const onDice = (record: TouchRecord) => (isOwn(record) && !isHome ? toggle() : close());
    touches.subscribeToTouchEvent([PROFILE_IMAGE], onPicture);
    touches.subscribeToTouchEvent([DICE], onDice);
    touches.subscribeToTouchEvent([BOARD, EMOJI_BUTTON], close);
    return () => {
      touches.removeTouchEventSubscriber([PROFILE_IMAGE], onPicture);
      touches.removeTouchEventSubscriber([DICE], onDice);
      touches.removeTouchEventSubscriber([BOARD, EMOJI_BUTTON], close);
    };
  }, [playerId, isHome, toggle, close]);

  // The panel covers the pawns, so it closes when the player has to choose one. With auto-roll this
  // happens without a touch.
  const mustPick = useAppSelector(
    ({ gameTable: { diceRolled, turnInfo, userInfo } }) =>
      diceRolled && turnInfo.playerId === userInfo.playerId,
  );
  const isCovered = useAppSelector(({ gameTableModal }) => gameTableModal.name !== NONE);
  useEffect(() => {
    if (mustPick || isCovered) {
      close();
    }
  }, [mustPick, isCovered, close]);
  useEffect(() => close, [close]);

  return { isOpen, toggle, close };
}
