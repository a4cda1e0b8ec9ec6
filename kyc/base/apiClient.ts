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

/** One thing that a client does with all its requests. */
interface Step {
  /**
   * Once for a request; answers whether its sender is still there. For somebody who has gone it isn't
   * sent again, and nobody hears of its outcome.
   */
  follow?(): () => boolean;
  /** Before each sending, repeated ones too; the step that was installed last comes first. */
  prepare?(request: OutgoingRequest): void | Promise<void>;
  /** When a request has got its reply, or has failed for good. */
  conclude?(request: OutgoingRequest, reply?: AxiosResponse): void;
  /** Whether the reason of a refusal is out of the way now, so that the request may go once more. */
  mend?(refusal: AxiosResponse, request: OutgoingRequest): Promise<boolean>;
  /** What the caller gets for a failure; the failure itself unless this knows better. */
  explain?(failure: unknown): unknown;
}

export type RequestOptions = Partial<OutgoingRequest> & Pick<OutgoingRequest, 'url'>;

export interface ApiClient {
  baseURL: string;
  /** Answers how to remove the step again. */
  install(step: Step): () => void;
  request<Body>(options: RequestOptions): Promise<AxiosResponse<Body>>;
}

const HARMLESS_TO_REPEAT = ['get', 'head', 'options', 'put', 'delete'];
const DEFAULT_TIMEOUT = 10_000;

export function createApiClient(
  baseURL: string,
  timeout = DEFAULT_TIMEOUT,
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

  async function sendUntilAnswered<Body>(options: RequestOptions, shouldContinue: () => boolean) {
    for (let retry = 1; ; retry++) {
      const request = await prepare(options);
      try {
        return { request, reply: await axios.request<Body>(request) };
      } catch (failure) {
        if (retry > retries || !isWorthRepeating(failure, request)) {
          return { request, failure };
        }
        await new Promise((done) => setTimeout(done, exponentialDelay(retry)));
        if (!shouldContinue()) {
          return { request, failure };
        }
      }
    }
  }

  async function send<Body>(
    options: RequestOptions,
    shouldContinue: () => boolean,
    isMended = false,
  ): Promise<AxiosResponse<Body>> {
    const { request, reply, failure } = await sendUntilAnswered<Body>(options, shouldContinue);
    const refusal = isAxiosError(failure) ? failure.response : undefined;
    for (const step of steps) {
      step.conclude?.(request, reply ?? refusal);
    }
    if (reply) {
      return reply;
    }
    if (refusal && !isMended && (await mend(refusal, request, failure)) && shouldContinue()) {
      return send<Body>(options, shouldContinue, true);
    }
    throw steps.reduce((error, step) => step.explain?.(error) ?? error, failure);
  }

  async function mend(refusal: AxiosResponse, request: OutgoingRequest, cause: unknown) {
    try {
      for (const step of steps) {
        if (await step.mend?.(refusal, request)) {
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
      const checks = steps.flatMap((step) => step.follow?.() ?? []);
      const shouldContinue = () => checks.every((check) => check());
      return whileNeeded(send(options, shouldContinue), shouldContinue);
    },
  };
  return client;
}

/** Settles as `outcome` does, or never. */
const whileNeeded = <Outcome>(outcome: Promise<Outcome>, shouldContinue: () => boolean) =>
  new Promise<Outcome>((done, fail) => {
    outcome.then(
      (value) => shouldContinue() && done(value),
      (failure) => shouldContinue() && fail(failure),
    );
  });

/** A request without any reply may go again, whatever it does; one that failed there may not. */
function isWorthRepeating(failure: unknown, { method }: OutgoingRequest): boolean {
  if (!isAxiosError(failure)) {
    return false;
  }
  const { response } = failure;
  return !response || (response.status >= 500 && HARMLESS_TO_REPEAT.includes(method.toLowerCase()));
}
