import { normalize } from '@platform/core/screen';
import { useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { TouchDown } from '../hud/TouchDown';
import { GlobalTouchController, TouchType } from './GlobalTouchController';

interface Props {
  touchEventType: TouchType;
  containerStyle?: StyleProp<ViewStyle>;
}

/** Catches all touches while somebody has asked for those of its kind. */
export function TouchListener({ touchEventType, containerStyle }: Props) {
  const [isOn, setOn] = useState(false);
  useEffect(() => {
    const controller = GlobalTouchController.getInstance();
    controller.subscribeToTouchListener(touchEventType, setOn);
    return () => controller.removeTouchListener(touchEventType, setOn);
  }, [touchEventType]);
  if (!isOn) {
    return null;
  }
  const onTouch = () => GlobalTouchController.getInstance().emitTouchEvent(touchEventType);
  return <TouchDown onTouch={onTouch} style={containerStyle} />;
}

export function BoardTouchListener() {
  return <TouchListener touchEventType={TouchType.BOARD} containerStyle={styles.board} />;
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
