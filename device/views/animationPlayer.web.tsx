import type { AnimationItem } from 'lottie-web';
import { useEffect, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import type { AnimationDocument, AnimationPlayerProps } from './animationTypes';

export type { AnimationDocument, AnimationHandle, AnimationPlayerProps } from './animationTypes';

// The player is fetched by the first animation, not by the first screen.
const loadPlayer = () => import('lottie-web/build/player/lottie_light');

const FIT = { contain: 'xMidYMid meet', cover: 'xMidYMid slice', center: 'xMidYMid meet' } as const;

// Hidden windows draw no frames, so an animation that must end is also timed.
const END_GRACE = 400;

const lengthOf = ({ ip, op, fr }: AnimationDocument, speed: number) =>
  ((op - ip) / fr / speed) * 1000;

/** A loop would cost frames also where nobody sees it: scrolled away, or below another screen. */
function restWhileUnseen(item: AnimationItem, container: Element): () => void {
  let isResting = false;
  const observer = new IntersectionObserver((changes) => {
    const isSeen = changes.at(-1)?.isIntersecting;
    if (isSeen && isResting) {
      isResting = false;
      item.play();
    } else if (!isSeen && !item.isPaused) {
      isResting = true;
      item.pause();
    }
  });
  observer.observe(container);
  return () => observer.disconnect();
}

interface Playback {
  item: AnimationItem;
  /** To be called whenever a playback starts that has an end. */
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
    let gone = false;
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
      timer = setTimeout(end, lengthOf(source, speed) + END_GRACE);
    };
    if (autoPlay) {
      watchEnd();
    }
    loadPlayer().then(
      ({ default: player }) => {
        const container: unknown = box.current;
        if (gone || !(container instanceof Element)) {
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
        const unwatch = loop ? restWhileUnseen(item, container) : undefined;
        const stop = () => {
          unwatch?.();
          item.destroy();
        };
        playback.current = { item, watchEnd, stop };
        waiting.current?.(playback.current);
        waiting.current = undefined;
      },
      // Without a player there is nothing to see, and what waits for the end is still told.
      () => {},
    );
    return () => {
      gone = true;
      clearTimeout(timer);
      playback.current?.stop();
      playback.current = undefined;
    };
  }, [source, autoPlay, loop, speed, resizeMode]);

  useImperativeHandle(ref, () => {
    // A call that comes before the player has loaded waits for it.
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
