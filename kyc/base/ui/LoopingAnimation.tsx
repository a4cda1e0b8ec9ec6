import { type AnimationDocument, AnimationPlayer } from '@device/views/animationPlayer';
import { useEffect, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { AnimationSource } from '../theme/theme';

export interface LoopProps {
  source: AnimationSource;
  style?: StyleProp<ViewStyle>;
}

/** Plays an animation in a loop. Animations with a URL are downloaded once and then reused. */
export function LoopingAnimation({ source, style }: LoopProps) {
  const document = useAnimation(source);
  return document ? (
    <AnimationPlayer autoPlay source={document} style={style} />
  ) : (
    <View style={style} />
  );
}

const downloaded = new Map<string, AnimationDocument>();

function useAnimation(source: AnimationSource): AnimationDocument | undefined {
  const url = 'uri' in source ? source.uri : undefined;
  const [, setDownloadedUrl] = useState<string>();
  useEffect(() => {
    if (!url || downloaded.has(url)) {
      return;
    }
    const load = async () => {
      const reply = await fetch(url);
      if (reply.ok) {
        downloaded.set(url, await reply.json());
        setDownloadedUrl(url);
      }
    };
    // If the download fails, the space stays empty. The screens have a text besides the animation.
    load().catch(() => {});
  }, [url]);
  return 'uri' in source ? downloaded.get(source.uri) : source;
}
