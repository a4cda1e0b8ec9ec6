/*
 * Shows the final notice as an icon above a fixed list of lines that fade in one after the other.
 * A line with a link becomes a pressable row, and the others are plain text. The dialog is
 * registered by name in the `Dialogs` interface and takes no data.
 */
import { lobbyImages } from '@app/assets/images';
import { mixpanelEvent } from '@app/config/analytics';
import { HOST_URL, SUPPORT_EMAIL } from '@app/config/environment';
import { ModalWindow } from '@device/dialogs/ModalWindow';
import { openLink } from '@device/links/links';
import { normalize } from '@platform/core/screen';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeInDown } from 'react-native-reanimated';
import { CustomReplaceText } from './CustomReplaceText';
import { MixpanelEvents } from './events';
import { Image } from './Image';
import { Row } from './layout';
import { TouchableView } from './TouchableView';
import { COLORS, DEFAULT_LOBBY_THEME } from './theme';

/**
 * Serves as both the length of a fade and the delay between lines, so each line starts when the
 * one before is done. The third starts at 1000 ms and ends at 1500 ms.
 */
const FADE_MS = 500;
const highlight = {
  color: 'rgb(148, 61, 242)',
  fontSize: normalize(13),
  fontWeight: 'bold',
  textAlign: 'center',
} as const;

/**
 * Only the displayed text loses its scheme; the link keeps the full `HOST_URL`, which is needed to
 * open it.
 */
const website = HOST_URL.replace(/^https?:\/\//, '');
/**
 * The text is also the React key of its row, so no two lines may be equal. Without a `link`, the
 * row is disabled and has the role of text, as for the support address. A rejected `openLink` is
 * ignored, and the notice stays as it is.
 */
const lines: { text: string; link?: string }[] = [
  { text: 'Operations on the Rara Tarvine App have been shut down.' },
  { text: `Visit [${website}] to read about the Terms and Conditions.`, link: HOST_URL },
  { text: `Please contact [${SUPPORT_EMAIL}] in case of any queries.` },
];

declare module '@platform/core/actions/dialog' {
  interface Dialogs {
    APP_SHUT_DOWN: undefined;
  }
}

/** Says that the company has ended the service. Covers the whole app and can't be closed. */
export default function AppShutDown() {
  // Runs once per mount. The arrow function hands the result of `mixpanelEvent` to React as the
  // cleanup, so that result must be undefined or a function.
  useEffect(() => mixpanelEvent(MixpanelEvents.MPF_APP_SHUT_DOWN), []);
  return (
    <ModalWindow>
      <View style={styles.screen}>
        <Image source={lobbyImages.appIcon} width={normalize(160)} height={normalize(160)} />
        {lines.map(({ text, link }, index) => (
          <Animated.View key={text} entering={FadeInDown.duration(FADE_MS).delay(index * FADE_MS)}>
            <TouchableView
              disabled={!link}
              accessibilityRole={link ? 'link' : 'text'}
              onPress={() => link && void openLink(link).catch(() => {})}
            >
              <Row gravity="flex-start" contentGravity="flex-start" gap={normalize(8)}>
                <Image
                  source={lobbyImages.dontAskActive}
                  width={normalize(8)}
                  height={normalize(8)}
                  tintColor={COLORS.White}
                  style={styles.bullet}
                />
                <CustomReplaceText replaceWithStyle={highlight}>{text}</CustomReplaceText>
              </Row>
            </TouchableView>
          </Animated.View>
        ))}
      </View>
    </ModalWindow>
  );
}

/**
 * The sizes are calculated once, when the module loads, and not again on later renders.
 */
const styles = StyleSheet.create({
  // Moves the bullet to the middle of the first line of text.
  bullet: { marginTop: normalize(5) },
  screen: {
    flex: 1,
    justifyContent: 'center',
    alignItems: 'center',
    gap: normalize(12),
    padding: normalize(16),
    backgroundColor: DEFAULT_LOBBY_THEME.lobby.main_lobby_background,
  },
});
