/*
 * Shows the withdrawable balance on a card styled like those of the battles, with a button that
 * opens the withdrawal screen. Visibility is local state: a press hides the card for as long as it
 * stays mounted, and a new mount shows it again. Analytics get one event when the card appears and
 * another when it is pressed.
 */
import { lobbyImages } from '@app/assets/images';
import { battleCardStyles } from '@app/battles/cards/battleCardStyles';
import { getCardAppearance } from '@app/battles/cards/cardAppearance';
import { mixpanelEvent } from '@app/config/analytics';
import { navigate } from '@app/navigation/actions';
import { BATTLE_TYPE } from '@app/protocol/lobby/vocabulary';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { Button } from '@app/ui/Button';
import { GradientRow } from '@app/ui/frames';
import { Image } from '@app/ui/Image';
import { Column } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { rupeeSymbol } from '@platform/core/constants';
import { countNewScreen } from '@platform/core/dialogQueue';
import { PlatformRoutes } from '@platform/core/routes';
import { normalize } from '@platform/core/screen';
import { roundTo2 } from '@platform/core/utils/format';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { MixpanelEvents } from '../events';

interface Props {
  /**
   * Displayed after rounding by roundTo2, with the rupee sign in front. The card doesn't check for
   * zero, so the parent decides whether there is something to withdraw.
   */
  withdrawableBalance: number;
  onPressCallback: () => void;
}

/** Offers to withdraw the player's first winnings. Disappears when the button is pressed. */
export function FirstWithdrawal({ withdrawableBalance, onPressCallback }: Props) {
  const [isVisible, setVisible] = useState(true);
  // Runs again when the card is hidden, and the condition keeps that from counting as another
  // display.
  useEffect(() => {
    if (isVisible) {
      mixpanelEvent(MixpanelEvents.FIRST_WITHDRAWAL_SHOWN);
    }
  }, [isVisible]);
  // Has to stay below the hooks, because React needs the same hooks in every render, including the
  // one that hides the card.
  if (!isVisible) {
    return null;
  }
  const withdraw = () => {
    setVisible(false);
    // The next card moves to this place, and a second tap would start its battle.
    countNewScreen();
    // Tells the parent before the navigation starts, so that it can still react while this screen
    // is in front.
    onPressCallback();
    navigate(PlatformRoutes.WITHDRAW_CASH);
    // The battle id is read at the time of the press, from the variables of the table.
    mixpanelEvent(MixpanelEvents.FIRST_WITHDRAWAL_CLICKED, {
      battleId: gameTableVariables.BattleId,
    });
  };
  return (
    <View style={[battleCardStyles.card, styles.card]}>
      <GradientRow
        colors={getCardAppearance(BATTLE_TYPE.BATTLE).topRow}
        style={battleCardStyles.topRow}
      >
        <Text fontSize={11} weight="medium" color={COLORS.Night100}>
          Withdraw your winnings
        </Text>
      </GradientRow>
      <View style={battleCardStyles.body}>
        <Image source={lobbyImages.withdrawFilled} width={normalize(40)} height={normalize(40)} />
        <Column flex paddingHorizontal={normalize(12)}>
          <Text fontSize={11} color={COLORS.Night60}>
            Withdrawable winnings
          </Text>
          <Text fontSize={18} weight="bold" color={COLORS.Night100}>
            {rupeeSymbol + roundTo2(withdrawableBalance)}
          </Text>
        </Column>
        <Button
          text="Withdraw"
          fontSize={14}
          height={normalize(40)}
          borderRadius={normalize(6)}
          onPress={withdraw}
          style={battleCardStyles.playButton}
        />
      </View>
    </View>
  );
}

/**
 * Adds only the side margin. It comes after the shared card style in the array, so it wins where
 * both set the same property.
 */
const styles = StyleSheet.create({ card: { marginHorizontal: normalize(16) } });
