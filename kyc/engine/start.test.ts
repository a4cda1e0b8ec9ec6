import { navigationRef } from '@device/screen/navigation';
import { keyValueStore } from '@device/store/storage';
import axios, { AxiosError, type AxiosRequestConfig, type AxiosResponse } from 'axios';
import { Bootstrap } from './Bootstrap';
import { findWorkflow } from './findWorkflow';

jest.mock('@device/network/reachability', () => ({ onReachability: () => () => {} }));

const tokenOf = (userId: string) => `a.${btoa(JSON.stringify({ userId }))}.c`;

/** What the services answer, by the end of the address; a missing answer is a refusal. */
let answers: Record<string, unknown>;
/** Holds the answers back. */
let gate = Promise.resolve();
/** The status code that a refusal carries. */
let refusalCode: number;

jest.spyOn(axios, 'request').mockImplementation(async (request: AxiosRequestConfig) => {
  await gate;
  const token = String(request.headers?.['X-Client-Token']);
  const end = request.url?.split('/').pop() ?? '';
  const data = end === 'generate' && answers[end] ? { accessToken: tokenOf(token) } : answers[end];
  const [status, code] = data ? [200, 200] : [400, refusalCode];
  const reply = { status, data: { status: { code }, data }, config: request };
  if (!data) {
    throw new AxiosError('refused', '', request as never, undefined, reply as AxiosResponse);
  }
  return reply;
});

const configDetails = { eventHandlerConfig: { logKey: 'LOG', minLogCount: 99, maxIdleTime: 1 } };
const fine = { config: { sdkConfigList: [{ version: 1, configDetails }] }, generate: true };
const propsOf = (clientToken: string) => ({
  clientToken,
  tenantId: 6,
  subOrgId: 6,
  brandName: 'VD',
  env: 'Prod',
  emitUserEvent: true,
});
const user = () => Bootstrap.getGlobalConfig().userData.userId;

beforeEach(async () => {
  Bootstrap.terminateSdk();
  await keyValueStore.clear();
  answers = fine;
  refusalCode = 400;
});

test('a start that failed can be repeated, and who comes while one is under way shares it', async () => {
  answers = { config: fine.config };
  await expect(Bootstrap.initialize(propsOf('asha'))).rejects.toThrow();
  expect(Bootstrap.isInitialized()).toBe(false);

  answers = fine;
  const start = Bootstrap.initialize(propsOf('asha'));
  expect(Bootstrap.initialize(propsOf('asha'))).toBe(start);
  await start;
  expect([Bootstrap.isInitialized(), user()]).toEqual([true, 'asha']);
});

test('a sign-out in the middle of a start leaves nothing to the next user', async () => {
  Bootstrap.setAddressErrorMsg('Another name');
  let open = () => {};
  gate = new Promise((done) => {
    open = done;
  });
  const start = Bootstrap.initialize(propsOf('asha'));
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
    refusalCode = 6001;
    expect(await invoke()).toEqual({ outcome: 'complete' });
  });

  test('opens the screen of its workflow, and aborts when it is refused or nothing starts', async () => {
    answers = { ...fine, _search: found };
    expect(await invoke()).toMatchObject({ outcome: 'open', screen: { screen: 'parallel_flow' } });
    answers = fine;
    expect(await invoke()).toEqual({ outcome: 'abort' });
    Bootstrap.terminateSdk();
    answers = {};
    expect(await invoke()).toEqual({ outcome: 'abort' });
  });

  test('opens nothing for a user who has gone to a game meanwhile', async () => {
    openAt('lobby');
    answers = { ...fine, _search: found };
    await Bootstrap.initialize(propsOf('asha'));
    let open = () => {};
    gate = new Promise((done) => {
      open = done;
    });
    const invocation = invoke();
    openAt('game');
    open();
    expect(await invocation).toBeUndefined();
  });
});
