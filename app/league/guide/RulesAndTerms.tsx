import { trackInBothServices } from '@app/config/analytics';
import type { LeagueConfig } from '@app/config/defaults/leagueConfig';
import { ROUTE_NAMES } from '@app/config/routes';
import { ConfigUtils } from '@app/store/ConfigUtils';
import { CustomReplaceText } from '@app/ui/CustomReplaceText';
import { Row } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { StyleSheet, View } from 'react-native';
import { Accordion } from './Accordion';
import { useScrollContainerContext } from './ScrollContainer';
import { VideoTiles } from './VideoTiles';

type Terms = LeagueConfig['rulesAndTerms'][number]['terms'];

/** Distance between an opened section and the top of the scroll view, by screen. */
const DISTANCE_FROM_TOP = { guide: 32, league: 12 };

/** Videos and rules about leagues, for use in a `ScrollContainer`. `screen` is the route. */
export function RulesAndTerms({ screen }: { screen: string }) {
  const { scrollToView } = useScrollContainerContext();
  const { rulesAndTerms } = ConfigUtils.getLeaderboardConfig();
  if (!rulesAndTerms) {
    return null;
  }
  const isGuide = screen === ROUTE_NAMES.LeaderboardHowToPlay;
  const distance = normalize(
    isGuide ? DISTANCE_FROM_TOP.guide : DISTANCE_FROM_TOP.league,
    'height',
  );
  return (
    <View style={styles.block}>
      <VideoTiles isWide={isGuide} />
      {isGuide && (
        <Text fontSize={16} weight="semibold">
          Rules & Terms:
        </Text>
      )}
      <Accordion
        sections={rulesAndTerms.map(({ sectionHeading, terms }) => ({
          title: sectionHeading,
          content: <SubSections terms={terms} />,
        }))}
        onOpened={(sectionIndex, section) => {
          scrollToView(section, distance);
          trackInBothServices('RULES_AND_TERMS_SECTION_CLICK', { sectionIndex });
        }}
      />
    </View>
  );
}

function SubSections({ terms }: { terms: Terms }) {
  return (
    <View style={styles.groups}>
      {terms.map((group, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the rules never change their order.
        <View key={index} style={styles.group}>
          {group.map(({ type, content }) =>
            type === 'BULLET' ? (
              <Row key={content} gravity="flex-start" gap={normalize(8)}>
                <Text color={COLORS.White5} lineHeight={normalize(18)}>
                  •
                </Text>
                <View style={styles.term}>
                  <Term>{content}</Term>
                </View>
              </Row>
            ) : (
              <Term key={content}>{content}</Term>
            ),
          )}
        </View>
      ))}
    </View>
  );
}

const Term = ({ children }: { children: string }) => (
  <CustomReplaceText parentStyle={styles.text} replaceWithStyle={styles.emphasis}>
    {children}
  </CustomReplaceText>
);

const styles = StyleSheet.create({
  block: { width: '100%', gap: normalize(16) },
  groups: { gap: normalize(16) },
  group: { gap: normalize(8) },
  term: { flex: 1 },
  text: {
    fontSize: normalize(12),
    lineHeight: normalize(18),
    fontWeight: '400',
    color: COLORS.White5,
  },
  emphasis: { fontWeight: '700', color: COLORS.White },
});
