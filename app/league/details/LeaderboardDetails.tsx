/*
 * Stacks the league's card, a row of three tabs and the content of the selected tab in one
 * scrolling page. The selection is local state: a press on a tab goes through `select`, which
 * reports it and then stores it, and the next render changes both the look of the tabs and the
 * content below. The card, the prizes and the entries get just the league's id and look up their
 * data themselves.
 */
import { lobbyImages } from '@app/assets/images';
import { trackInBothServices } from '@app/config/analytics';
import { ROUTE_NAMES } from '@app/config/routes';
import { Image } from '@app/ui/Image';
import { Row } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { TouchableView } from '@app/ui/TouchableView';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RulesAndTerms } from '../guide/RulesAndTerms';
import { ScrollContainer } from '../guide/ScrollContainer';
import type { LeagueId } from '../leagues';
import { EntryAndGames } from './EntryAndGames';
import { PrizeStructure } from './PrizeStructure';
import { TournamentCard } from './TournamentCard';

/**
 * These texts are at once the labels, the React keys, the accessibility labels and the values sent
 * to the analytics. `as const` makes them a union type, so the compiler rejects a comparison with
 * a text that isn't in the list.
 */
const SECTIONS = ['Prizes', 'Entry & Games', 'Rules & Terms'] as const;
type Section = (typeof SECTIONS)[number];

/** The league's card, with tabs for prizes, entries and rules below. */
export function LeaderboardDetails({ tournamentId }: { tournamentId: LeagueId }) {
  // Lives as long as this component. The screen remounts its pages for another league, which then
  // starts at Prizes again.
  const [selected, setSelected] = useState<Section>('Prizes');

  // Has no check for the current section, so a second press on the selected tab is reported too.
  const select = (sectionType: Section) => {
    trackInBothServices('LEADERBOARD_DETAILS_TAB_CLICK', { sectionType });
    setSelected(sectionType);
  };
  // Only the selected section is mounted. Changing the tab discards the state of the section
  // before it.
  return (
    <ScrollContainer contentContainerStyle={styles.content}>
      <View style={styles.card}>
        <TournamentCard tournamentId={tournamentId} cardClickDisabled source="Details" />
      </View>
      <Row style={styles.sections}>
        {SECTIONS.map((section) => (
          <SectionTab
            key={section}
            section={section}
            isSelected={section === selected}
            onPress={() => select(section)}
          />
        ))}
      </Row>
      {selected === 'Prizes' && <PrizeStructure tournamentId={tournamentId} />}
      {selected === 'Entry & Games' && <EntryAndGames tournamentId={tournamentId} />}
      {selected === 'Rules & Terms' && (
        <View style={styles.rules}>
          <RulesAndTerms screen={ROUTE_NAMES.Leaderboard} />
        </View>
      )}
    </ScrollContainer>
  );
}

interface TabProps {
  section: Section;
  isSelected: boolean;
  onPress: () => void;
}

function SectionTab({ section, isSelected, onPress }: TabProps) {
  // Shared by the label and the help icon, so that both are dimmed together.
  const color = isSelected ? COLORS.White : COLORS.White5;
  return (
    <TouchableView
      accessibilityRole="tab"
      accessibilityLabel={section}
      aria-selected={isSelected}
      onPress={onPress}
      style={[styles.tab, isSelected && styles.selected]}
    >
      <Row gap={normalize(4)}>
        <Text
          weight={isSelected ? 'semibold' : 'regular'}
          fontSize={isSelected ? 16 : 14}
          letterSpacing={isSelected ? 0.4 : 0}
          color={color}
        >
          {section}
        </Text>
        {section === 'Rules & Terms' && (
          <Image
            source={lobbyImages.help}
            tintColor={color}
            width={normalize(14)}
            height={normalize(14)}
          />
        )}
      </Row>
    </TouchableView>
  );
}

/**
 * A tab that isn't selected has a transparent border of the same width. Without it, the label
 * would move when the tab is selected.
 */
const styles = StyleSheet.create({
  // Leaves space for the screen's footer, which covers the end of the page.
  content: { paddingHorizontal: normalize(16), paddingBottom: normalize(196) },
  card: { marginTop: normalize(18), marginBottom: normalize(24) },
  sections: {
    height: normalize(41),
    borderBottomWidth: 1,
    borderColor: COLORS.White2,
  },
  tab: {
    height: normalize(41),
    justifyContent: 'center',
    borderBottomWidth: normalize(2),
    borderColor: 'transparent',
  },
  selected: { borderColor: COLORS.White },
  rules: { marginTop: normalize(16) },
});
