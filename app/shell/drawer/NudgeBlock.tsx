/*
 * Lays out a bordered gradient card with an optional picture on the left and a title, body text
 * and button stacked beside it. It keeps no state: the texts and the press handler come from the
 * parent, which also decides whether the card is shown at all.
 */
import type { PictureSource } from '@app/assets/images';
import { Button } from '@app/ui/Button';
import { GradientRow } from '@app/ui/frames';
import { Image } from '@app/ui/Image';
import { Column } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { COLORS, DEFAULT_LOBBY_THEME } from '@app/ui/theme';
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { StyleSheet } from 'react-native';

interface Props {
  title: string;
  body: string;
  buttonText: string;
  onClickButton: () => void;
  /**
   * Without a picture nothing is rendered in its place, and the flexible text column takes the
   * whole width of the row.
   */
  leftImageSrc?: PictureSource;
}

/**
 * Read once when the module loads, from the default theme, so the card keeps these colours
 * whatever the player's current theme is.
 */
const { nudgeBlockGradient } = DEFAULT_LOBBY_THEME.lobby.cash_game.default;

/** Card that asks the player to do something, with one button. */
export function NudgeBlock({ title, body, buttonText, onClickButton, leftImageSrc }: Props) {
  return (
    <GradientRow colors={nudgeBlockGradient} gap={normalize(12)} style={styles.card}>
      {leftImageSrc && <Image source={leftImageSrc} width={normalize(40)} height={normalize(40)} />}
      <Column gap={normalize(4)} gravity="flex-start" flex>
        <Text weight="semibold" fontSize={14}>
          {title}
        </Text>
        <Text color={COLORS.White7}>{body}</Text>
        <Button
          borderRadius={normalize(6)}
          height={normalize(32)}
          onPress={onClickButton}
          style={styles.button}
          text={buttonText}
        />
      </Column>
    </GradientRow>
  );
}

const styles = StyleSheet.create({
  card: {
    borderRadius: normalize(10),
    borderWidth: normalize(1),
    borderColor: PALETTE.line,
    padding: normalize(12),
  },
  button: { marginTop: normalize(4), paddingHorizontal: normalize(4) },
});
