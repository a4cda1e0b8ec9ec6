/*
 * Shows players the policies they have not accepted yet, records their consent, and collects the
 * problems they report. Policies, consents and reports are kept in variables of this module, so
 * they last as long as the process. The `onControl` handlers read the same variables, and can
 * replace the policies while the backend runs.
 */
import type { Hono } from 'hono';
import { accountOf } from './accounts';
import { onControl } from './control';
import { accepted, refused } from './envelope';
import { signedIn } from './sessions';

interface Policy {
  policyId: number;
  version: number;
  policyType: string;
  link: string;
}

let policies: Policy[] = [
  { policyId: 1, version: 2, policyType: 'Terms of Service', link: '/app/terms-condition' },
  { policyId: 2, version: 3, policyType: 'Privacy Policy', link: '/app/privacy-policy' },
];
/** Policies that each player has accepted, as "policyId.version". */
const consents = new Map<number, Set<string>>();
/**
 * The version is part of the key, so raising a policy from version 2 to 3 makes "1.2" insufficient
 * and the player is asked again.
 */
const keyOf = ({ policyId, version }: Policy) => `${policyId}.${version}`;

const reports: object[] = [];

onControl(
  'policies',
  '{policies}: replaces and returns the policies that every player has to accept.',
  (options) => {
    // Without an array the list stays as it is, so the command can also be used just to read it.
    if (Array.isArray(options.policies)) {
      policies = options.policies;
    }
    return policies;
  },
);
onControl(
  'consents',
  '{mobile}: returns the policies that this player has accepted, as "policyId.version".',
  ({ mobile }) => {
    return [...(consents.get(accountOf(mobile).userId) ?? [])];
  },
);
onControl('reports', 'Returns the reports that players have sent to the help desk.', () => reports);

export function noticeRoutes(app: Hono): void {
  app.get('/api/user/appLaunch/userPayLoad', signedIn, (context) => {
    const agreed = consents.get(context.get('account').userId);
    // A player without any consents has no set yet, and gets all policies.
    const policyDataResponse = policies.filter((policy) => !agreed?.has(keyOf(policy)));
    return context.json(accepted({ policyDataResponse }));
  });
  app.post('/api/user/policyDetails/addUserConsent', signedIn, async (context) => {
    const { userId } = context.get('account');
    const sent: unknown = await context.req.json().catch(() => null);
    const known = new Set(policies.map(keyOf));
    // One unknown policy or outdated version refuses the whole list, so nothing is stored in part.
    // An empty list passes and changes nothing.
    if (!Array.isArray(sent) || !sent.every((policy) => known.has(keyOf(policy)))) {
      return context.json(refused({ code: 400, message: 'No such policy' }));
    }
    // Merges with the earlier consents, since the app may send only the policies that were still
    // open.
    consents.set(userId, new Set([...(consents.get(userId) ?? []), ...sent.map(keyOf)]));
    return context.json(accepted());
  });
  app.post('/api/rab/reportIssue', signedIn, async (context) => {
    const report = await context.req.json().catch(() => ({}));
    if (!report.id || !report.mail || !report.description) {
      return context.json(refused({ code: 400, message: 'Something is missing' }));
    }
    // `userId` comes after the spread, so the session's player replaces any `userId` in the
    // request.
    reports.push({ ...report, userId: context.get('account').userId });
    return context.json(accepted());
  });
}
