/*
 * Lays out the bar at the top of the lobby: the profile picture that opens the menu, the title
 * with an optional player count below it, and a button on the right. The build decides which
 * button that is. The free build shows ClaimButton, which hides itself until there are credits,
 * and the other build shows AddCashButton if the caller asks for the wallet.
 */
import { lobbyImages } from '@app/assets/images';
import { IS_FREE_APP } from '@app/config/environment';
import { useAppSelector } from '@app/store/rootStore';
import { Image } from '@app/ui/Image';
import { Column, Row } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { AddCashButton } from '@platform/account/AddCashButton';
import { normalize } from '@platform/core/screen';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ClaimButton } from './ClaimButton';
import { OnlinePlayerCount } from './OnlinePlayerCount';

interface Props {
  title: string;
  /**
   * Has no effect in the free build, which doesn't show AddCashButton.
   */
  showWallet?: boolean;
  /**
   * Matters only in the free build. There, false keeps ClaimButton from appearing, but doesn't
   * remove one that is already shown.
   */
  showWithdraw?: boolean;
  /**
   * Also reduces the title's font from 20 to 14 and its line height from 26 to 18, to make room
   * for the second line.
   */
  showOnlinePlayerCount?: boolean;
  openDrawer: () => void;
}

export function LobbyHeader({
  title,
  showWallet = false,
  showWithdraw = true,
  showOnlinePlayerCount = false,
  openDrawer,
}: Props) {
  // The inset is added to both the height and the top padding, so it doesn't squeeze the content.
  // The height of 54 less the paddings of 10 and 8 leaves 36 for the row with any inset.
  const { top } = useSafeAreaInsets();
  const picture = useAppSelector((state) => state.profileStore.profileImage);
  return (
    <Row style={[styles.header, { height: top + normalize(54), paddingTop: top + normalize(10) }]}>
      <Row gap={normalize(14)} flex>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Open menu"
          hitSlop={normalize(8)}
          onPress={openDrawer}
        >
          <Image
            source={picture ? { uri: picture } : undefined}
            fallback={lobbyImages.fallbackProfileImage}
            width={normalize(30)}
            height={normalize(30)}
            borderRadius={normalize(15)}
          />
          <View style={styles.expand}>
            <Image
              source={lobbyImages.profileExpand}
              width={normalize(16)}
              height={normalize(16)}
            />
          </View>
        </Pressable>
        <Column flex>
          <Text
            fontSize={showOnlinePlayerCount ? 14 : 20}
            lineHeight={normalize(showOnlinePlayerCount ? 18 : 26)}
            weight="semibold"
            numberOfLines={1}
          >
            {title}
          </Text>
          {showOnlinePlayerCount && <OnlinePlayerCount />}
        </Column>
      </Row>
      {!IS_FREE_APP && showWallet && <AddCashButton isFirstVariant={false} />}
      {IS_FREE_APP && <ClaimButton showWithdraw={showWithdraw} />}
    </Row>
  );
}

/**
 * The negative offsets let the small icon stick out over the lower right corner of the picture.
 */
const styles = StyleSheet.create({
  header: {
    backgroundColor: COLORS.Purple3,
    paddingHorizontal: normalize(16),
    paddingBottom: normalize(8),
  },
  expand: { position: 'absolute', right: -normalize(6), bottom: -normalize(4) },
});
