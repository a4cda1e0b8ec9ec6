/**
 * HTTP client of the KYC SDK. Headers, tokens and logging are added by steps (interceptors) that
 * other files install. One call of `request` runs like this:
 *
 * 1. Before each attempt, the `prepare` functions complete the request.
 * 2. An attempt without a reply is repeated up to 3 times, whatever the method, POST too. After a
 *    status of 500 or more, only idempotent requests are repeated. Other errors are final.
 * 3. If the server has refused the request, `resolveRefusal` may remove the reason, for example by
 *    renewing a token. The request is then sent once more, again with up to 3 retries.
 * 4. If the sender is no longer interested, for example after a sign-out, there are no further
 *    attempts, and the promise never settles.
 *
 * The time limit applies to each attempt, so a limit of 10 s can become 40 s. The app's own client,
 * platform/core/http.ts, has other rules: it repeats only GET requests, and has one limit for the
 * whole call.
 */

import { withoutNull } from '@device/tools/readJson';
import axios, {
  type AxiosRequestConfig,
  type AxiosResponse,
  isAxiosError,
  type Method,
} from 'axios';
import { exponentialDelay } from 'axios-retry';

export interface OutgoingRequest extends AxiosRequestConfig {
  url: string;
  method: Method;
  headers: Record<string, string>;
}

/** An interceptor for all requests of a client. Every function is optional. */
interface Step {
  /**
   * Called once per request. The function that it returns tells whether the sender still needs the
   * result. If not, the request isn't repeated, and its promise never settles.
   */
  createRelevanceCheck?(): () => boolean;
  /** Called before each attempt. The step that was installed last runs first. */
  prepare?(request: OutgoingRequest): void | Promise<void>;
  /**
   * Called after the last retry and before `resolveRefusal`, with the server's reply or refusal if
   * there was one.
   */
  onFinished?(request: OutgoingRequest, reply?: AxiosResponse): void;
  /**
   * Called for a refusal. Returns whether its reason has been removed, so that the request can be
   * sent again.
   */
  resolveRefusal?(refusal: AxiosResponse, request: OutgoingRequest): Promise<boolean>;
  /** Converts an error for the caller. May return it unchanged. */
  explain?(failure: unknown): unknown;
}

export type RequestOptions = Partial<OutgoingRequest> & Pick<OutgoingRequest, 'url'>;

export interface ApiClient {
  baseURL: string;
  /** Adds a step, and returns a function that removes it again. */
  install(step: Step): () => void;
  request<Body>(options: RequestOptions): Promise<AxiosResponse<Body>>;
}

const IDEMPOTENT_METHODS = ['get', 'head', 'options', 'put', 'delete'];
const DEFAULT_TIMEOUT_MS = 10_000;

export function createApiClient(
  baseURL: string,
  timeout = DEFAULT_TIMEOUT_MS,
  retries = 3,
): ApiClient {
  const steps: Step[] = [];

  async function prepare(options: RequestOptions): Promise<OutgoingRequest> {
    const request = {
      parseReviver: withoutNull,
      ...options,
      baseURL: client.baseURL,
      method: options.method ?? 'get',
      timeout: options.timeout ?? timeout,
      headers: { ...options.headers },
    };
    for (const step of [...steps].reverse()) {
      await step.prepare?.(request);
    }
    return request;
  }

  async function sendWithRetries<Body>(options: RequestOptions, shouldContinue: () => boolean) {
    for (let retry = 1; ; retry++) {
      const request = await prepare(options);
      // A step may have waited, for example for a new token.
      if (!shouldContinue()) {
        return { request };
      }
      try {
        return { request, reply: await axios.request<Body>(request) };
      } catch (failure) {
        if (retry > retries || !canRetry(failure, request)) {
          return { request, failure };
        }
        await new Promise((done) => setTimeout(done, exponentialDelay(retry)));
      }
    }
  }

  async function send<Body>(
    options: RequestOptions,
    shouldContinue: () => boolean,
    isRepeated = false,
  ): Promise<AxiosResponse<Body>> {
    const { request, reply, failure } = await sendWithRetries<Body>(options, shouldContinue);
    const refusal = isAxiosError(failure) ? failure.response : undefined;
    for (const step of steps) {
      step.onFinished?.(request, reply ?? refusal);
    }
    if (reply) {
      return reply;
    }
    const canResolve = refusal && !isRepeated && shouldContinue();
    if (canResolve && (await resolveWithSteps(refusal, request, failure))) {
      return send<Body>(options, shouldContinue, true);
    }
    throw steps.reduce((error, step) => step.explain?.(error) ?? error, failure);
  }

  async function resolveWithSteps(
    refusal: AxiosResponse,
    request: OutgoingRequest,
    cause: unknown,
  ) {
    try {
      for (const step of steps) {
        if (await step.resolveRefusal?.(refusal, request)) {
          return true;
        }
      }
      return false;
    } catch (failure) {
      throw failure instanceof Error ? Object.assign(failure, { cause }) : failure;
    }
  }

  const client: ApiClient = {
    baseURL,
    install(step) {
      steps.push(step);
      return () => {
        steps.splice(steps.indexOf(step), 1);
      };
    },
    request(options) {
      const checks = steps.flatMap((step) => step.createRelevanceCheck?.() ?? []);
      const shouldContinue = () => checks.every((check) => check());
      return whileNeeded(send(options, shouldContinue), shouldContinue);
    },
  };
  return client;
}

/** Settles like `outcome`, but never if the result is no longer needed by then. */
const whileNeeded = <Outcome>(outcome: Promise<Outcome>, shouldContinue: () => boolean) =>
  new Promise<Outcome>((done, fail) => {
    outcome.then(
      (value) => shouldContinue() && done(value),
      (failure) => shouldContinue() && fail(failure),
    );
  });

/**
 * A request without a reply may always be repeated. After a server error only idempotent ones may.
 */
function canRetry(failure: unknown, { method }: OutgoingRequest): boolean {
  if (!isAxiosError(failure)) {
    return false;
  }
  const { response } = failure;
  return !response || (response.status >= 500 && IDEMPOTENT_METHODS.includes(method.toLowerCase()));
}
