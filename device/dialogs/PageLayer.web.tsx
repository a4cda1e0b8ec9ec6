import { type ReactNode, useEffect, useState } from 'react';
import { createPortal } from 'react-dom';

const Z_INDEX = { window: 100, messages: 1000 };

/**
 * Layer above the whole page. Touches beside the children reach the content below a `messages` layer,
 * but not below a `window` layer.
 */
export function PageLayer({
  level,
  children,
}: {
  level: keyof typeof Z_INDEX;
  children: ReactNode;
}) {
  const [layer] = useState(() => {
    const element = document.createElement('div');
    Object.assign(element.style, {
      position: 'fixed',
      inset: '0',
      display: 'flex',
      flexDirection: 'column',
      zIndex: String(Z_INDEX[level]),
      pointerEvents: level === 'messages' ? 'none' : 'auto',
    });
    return element;
  });
  useEffect(() => {
    document.body.append(layer);
    return () => layer.remove();
  }, [layer]);
  return createPortal(children, layer);
}
