/*
 * Draws the offer as a card with one of three contents: the offer, the question for confirmation,
 * or the thanks afterwards. The state and the actions come from the hook, and the card only maps
 * the state to texts and connects the buttons. Accepting leads to the question if the props ask
 * for confirmation, and otherwise starts the transfer directly. The card can be on the screen
 * twice, in the dialog and on the result.
 */
import { superBoost } from '@app/assets/images';
import { BATTLE_REWARD_TYPE } from '@app/protocol/lobby/vocabulary';
import { Button } from '@app/ui/Button';
import { Image } from '@app/ui/Image';
import { PrizeAmountWithType } from '@app/ui/PrizeAmountWithType';
import { Text } from '@app/ui/Text';
import { TextIcon } from '@app/ui/textRows';
import { COLORS } from '@app/ui/theme';
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { LineIcon } from '@platform/ui/LineIcon';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { SUPERBOOST_STATE } from './boostState';
import { type SuperBoostProps, useSuperBoost } from './useSuperBoost';

/** Offers discount credits for moving the prize to the game balance. The move can't be undone. */
export function SuperBoost(props: SuperBoostProps) {
  // What remains of the hook's result is kept together as the actions for the buttons.
  const { amount_won, dc_given, state, isBusy, ...actions } = useSuperBoost(props);
  // Winnings of zero or an unset amount, and the state NOT_REINVESTED, remove the whole card with
  // its margins, so no empty panel stays behind.
  if (!amount_won || state === SUPERBOOST_STATE.NOT_REINVESTED) {
    return null;
  }
  // This is called as a plain function. As a component defined during the render it would be a new
  // type each time, and its buttons would be mounted again.
  const content = () => {
    switch (state) {
      // The buttons need the busy state here too, because without the extra question the transfer
      // starts from this step.
      case SUPERBOOST_STATE.NOT_SELECTED:
        return (
          <>
            <Text {...PARAGRAPH}>
              {'Get '}
              <Credits amount={dc_given} />
              {' by moving your Winnings to Game Balance'}
            </Text>
            <TextIcon
              icon={<LineIcon name="info-circle" color={PALETTE.link} size={12} width={2.2} />}
              text="This transaction cannot be reversed"
              fontSize={10}
              textColor={COLORS.White7}
              containerStyle={styles.note}
            />
            <ButtonRow
              textOne="No"
              onPressOne={actions.decline}
              textTwo="Yes, Boost!"
              onPressTwo={actions.accept}
              loading={isBusy}
            />
          </>
        );
      // Nothing has been sent at this point, so going back is still possible.
      case SUPERBOOST_STATE.CONFIRM_REINVEST:
        return (
          <>
            <Text {...PARAGRAPH}>
              You have opted to move game winnings from
              <Text {...BALANCE}> Withdrawal Balance </Text>
              to
              <Text {...BALANCE}> Game Balance </Text>
              and it cannot be reversed.
            </Text>
            <ButtonRow
              textOne="No, Go back"
              onPressOne={actions.goBack}
              textTwo="Yes, Confirm"
              onPressTwo={actions.confirm}
              loading={isBusy}
            />
          </>
        );
      // This is the end of the path, so there are no buttons. The credits are the same value as in
      // the offer.
      case SUPERBOOST_STATE.REINVESTED:
        return (
          <Text {...PARAGRAPH}>
            {'You received '}
            <Credits amount={dc_given} />
            {' by moving your game winnings to Game Balance'}
          </Text>
        );
      default:
        return null;
    }
  };
  // The badge comes after the panel, so it is drawn on top of it. It is 32 units high and the
  // panel starts 16 units down, so the panel's edge runs behind its middle.
  return (
    <View style={styles.card}>
      <LinearGradient
        colors={['rgba(81, 28, 139, 1)', 'rgba(45, 14, 80, 1)']}
        start={{ x: 0, y: 0.5 }}
        end={{ x: 1, y: 0.5 }}
        style={styles.panel}
      >
        {content()}
      </LinearGradient>
      <View style={styles.badge}>
        <Image source={superBoost} width={normalize(140)} height={normalize(32)} />
      </View>
    </View>
  );
}

/**
 * The constant assertion keeps "center" as a literal type. As a plain string it would not fit the
 * text's properties.
 */
const PARAGRAPH = { fontSize: 14, lineHeight: normalize(22), textAlign: 'center' } as const;
/**
 * Sets off the names of the two balances from the sentence around them.
 */
const BALANCE = { fontSize: 14, weight: 'semibold', color: COLORS.Yellow2 } as const;

/**
 * Used in the offer and in the thanks, so that the amount looks the same before and after the
 * transfer.
 */
const Credits = ({ amount }: { amount: number }) => (
  <PrizeAmountWithType
    battleRewardType={BATTLE_REWARD_TYPE.DISCOUNT_CREDITS}
    color={COLORS.Yellow2}
    fontSize={16}
    prizePool={amount}
    weight="bold"
  />
);

/**
 * The first action is the one that steps back, and the second moves the offer forward.
 */
interface ButtonRowProps {
  onPressOne: () => void;
  onPressTwo: () => void;
  textOne: string;
  textTwo: string;
  /**
   * Applies to the whole row: the first button is disabled and dimmed, and the second shows the
   * loader.
   */
  loading: boolean;
}

function ButtonRow({ onPressOne, onPressTwo, textOne, textTwo, loading }: ButtonRowProps) {
  // The shared values are spread first, so a later property replaces them. The first button sets
  // its own style, and must therefore name the common style again to keep its share of the width.
  const button = { fontSize: 14, height: normalize(40), style: styles.button };
  return (
    <View style={styles.row}>
      <Button
        {...button}
        type="OPAQUE"
        disabled={loading}
        style={[styles.button, loading && styles.dimmed]}
        text={textOne}
        onPress={onPressOne}
      />
      <Button
        {...button}
        type="YELLOW"
        textColor={COLORS.Black}
        loaderColor={COLORS.Black}
        isLoading={loading}
        text={textTwo}
        onPress={onPressTwo}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // Space for the upper half of the badge, which is above the panel.
  card: { marginTop: normalize(10), marginHorizontal: normalize(12), paddingTop: normalize(16) },
  panel: {
    paddingTop: normalize(26),
    paddingBottom: normalize(12),
    paddingHorizontal: normalize(12),
    borderRadius: normalize(10),
    borderWidth: 1,
    borderColor: COLORS.purple7,
  },
  badge: { position: 'absolute', top: 0, alignSelf: 'center' },
  note: { justifyContent: 'center', marginTop: normalize(6) },
  row: { flexDirection: 'row', gap: normalize(8), marginTop: normalize(12) },
  button: { flex: 1 },
  dimmed: { opacity: 0.4 },
});
