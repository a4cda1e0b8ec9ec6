/*
 * Draws the footer's frame through `TaggedView`, with a crowned banner as its tag while the player
 * is in the winning zone.
 */
import { Row } from '@app/ui/layout';
import { TaggedView } from '@app/ui/TaggedView';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import Svg, { Path } from 'react-native-svg';
import { Crown } from '../Crown';

/** Frame of the footer. Green and with a tag if the player's current rank wins a prize. */
export function TaggedGradient({ winningZone = false }: { winningZone?: boolean }) {
  // The tag's content is passed in both cases; `showTag` decides whether it is visible. Outside
  // the zone the outline is a translucent gold.
  return (
    <TaggedView
      tagOffset={normalize(10)}
      showTag={winningZone}
      outlineStartColor={winningZone ? '#0F7039' : '#F9C92199'}
      tagBgSvg={<GreenBanner />}
      tagText={
        <Row gap={normalize(4)}>
          <Crown color={COLORS.White} width={14} />
          <Text fontSize={11} weight="semibold">
            Winning zone
          </Text>
        </Row>
      }
    />
  );
}

/**
 * The `viewBox` has the same proportions as the drawn size, so the shape scales without
 * distortion. The path keeps about half a unit from the edges, so its stroke isn't cut off.
 */
function GreenBanner() {
  return (
    <Svg width={normalize(118)} height={normalize(20)} viewBox="0 0 118 20">
      <Path d="M10 .5H108L117.400 10L108 19.5H10L.6 10Z" fill={COLORS.Green4} stroke="#5FE08A" />
    </Svg>
  );
}
