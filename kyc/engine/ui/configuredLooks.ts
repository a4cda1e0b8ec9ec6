import { Bootstrap } from '../Bootstrap';

/** How the current workflow wants the shared controls; nothing before there is one. */
export const configuredLooks = () => Bootstrap.getUIConfig().componentConfigs ?? {};
