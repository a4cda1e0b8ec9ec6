import { CommonActions, StackActions } from '@react-navigation/native';
import { KivoraPlatform } from './registry';
import type { RouteName, WithParams } from './routes';

/** The mounted navigation container; none before the first screen. */
export function getNavigation() {
  const container = KivoraPlatform.getnavigationRef()?.current;
  return container?.isReady() ? container : undefined;
}

export function navigate<Name extends RouteName>(name: Name, ...[params]: WithParams<Name>): void {
  openRoute(name, params);
}

/** For a name that comes from outside, such as a link's or a banner's. */
export function openRoute(name: string, params?: object, merge = false): void {
  getNavigation()?.dispatch(CommonActions.navigate(name, params, { merge, pop: true }));
}

export function replace<Name extends RouteName>(name: Name, ...[params]: WithParams<Name>): void {
  getNavigation()?.dispatch(StackActions.replace(name, params));
}

export function currentRoute(): string | undefined {
  return getNavigation()?.getCurrentRoute()?.name;
}

export function isRoute(name: string): boolean {
  return currentRoute() === name;
}
