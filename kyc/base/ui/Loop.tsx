import { type AnimationDocument, AnimationPlayer } from '@device/views/animationPlayer';
import { useEffect, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { AnimationSource } from '../theme/theme';

export interface LoopProps {
  source: AnimationSource;
  style?: StyleProp<ViewStyle>;
}

/** An animation that repeats for as long as it is on the screen. */
export function Loop({ source, style }: LoopProps) {
  const document = useDocument(source);
  return document ? (
    <AnimationPlayer autoPlay source={document} style={style} />
  ) : (
    <View style={style} />
  );
}

const fetched = new Map<string, AnimationDocument>();

function useDocument(source: AnimationSource): AnimationDocument | undefined {
  const address = 'uri' in source ? source.uri : undefined;
  const [, setArrived] = useState<string>();
  useEffect(() => {
    if (!address || fetched.has(address)) {
      return;
    }
    const load = async () => {
      const reply = await fetch(address);
      if (reply.ok) {
        fetched.set(address, await reply.json());
        setArrived(address);
      }
    };
    // Without its animation the screen still says what it is waiting for.
    load().catch(() => {});
  }, [address]);
  return 'uri' in source ? fetched.get(source.uri) : source;
}
