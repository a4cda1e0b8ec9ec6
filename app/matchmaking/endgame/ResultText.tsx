/*
 * Turns the player's own result into a centred column of up to three texts. The wording is chosen
 * by resultMessage and resultNote from the result type; this component only decides which parts
 * appear.
 */
import { PrizeAmountWithType } from '@app/ui/PrizeAmountWithType';
import { Text } from '@app/ui/Text';
import { COLORS, DEFAULT_GAME_TABLE_THEME } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { StyleSheet, View } from 'react-native';
import type { OwnResult } from './ownResult';
import { resultMessage, resultNote } from './resultLook';

interface Props {
  selfResult: OwnResult;
  battleRewardType?: number;
  /** True if the battle had no entry fee. */
  isFree?: boolean;
}

/** Shows the prize, a message such as "Congratulations!", and a note if there is one. */
export function TextForCashFreeGames({ selfResult, battleRewardType, isFree }: Props) {
  // A missing prize counts as 0, and the amount is shown only above 0. A loss therefore starts
  // directly with the message.
  const { resultType, winAmount = 0 } = selfResult;
  // The note depends on the entry fee as well as on the result type, so isFree is passed on. An
  // empty or undefined note renders no line.
  const note = resultNote(resultType, isFree);
  return (
    <View style={styles.column}>
      {winAmount > 0 && (
        <PrizeAmountWithType
          prizePool={winAmount}
          battleRewardType={battleRewardType}
          fontSize={32}
          weight="bold"
          color={DEFAULT_GAME_TABLE_THEME.endGameScreen.modalText}
          fontStyle={styles.amount}
        />
      )}
      <Text fontSize={14} weight="medium" textAlign="center">
        {resultMessage(resultType)}
      </Text>
      {note && (
        <Text fontSize={12} color={COLORS.White5} textAlign="center">
          {note}
        </Text>
      )}
    </View>
  );
}

/**
 * The line height of 42 leaves room around the prize, which has a font size of 32.
 */
const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  amount: { lineHeight: normalize(42) },
});
