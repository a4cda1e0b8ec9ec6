/*
 * Makes the configuration worker part of the platform's areas.
 */
import type { Area } from '@platform/core/area';
import { watchConfigurationRequests } from './configurationWorkers';

export const platformShell: Area = { workers: [watchConfigurationRequests] };
