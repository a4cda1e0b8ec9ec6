import type { UpsellRequest } from '@app/protocol/lobby/httpSchema';
import { NodeMessageType } from '@app/protocol/lobby/vocabulary';
import { phone } from '@app/store/phone';
import type { Draft } from '@device/network/protobuf';
import { getDeviceInfo } from '@device/phone/deviceInfo';
import { getEncodedPayload } from './codec';

function encodeQRLMessage(eventSpecificData: Uint8Array, messageType: number): Uint8Array {
  const { appVersion, deviceId, osVersion } = getDeviceInfo();
  return getEncodedPayload('QX.ProtocolMessage.QRLMessage', {
    reqHeader: {
      version: appVersion,
      timestamp: new Date().toISOString(),
      details: {
        deviceID: deviceId,
        deviceModel: phone.DeviceInfo.deviceModel,
        deviceVersion: osVersion,
        appVersion,
        // The server expects false from the free build, too.
        isFreeApp: false,
      },
    },
    messageType,
    eventSpecificData,
  });
}

/** Returns the encoded request for the list of battles. Despite its name, this isn't a response. */
export function getResponseForGameType(gameID: number, gameType: number): Uint8Array {
  return encodeQRLMessage(
    getEncodedPayload('QX.ProtocolMessage.GameSelectRequest', { gameID, gameType }),
    NodeMessageType.GAME_SELECT_REQUEST,
  );
}

/**
 * Returns the encoded request for battles to offer after an event. Despite its name, this isn't a
 * response.
 */
export function getResponseForUpsell(request: Draft<UpsellRequest>): Uint8Array {
  return encodeQRLMessage(
    getEncodedPayload('QX.ProtocolMessage.UpsellRequest', request),
    NodeMessageType.UPSELL_REQUEST,
  );
}
