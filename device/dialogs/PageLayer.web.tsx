import { type ReactNode, useEffect, useState } from 'react';
import { createPortal } from 'react-dom';

const Z_INDEX = { window: 100, alert: 1000, messages: 1001 };

/** Open layers that cover the page, the topmost last. */
const covers: HTMLElement[] = [];

/** Lets keyboards and screen readers reach only the topmost of the layers, or else the page. */
function updateReach(): void {
  const page = document.getElementById('root');
  for (const element of [page, ...covers]) {
    element?.toggleAttribute('inert', covers.length > 0 && element !== covers.at(-1));
  }
}

/**
 * Layer above the whole page. Touches beside the children reach the content below a `messages` layer,
 * but nothing reaches the content below the other layers.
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
    if (level === 'messages') {
      return () => layer.remove();
    }
    covers.push(layer);
    covers.sort((one, other) => Number(one.style.zIndex) - Number(other.style.zIndex));
    updateReach();
    return () => {
      layer.remove();
      covers.splice(covers.indexOf(layer), 1);
      updateReach();
    };
  }, [layer, level]);
  return createPortal(children, layer);
}
