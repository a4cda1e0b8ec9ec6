import type { PictureSource } from '@app/assets/images';
import { GradientRow } from '@app/ui/frames';
import { Image } from '@app/ui/Image';
import { Column } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { TouchableView } from '@app/ui/TouchableView';
import { DEFAULT_LOBBY_THEME } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';

interface Props {
  title: string;
  body: string;
  buttonText: string;
  onClickButton: () => void;
  leftImageSrc?: PictureSource;
}

const { nudgeBlockGradient } = DEFAULT_LOBBY_THEME.lobby.cash_game.default;
const { grad_green } = DEFAULT_LOBBY_THEME.lobby.buttons;

/** A card that asks for one thing. */
export function NudgeBlock({ title, body, buttonText, onClickButton, leftImageSrc }: Props) {
  return (
    <GradientRow colors={nudgeBlockGradient} gap={normalize(12)} style={styles.card}>
      {leftImageSrc && <Image source={leftImageSrc} width={normalize(40)} height={normalize(40)} />}
      <Column gap={normalize(4)} gravity="flex-start" flex>
        <Text weight="semibold" fontSize={14}>
          {title}
        </Text>
        <Text color="rgba(255, 255, 255, 0.7)">{body}</Text>
        <TouchableView onPress={onClickButton} accessibilityLabel={buttonText}>
          <LinearGradient colors={grad_green} style={styles.button}>
            <Text weight="semibold" numberOfLines={1}>
              {buttonText}
            </Text>
          </LinearGradient>
        </TouchableView>
      </Column>
    </GradientRow>
  );
}

const styles = StyleSheet.create({
  card: {
    borderRadius: normalize(10),
    borderWidth: normalize(1),
    borderColor: '#48306C',
    padding: normalize(12),
  },
  button: {
    height: normalize(32),
    marginTop: normalize(4),
    paddingHorizontal: normalize(12),
    borderRadius: normalize(6),
    alignItems: 'center',
    justifyContent: 'center',
  },
});
