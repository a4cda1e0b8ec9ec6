import { lobbyImages } from '@app/assets/images';
import { CreditIcon } from '@app/ui/CreditIcon';
import { Image } from '@app/ui/Image';
import { Column, Row } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { BUTTON_STATE, type ButtonState, type League } from '../rules';
import { entryOffer, feeText, gamesLeftText, labelOf } from './offer';

interface Props {
  state: ButtonState;
  league: League;
  isLoading: boolean;
  isLarge: boolean;
  /** Uses dark text, for white buttons. */
  isDark: boolean;
}

export function ButtonContent({ state, league, isLoading, isLarge, isDark }: Props) {
  const color = isDark ? PALETTE.background : COLORS.White;
  if (isLoading || state === BUTTON_STATE.LOADING) {
    return <ActivityIndicator accessibilityLabel="Loading" color={color} />;
  }
  if (state === BUTTON_STATE.JOIN || state === BUTTON_STATE.REJOIN) {
    return <Fee league={league} isRejoin={state === BUTTON_STATE.REJOIN} isLarge={isLarge} />;
  }
  const label = (
    <Text weight="semibold" fontSize={16} letterSpacing={0.32} color={color}>
      {labelOf(state, league, isLarge)}
    </Text>
  );
  if (state === BUTTON_STATE.NOTIFY) {
    return (
      <Row gap={normalize(4)}>
        {label}
        <Image
          source={lobbyImages.bellFilled}
          tintColor={color}
          width={normalize(20)}
          height={normalize(20)}
        />
      </Row>
    );
  }
  const gamesLeft = gamesLeftText(state, league, isLarge);
  return gamesLeft ? (
    <Column gravity="center">
      {label}
      <Text weight="semibold" fontSize={10}>
        {gamesLeft}
      </Text>
    </Column>
  ) : (
    label
  );
}

/**
 * Number of characters in "₹450₹500". On small buttons, longer fees are below each other, because a
 * wider button would cover the prize pool beside it.
 */
const MAX_LENGTH_IN_ROW = 8;

interface FeeProps {
  league: League;
  isRejoin: boolean;
  isLarge: boolean;
}

function Fee({ league, isRejoin, isLarge }: FeeProps) {
  const { entryFee, finalFee, dcsUsed } = entryOffer(league);
  const price = (
    <>
      <Text weight="semibold" fontSize={16} letterSpacing={0.32}>
        {feeText(finalFee)}
      </Text>
      {entryFee !== finalFee && (
        <Text weight="medium" fontSize={11} color={COLORS.White8} style={styles.struck}>
          {`₹${entryFee}`}
        </Text>
      )}
    </>
  );
  if (!isLarge) {
    const isLong = `${feeText(finalFee)}₹${entryFee}`.length > MAX_LENGTH_IN_ROW;
    return (
      <Column gravity="center">
        {isRejoin && (
          <Text weight="semibold" fontSize={11} lineHeight={normalize(12)} style={styles.above}>
            Re-join
          </Text>
        )}
        {isLong ? price : <Row gap={normalize(3)}>{price}</Row>}
      </Column>
    );
  }
  return (
    <Row gap={normalize(6)}>
      {isRejoin && (
        <>
          <Text weight="semibold" fontSize={16} letterSpacing={0.32}>
            Re-join
          </Text>
          <Separator />
        </>
      )}
      {price}
      {dcsUsed !== 0 && (
        <>
          <Separator />
          <CreditsUsed count={dcsUsed} fontSize={14} color={COLORS.White} />
        </>
      )}
    </Row>
  );
}

const Separator = () => (
  <Text fontSize={16} color={COLORS.White5}>
    |
  </Text>
);

interface CreditsProps {
  count: number;
  fontSize: number;
  color: string;
}

/** Shows how many discount credits are used for the fee. */
export function CreditsUsed({ count, fontSize, color }: CreditsProps) {
  const size = normalize(fontSize) * 1.1;
  return (
    <Row gap={normalize(3)}>
      <Text fontSize={fontSize} color={color}>{`Use ${count}`}</Text>
      <CreditIcon width={size} height={size} />
    </Row>
  );
}

const styles = StyleSheet.create({
  struck: { textDecorationLine: 'line-through' },
  above: { marginTop: normalize(6) },
});
