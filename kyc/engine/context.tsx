import { type ComponentType, createContext, type ReactNode, useContext, useState } from 'react';
import { Bootstrap, DEFAULT_CONTEXT, type GlobalConfig } from './Bootstrap';

/** The SDK's settings, theme and user data, for its screens. */
export const complianceSdkContext = createContext<GlobalConfig>(DEFAULT_CONTEXT);

/**
 * Provides the global configuration of the moment when this component is first rendered. Later
 * changes are not applied.
 */
export function GlobalConfigProvider({ children }: { children: ReactNode }) {
  const [config] = useState(Bootstrap.getGlobalConfig);
  return <complianceSdkContext.Provider value={config}>{children}</complianceSdkContext.Provider>;
}

/**
 * Passes the fields of the global configuration to a component as properties. Properties that the
 * parent sets have priority.
 */
export function withGlobalConfig<Props extends object>(Component: ComponentType<Props>) {
  return function WithGlobalConfig(props: Omit<Props, keyof GlobalConfig> & Partial<Props>) {
    return <Component {...useContext(complianceSdkContext)} {...(props as Props)} />;
  };
}
