import { trackInBothServices } from '@app/config/analytics';
import { ErrorView } from '@app/ui/ErrorView';
import { PALETTE } from '@device/views/palette';
import type { ScreenProps } from '@platform/core/area';
import { SCREEN_WIDTH } from '@platform/core/screen';
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ScreenFooter } from '../footer/ScreenFooter';
import { loadLeagueDetails, useIsMissing } from '../leagues';
import { SectionType } from '../sections';
import { LeaderboardDetails } from './LeaderboardDetails';
import { LeaderboardHeader } from './LeaderboardHeader';
import { LeaderboardStandings } from './LeaderboardStandings';
import { PAGES, TabBar } from './TabBar';

/** Returns the page with this name, or Details, because links can contain any name. */
const pageOf = (name: unknown): SectionType =>
  PAGES.find((page) => page === name) ?? SectionType.Details;

/** Screen of one league with the pages Details and Leaderboard, and the join or play button. */
export default function LeaderBoardScreen({ route }: ScreenProps<'Leaderboard'>) {
  const { id, sectionType } = route.params ?? {};
  const [selected, setSelected] = useState(() => pageOf(sectionType));
  // A link can open another league while this screen is open. Only the selected page stays then.
  return <LeagueScreen key={String(id)} {...{ route, selected, setSelected }} />;
}

interface Props {
  route: ScreenProps<'Leaderboard'>['route'];
  selected: SectionType;
  setSelected: (page: SectionType) => void;
}

function LeagueScreen({ route, selected, setSelected }: Props) {
  const tournamentId = Number(route.params?.id);
  const pager = useRef<ScrollView>(null);
  const isMissing = useIsMissing(tournamentId);

  const offsetOf = (page: SectionType) => PAGES.indexOf(page) * SCREEN_WIDTH;
  const show = (page: SectionType, animated = true) =>
    pager.current?.scrollTo({ x: offsetOf(page), animated });

  // A link to this league has new parameters, even if they are equal to the previous ones. Loads the
  // details again, because the link may come from the message that the league has started.
  // biome-ignore lint/correctness/useExhaustiveDependencies(route.params): see above
  useEffect(() => loadLeagueDetails(tournamentId, 'DETAILS_SCREEN'), [tournamentId, route.params]);

  const lastX = useRef(0);
  const onScroll = (x: number) => {
    const distance = Math.abs(x - offsetOf(selected));
    const isApproaching = distance <= Math.abs(lastX.current - offsetOf(selected));
    lastX.current = x;
    // Right after a press on a tab, the previous page is still visible. Don't select it again.
    if (isApproaching) {
      return;
    }
    const index = Math.round(x / SCREEN_WIDTH);
    const page = PAGES[index];
    if (page && page !== selected) {
      trackInBothServices('LEADERBOARD_TAB_CLICK', { index });
      setSelected(page);
    }
  };

  if (isMissing) {
    return (
      <View style={styles.screen}>
        <LeaderboardHeader tournamentId={tournamentId} />
        <ErrorView
          message={'We can’t find this league.\nIt may be over, or out of reach right now.'}
          flowName="Leaderboard"
          retry={() => loadLeagueDetails(tournamentId, 'DETAILS_SCREEN')}
          containerStyles={styles.missing}
        />
        <ScreenFooter tournamentId={tournamentId} source="Leaderboard" />
      </View>
    );
  }
  return (
    <View style={styles.screen}>
      <LeaderboardHeader tournamentId={tournamentId} />
      <TabBar
        selected={selected}
        onSelect={(page) => {
          setSelected(page);
          show(page);
        }}
      />
      <ScrollView
        ref={pager}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.pages}
        onLayout={() => show(selected, false)}
        scrollEventThrottle={32}
        onScroll={({ nativeEvent }) => onScroll(nativeEvent.contentOffset.x)}
      >
        <View style={styles.page}>
          <LeaderboardDetails tournamentId={tournamentId} />
        </View>
        <View style={styles.page}>
          <LeaderboardStandings
            tournamentId={tournamentId}
            isShown={selected === SectionType.LeaderBoardStandings}
          />
        </View>
      </ScrollView>
      <ScreenFooter tournamentId={tournamentId} showTimer source="Leaderboard" />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: PALETTE.background },
  missing: { flex: 1, backgroundColor: 'transparent' },
  pages: { height: '100%' },
  // In browsers, `pagingEnabled` wraps each page in another view, which the page has to fill.
  page: { height: '100%', width: SCREEN_WIDTH },
});
