import { mixpanelEvent } from '@app/analytics';
import { MixpanelEvents } from '@app/analyticsEvents';
import { classicHowToPlayAsset, fastHowToPlayAsset, lobbyImages } from '@app/assets/images';
import { ROUTE_NAMES } from '@app/config/routes';
import { LOBBY } from '@app/config/texts';
import { gameLobbyVariables } from '@app/lobby/gameLobbyVariables';
import { reportSearch } from '@app/lobby/join/startSearch';
import { resetToScreen } from '@app/shell/navigation/actions';
import { Button } from '@app/ui/Button';
import { Image } from '@app/ui/Image';
import { Text } from '@app/ui/Text';
import { TouchableView } from '@app/ui/TouchableView';
import { COLORS, DEFAULT_LOBBY_THEME } from '@app/ui/theme';
import { FULLSCREEN_HEIGHT, normalize } from '@platform/core/screen';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CustomTab } from './CustomTab';
import { HowToPlayView } from './HowToPlayView';
import { ModalContainer } from './ModalContainer';
import type { LobbyDialogProps } from './register';

const TABS = [
  { title: 'Fast', pages: Object.values(fastHowToPlayAsset) },
  { title: 'Classic', pages: Object.values(classicHowToPlayAsset) },
] as const;

const DIALOG_CLOSES = 100;

interface Info {
  /** Opened on the way to a search: leaving the rules starts it. */
  fromSearch: boolean;
  battleId?: number;
  gameID?: number;
  isContest?: boolean;
  [detail: string]: unknown;
}

export function HowToPlay({ onClose, info }: LobbyDialogProps<Info>) {
  const [selected, setSelected] = useState(0);
  const hasStarted = useRef(false);
  const { fromSearch } = info;

  const start = () => {
    if (!hasStarted.current) {
      hasStarted.current = true;
      startSearch(info, onClose);
    }
  };
  const close = () => {
    mixpanelEvent(MixpanelEvents.HOW_TO_PLAY_CROSS);
    if (fromSearch) {
      start();
    } else {
      onClose();
    }
  };

  return (
    <ModalContainer containerStyle={styles.panel}>
      <CustomTab
        tabTitles={TABS}
        selectedTabIndex={selected}
        TabItem={TabPill}
        containerStyle={styles.tabs}
        onTabSelected={setSelected}
      />
      <HowToPlayView
        key={selected}
        pages={TABS[selected]?.pages ?? TABS[0].pages}
        fromSearch={fromSearch}
      />
      {fromSearch && (
        <Button
          text={LOBBY.startSearch}
          fontSize={14}
          height={normalize(48)}
          style={styles.start}
          onPress={start}
        />
      )}
      <TouchableView accessibilityLabel="Close" onPress={close} style={styles.close}>
        <Image source={lobbyImages.close} width={normalize(38)} height={normalize(38)} />
      </TouchableView>
    </ModalContainer>
  );
}

function startSearch(
  { fromSearch: _, battleId, gameID, isContest = false, entryValue, ...details }: Info,
  onClose: () => void,
): void {
  gameLobbyVariables.dontShowVariableSet();
  reportSearch(
    { battleId, entryFee: entryValue, ...details },
    { fromPage: 'How to play', gameID, isContest },
  );
  onClose();
  setTimeout(() => resetToScreen(ROUTE_NAMES.GameSearch, { battleId }), DIALOG_CLOSES);
}

interface TabPillProps {
  item: { title: string };
  selectedIndex: number;
  index: number;
}

function TabPill({ item, selectedIndex, index }: TabPillProps) {
  const isSelected = selectedIndex === index;
  return (
    <View style={[styles.pill, isSelected && styles.selectedPill]}>
      <Text fontSize={16} weight="medium" color={isSelected ? COLORS.White : COLORS.Black}>
        {item.title}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    height: FULLSCREEN_HEIGHT,
    paddingTop: normalize(16),
    paddingBottom: normalize(24),
    borderTopLeftRadius: 0,
    borderTopRightRadius: 0,
    backgroundColor: DEFAULT_LOBBY_THEME.lobby.match_making.background,
  },
  tabs: { flexDirection: 'row', marginLeft: normalize(20), marginBottom: normalize(16) },
  pill: {
    width: normalize(90),
    height: normalize(36),
    marginLeft: normalize(10),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: normalize(20),
    backgroundColor: COLORS.White,
  },
  selectedPill: { backgroundColor: '#43127D' },
  start: { marginHorizontal: normalize(32) },
  close: { position: 'absolute', top: normalize(14), right: normalize(17) },
});
