import { useEffect, useRef } from 'react';
import type { View } from 'react-native';
import { onHardwareBack } from '../screen/hardwareBack';
import { moveFocusInto } from '../screen/readerFocus';
import type { ModalWindowProps } from './modalWindowTypes';
import { useOpenWindow } from './openWindowCount';
import { PageLayer } from './PageLayer';
import { TapBlocker } from './TapBlocker';

/** A transparent window above the whole page. */
export function ModalWindow({ visible = true, ...window }: ModalWindowProps) {
  return visible ? <OpenWindow {...window} /> : null;
}

function OpenWindow({ onBack, children }: ModalWindowProps) {
  useOpenWindow();
  const back = useRef(onBack);
  useEffect(() => {
    back.current = onBack;
  });

  // `useBack` reacts only while its screen is in front, but this window covers all screens.
  useEffect(() => {
    const subscription = onHardwareBack(() => {
      back.current?.();
      return true;
    });
    return () => subscription.remove();
  }, []);

  const box = useRef<HTMLDivElement & View>(null);
  useEffect(() => (box.current ? moveFocusInto(box.current) : undefined), []);

  return (
    <PageLayer level="window">
      <div ref={box} role="dialog" aria-modal="true" style={fill}>
        {children}
        <TapBlocker blocks="secondTap" />
      </div>
    </PageLayer>
  );
}

const fill = {
  display: 'flex',
  flexDirection: 'column',
  flex: 1,
  // Keeps the window as high as the screen even if its content is higher.
  minHeight: 0,
} as const;
