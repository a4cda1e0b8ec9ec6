/*
 * Draws one button per offered battle and hands a press to `joinUpsell`, together with the checks
 * that `withJoinHoc` injects. The id of the battle being checked is the one piece of state: it
 * locks the whole row and picks the button that shows a spinner. `buttonLook` decides which of two
 * button components fits the type of a tile and which label colour goes with it.
 */
import { getVariantImage } from '@app/battles/cards/cardAppearance';
import { type JoinControlProps, withJoinHoc } from '@app/battles/join/withJoinHoc';
import type { UpsellButtonsProps } from '@app/battles/upsellButtons';
import type { BattleTile } from '@app/protocol/lobby/httpSchema';
import { useAppSelector } from '@app/store/rootStore';
import { BouncyButton } from '@app/ui/BouncyButton';
import { Button } from '@app/ui/Button';
import type { ButtonType } from '@app/ui/buttonColors';
import { Image } from '@app/ui/Image';
import { Row } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { normalize } from '@platform/core/screen';
import { useState } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { getFontColor, isBouncyButton } from './buttonLook';
import { joinUpsell } from './joinUpsell';

/** Buttons for battles to play next. A press runs the usual checks and joins the battle. */
export default withJoinHoc(function BottomButtons({
  upsellTemplateList = [],
  showGameImage = false,
  containerStyle,
  upsellButtonStyle,
  imageStyle,
  runChecksBeforeJoin,
  ...press
}: UpsellButtonsProps & JoinControlProps) {
  /** Id of the battle whose join is being checked. */
  const [pressed, setPressed] = useState<number>();
  // Both hooks have to stay above the early return below, since React needs the same hooks in the
  // same order on each render.
  const isInternalUser = useAppSelector(({ authStore }) => authStore.isInternalUser);
  if (isInternalUser || upsellTemplateList.length === 0) {
    return null;
  }
  // Shared by both kinds of button, so that icon and label look alike in either.
  const contentOf = ({ gameID, upsellText, upsellType }: BattleTile) => (
    <Row gap={normalize(8)} contentGravity="center">
      {showGameImage && (
        <Image
          source={getVariantImage(gameID)}
          width={normalize(24)}
          height={normalize(24)}
          style={imageStyle}
        />
      )}
      <Text fontSize={16} weight={600} color={getFontColor(upsellType)}>
        {upsellText}
      </Text>
    </Row>
  );
  return (
    <View style={containerStyle}>
      {upsellTemplateList.map((tile, index) => {
        // An empty type falls back to green as well, which `??` would not do.
        const type = tile.upsellType || 'GREEN';
        const color = getFontColor(type);
        const isPressed = tile.battleID === pressed;
        // Disabled depends on whether there is a pressed battle at all, not on which one. With
        // offers 5002 and 5003, a press on 5002 locks both, and the spinner shows on 5002 alone;
        // this prevents two joins at once.
        const common = {
          disabled: pressed !== undefined,
          accessibilityLabel: tile.upsellText,
          style: upsellButtonStyle,
          onPress: () =>
            joinUpsell({
              ...press,
              tile,
              index,
              runChecksBeforeJoin,
              // When the checks report that loading is over, the id is cleared and the whole row
              // can be pressed again.
              setIsLoading: (isLoading) => setPressed(isLoading ? tile.battleID : undefined),
            }),
        };
        // `BouncyButton` is given the spinner as its content here, while `Button` gets `isLoading`
        // and the spinner's colour as props. Types that `isBouncyButton` rejects reach `Button`
        // through an unchecked cast.
        return isBouncyButton(type) ? (
          <BouncyButton key={tile.battleID} {...common} aria-busy={isPressed} buttonType={type}>
            {isPressed ? <ActivityIndicator color={color} /> : contentOf(tile)}
          </BouncyButton>
        ) : (
          <Button
            key={tile.battleID}
            {...common}
            type={type as ButtonType}
            isLoading={isPressed}
            loaderColor={color}
          >
            {contentOf(tile)}
          </Button>
        );
      })}
    </View>
  );
});
