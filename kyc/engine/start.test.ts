/*
 * Runs the start of the SDK and the search for a workflow against a simulated server. Requests go
 * through the replaced `axios.request`, which waits for `replyGate` and then answers from
 * `replies` or refuses with `refusalCode`. Tests set these variables to choose the server's
 * behaviour, and keep the gate closed to let a sign-out or a change of screen happen during a
 * call.
 */
import { navigationRef } from '@device/screen/navigation';
import { keyValueStore } from '@device/store/storage';
import axios, { AxiosError, type AxiosRequestConfig, type AxiosResponse } from 'axios';
import { Bootstrap } from './Bootstrap';
import { findWorkflow } from './findWorkflow';

jest.mock('@device/network/reachability', () => ({ onReachability: () => () => {} }));

const tokenOf = (userId: string) => `a.${btoa(JSON.stringify({ userId }))}.c`;

/**
 * Data of the servers' replies, by the last part of the URL. A missing entry makes the server
 * refuse.
 */
let replies: Record<string, unknown>;
/** Replies are sent when this promise resolves. */
let replyGate = Promise.resolve();
/** Status code of refusals. */
let refusalCode: number;

jest.spyOn(axios, 'request').mockImplementation(async (request: AxiosRequestConfig) => {
  await replyGate;
  const token = String(request.headers?.['X-Client-Token']);
  const end = request.url?.split('/').pop() ?? '';
  // The access token names the request's client token as its user, so `propsOf('asha')` leads to
  // the user id 'asha' and tests can tell whose session is active.
  const data = end === 'generate' && replies[end] ? { accessToken: tokenOf(token) } : replies[end];
  const [status, code] = data ? [200, 200] : [400, refusalCode];
  const reply = { status, data: { status: { code }, data }, config: request };
  if (!data) {
    // The real method rejects a 400 by itself; its replacement has to throw the error explicitly,
    // with the refusal's code in the body.
    throw new AxiosError('refused', '', request as never, undefined, reply as AxiosResponse);
  }
  return reply;
});

const configDetails = { eventHandlerConfig: { logKey: 'LOG', minLogCount: 99, maxIdleTime: 1 } };
const successReplies = {
  config: { sdkConfigList: [{ version: 1, configDetails }] },
  generate: true,
};
const propsOf = (clientToken: string) => ({
  clientToken,
  tenantId: 6,
  subOrgId: 6,
  brandName: 'VD',
  env: 'Prod',
  emitUserEvent: true,
});
const user = () => Bootstrap.getGlobalConfig().userData.userId;

// Bootstrap and the store are shared by the tests. `replyGate` isn't reset here, so a test that
// closes it must open it again, or later requests would wait forever.
beforeEach(async () => {
  Bootstrap.terminateSdk();
  await keyValueStore.clear();
  replies = successReplies;
  refusalCode = 400;
});

test('a failed start can be repeated, and calls during a running start share it', async () => {
  replies = { config: successReplies.config };
  await expect(Bootstrap.initialize(propsOf('asha'))).rejects.toThrow();
  expect(Bootstrap.isInitialized()).toBe(false);

  replies = successReplies;
  const start = Bootstrap.initialize(propsOf('asha'));
  // `toBe` demands the same promise object, so `initialize` can't be an async function, which
  // returns a new promise per call.
  expect(Bootstrap.initialize(propsOf('asha'))).toBe(start);
  await start;
  expect([Bootstrap.isInitialized(), user()]).toEqual([true, 'asha']);
});

test('a sign-out during a start leaves no data of the user to the next one', async () => {
  Bootstrap.setAddressErrorMsg('Another name');
  let open = () => {};
  replyGate = new Promise((done) => {
    open = done;
  });
  const start = Bootstrap.initialize(propsOf('asha'));
  // The first start has no reply yet. It must fail although the server would accept it, and must
  // not overwrite the second user's data.
  Bootstrap.terminateSdk();
  const next = Bootstrap.initialize(propsOf('ravi'));
  open();
  await expect(start).rejects.toThrow();
  await next;
  expect([Bootstrap.isInitialized(), user()]).toEqual([true, 'ravi']);
  expect(Bootstrap.getAddressErrorMsg()).toBe('');
});

describe('an invocation', () => {
  const found = {
    workflowDetails: { workflowId: '1', totalDocuments: 0, userDocuments: [] },
    workflowConfigDetails: {
      id: 1,
      workflowUiConfigKey: 'texts',
      workflowConfigDetails: { workflowType: 'PARALLEL' },
    },
  };
  const invoke = () =>
    findWorkflow({
      event: 'PARALLEL_KYC',
      eventParams: {},
      navigationCallbacks: { onComplete() {}, onAbort() {} },
      initProps: propsOf('asha'),
    });
  const openAt = (key: string) => {
    jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
    jest.spyOn(navigationRef, 'getCurrentRoute').mockReturnValue({ key, name: key });
  };

  test('completes at once if the user has nothing to verify', async () => {
    // Only this code in the refused search means that nothing is left to verify; the next test
    // gets the default 400 and aborts.
    refusalCode = 6001;
    expect(await invoke()).toEqual({ outcome: 'complete' });
  });

  test('opens the first screen of its workflow, and aborts if the gateway refuses or the start fails', async () => {
    replies = { ...successReplies, _search: found };
    expect(await invoke()).toMatchObject({ outcome: 'open', screen: { screen: 'parallel_flow' } });
    replies = successReplies;
    expect(await invoke()).toEqual({ outcome: 'abort' });
    // Without a session, the next call has to start anew, and that start fails for lack of
    // replies.
    Bootstrap.terminateSdk();
    replies = {};
    expect(await invoke()).toEqual({ outcome: 'abort' });
  });

  test('opens nothing if the user has left the screen in the meantime', async () => {
    openAt('lobby');
    replies = { ...successReplies, _search: found };
    await Bootstrap.initialize(propsOf('asha'));
    let open = () => {};
    replyGate = new Promise((done) => {
      open = done;
    });
    const invocation = invoke();
    // The route changes before `invoke` can resume from a wait, so findWorkflow must note the
    // first screen before it waits for anything.
    openAt('game');
    open();
    expect(await invocation).toBeUndefined();
  });
});
