import { type ComponentType, createContext, type ReactNode, useContext, useState } from 'react';
import { Bootstrap, DEFAULT_CONTEXT, type GlobalConfig } from './Bootstrap';

/** What the kit was started with, for its screens. */
export const complianceSdkContext = createContext<GlobalConfig>(DEFAULT_CONTEXT);

/** As it is when the first of them opens. */
export function GlobalConfigProvider({ children }: { children: ReactNode }) {
  const [config] = useState(Bootstrap.getGlobalConfig);
  return <complianceSdkContext.Provider value={config}>{children}</complianceSdkContext.Provider>;
}

/** Gives the fields of that record to a component; its own properties go first. */
export function withGlobalConfig<Props extends object>(Component: ComponentType<Props>) {
  return function WithGlobalConfig(props: Omit<Props, keyof GlobalConfig> & Partial<Props>) {
    return <Component {...useContext(complianceSdkContext)} {...(props as Props)} />;
  };
}
