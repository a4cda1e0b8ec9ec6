/*
 * Runs the backend and tests document verification through its HTTP routes, as the app would use
 * it. Each test goes through small helpers that upload pictures, submit details and return the
 * parsed reply. The backend and the first player's token are shared, so documents, owners of
 * numbers and refused PANs carry over from test to test. Tests that need another player sign in
 * with a different mobile number.
 */
import { type Backend, startBackend } from '../server';

let backend: Backend;
let token = '';

const call = (path: string, init: RequestInit) => fetch(backend.url + path, init);

/**
 * Signing in takes two calls: the control route returns a session id, which is then exchanged for
 * the access token of the KYC gateway.
 */
async function signIn(mobile: string): Promise<string> {
  const session = await call('/control/signIn', {
    method: 'POST',
    body: JSON.stringify({ mobile }),
  });
  const { sid } = await session.json();
  const reply = await call('/kyc/base/api/v1/accessToken/generate', {
    method: 'POST',
    headers: { 'X-Client-Token': sid },
  });
  return (await reply.json()).data.accessToken;
}

beforeAll(async () => {
  // Port 0 lets the system choose a free port, so requests must start from `backend.url`.
  backend = await startBackend({ port: 0 });
  token = await signIn('9000000191');
});
afterAll(() => backend.close());

/**
 * The default for `as` is evaluated at each call, so it picks up the token that `beforeAll` sets.
 * The body is returned whatever the HTTP status, which lets tests check the code of a refusal.
 */
async function gateway(path: string, body: BodyInit, as = token) {
  const headers = { 'X-Access-Token': as };
  const reply = await call(`/kyc/gateway/guardian/v1/${path}`, { method: 'POST', headers, body });
  return reply.json();
}

function extract(documentType: number, names: string[], as?: string) {
  const form = new FormData();
  form.append('documentType', String(documentType));
  for (const [index, name] of names.entries()) {
    // The content is never read, but the type must be an image or PDF and the size above zero. The
    // file name matters, as the backend passes it to `nextDefect`: `minor.jpg` simulates a minor.
    const file = new Blob(['picture'], { type: 'image/jpeg' });
    // Index 0 is falsy, so the first name becomes the front and the second the back.
    form.append(index ? 'fileBack' : 'fileFront', file, name);
  }
  return gateway('documents/extract', form, as);
}

/** Converts the details that were read to the format in which the app submits them. */
const detailsOf = ({ documentDetails }: { documentDetails: Record<string, string>[] }) =>
  Object.fromEntries(documentDetails.map(({ field, value }) => [field, value]));

const BOTH_SIDES = ['front.jpg', 'back.jpg'];

/**
 * The body is spread last, so a test can replace the sequential flow with the parallel one.
 */
const submit = (body: object, as?: string) =>
  gateway('document/verify', JSON.stringify({ kycWorkflowType: 'SEQUENTIAL', ...body }), as);

test.each([
  ['a PAN is read', 1, ['pan.jpg'], 200],
  ['a driving licence without its back side is refused', 6, ['front.jpg'], 4301],
  ['an unreadable picture is refused', 1, ['unreadable.jpg'], 4301],
  ['a minor’s PAN is refused, and the reply contains its details', 1, ['minor.jpg'], 4305],
])('uploaded pictures: %s', async (_, type, names, code) => {
  const { status } = await extract(type, names);
  expect(status.code).toBe(code);
  // Only the refusal of a minor carries details, so a date of birth must come with 4305 and with
  // no other code.
  expect(Boolean(status.errorDetails?.dob)).toBe(code === 4305);
});

test('an uploaded document is submitted once, only by its player, with the confirmed details', async () => {
  const { data } = await extract(6, BOTH_SIDES);
  const details = detailsOf(data);
  const licence = { taskId: data.taskId, documentType: 6 };
  // A refusal leaves the task without a document, so the same task can be submitted again below
  // with another state.
  const barred = await submit({ ...licence, documentDetails: { ...details, state: 'ASSAM' } });
  expect(barred.status.code).toBe(4306);

  // Uses a number of its own, because the confirmed details must end up in the document, not those
  // that were read.
  const body = { ...licence, documentDetails: { ...details, licenseId: 'KA0120110062821' } };
  const stranger = await signIn('9000000192');
  expect((await submit(body, stranger)).status.code).toBe(4300);
  // The calls run one after the other. The second finds the document already stored in the task,
  // so both replies must be equal.
  const [first, second] = [await submit(body), await submit(body)];
  expect(first.data.userDocument).toMatchObject({ documentStatus: 4, taskId: data.taskId });
  expect(first.data.userDocument.documentDetails).toContainEqual({
    field: 'licenseId',
    value: 'KA0120110062821',
  });
  expect(second).toEqual(first);
});

// Each submission compares the names again, so it can also change the reason on a document sent
// earlier.
test('documents in the parallel flow report NAME_MISMATCH until their names agree', async () => {
  const send = async (documentType: number, name: string) => {
    const { data } = await extract(documentType, BOTH_SIDES);
    const documentDetails = { ...detailsOf(data), name };
    const { taskId } = data;
    await submit({ taskId, documentType, documentDetails, kycWorkflowType: 'PARALLEL' });
    const search = JSON.stringify({ eventName: 'PARALLEL_KYC' });
    const workflow = await gateway('workflows/_search', search);
    return workflow.data.workflowDetails.userDocuments.map(
      ({ statusChangeReason }: Record<string, string>) => statusChangeReason,
    );
  };
  await send(1, 'ASHA RAO');
  expect(await send(5, 'ARJUN MEHTA')).toEqual(['NAME_MISMATCH', 'NAME_MISMATCH']);
  // Letter case does not matter when names are compared. There are still two entries, so the new
  // document of type 5 has taken the place of the former one.
  expect(await send(5, 'Asha Rao')).toEqual(['AUTO_OK', 'AUTO_OK']);
});

// Needs a fresh player, as the shared one already has documents in other names. It mixes a PAN by
// number, a bank account and pictures, because each path takes its sample name separately. The
// account number ends in 6194, which triggers no simulated trouble.
test('all sample documents of a player have the same name, in any order of submission', async () => {
  const player = await signIn('9000000193');
  const post = (path: string, body: object) => gateway(path, JSON.stringify(body), player);
  const panId = 'ABCDE1234F';
  const verifyByNumber = 'documents/sync/partial/verify';
  const { taskId } = (await post(`${verifyByNumber}/initiate`, { documentNumber: panId })).data;
  await post(`${verifyByNumber}/complete`, { taskId, documentDetails: { panId } });

  const kycWorkflowType = 'PARALLEL';
  const documentDetails = { accountNumber: '50100483726194', ifsc: 'KVBA0004821' };
  await submit({ documentType: 2, kycWorkflowType, documentDetails }, player);
  for (const documentType of [1, 5]) {
    const { data } = await extract(documentType, BOTH_SIDES, player);
    const sent = { taskId: data.taskId, documentDetails: detailsOf(data) };
    await submit({ ...sent, documentType, kycWorkflowType }, player);
  }
  const { status, statusList } = await post('workflow/verify', { workflowId: '41' });
  expect([status?.code, statusList]).toEqual([200, undefined]);
});

// Must come after the test above, which uses the same PAN: refused numbers are kept for all
// players, so that test would then get 4305.
test('verification by number refuses a minor’s PAN at every attempt', async () => {
  await call('/control/kycNext', { method: 'POST', body: JSON.stringify({ is: 'minor' }) });
  const initiate = async (documentNumber: string) => {
    const body = JSON.stringify({ documentNumber, documentType: 1 });
    return (await gateway('documents/sync/partial/verify/initiate', body)).status.code;
  };
  // The first call uses up the simulated defect, and the second is refused because the number was
  // remembered. The third has another number and passes, which shows that the defect applied only
  // once.
  expect(await initiate('ABCDE1234F')).toBe(4305);
  expect(await initiate('ABCDE1234F')).toBe(4305);
  expect(await initiate('ABCDE1235F')).toBe(200);
});
