/**
 * Simulates DigiLocker, the government's service that shares a player's Aadhaar data, and the gateway
 * routes for it:
 *
 * 1. `documents/verify/initiate` creates a task and returns the link to DigiLocker's first page.
 * 2. The player goes through the pages, and allows or refuses. Both end on the callback page.
 * 3. The KYC SDK polls `tasks/` every second. The result is ready 1.5 s after the callback page.
 * 4. In the parallel flow the callback page saves the document. In the sequential flow the SDK requests that
 *    with `documents/persist`.
 */

import { randomUUID } from 'node:crypto';
import { DocumentStatus, SEQUENTIAL_FLOW } from '@kyc/engine/vocabulary';
import type { Context, Hono } from 'hono';
import { html } from 'hono/html';
import { type Account, findAccount } from '../accounts';
import { now } from '../clock';
import { gateway, refusal, reply } from './gateway';
import { type DocumentDefect, detailsFor, nextDefect, SAMPLE_DOCUMENTS } from './sampleDocuments';
import {
  compareNames,
  documentsOf,
  NAME_MISMATCH,
  submitDocument,
  VALIDATED_ONLY,
} from './submittedDocuments';

const RESULT_DELAY_MS = 1500;

/**
 * `answer` stays unset while the player is still on the pages. The defect is drawn when the task
 * is created, so all later steps of the task see the same one.
 */
interface Task {
  userId: number;
  isSequential: boolean;
  defect?: DocumentDefect;
  /** Set on the callback page. `refusal` is the reason why nothing was shared. */
  answer?: { refusal?: string; at: number };
}

/**
 * Shared by the gateway routes, which know the signed-in account, and the pages, which know only
 * the task id in their address.
 */
const tasks = new Map<string, Task>();

gateway.post('/guardian/v1/documents/verify/initiate', async (context) => {
  const { kycWorkflowType } = await context.req.json();
  const taskId = randomUUID();
  tasks.set(taskId, {
    userId: context.get('account').userId,
    isSequential: kycWorkflowType === SEQUENTIAL_FLOW,
    defect: nextDefect(),
  });
  const link = `/oauth_partner/register?task=${taskId}`;
  return context.json(reply({ link, taskId }));
});

/**
 * Another player's task gives the same result as an unknown id, so callers need only one check.
 */
const ownTask = (account: Account, taskId = ''): Task | undefined => {
  const task = tasks.get(taskId);
  return task?.userId === account.userId ? task : undefined;
};

/**
 * Defects that turn shared data into a rejection. `taken` is not among them: in the sequential
 * flow polling still reports VALIDATED, and `documents/persist` then fails.
 */
const REASONS: Partial<Record<DocumentDefect, string>> = {
  minor: 'AGE',
  barred: 'STATE',
  other: NAME_MISMATCH,
};

gateway.get('/guardian/v1/tasks/', (context) => {
  const task = ownTask(context.get('account'), context.req.query('taskId'));
  if (!task) {
    return refusal(context, 4300);
  }
  const { answer, defect, isSequential } = task;
  // An empty reply tells the SDK to keep polling. With an answer at 10,000 ms, a poll at 11,499
  // gets nothing and one at 11,500 gets the result.
  if (!answer || answer.at + RESULT_DELAY_MS > now()) {
    return context.json(reply());
  }
  // The player's own refusal goes before a simulated defect, since nothing was shared that could
  // be rejected.
  const statusChangeReason = answer.refusal ?? (defect && REASONS[defect]);
  // In the sequential flow a good result is still temporary, because nothing is stored until
  // `documents/persist`. In the parallel flow the callback page has already saved it.
  const userDocument = statusChangeReason
    ? { documentStatus: DocumentStatus.REJECTED, isTemporary: true, statusChangeReason }
    : { documentStatus: DocumentStatus.VALIDATED, isTemporary: isSequential };
  return context.json(reply({ userDocument }));
});

gateway.post('/guardian/v1/documents/persist', async (context) => {
  const { taskId } = await context.req.json();
  const account = context.get('account');
  const task = ownTask(account, String(taskId));
  // Nothing can be saved before the callback page has been reached, or after the player has
  // refused. Another player's task fails here too, as `ownTask` returns undefined.
  if (!task?.answer || task.answer.refusal || task.defect === 'taken') {
    return context.json({ result: { status: { code: 4401, success: false } } }, 400);
  }
  saveDocument(account, String(taskId), task);
  return context.json({ result: { status: { code: 200, success: true } } });
});

/** Saves the document of a task. Repeated calls change nothing. */
function saveDocument(account: Account, taskId: string, { isSequential }: Task): void {
  // The task id is stored with the document below, and this check finds it again. Without it, a
  // repeated `documents/persist` would submit a second document.
  if (!documentsOf(account).some((document) => document.taskId === taskId)) {
    const verified = [{ after: 0, status: DocumentStatus.VERIFIED }];
    const details = detailsFor(account, 'digilocker_aadhar');
    const submission = { ...SAMPLE_DOCUMENTS.digilocker_aadhar, details, taskId };
    // The sequential flow verifies the document at once. The parallel flow leaves it VALIDATED
    // until all documents are submitted together.
    submitDocument(account, submission, isSequential ? verified : VALIDATED_ONLY);
    compareNames(account);
  }
}

/** DigiLocker's pages in their order; the consent form follows. */
const STEPS = [
  { path: '/oauth_partner/register', title: 'Sign in to DigiLocker', field: 'Aadhaar number' },
  { path: '/oauth_partner/send_otp', title: 'We have sent you a code', field: 'Code' },
  { path: '/oauth_partner/verify_otp', title: 'Your phone is verified' },
  { path: '/oauth_partner/verify_pin', title: 'Enter your PIN', field: 'PIN' },
] as const;
/**
 * Values filled into the inputs, by field label. The labels must match those in STEPS, which the
 * type of `field` in `Page` enforces. The inputs belong to no form, so what is typed is never
 * sent.
 */
const SAMPLES = { 'Aadhaar number': '2341 2341 2346', Code: '123456', PIN: '1234' };
const CONSENT = '/consent-form';
const CALLBACK = '/document-fetcher/digilocker/callback';

export function digilockerPages(app: Hono): void {
  for (const [index, step] of STEPS.entries()) {
    app.get(step.path, (context) => {
      // The last step has index 3, so `STEPS[4]` is undefined and its button leads to the consent
      // form.
      const next = STEPS[index + 1]?.path ?? CONSENT;
      // One step has no input, so the property must be tested before it is read.
      const field = 'field' in step ? step.field : undefined;
      return renderPage(context, {
        title: step.title,
        text: field ? 'Any number will do here.' : 'One more step.',
        field,
        buttons: { Continue: next, Cancel: `${CALLBACK}/?error=user_cancelled` },
      });
    });
  }
  app.get(CONSENT, (context) =>
    renderPage(context, {
      title: 'Share your Aadhaar?',
      text: 'Rara Tarvine asks for your name, date of birth, address and the last four digits.',
      buttons: { Allow: CALLBACK, Deny: `${CALLBACK}/?error=access_denied` },
    }),
  );
  // Hono tells a path with a final slash from one without. Allow opens the first form, while
  // Cancel and Deny open the second, so both need a route.
  app.get(CALLBACK, finish);
  app.get(`${CALLBACK}/`, finish);
}

const REFUSALS: Readonly<Record<string, string>> = {
  access_denied: 'CONSENT_DENIED',
  user_cancelled: 'CANCELLED',
};

/**
 * Records the player's answer and shows the closing page. An unknown task id changes nothing but
 * still gets a page.
 */
function finish(context: Context) {
  const { task: taskId = '', error = '' } = context.req.query();
  const task = tasks.get(taskId);
  const account = findAccount(task?.userId ?? 0);
  const refused = REFUSALS[error];
  // Only the first answer counts. Reloading the callback page neither restarts the delay nor turns
  // a refusal into consent.
  if (task && account && !task.answer) {
    task.answer = { refusal: refused, at: now() };
    // A parallel task with a defect such as `minor` is not saved. Polling then reports the
    // rejection with the reason AGE.
    if (!refused && !task.isSequential && !(task.defect && REASONS[task.defect])) {
      saveDocument(account, taskId, task);
    }
  }
  return renderPage(context, {
    title: refused ? 'Nothing was shared' : 'Thank you',
    text: refused ? 'One moment, please.' : 'Your Aadhaar is on its way. You can go back now.',
    buttons: {},
  });
}

/**
 * The content of one page. The URLs in `buttons` leave out the task id, which `renderPage` adds.
 */
interface Page {
  title: string;
  text: string;
  field?: keyof typeof SAMPLES;
  /** The URL that each button opens, by its label. */
  buttons: Readonly<Record<string, string>>;
}

/** Renders a page. Its buttons replace the history entry, so the browser's back button leaves DigiLocker. */
function renderPage(context: Context, { title, text, field, buttons }: Page) {
  const task = encodeURIComponent(context.req.query('task') ?? '');
  // Carries the task from page to page, as the pages keep no session. `/consent-form` becomes
  // `/consent-form?task=…`, while an address that already has `?error=…` gets `&task=…`.
  const withTask = (url: string) => `${url}${url.includes('?') ? '&' : '?'}task=${task}`;
  // The `html` tag escapes inserted strings but leaves nested `html` parts as markup. In the
  // inline handler, `value` is the button's own attribute, so each button opens its own URL.
  return context.html(html`<!DOCTYPE html>
    <html lang="en">
      <meta charset="utf-8" />
      <meta name="viewport" content="width=device-width" />
      <title>${title}</title>
      <style>
        body { margin: 0; padding: 24px; font: 16px/1.5 sans-serif; color: #1b2540; background: #f4f6fb }
        header { margin: -24px -24px 24px; padding: 14px 24px; color: #fff; background: #3a2a86 }
        h1 { font-size: 20px }
        label { display: block; margin: 16px 0 }
        input { box-sizing: border-box; width: 100%; height: 48px; margin-top: 4px; padding: 0 12px; border: 1px solid #b8bfd4; border-radius: 6px; font: inherit }
        button { width: 100%; height: 48px; margin-top: 12px; border: 1px solid #3a2a86; border-radius: 6px; font: bold 16px sans-serif; color: #3a2a86; background: #fff }
        button:first-of-type { color: #fff; background: #3a2a86 }
      </style>
      <body>
        <header>DigiLocker</header>
        <h1>${title}</h1>
        <p>${text}</p>
        ${field ? html`<label>${field}<input value="${SAMPLES[field]}" /></label>` : ''}
        ${Object.entries(buttons).map(
          ([label, url]) =>
            html`<button value="${withTask(url)}" onclick="location.replace(value)">${label}</button>`,
        )}
      </body>
    </html>`);
}
