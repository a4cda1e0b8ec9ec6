import type { Context, Hono } from 'hono';
import { dayInIndia, now } from '../clock';
import { accepted, refused } from '../envelope';
import { FREE_APP_TYPE } from '../lobby/templates';
import { holdOf } from '../referral/invitations';
import { type SignedIn, signedIn } from '../sessions';
import {
  activeMissions,
  claim,
  claimedMissions,
  claimOf,
  earnedByMissions,
  findMission,
  isClaimable,
  type Mission,
  missedMissions,
  progressOf,
  recordVisit,
} from './missions';

/** What the app calls the pages that show missions of their own. */
const PAGES: Readonly<Record<string, string>> = { 6: 'lobby', 7: 'invite' };
/** Other kinds of missions belong to other apps of the house. */
const ORDINARY = '2';
const WITH_PROGRESS = 3;
const REGULAR = 2;

export const isFreeBuild = (context: Context) => context.req.header('App-Type') === FREE_APP_TYPE;

export function missionRoutes(app: Hono): void {
  const lists = { active: activeMissions, claimed: claimedMissions, past: missedMissions };
  for (const [name, missionsOf] of Object.entries(lists)) {
    app.get(`/api/mission/v3/${name}`, signedIn, (context) =>
      answerWithList(context, missionsOf(context.get('account'), isFreeBuild(context))),
    );
  }
  app.get('/api/mission/v2/category', signedIn, (context) => {
    const page = PAGES[context.req.query('type') ?? ''];
    const all = activeMissions(context.get('account'), isFreeBuild(context));
    return answerWithList(
      context,
      all.filter(({ task }) => task.page === page),
    );
  });
  app.get('/api/mission/claim/:id', signedIn, (context) => {
    const mission = missionIn(context, context.req.param('id'));
    return context.json(
      accepted(
        mission
          ? accepted({ txt1: `${mission.task.reward} #dc#` })
          : refused({ code: 404, message: 'There is no such mission' }),
      ),
    );
  });
  app.get('/api/mission/reward/:id', signedIn, (context) => {
    const message = claim(missionIn(context, context.req.param('id')));
    const answer = message ? { ...refused({ code: 400, message }), message } : accepted();
    return context.json(accepted(answer));
  });
  app.post('/api/mission/external/action', signedIn, async (context) => {
    const { id } = await context.req.json().catch(() => ({}));
    recordVisit(missionIn(context, String(id)));
    return context.json(accepted());
  });
}

const missionIn = (context: Context<SignedIn>, id: string) =>
  findMission(context.get('account'), isFreeBuild(context), id);

function answerWithList(context: Context<SignedIn>, missions: readonly Mission[]) {
  const player = context.get('account');
  const isOrdinary = (context.req.query('exType') ?? ORDINARY) === ORDINARY;
  return context.json(
    accepted(
      accepted({
        list: isOrdinary ? missions.map(recordOf) : [],
        total: earnedByMissions(player),
        ...holdOf(player),
      }),
    ),
  );
}

function recordOf(mission: Mission) {
  const { id, task, until } = mission;
  const { reward, goal, unit, way } = task;
  const done = progressOf(mission);
  const claimed = claimOf(mission);
  const waits = isClaimable(mission);
  return {
    id,
    missionId: task.id,
    mName: task.name,
    desc: task.text,
    rewardTxt: `You won ${reward} #dc#`,
    expMsg: `You missed ${reward} #dc#`,
    cNm: task.category,
    cType: unit ? WITH_PROGRESS : REGULAR,
    comPtg: Math.floor((done / goal) * 100),
    rtext: unit && `${done} of ${goal} ${unit}`,
    prgTxt: `${done}/${goal}`,
    btnTxt: claimed ? '' : task.button,
    ...way,
    isClaimBtn: waits,
    isClaim: waits,
    expired: !claimed && until <= now(),
    expiry: until,
    txt: claimed && `Claimed on ${dayInIndia(claimed.at)}`,
    imgScr: `/app/missions/${task.picture}.webp`,
    tnc: task.terms,
  };
}
