/*
 * Serves missions to the app as JSON for the signed-in player. Lists are computed anew for each
 * request, while single missions are looked up by id among the player's own, in the task set of
 * the build that asks. Most replies put one envelope inside another: the outer one is accepted
 * even when the inner one carries a refusal.
 */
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

/** Pages that show their own missions, by the number that the app sends as `type`. */
const PAGES: Readonly<Record<string, string>> = { 6: 'lobby', 7: 'invite' };
/** The only kind of missions that this backend has. Others belong to other apps of the company. */
const DEFAULT_KIND = '2';
/**
 * Values of `cType` in a list item. A task with a `unit` gets this one, the others `REGULAR`.
 */
const WITH_PROGRESS = 3;
const REGULAR = 2;

export const isFreeBuild = (context: Context) => context.req.header('App-Type') === FREE_APP_TYPE;

export function missionRoutes(app: Hono): void {
  const lists = { active: activeMissions, claimed: claimedMissions, past: missedMissions };
  for (const [name, missionsOf] of Object.entries(lists)) {
    app.get(`/api/mission/v3/${name}`, signedIn, (context) =>
      sendList(context, missionsOf(context.get('account'), isFreeBuild(context))),
    );
  }
  app.get('/api/mission/v2/category', signedIn, (context) => {
    // An unknown `type` gives no page name, which matches no task, so the list is empty.
    const page = PAGES[context.req.query('type') ?? ''];
    const all = activeMissions(context.get('account'), isFreeBuild(context));
    return sendList(
      context,
      all.filter(({ task }) => task.page === page),
    );
  });
  // Only returns the text of the reward. The payment happens in the `reward` route below.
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
    const result = message ? { ...refused({ code: 400, message }), message } : accepted();
    return context.json(accepted(result));
  });
  app.post('/api/mission/external/action', signedIn, async (context) => {
    // A body that can't be parsed leads to the id "undefined", which finds no mission. Nothing is
    // saved then, yet the reply is accepted.
    const { id } = await context.req.json().catch(() => ({}));
    recordVisit(missionIn(context, String(id)));
    return context.json(accepted());
  });
}

/**
 * The build limits the search: a `deposit` mission isn't found for a request of the free build,
 * whose tasks lack it.
 */
const missionIn = (context: Context<SignedIn>, id: string) =>
  findMission(context.get('account'), isFreeBuild(context), id);

function sendList(context: Context<SignedIn>, missions: readonly Mission[]) {
  const player = context.get('account');
  const isDefaultKind = (context.req.query('exType') ?? DEFAULT_KIND) === DEFAULT_KIND;
  // `total` covers all claimed rewards of the player, whichever list is asked for, even when
  // another kind leaves the list empty.
  return context.json(
    accepted(
      accepted({
        list: isDefaultKind ? missions.map(toListItem) : [],
        total: earnedByMissions(player),
        ...holdOf(player),
      }),
    ),
  );
}

function toListItem(mission: Mission) {
  const { id, task, until } = mission;
  const { reward, goal, unit, buttonTarget } = task;
  // Capped at the goal, so the percentage below stays within 100: 2 of 3 wins are rounded down to
  // 66.
  const done = progressOf(mission);
  const claimed = claimOf(mission);
  const canClaim = isClaimable(mission);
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
    ...buttonTarget,
    isClaimBtn: canClaim,
    isClaim: canClaim,
    expired: !claimed && until <= now(),
    // The mission ends at midnight, so `until` is already the next day.
    expiry: until - 1,
    txt: claimed && `Claimed on ${dayInIndia(claimed.at)}`,
    imgScr: `/app/missions/${task.picture}.webp`,
    tnc: task.terms,
  };
}
