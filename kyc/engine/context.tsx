import { type ComponentType, createContext, useContext } from 'react';
import { DEFAULT_CONTEXT, type GlobalConfig } from './Bootstrap';

/** What the kit was started with, for its screens. */
export const complianceSdkContext = createContext<GlobalConfig>(DEFAULT_CONTEXT);

/** Gives the fields of that record to a component; its own properties go first. */
export function withGlobalConfig<Props extends object>(Component: ComponentType<Props>) {
  return function WithGlobalConfig(props: Omit<Props, keyof GlobalConfig> & Partial<Props>) {
    return <Component {...useContext(complianceSdkContext)} {...(props as Props)} />;
  };
}
