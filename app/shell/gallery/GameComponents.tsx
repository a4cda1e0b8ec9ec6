/*
 * Displays the game's basic interface components in one scrolling page: texts and counters,
 * buttons, then pictures and frames. The values are fixed samples picked to show variants and edge
 * cases, such as a label that is too long, a picture that can't be found or a disabled button.
 * Apart from a fixed end time for the countdowns and the loading state of one font, the page holds
 * no state, and most handlers are left out or do nothing.
 */
import { lobbyImages, profileImage } from '@app/assets/images';
import { BATTLE_REWARD_TYPE } from '@app/protocol/lobby/vocabulary';
import { BouncyButton } from '@app/ui/BouncyButton';
import { Button, ButtonIcon } from '@app/ui/Button';
import { BouncyButtonType } from '@app/ui/buttonColors';
import { Close } from '@app/ui/Close';
import { CountDown } from '@app/ui/CountDown';
import { CustomReplaceText } from '@app/ui/CustomReplaceText';
import { loadClashGrotesk } from '@app/ui/clashGrotesk';
import { ErrorView } from '@app/ui/ErrorView';
import { GradientBorder } from '@app/ui/frames';
import { Image } from '@app/ui/Image';
import { ModalView } from '@app/ui/ModalView';
import { NumberScrollAnimation } from '@app/ui/NumberScrollAnimation';
import { PrizeAmountWithType } from '@app/ui/PrizeAmountWithType';
import { ShimmerView } from '@app/ui/ShimmerView';
import { SimpleCountDown } from '@app/ui/SimpleCountDown';
import { TaggedView } from '@app/ui/TaggedView';
import { Text } from '@app/ui/Text';
import { IconTwoLine, TextIcon } from '@app/ui/textRows';
import { PALETTE } from '@device/views/palette';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Heading, Sample } from './Sample';

/**
 * Each row gives size, weight and sample text. The size is also the React key, so a size may occur
 * only once. Because of "as const" the weights stay literal types that Text can accept, instead of
 * widening to string.
 */
const SIZES = [
  [40, 'bold', '64'],
  [32, 'bold', '₹60'],
  [24, 'bold', '03:42'],
  [20, 'semibold', 'Verify Mobile Number'],
  [16, 'semibold', 'All Battles'],
  [14, 'semibold', '₹10'],
  [12, 'regular', 'Please add cash to continue'],
  [11, 'medium', '2 Player • 1 Winner'],
  [10, 'regular', 'Prize Pool'],
] as const;

const TIP = 'A 6 gives you [another turn]';

/**
 * Combines related variants in one Sample, so that they can be compared side by side. Lists of
 * types are mapped where possible; a new BouncyButtonType shows up by itself, but a new Button
 * type has to be added to the list by hand.
 */
export function GameComponents() {
  // 3,905,000 ms are 1 hour, 5 minutes and 5 seconds, so hours, minutes and seconds all start
  // above zero. The initialiser runs only once; computing the time in the render would push the
  // end forward with each new render. Both countdowns share this end and should agree.
  const [end] = useState(() => Date.now() + 3_905_000);
  // Some values are chosen for their edge cases. The number scroll goes from 987 to 1204 and so
  // gains a digit. YELLOW, WHITE and GRAY buttons get black text, while undefined leaves the
  // others their default. The address '/nowhere.webp' is meant to fail, so that the fallback
  // portrait appears. The portraits use their index as key, which is fine for a list that is never
  // reordered.
  return (
    <>
      <Heading text="Texts" />
      <Sample name="Text by size">
        {SIZES.map(([size, weight, text]) => (
          <Text key={size} fontSize={size} weight={weight}>
            {text}
          </Text>
        ))}
        <CustomReplaceText replaceWithStyle={{ color: PALETTE.gold }}>{TIP}</CustomReplaceText>
        <SimpleCountDown endTime={end} />
        <CountDown countDownEndTs={end} isDynamic type="HMS" />
        <NumberScrollAnimation containerStyle={styles.start} currNumber={1204} prevNumber={987} />
        <PrizeAmountWithType fontSize={14} prizePool={1500} />
        <PrizeAmountWithType
          battleRewardType={BATTLE_REWARD_TYPE.DISCOUNT_CREDITS}
          fontSize={14}
          prizePool={1500}
        />
        <TextIcon
          icon={undefined}
          iconUrl={lobbyImages.close}
          iconStyle={styles.icon}
          text="Icon"
        />
        <IconTwoLine
          iconStyle={styles.icon}
          iconUrl={lobbyImages.exclamation}
          textOne="One"
          textTwo="Two"
        />
      </Sample>

      <Sample name="Text in ClashGrotesk">
        <ClashGroteskText />
      </Sample>

      <Heading text="Buttons" />
      <Sample name="Button by type, loading, disabled">
        <View style={styles.row}>
          {(['GREEN', 'YELLOW', 'PURPLE', 'GRAY', 'WHITE', 'BLACK'] as const).map((type) => (
            <Button
              key={type}
              text={type}
              textColor={['YELLOW', 'WHITE', 'GRAY'].includes(type) ? '#000000' : undefined}
              type={type}
            />
          ))}
          <Button isLoading text="Busy" />
          <Button disabled text="Disabled" type="GRAY" textColor="#41465D" />
          <ButtonIcon icon={lobbyImages.appIcon} text="With icon" />
        </View>
        <Button fullWidth height={48} fontSize={16} text="Play Now" />
        <Button text="A label that is far too long for the button that it stands on" />
      </Sample>
      <Sample name="BouncyButton by type, disabled">
        <View style={styles.row}>
          {Object.values(BouncyButtonType).map((type) => (
            <BouncyButton key={type} buttonType={type}>
              <Text color={type === 'WHITE_BLACK' ? 'dark' : 'light'} fontSize={14}>
                Retry
              </Text>
            </BouncyButton>
          ))}
          <BouncyButton disabled fadeOnDisable>
            <Text fontSize={14}>Retry</Text>
          </BouncyButton>
        </View>
      </Sample>
      <Sample name="Close, and while it waits">
        <View style={styles.row}>
          <Close isAbsolute={false} />
          <Close cancellationDelay={30} isAbsolute={false} />
        </View>
      </Sample>

      <Heading text="Pictures and frames" />
      <Sample name="Portraits, and a missing picture">
        <View style={styles.row}>
          {profileImage.slice(0, 6).map((source, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes.
            <Image key={index} borderRadius={24} height={48} source={source} width={48} />
          ))}
          <Image
            borderRadius={24}
            fallback={lobbyImages.fallbackProfileImage}
            height={48}
            source={{ uri: '/nowhere.webp' }}
            width={48}
          />
        </View>
      </Sample>
      <Sample name="GradientBorder, ShimmerView">
        <GradientBorder borderRadius={10} borderWidth={2} gradColor={[PALETTE.gold, '#F7AE22']}>
          <View style={styles.card}>
            <Text>Inside a border</Text>
          </View>
        </GradientBorder>
        <ShimmerView height={60} style={styles.round} width="100%" />
      </Sample>
      <Sample name="TaggedView">
        <TaggedView showShimmerLine tagText={<Text fontSize={10}>Special Offer</Text>}>
          <Text style={styles.tagged}>Under a tag</Text>
        </TaggedView>
      </Sample>
      <Sample name="ModalView, inside its parent">
        <View style={styles.stage}>
          <ModalView>
            <View style={styles.card}>
              <Text textAlign="center">From below</Text>
            </View>
          </ModalView>
        </View>
      </Sample>
      <Sample name="ErrorView">
        <View style={styles.error}>
          <ErrorView containerStyles={styles.inPlace} retry={() => {}} />
        </View>
      </Sample>
    </>
  );
}

/**
 * Loads the font only when this sample is mounted, and shows nothing until then. Rendering the
 * texts earlier would ask for a font that isn't there yet.
 */
function ClashGroteskText() {
  const [isLoaded, setLoaded] = useState(false);
  // The void operator discards the promise, because an effect may return only a cleanup function
  // or nothing.
  useEffect(() => void loadClashGrotesk().then(() => setLoaded(true)), []);
  // An empty list before loading makes the map below return an empty array, which React renders as
  // nothing. Afterwards there is one line for each of the five weights, with the rupee sign and
  // digits included in the sample.
  const weights = isLoaded ? (['light', 'regular', 'medium', 'semibold', 'bold'] as const) : [];
  return weights.map((weight) => (
    <Text fontSize={16} fontType="clashGrotesk" key={weight} weight={weight}>
      Rara Tarvine ₹1,204
    </Text>
  ));
}

/**
 * The fixed heights keep components that fill their parent within their sample: stage gives
 * ModalView 140 points and clips what sticks out, and error gives ErrorView 240. Without them
 * these components would have no definite space to fill inside a scrolling page.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  icon: { width: 20, height: 20 },
  card: { padding: 16, borderRadius: 8, backgroundColor: PALETTE.panel },
  round: { borderRadius: 10 },
  start: { justifyContent: 'flex-start' },
  tagged: { padding: 32, textAlign: 'center' },
  stage: { height: 140, overflow: 'hidden', backgroundColor: PALETTE.line },
  error: { height: 240 },
  inPlace: { paddingTop: 24 },
});
