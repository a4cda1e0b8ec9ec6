/*
 * Answers the app's requests about referrals, from checking a code to the page about one
 * invitation. It keeps no state of its own: each answer is worked out anew from the invitations,
 * the finished games and the wallet, as seen by the signed-in player, who may be the friend or the
 * inviter. Progress follows the targets reached, while earned amounts follow the wallet, so the
 * two differ while a hold keeps rewards back.
 */
import type { Hono } from 'hono';
import { type Account, accountOf } from '../accounts';
import { dayInIndia, now } from '../clock';
import { onControl } from '../control';
import { accepted, refuse } from '../envelope';
import { avatarOf } from '../lobby/avatars';
import { sessionOf, signedIn } from '../sessions';
import {
  acceptInvitation,
  earnedBy,
  holdOf,
  type Invitation,
  invitationOf,
  invitationsBy,
  progressOf,
  REWARD,
  refusalOf,
  rewardsOf,
  setHold,
  sourceOf,
  totalCreditsOf,
} from './invitations';

const DAY = 24 * 60 * 60_000;
/**
 * Limits only the list of recently joined friends; the time in which games count is set separately
 * by `TIME_TO_PLAY_DAYS`.
 */
const RECENT = 30 * DAY;

onControl(
  'referral',
  `{mobile, blocked, showKyc}: {blocked: true} holds back the referral rewards of this player and refuses claims
of mission rewards, {showKyc: true} asks for the KYC. Without them both end, and the referral rewards are paid.`,
  ({ mobile, blocked = false, showKyc = false }) => {
    // Only a literal true sets a flag; the string 'true' or a 1 counts as false.
    setHold(accountOf(mobile), { blocked: blocked === true, showKyc: showKyc === true });
  },
);

export function referralRoutes(app: Hono): void {
  app.get('/api/validateReferralCode', (context) => {
    const code = context.req.query('referralcode') ?? '';
    // The route works without a session, in which case the account is undefined and just the code
    // is checked.
    const data = refusalOf(code, sessionOf(context)?.account);
    return data ? refuse(context, { code: 400, message: '', data }) : context.json(accepted());
  });
  app.post('/api/auth/referralAttach', signedIn, async (context) => {
    // A body that isn't valid JSON is treated like one without a code, instead of making the
    // request fail.
    const { referral_code: code } = await context.req.json().catch(() => ({}));
    const msg = acceptInvitation(context.get('account'), String(code ?? '')) ?? '';
    return context.json(accepted({ body: { success: !msg, msg } }));
  });

  app.get('/api/referral/summary/1', signedIn, (context) => {
    const player = context.get('account');
    const invited = invitationsBy(player);
    // Includes what the player earned as a friend, not just as an inviter.
    const rewards = rewardsOf(player);
    return context.json(
      accepted({
        data: {
          totRef: invited.length,
          totErn: totalCreditsOf(rewards),
          code: player.referralCode,
          rcntJnd: invited.filter(({ joinedAt }) => joinedAt > now() - RECENT).map(personOf),
          lastRwrd: lastReward(player),
          ...holdOf(player),
        },
      }),
    );
  });
  app.get('/api/referral/activities/1', signedIn, (context) => {
    const player = context.get('account');
    const invited = invitationsBy(player);
    const own = invitationOf(player.userId);
    const all = own ? [own, ...invited] : invited;
    const active = invited.filter((invitation) => !isOver(invitation));
    // The player's own invitation isn't part of this sum. A friend who has reached 3 of the 7
    // targets adds 4 × 20 = 80.
    const pending = active.map((invitation) => rewardOf(player, invitation).rmngAmnt);
    return context.json(
      accepted({
        data: {
          actvRefCnt: active.length,
          pndRwrd: pending.reduce((sum, amount) => sum + amount, 0),
          myActv: own && !isOver(own) ? activityOf(player, own) : undefined,
          frndAct: { list: active.map((invitation) => activityOf(player, invitation)) },
          cmpltdAct: { list: all.filter(isOver).map((one) => outcomeOf(player, one)) },
          ...holdOf(player),
        },
      }),
    );
  });
  app.get('/api/referral/activities/:id/1', signedIn, (context) => {
    const player = context.get('account');
    // The id is the user id of the friend, for both players. Text that isn't a number becomes NaN
    // and ends in the 404 below.
    const invitation = invitationOf(Number(context.req.param('id')));
    // Other players get the same answer as for an unknown id. The comparison is by object, so it
    // needs the very `Account` that the invitation holds.
    if (!invitation || ![invitation.friend, invitation.inviter].includes(player)) {
      return refuse(context, { code: 404, message: 'No such activity' }, 404);
    }
    return context.json(
      accepted({
        data: {
          sts: statusOf(player, invitation),
          erndRwrd: rewardOf(player, invitation),
          self: invitation.friend === player,
          activity: activityOf(player, invitation),
          tasks: tasksOf(invitation),
        },
      }),
    );
  });
}

function nameOf({ firstName, lastName, displayName }: Account): string {
  return firstName ? `${firstName} ${lastName}`.trim() : displayName;
}

const profileOf = (player: Account) => ({ img: avatarOf(player), display: nameOf(player) });

/**
 * Describes the friend, even if the friend is the one who asks.
 */
function personOf({ friend, inviter, joinedAt }: Invitation) {
  return {
    id: String(friend.userId),
    cId: String(friend.userId),
    pId: String(inviter.userId),
    ...profileOf(friend),
    jndTS: joinedAt,
  };
}

const openTasks = (invitation: Invitation) =>
  progressOf(invitation).milestones.filter(({ reachedAt }) => reachedAt === undefined);

const isDone = (invitation: Invitation) => openTasks(invitation).length === 0;
/**
 * A game that ends exactly at the expiry still counts in `progressOf`, so the invitation is over
 * only after that moment.
 */
const isOver = (invitation: Invitation) => isDone(invitation) || now() > invitation.expiry;

function rewardOf(player: Account, invitation: Invitation) {
  // A target that was reached during a hold is in neither amount: it is no longer open, and the
  // wallet has no payment for it yet.
  return {
    rwrdAmnt: earnedBy(player, invitation),
    rmngAmnt: openTasks(invitation).length * REWARD,
  };
}

/**
 * Returns the status for the page about one invitation. PARTIAL means that some rewards were earned
 * and more are still possible. In the list of past invitations (`outcomeOf`), it means that some
 * were missed.
 */
function statusOf(player: Account, invitation: Invitation): string {
  // Has to come before `isOver`, which is also true for a completed invitation.
  if (isDone(invitation)) {
    return 'COMPLETED';
  }
  if (isOver(invitation)) {
    return 'EXPIRED';
  }
  return earnedBy(player, invitation) > 0 ? 'PARTIAL' : 'ACTIVE';
}

function activityOf(player: Account, invitation: Invitation) {
  const tasks = tasksOf(invitation);
  // Finds nothing once the invitation is over, and `actv` is then missing from the answer.
  const next = tasks.find(({ status }) => status === 'ACTIVE');
  return {
    ...personOf(invitation),
    refBy: invitation.friend === player ? nameOf(invitation.inviter) : '',
    totMS: tasks.length,
    rmngMS: openTasks(invitation).length,
    expiry: invitation.expiry,
    actv: next && { ...next, erndRwrd: rewardOf(player, invitation) },
  };
}

function outcomeOf(player: Account, invitation: Invitation) {
  const earned = earnedBy(player, invitation);
  const { milestones } = progressOf(invitation);
  const won = milestones.length - openTasks(invitation).length;
  const common = {
    ...personOf(invitation),
    self: invitation.friend === player,
    refBy: nameOf(invitation.inviter),
  };
  // With fees of 1030 in total, three targets were reached: PARTIAL, '60 #dc#' and '3 of 7 rewards
  // won'.
  return won > 0
    ? {
        ...common,
        sts: isDone(invitation) ? 'COMPLETED' : 'PARTIAL',
        msg1: `${earned} #dc#`,
        msg2: `${isDone(invitation) ? 'All' : `${won} of`} ${milestones.length} rewards won`,
      }
    : {
        ...common,
        sts: 'EXPIRED',
        msg1: 'Missed',
        msg2: `Expired on ${dayInIndia(invitation.expiry)}`,
      };
}

/**
 * Returns one task per target. The first one that isn't completed is active, and the later ones are
 * locked. Once the time is over, those that aren't completed are missed.
 */
function tasksOf(invitation: Invitation) {
  const { played, milestones } = progressOf(invitation);
  // The targets ascend, so the reached ones come first and this index is the active task. It is -1
  // if all are reached, but then each task returns as completed before the index is used.
  const next = milestones.findIndex(({ reachedAt }) => reachedAt === undefined);
  return milestones.map(({ target, reachedAt }, index) => {
    const title = `Play ${money(target)}, win ${REWARD} #dc#`;
    if (reachedAt !== undefined) {
      return { status: 'COMPLETED', title, desc: `Done on ${dayInIndia(reachedAt)}` };
    }
    // Checked after the completed tasks, so that these keep their status when the time is over.
    if (isOver(invitation)) {
      return { status: 'MISSED', title, desc: 'The time is over' };
    }
    // With 30 played, the target 100 is active with '₹70 more to play', and 1000 is locked with
    // 'Opens after ₹100'.
    if (index > next) {
      const before = milestones[index - 1]?.target ?? 0;
      return { status: 'LOCKED', title, desc: `Opens after ${money(before)}` };
    }
    return {
      status: 'ACTIVE',
      title,
      desc: played > 0 ? `${money(played)} played so far` : 'Not played yet',
      btnAct: 'Lobby',
      btnLabel: 'Play Now',
      actvMsg: `${money(target - played)} more to play`,
    };
  });
}

function lastReward(player: Account) {
  // The rewards are sorted from old to new. Without one, `invitation` stays undefined and so does
  // the result.
  const last = rewardsOf(player).at(-1);
  const { invitation, target } = last ? sourceOf(last) : { target: 0 };
  // For the friend, the picture and name of the inviter overwrite those from `personOf`, so this
  // order of the spreads matters; the ids remain the same.
  return (
    invitation && {
      ...personOf(invitation),
      ...(invitation.friend === player && profileOf(invitation.inviter)),
      self: invitation.friend === player,
      msg1: `You won ${REWARD} #dc#`,
      msg2: `for ${money(target)} played`,
    }
  );
}

/**
 * Uses Indian digit grouping: 100000 becomes ₹1,00,000.
 */
const money = (rupees: number) => `₹${rupees.toLocaleString('en-IN')}`;
