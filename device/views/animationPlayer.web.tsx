import type { AnimationItem } from 'lottie-web';
import { useEffect, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import type { AnimationDocument, AnimationPlayerProps } from './animationTypes';

export type { AnimationDocument, AnimationHandle, AnimationPlayerProps } from './animationTypes';

// Loads the animation library with the first animation, not with the first screen.
const loadPlayer = () => import('lottie-web/build/player/lottie_light');

const FIT = { contain: 'xMidYMid meet', cover: 'xMidYMid slice', center: 'xMidYMid meet' } as const;

/**
 * Hidden windows render no frames, so their animations never end by themselves. A timer reports the end
 * this long after the expected time.
 */
const END_DELAY_MS = 400;

const lengthOf = ({ ip, op, fr }: AnimationDocument, speed: number) =>
  ((op - ip) / fr / speed) * 1000;

/**
 * Pauses an endless animation while it is scrolled away or covered by another screen, to save frames.
 */
function pauseWhileHidden(item: AnimationItem, container: Element): () => void {
  let isPausedHere = false;
  const observer = new IntersectionObserver((changes) => {
    const isVisible = changes.at(-1)?.isIntersecting;
    if (isVisible && isPausedHere) {
      isPausedHere = false;
      item.play();
    } else if (!isVisible && !item.isPaused) {
      isPausedHere = true;
      item.pause();
    }
  });
  observer.observe(container);
  return () => observer.disconnect();
}

interface Playback {
  item: AnimationItem;
  /** Starts the timer that reports the end. Has to be called at the start of each playback. */
  watchEnd(): void;
  stop(): void;
}

export function AnimationPlayer({
  ref,
  source,
  autoPlay = false,
  loop = true,
  speed = 1,
  resizeMode = 'contain',
  style,
  onAnimationFinish,
}: AnimationPlayerProps) {
  const box = useRef<View>(null);
  const playback = useRef<Playback>(undefined);
  const waiting = useRef<(playback: Playback) => void>(undefined);
  const finish = useRef(onAnimationFinish);
  useEffect(() => {
    finish.current = onAnimationFinish;
  });

  useEffect(() => {
    let isUnmounted = false;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const end = () => {
      if (timer === undefined) {
        return;
      }
      clearTimeout(timer);
      timer = undefined;
      finish.current?.(false);
    };
    const watchEnd = () => {
      if (loop) {
        return;
      }
      clearTimeout(timer);
      timer = setTimeout(end, lengthOf(source, speed) + END_DELAY_MS);
    };
    if (autoPlay) {
      watchEnd();
    }
    loadPlayer().then(
      ({ default: player }) => {
        const container: unknown = box.current;
        if (isUnmounted || !(container instanceof Element)) {
          return;
        }
        const item = player.loadAnimation({
          container,
          renderer: 'svg',
          loop,
          autoplay: autoPlay,
          animationData: source,
          rendererSettings: { preserveAspectRatio: FIT[resizeMode] },
        });
        item.setSpeed(speed);
        item.addEventListener('complete', end);
        if (autoPlay) {
          watchEnd();
        }
        const stopObserving = loop ? pauseWhileHidden(item, container) : undefined;
        const stop = () => {
          stopObserving?.();
          item.destroy();
        };
        playback.current = { item, watchEnd, stop };
        waiting.current?.(playback.current);
        waiting.current = undefined;
      },
      // Without the animation library nothing is shown. The timer still reports the end, but only if
      // `autoPlay` has started it.
      () => {},
    );
    return () => {
      isUnmounted = true;
      clearTimeout(timer);
      playback.current?.stop();
      playback.current = undefined;
    };
  }, [source, autoPlay, loop, speed, resizeMode]);

  useImperativeHandle(ref, () => {
    // Before the animation library has loaded, only the latest call is kept, such as `play`. It runs
    // after the loading.
    const act = (run: (playback: Playback) => void) => {
      if (playback.current) {
        run(playback.current);
      } else {
        waiting.current = run;
      }
    };
    return {
      play: (startFrame, endFrame) =>
        act(({ item, watchEnd }) => {
          if (startFrame === undefined || endFrame === undefined) {
            item.goToAndPlay(0);
          } else {
            item.playSegments([startFrame, endFrame], true);
          }
          watchEnd();
        }),
      pause: () => act(({ item }) => item.pause()),
      reset: () => act(({ item }) => item.goToAndStop(0)),
    };
  }, []);

  return <View ref={box} style={[style, { pointerEvents: 'none' }]} />;
}
