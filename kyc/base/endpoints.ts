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

/** Paths on the base gateway, and full URLs on the log server and the configuration server. */
export const API_ENDPOINTS = {
  GENERATE_TOKEN: '/api/v1/accessToken/generate',
  REFRESH_TOKEN: '/api/v1/accessToken/refresh',
  LOG_ERROR: '/app/v1/trace',
  GET_EVENT_ATTRIBUTES: '/api/v1/eventAttributes',
  ...otherServices,
};

/**
 * Changes the URLs above to the stage servers, until the app is closed. Returns the URL of the
 * stage gateway.
 */
export function switchToStage(): string {
  const { gateway: stageGateway, ...otherStageServices } = servicesAt(STAGE_ROOT);
  Object.assign(API_ENDPOINTS, otherStageServices);
  return stageGateway;
}
