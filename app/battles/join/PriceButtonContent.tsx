import { Button, type ButtonProps } from '@app/ui/Button';
import { CreditIcon } from '@app/ui/CreditIcon';
import { Row } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { normalize } from '@platform/core/screen';
import { battleCardStyles } from '../cards/battleCardStyles';

interface Props extends ButtonProps {
  label: string;
  fontSize: number;
  textColor: string;
  /** Discount credits that pay a part of the fee, or 0 to hide them. */
  credits: number;
  isDimmed: boolean;
}

/** The usual play button, which shows the price. */
export function PriceButtonContent({ label, credits, isDimmed, style, ...button }: Props) {
  const { fontSize, textColor } = button;
  const text = { fontSize, color: textColor, weight: 'semibold' } as const;
  return (
    <Button
      {...button}
      text={credits ? undefined : label}
      height={normalize(40)}
      borderRadius={normalize(6)}
      style={[battleCardStyles.playButton, isDimmed && { opacity: 0.5 }, style]}
    >
      <Row gap={normalize(4)} contentGravity="center">
        <Text {...text}>{label}</Text>
        <Text fontSize={Math.max(9, fontSize / 1.2)} color={textColor} style={{ opacity: 0.5 }}>
          |
        </Text>
        <Text {...text}>{`Use ${credits}`}</Text>
        <CreditIcon width={normalize(fontSize)} height={normalize(fontSize)} />
      </Row>
    </Button>
  );
}
