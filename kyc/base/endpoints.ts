import { backendOrigin } from '@device/network/backendOrigin';

const servicesAt = (root: string) => ({
  gateway: `${root}/base`,
  LOG_ALL: `${root}/collector/app/v1/logs`,
  GET_CONFIG: `${root}/configuration/config`,
  GET_LATEST_CONFIG: `${root}/configuration/latestConfig`,
  GET_ACTIVE_VERSION: `${root}/configuration/getActiveVersion`,
});

export const PRODUCTION_ROOT = `${backendOrigin}/kyc`;
export const STAGE_ROOT = `${backendOrigin}/kyc/stage`;

const { gateway, ...otherServices } = servicesAt(PRODUCTION_ROOT);

export const BASE_URL = gateway;

/** Paths on the base gateway, and whole addresses of the log collector and configuration server. */
export const API_ENDPOINTS = {
  GENERATE_TOKEN: '/api/v1/accessToken/generate',
  REFRESH_TOKEN: '/api/v1/accessToken/refresh',
  LOG_ERROR: '/app/v1/trace',
  GET_EVENT_ATTRIBUTES: '/api/v1/eventAttributes',
  ...otherServices,
};

/** Leads all calls to the stage services, for the rest of the process; answers their gateway. */
export function switchToStage(): string {
  const { gateway: stageGateway, ...addresses } = servicesAt(STAGE_ROOT);
  Object.assign(API_ENDPOINTS, addresses);
  return stageGateway;
}
