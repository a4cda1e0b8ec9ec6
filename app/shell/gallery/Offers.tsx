/*
 * Shows game cards in a table of variants, then one rakeback mission at two stages of progress.
 * Both parts map plain data to samples, so a new state needs just a new entry in the data.
 */
import { RakebackMissionCard } from '@platform/missions/dashboard/RakebackMissionCard';
import type { MissionItem } from '@platform/missions/missionsApi';
import { MISSION_STATUS } from '@platform/missions/vocabulary';
import { GameCard } from '@platform/promotions/banners/GameCard';
import { platformImages } from '@platform/ui/images';
import type { ComponentProps } from 'react';
import { Heading, Sample } from './Sample';

const picture = '/app/strip/how-to-win.webp';
const badge = { text: 'New', backgroundColor: '#F8D149', textColor: '#4F2700' };

/** Variants of `GameCard` that no screen of the app uses. */
const CARDS: Record<string, Partial<ComponentProps<typeof GameCard>>> = {
  'Without a picture': {},
  'With a badge': { image: picture, badge },
  'With texts and a button': {
    image: picture,
    isSquare: true,
    color: '#170C29',
    title: 'How to win',
    info: 'Three hints',
    icon: platformImages.time,
    isWithPlayButton: true,
  },
  'Title below, shortened': { image: picture, title: 'How to win more', isTitleAtBottom: true },
  'Title instead of the picture': {
    lowEndDeviceMode: true,
    title: 'How to win',
    le_BGColor: '#372454',
    le_TextColor: '#F8D149',
  },
  'The better picture has failed': { image: picture, respImage: '/no-such-picture.webp' },
};

/**
 * `comPtg` and `rtext` both state the progress, and nothing derives one from the other, so change
 * them together. `expiry` is the time of import, not of rendering.
 */
const rakeback: MissionItem = {
  id: '1',
  missionId: '1',
  mName: 'Silver',
  desc: 'Get back 20 #dc#',
  cType: 3,
  comPtg: 60,
  rtext: '60 of 100 points',
  btnTxt: 'Play',
  expiry: Date.now(),
  imgScr: '/app/missions/deposit.webp',
};
/**
 * Overrides the progress in both places and sets the claim flags. `comPtg` is also the React key
 * and part of the sample's name, so it must differ from the 60 above.
 */
const claimable = {
  ...rakeback,
  comPtg: 100,
  rtext: '100 of 100 points',
  isClaim: true,
  isClaimBtn: true,
};

/**
 * The spread comes after the common size, so a variant may set its own height or width. The label
 * falls back to the variant's name: "With a badge" has no title and is labelled so, while "With
 * texts and a button" is labelled "How to win".
 */
export function Offers() {
  return (
    <>
      <Heading text="GameCard" />
      {Object.entries(CARDS).map(([name, props]) => (
        <Sample key={name} name={name}>
          <GameCard accessibilityLabel={props.title ?? name} height={86} width={296} {...props} />
        </Sample>
      ))}
      <Heading text="RakebackMissionCard" />
      {[rakeback, claimable].map((mission) => (
        <Sample key={mission.comPtg} name={`At ${mission.comPtg} %`}>
          <RakebackMissionCard
            mission={mission}
            missionStatus={MISSION_STATUS.ACTIVE}
            onMissionDetailsPress={() => {}}
            page="Missions"
          />
        </Sample>
      ))}
    </>
  );
}
