/*
 * Draws the strip at the bottom of the contest search and chooses its content from the game search
 * in the store. The status decides first; while searching and after a match, it also matters
 * whether the contest is a pooling one. The countdowns and analytics are left to the two footers
 * rendered from here.
 */
import { lobbyImages } from '@app/assets/images';
import {
  BATTLE_TYPE,
  CONTEST_TYPE,
  SEARCH_STATUS,
  type SearchStatus,
} from '@app/protocol/lobby/vocabulary';
import { useAppSelector } from '@app/store/rootStore';
import type { GameSearchStatus } from '@app/store/slices/gameSearch';
import { Image } from '@app/ui/Image';
import { Text } from '@app/ui/Text';
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { CommonSearchFooter } from './CommonSearchFooter';
import { PoolingContestSearchFooter } from './PoolingContestSearchFooter';

const title = { fontSize: 16, weight: 'semibold', textAlign: 'center' } as const;

/** Shows the state of the search for a contest or a league game. */
export function ContestFooterView() {
  const { status, gameState } = useAppSelector(({ gameSearch }) => gameSearch);
  // The appended "00" is a hexadecimal alpha of zero, so `PALETTE.background` has to be a
  // six-digit hex colour. The strip is transparent at its top and opaque from 40% of its height
  // downwards.
  return (
    <LinearGradient
      colors={[`${PALETTE.background}00`, PALETTE.background, PALETTE.background]}
      locations={[0, 0.4, 1]}
      style={styles.strip}
    >
      <Content status={status} search={gameState} />
    </LinearGradient>
  );
}

interface Props {
  /**
   * "NONE" matches no case in `Content`, so the strip then stays empty.
   */
  status: SearchStatus | 'NONE';
  search: GameSearchStatus;
}

function Content({ status, search }: Props) {
  const { contestDetails, battleType, endTs } = search;
  // A contest whose details or type are missing counts as pooling, so its footer can appear before
  // the details are there. Other battle types are not pooling, whatever their details contain.
  const isPooling =
    battleType === BATTLE_TYPE.CONTEST &&
    (contestDetails?.type ?? CONTEST_TYPE.POOLING) === CONTEST_TYPE.POOLING;
  switch (status) {
    case SEARCH_STATUS.IDLE:
      return <Text {...title}>Loading ...</Text>;
    case SEARCH_STATUS.SEARCHING:
      return isPooling ? (
        <PoolingContestSearchFooter contestDetails={contestDetails} />
      ) : (
        <CommonSearchFooter endTs={Number(endTs)} />
      );
    // Resuming a game gives the same message as a new match.
    case SEARCH_STATUS.MATCH_FOUND:
    case SEARCH_STATUS.RESUME_GAME:
      return isPooling ? (
        <Text {...title} role="status">
          Match found loading the game...
        </Text>
      ) : (
        <>
          <Image source={lobbyImages.sortSelected} width={normalize(28)} height={normalize(28)} />
          <Text {...title} role="status" style={styles.found}>
            {'Congratulations!\nMatch found'}
          </Text>
        </>
      );
    default:
      return null;
  }
}

const styles = StyleSheet.create({
  strip: {
    position: 'absolute',
    bottom: normalize(16),
    width: '100%',
    height: normalize(140),
    alignItems: 'center',
    justifyContent: 'center',
  },
  found: { marginTop: normalize(8) },
});
