/*
 * Shows the entry fees of one league as a table, with an optional note below. `MetaSection` gets
 * the id and passes the data to the function inside it, which splits off the footnote and gives
 * the rest to `TableComponent` unchanged.
 */
import { lobbyImages } from '@app/assets/images';
import { Image } from '@app/ui/Image';
import { Row } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { rupeeSymbol } from '@platform/core/constants';
import { normalize } from '@platform/core/screen';
import { StyleSheet } from 'react-native';
import type { LeagueId } from '../leagues';
import { MetaSection } from './MetaSection';
import { TableComponent } from './TableComponent';

/**
 * Selects the column whose cells get the rupee sign, so it must follow if the columns change their
 * order.
 */
const FEE_COLUMN = 2;

/** Table of a league's entry fees and of the number of games per entry. */
export function EntryAndGames({ tournamentId }: { tournamentId: LeagueId }) {
  // The footnote is tested with a ternary because `&&` would leave an empty string as a child, and
  // React Native doesn't accept text outside a `Text`.
  return (
    <MetaSection tournamentId={tournamentId} flowName="EntryAndGames" source="ENTRY_AND_GAMES">
      {({ entryAndGames: { footnote, ...table } }) => (
        <>
          <TableComponent
            table={table}
            customDataProcessor={{
              // The fee is appended as it comes, without grouping or decimals: 1000 appears as the
              // sign followed by 1000.
              [FEE_COLUMN]: (fee) => (
                <Text weight="bold" fontSize={14} textAlign="right">
                  {rupeeSymbol + fee}
                </Text>
              ),
            }}
          />
          {footnote ? (
            <Row gap={normalize(4)} contentGravity="flex-start" style={styles.footnote}>
              <Image
                source={lobbyImages.mathcmakingTips}
                width={normalize(24)}
                height={normalize(24)}
              />
              <Text flex={1}>{footnote}</Text>
            </Row>
          ) : null}
        </>
      )}
    </MetaSection>
  );
}

const styles = StyleSheet.create({ footnote: { marginTop: normalize(12) } });
