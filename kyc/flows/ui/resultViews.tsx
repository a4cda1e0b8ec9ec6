import { responsivePX } from '@kyc/base/theme/responsivePX';
import type { ColorRole } from '@kyc/base/theme/theme';
import { LoopingAnimation } from '@kyc/base/ui/LoopingAnimation';
import { RootContainer } from '@kyc/base/ui/layout';
import { Text } from '@kyc/base/ui/Text';
import { useUIConfig } from '@kyc/engine/kycState';
import type { ResultScreenConfig } from '@kyc/engine/uiConfig';
import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';

/**
 * `iconUri` is always the URL of an animation in `SuccessScreen`. In the other views, it can also
 * be an image: see `transitionScreen` in the UI configuration.
 */
type ResultViewProps = Partial<ResultScreenConfig>;

/**
 * Fills the screen with the result of a submission, or with the message that it is running. There
 * are no buttons: the screen that renders this view also closes it.
 */
function ResultView({
  title,
  subTitle,
  color,
  children,
}: ResultViewProps & { color?: ColorRole; children: ReactNode }) {
  return (
    <RootContainer style={styles.root}>
      {children}
      <Text color={color} role="status" style={styles.title} variant="h2Bold">
        {title}
      </Text>
      <Text color="tertiaryText" style={styles.centred}>
        {subTitle}
      </Text>
    </RootContainer>
  );
}

function Media({ iconUri: uri }: ResultViewProps) {
  const { transitionScreen } = useUIConfig();
  if (!uri) {
    return <View style={styles.media} />;
  }
  return transitionScreen?.lottie ? (
    <LoopingAnimation source={{ uri }} style={styles.media} />
  ) : (
    <Image resizeMode="contain" source={{ uri }} style={styles.media} />
  );
}

export const FailureScreen = (props: ResultViewProps) => (
  <ResultView {...props} color="errorRed">
    <Media {...props} />
  </ResultView>
);

export const InProgressScreen = (props: ResultViewProps) => (
  <ResultView {...props}>
    <Media {...props} />
  </ResultView>
);

/**
 * Tells the user that the gateway will decide later. The UI configuration has no texts for this
 * case, so they are fixed here.
 */
export const PendingScreen = ({ iconUri }: ResultViewProps) => (
  <InProgressScreen
    iconUri={iconUri}
    subTitle="This can take a day. You can go on playing."
    title="We are checking it"
  />
);

export const SuccessScreen = ({ iconUri: uri, ...texts }: ResultViewProps) => (
  <ResultView {...texts}>
    {uri ? <LoopingAnimation source={{ uri }} style={styles.tick} /> : <View style={styles.tick} />}
  </ResultView>
);

const styles = StyleSheet.create({
  root: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: responsivePX(4),
    paddingHorizontal: responsivePX(16),
  },
  media: { width: responsivePX(190), height: responsivePX(190) },
  tick: { width: responsivePX(64), height: responsivePX(64) },
  title: { marginTop: responsivePX(8), textAlign: 'center' },
  centred: { textAlign: 'center' },
});
