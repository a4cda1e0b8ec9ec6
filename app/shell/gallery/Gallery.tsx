/*
 * Shows the component samples on tabbed pages, or the table page alone if that is requested. The
 * requested page decides the starting tab; afterwards the choice lives in local state. The dialog
 * hosts are mounted next to the pages, so dialogs that a page opens through the store have a place
 * to appear.
 */
import { TableDialogHost } from '@app/gametable/dialogs/TableDialogHost';
import { LobbyDialogHost } from '@app/ui/dialogs/LobbyDialogHost';
import { Text } from '@app/ui/Text';
import { DialogBackground } from '@device/dialogs/DialogBackground';
import { hideSplash } from '@device/screen/splash';
import { PALETTE } from '@device/views/palette';
import { PlatformDialogHost } from '@platform/ui/PlatformDialogHost';
import { DimmingSurface } from '@platform/ui/touchables';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Animations } from './Animations';
import { BattleCards } from './BattleCards';
import { Dialogs } from './Dialogs';
import { GameComponents } from './GameComponents';
import { KycComponents } from './KycComponents';
import { Offers } from './Offers';
import { OtherAppsComponents } from './OtherAppsComponents';
import { PlatformComponents } from './PlatformComponents';
import { requestedPage } from './requestedPage';
import { TablePage } from './TablePage';

/**
 * The single source of the tabs: the keys give the page names, the tab labels and their order. A
 * new page needs just an entry here.
 */
const PAGES = {
  platform: PlatformComponents,
  game: GameComponents,
  other: OtherAppsComponents,
  identity: KycComponents,
  battles: BattleCards,
  dialogs: Dialogs,
  offers: Offers,
  animations: Animations,
};
type PageName = keyof typeof PAGES;
/**
 * Object.keys is typed as string[], hence the cast back to the page names.
 */
const NAMES = Object.keys(PAGES) as PageName[];

/** Shows every component, dialog and animation in its states; only in development builds. */
export default function Gallery() {
  // The table page bypasses Pages, so it gets neither the tabs nor the dialog hosts below.
  return requestedPage() === 'table' ? <TablePage /> : <Pages />;
}

function Pages() {
  // The function form looks up the requested page only on the first render. An unknown or missing
  // name falls back to 'platform', so PAGES[name] is always defined.
  const [name, setName] = useState(
    () => NAMES.find((page) => page === requestedPage()) ?? 'platform',
  );
  // The empty list runs this once, after the first render, so the splash gives way to a page that
  // is already there.
  useEffect(hideSplash, []);
  // JSX treats a lower-case tag as a built-in element, so the component needs a capitalised
  // variable.
  const Page = PAGES[name];
  // The key on the ScrollView makes React build a new one for each tab. The new page therefore
  // starts at the top, and the old one doesn't leave its scroll position behind.
  return (
    <DialogBackground
      style={styles.screen}
      dialogs={
        <>
          <PlatformDialogHost />
          <LobbyDialogHost />
          <TableDialogHost />
        </>
      }
    >
      <View style={styles.tabs}>
        {NAMES.map((page) => (
          <DimmingSurface
            key={page}
            aria-selected={page === name}
            onPress={() => setName(page)}
            style={[styles.tab, page === name && styles.chosen]}
          >
            <Text fontSize={11}>{page}</Text>
          </DimmingSurface>
        ))}
      </View>
      <ScrollView key={name} contentContainerStyle={styles.page}>
        <Page />
      </ScrollView>
    </DialogBackground>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: PALETTE.background },
  tabs: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: 8 },
  tab: { flexGrow: 1, alignItems: 'center', padding: 8 },
  chosen: { borderBottomWidth: 2, borderColor: PALETTE.link },
  page: { padding: 16 },
});
