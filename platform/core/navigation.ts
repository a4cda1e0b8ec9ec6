import { CommonActions, StackActions } from '@react-navigation/native';
import { KivoraPlatform } from './registry';
import type { RouteName, WithParams } from './routes';

/** Returns the navigation container, or undefined before it is mounted. */
export function getNavigation() {
  const container = KivoraPlatform.getnavigationRef()?.current;
  return container?.isReady() ? container : undefined;
}

export function navigate<Name extends RouteName>(name: Name, ...[params]: WithParams<Name>): void {
  openRoute(name, params);
}

/** Opens a screen whose name comes from outside the code, such as from a link or a banner. */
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
