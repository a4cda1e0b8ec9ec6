import type { QRLMessage } from '@app/protocol/lobby/httpSchema';
import { crashReports } from '@device/services/crashReports';
import { languagesJson } from '@platform/config/languages';
import { ActionTypes } from '@platform/core/actions/splash';
import { STATUS_CODE } from '@platform/core/constants';
import { get, post, type RequestOptions } from '@platform/core/http';
import type { CallResult } from '@platform/core/reply';
import { sendAction } from '@platform/core/store';
import { getDecodedPayload } from './codec';
import type { LobbyApiResult, Reply } from './result';

const GET_TIMEOUT_MS = 10_000;

function toLobbyResult<Body>(result: CallResult<Body>): LobbyApiResult<Body> {
  return result.success
    ? { isError: false, data: result.body }
    : {
        isError: true,
        message: result.errorMessage,
        isAnswered: result.error.response !== undefined,
        status: result.error.response?.status,
      };
}

/** Sends a GET request. `url` is a path on the backend, or an absolute URL. */
export async function getRequest<Body = Reply>(
  url: string,
  data?: RequestOptions['data'],
  timeoutMs = GET_TIMEOUT_MS,
  options?: Pick<RequestOptions, 'ignoresSession'>,
): Promise<LobbyApiResult<Body>> {
  return toLobbyResult(await get<Body>({ url, data, timer: timeoutMs, ...options }));
}

export async function postRequest<Body = Reply>(
  url: string,
  body: RequestOptions['data'],
  options?: Pick<RequestOptions, 'headers' | 'ignoresSession' | 'timer'>,
): Promise<LobbyApiResult<Body>> {
  return toLobbyResult(await post<Body>({ url, data: body, ...options }));
}

/** Sends an encoded `QRLMessage`, and returns the decoded one from the reply. */
export async function protoPostRequest(
  url: string,
  bytes: Uint8Array,
  timeoutMs?: number,
): Promise<LobbyApiResult<QRLMessage>> {
  const result = await post<ArrayBuffer>({
    url,
    data: bytes,
    timer: timeoutMs,
    headers: { 'Content-Type': 'application/octet-stream' },
    responseType: 'arraybuffer',
  });
  if (!result.success) {
    return { isError: true, message: result.errorMessage };
  }
  const envelope = readEnvelope(url, result.body);
  if (!envelope?.resHeader) {
    return unreadable();
  }
  const { isError, error, errorsData } = envelope.resHeader;
  if (!isError) {
    return { isError: false, data: envelope };
  }
  const [first] = errorsData;
  if (first?.code === STATUS_CODE.PRECONDITION_FAILED) {
    sendAction(ActionTypes.SERVER_APP_UPDATE, first.data ?? {});
  }
  return {
    isError: true,
    message: error || unreadable().message,
    data: envelope.eventSpecificData,
  };
}

/** Returns the result for a reply that has arrived, but can't be decoded. */
export function unreadable(): { isError: true; message: string } {
  return { isError: true, message: languagesJson.getValue('errorMessage', 'errorTryAgain') };
}

function readEnvelope(url: string, body: ArrayBuffer): QRLMessage | undefined {
  try {
    return getDecodedPayload('QX.ProtocolMessage.QRLMessage', new Uint8Array(body));
  } catch (error) {
    crashReports.captureException(error, { url });
    return undefined;
  }
}
