import { AbsoluteView } from '@app/ui/frames';

/** Lies over a free battle that can no longer be played. */
export function Mask() {
  return (
    <AbsoluteView
      fillWidth
      fillHeight
      pointerEvents="none"
      style={{ top: 0, left: 0, backgroundColor: 'rgba(255, 255, 255, 0.5)' }}
    />
  );
}
