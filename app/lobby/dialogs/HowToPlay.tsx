/*
 * Shows the rules of the fast and the classic game in two tabs and, if opened on the way to a
 * search, starts that search. The start button and the cross share one guarded press: the fee is
 * checked, and only if it passes does `startSearch` track the start, open the search screen and
 * close the dialog. If the check fails, the dialog stays open and the cross becomes a plain close
 * button.
 */
import { classicHowToPlayAsset, fastHowToPlayAsset, lobbyImages } from '@app/assets/images';
import { createFeeCheck } from '@app/battles/join/feeCheck';
import { createWaitingCheck } from '@app/battles/join/latestPress';
import { mixpanelEvent } from '@app/config/analytics';
import { ROUTE_NAMES } from '@app/config/routes';
import { LOBBY } from '@app/config/texts';
import { resetToScreen } from '@app/navigation/actions';
import { trackSearchStart } from '@app/server/searchTracking';
import type { LobbyDialogProps } from '@app/store/dialogs';
import { storedMemory } from '@app/store/playerMemory';
import { Button } from '@app/ui/Button';
import { CustomTab } from '@app/ui/dialogs/CustomTab';
import { ModalContainer } from '@app/ui/dialogs/ModalContainer';
import { useAsyncPress } from '@app/ui/dialogs/useAsyncPress';
import { Image } from '@app/ui/Image';
import { Text } from '@app/ui/Text';
import { TouchableView } from '@app/ui/TouchableView';
import { COLORS, DEFAULT_LOBBY_THEME } from '@app/ui/theme';
import { PALETTE } from '@device/views/palette';
import { FULLSCREEN_HEIGHT, normalize } from '@platform/core/screen';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { HowToPlayInfo } from '../area';
import { MixpanelEvents } from '../events';
import { type Caption, HowToPlayView } from './HowToPlayView';

/**
 * Both tabs share these texts, and only the word for the length differs: `'short'` gives the title
 * "A short game". The order has to match the images, because `HowToPlayView` pairs the two by
 * index.
 */
const captions = (length: string): readonly Caption[] => [
  {
    title: 'Every step is a point',
    text: 'Roll the dice and choose a pawn. It moves as many cells as the dice shows.',
  },
  { title: `A ${length} game`, text: 'When the time is up, whoever has the most points wins.' },
  {
    title: 'Send them back',
    text: 'Land on an opponent’s pawn: it loses its points, and you play again.',
  },
  {
    title: 'Stay safe',
    text: 'Nobody is caught on a shield, on a start cell or beside a pawn of the same colour.',
  },
  {
    title: 'Bring them home',
    text: 'A pawn that gets home wins you another turn, and so does a six.',
  },
];

/**
 * `Object.values` follows the property order of the asset objects, so that order decides which
 * caption an image gets.
 */
const TABS = [
  { title: 'Fast', pages: Object.values(fastHowToPlayAsset), captions: captions('short') },
  { title: 'Classic', pages: Object.values(classicHowToPlayAsset), captions: captions('long') },
] as const;

/** Delay before the search screen opens, so that the player sees the button react. */
const PRESS_FEEDBACK_MS = 100;

export default function HowToPlay({ onClose, info }: LobbyDialogProps<'CASH_GAME_HOW_TO_PLAY'>) {
  const [selected, setSelected] = useState(0);
  // A ref instead of state, so that a second press sees the change at once, without waiting for a
  // render. It stays true during the delay in `startSearch`, when the dialog is still open.
  const hasStarted = useRef(false);
  const { fromSearch } = info;
  // The initializer runs once per mount, so every press asks the same check instead of one created
  // by a later render.
  const [checkFee] = useState(() => createFeeCheck(info.battleId ?? ''));
  const { top } = useSafeAreaInsets();

  /** True after the fee has changed. Then only "Start Searching" accepts it, and the cross closes the dialog. */
  const [mustAccept, setMustAccept] = useState(false);
  const [isStarting, start] = useAsyncPress(info, async () => {
    if (hasStarted.current) {
      return;
    }
    // The fee may have changed in the meantime, and the player may have spent some of the credits.
    if (await checkFee()) {
      // Set only after the check has passed. If it were set earlier, a failed check would block
      // the next press too.
      hasStarted.current = true;
      startSearch(info, onClose);
    } else {
      // `hasStarted` is still false here, so the start button can be pressed again and runs the
      // check again.
      setMustAccept(true);
    }
  });
  // While a check is running the cross does not start a second one; a press then closes the
  // dialog. The accessibility label uses the same value, so it says what the press will do.
  const crossStarts = fromSearch && !isStarting && !mustAccept;
  const close = () => {
    mixpanelEvent(MixpanelEvents.HOW_TO_PLAY_CROSS);
    if (crossStarts) {
      start();
    } else {
      onClose();
    }
  };

  // The `key` mounts a new view for each tab, so the other game begins at its first page, with the
  // automatic turning reset. `TABS[0]` covers an index without a tab.
  return (
    <ModalContainer containerStyle={[styles.panel, { paddingTop: top + normalize(16) }]}>
      <CustomTab
        tabTitles={TABS}
        selectedTabIndex={selected}
        TabItem={TabPill}
        containerStyle={styles.tabs}
        onTabSelected={setSelected}
      />
      <HowToPlayView key={selected} {...(TABS[selected] ?? TABS[0])} fromSearch={fromSearch} />
      {fromSearch && (
        <Button
          text={LOBBY.startSearch}
          isLoading={isStarting}
          fontSize={14}
          height={normalize(48)}
          style={styles.start}
          onPress={start}
        />
      )}
      <TouchableView
        accessibilityLabel={crossStarts ? 'Close and start searching' : 'Close'}
        onPress={close}
        style={[styles.close, { top: top + normalize(14) }]}
      >
        <Image source={lobbyImages.close} width={normalize(38)} height={normalize(38)} />
      </TouchableView>
    </ModalContainer>
  );
}

/**
 * Takes `fromSearch` out of the info, so that it does not reach the tracking with the other
 * `details`, and passes `entryValue` on under the name `entryFee`.
 */
function startSearch(
  { fromSearch: _, battleId, gameID, isContest = false, entryValue, ...details }: HowToPlayInfo,
  onClose: () => void,
): void {
  storedMemory.dontShowVariableSet();
  trackSearchStart(
    { battleId, entryFee: entryValue, ...details },
    { fromPage: 'How to play', gameID, isContest },
  );
  // Created when the delay begins and asked when it ends. If the answer is no by then, the search
  // screen does not open, but the dialog still closes.
  const isWaiting = createWaitingCheck();
  setTimeout(() => {
    // Open the search before closing the dialog. Otherwise the lobby would be visible in between.
    if (isWaiting()) {
      resetToScreen(ROUTE_NAMES.GameSearch, { battleId });
    }
    onClose();
  }, PRESS_FEEDBACK_MS);
}

interface TabPillProps {
  item: { title: string };
  selectedIndex: number;
  index: number;
}

/**
 * Passed to `CustomTab` as its `TabItem`. It keeps no state: a pill is selected if its own index
 * equals the selected one.
 */
function TabPill({ item, selectedIndex, index }: TabPillProps) {
  const isSelected = selectedIndex === index;
  return (
    <View style={[styles.pill, isSelected && styles.selectedPill]}>
      <Text fontSize={16} weight="medium" color={isSelected ? COLORS.White : COLORS.White7}>
        {item.title}
      </Text>
    </View>
  );
}

/**
 * The panel covers the whole height, so its top corners and top border are set to 0. The space for
 * the safe area is added in the component, because the inset is known only from the hook.
 */
const styles = StyleSheet.create({
  panel: {
    height: FULLSCREEN_HEIGHT,
    paddingBottom: normalize(24),
    borderTopLeftRadius: 0,
    borderTopRightRadius: 0,
    borderTopWidth: 0,
    backgroundColor: DEFAULT_LOBBY_THEME.lobby.match_making.background,
  },
  tabs: {
    flexDirection: 'row',
    alignSelf: 'flex-start',
    marginLeft: normalize(32),
    borderRadius: normalize(20),
    borderWidth: 1,
    borderColor: '#6D4BAE',
    backgroundColor: '#1E1037',
  },
  pill: {
    width: normalize(96),
    height: normalize(36),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: normalize(20),
  },
  selectedPill: { borderWidth: 2, borderColor: COLORS.Yellow2, backgroundColor: PALETTE.brand },
  start: { marginHorizontal: normalize(32) },
  close: { position: 'absolute', right: normalize(17) },
});
