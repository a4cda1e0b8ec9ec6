/*
 * Shows the confirmation of an instant match in one of two states, chosen by whether another
 * player is waiting. The upper part is either an announcement with texts from the app settings or
 * a request text that ends with the time limit of the search. Both states use a picture line with
 * two bands of light, built from two opposite animations that have to stay in step. The stars and
 * the battle card below are the same in both states.
 */
import { lobbyImages } from '@app/assets/images';
import { BattleInfo } from '@app/battles/cards/BattleInfo';
import { ConfigUtils } from '@app/store/ConfigUtils';
import type { Battle } from '@app/store/slices/cashGame';
import { FadeInOut } from '@app/ui/FadeInOut';
import { Image } from '@app/ui/Image';
import { Column, Row } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { MovingView } from '@device/views/MovingView';
import type { ViewAnimation } from '@device/views/viewAnimation';
import { normalize } from '@platform/core/screen';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { secondsToText } from './secondsToText';

interface Props {
  tile: Battle;
  /**
   * Adds the line "Introducing" above either of the two states and changes nothing else.
   */
  isIntro: boolean;
  /** True while another player is waiting for an opponent. */
  isMatchAvailable: boolean;
}

/** Confirmation for an instant match, which starts as soon as two players have joined. */
export function InstantConfirmation({ tile, isIntro, isMatchAvailable }: Props) {
  // Stars and card stand outside the FadeInOut, because they don't depend on isMatchAvailable.
  return (
    <>
      <FadeInOut changingValue={isMatchAvailable}>
        <Column gravity="center">
          {isIntro && <Text fontSize={24}>Introducing</Text>}
          {isMatchAvailable ? (
            <WaitingPlayer />
          ) : (
            <MatchRequest searchTimeout={tile.searchTimeout} />
          )}
        </Column>
      </FadeInOut>
      <Row contentGravity="center" gap={normalize(8)} style={styles.stars}>
        <Image source={lobbyImages.lineStar} width={normalize(86)} height={normalize(6)} />
        <Image
          source={lobbyImages.lineStar}
          width={normalize(86)}
          height={normalize(6)}
          style={styles.turned}
        />
      </Row>
      <View style={styles.card}>
        <BattleInfo battleId={tile.battleID} index={1} />
      </View>
    </>
  );
}

function WaitingPlayer() {
  // The defaults only cover texts that are undefined in the settings. The picture line is shown
  // even if both texts are empty.
  const { instantTitle = '', instantMatchAvailableSubText = '' } =
    ConfigUtils.getRaraAppConfig().contestConfirmationModal;
  return (
    <>
      <ShiningLine source={lobbyImages.instantMatchLine} width={186} height={34} />
      <Text
        fontSize={24}
        lineHeight={normalize(31)}
        weight="semibold"
        textAlign="center"
        style={styles.title}
      >
        {instantTitle}
      </Text>
      <Text {...bodyText} style={styles.text}>
        {instantMatchAvailableSubText}
      </Text>
    </>
  );
}

/**
 * The time follows the text from the settings directly, so that text has to bring its own space at
 * the end. A limit of 90 gives "2 minutes."; a limit of 0 or none gives "a few minutes."
 */
function MatchRequest({ searchTimeout }: Pick<Battle, 'searchTimeout'>) {
  const { instantSubText = '' } = ConfigUtils.getRaraAppConfig().contestConfirmationModal;
  return (
    <>
      <ShiningLine source={lobbyImages.requestInstantBig} width={250} height={52} />
      <Text {...bodyText} style={styles.text}>
        {instantSubText}
        <Text fontSize={16} weight="semibold" color={COLORS.Yellow2}>
          {searchTimeout ? `${secondsToText(searchTimeout)}.` : 'a few minutes.'}
        </Text>
      </Text>
    </>
  );
}

interface ShiningLineProps {
  source: (typeof lobbyImages)[keyof typeof lobbyImages];
  width: number;
  height: number;
}

/**
 * Takes width and height in design units and scales them once here. Light gets sizes that are
 * already scaled, so it must not call normalize again.
 */
function ShiningLine({ source, ...design }: ShiningLineProps) {
  const picture = { source, width: normalize(design.width), height: normalize(design.height) };
  return (
    <View style={styles.line}>
      <Image {...picture} />
      <Light {...picture} size={picture.height} />
      <Light {...picture} size={picture.height / 2} />
    </View>
  );
}

/**
 * Light that moves over the letters: a narrow window moves across a white copy of the image. The
 * copy moves the other way inside the window, so it stays in place on the screen.
 */
function Light({ source, width, height, size }: ShiningLineProps & { size: number }) {
  // Created once in the state, so both animations stay the same objects when the component renders
  // again.
  const [{ window, letters }] = useState(() => {
    // Both lights move with a common centre, the narrow one in the middle of the wide one. With
    // width 250 and height 52, size 52 runs from -52 to 250 and size 26 from -39 to 263, so both
    // centres go from -26 to 276. At either end the window is beside the letters and shows
    // nothing.
    const [from, to] = [-(height + size) / 2, width + (height - size) / 2];
    return { window: sweep(from, to), letters: sweep(-from, -to) };
  });
  return (
    <MovingView movement={window} style={[styles.window, { width: size }]}>
      <MovingView movement={letters} style={{ width }}>
        <Image source={source} width={width} height={height} tintColor={COLORS.White5} />
      </MovingView>
    </MovingView>
  );
}

/**
 * The window and its letters cancel each other out only while they share duration and easing. A
 * change to one alone would make the white copy drift off the picture.
 */
const sweep = (from: number, to: number): ViewAnimation => ({
  keyframes: {
    from: { transform: [{ translateX: from }] },
    to: { transform: [{ translateX: to }] },
  },
  duration: 3000,
  easing: 'linear',
  isEndless: true,
});

const bodyText = {
  fontSize: 16,
  lineHeight: normalize(24),
  color: '#A0A3AE',
  textAlign: 'center',
} as const;

/**
 * The clipping in "window" cuts the white copy down to a band. Its absolute position lays the
 * lights over the picture, so they take no room in the line.
 */
const styles = StyleSheet.create({
  title: { maxWidth: normalize(270), marginTop: normalize(8) },
  text: { maxWidth: normalize(240), marginTop: normalize(8) },
  stars: { marginTop: normalize(20), marginBottom: normalize(20) },
  turned: { transform: [{ rotate: '180deg' }] },
  card: { width: '100%' },
  line: { overflow: 'hidden' },
  window: { position: 'absolute', overflow: 'hidden' },
});
