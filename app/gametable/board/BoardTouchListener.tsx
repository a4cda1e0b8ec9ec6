import { normalize } from '@platform/core/screen';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { TouchDown } from '../hud/TouchDown';
import { GlobalTouchController, TouchType } from './GlobalTouchController';

const onTouch = () => GlobalTouchController.getInstance().emitTouchEvent(TouchType.BOARD);

/**
 * Transparent layer over the table that reports each touch. It exists only while
 * `enableTouchListeners` has switched it on, for example for an open emoji panel.
 */
export function BoardTouchListener() {
  const [isOn, setOn] = useState(false);
  useEffect(() => {
    const controller = GlobalTouchController.getInstance();
    controller.subscribeToTouchListener(TouchType.BOARD, setOn);
    return () => controller.removeTouchListener(TouchType.BOARD, setOn);
  }, []);
  return isOn ? <TouchDown onTouch={onTouch} style={styles.board} /> : null;
}

const styles = StyleSheet.create({
  board: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: normalize(2),
    right: normalize(2),
    zIndex: 12,
  },
});
