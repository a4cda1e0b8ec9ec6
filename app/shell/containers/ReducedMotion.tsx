import { ReducedMotionConfig, ReduceMotion } from 'react-native-reanimated';

/**
 * Renders nothing. Lets animations play although the phone has switched them off. Otherwise the time
 * ring of a turn, emojis and the progress bar of a story would jump to their end.
 */
export default function ReducedMotion() {
  return <ReducedMotionConfig mode={ReduceMotion.Never} />;
}
