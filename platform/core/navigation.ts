import { CommonActions, StackActions } from '@react-navigation/native';
import { KivoraPlatform } from './registry';

/** The mounted navigation container; none before the first screen. */
export function getNavigation() {
  const container = KivoraPlatform.getnavigationRef()?.current;
  return container?.isReady() ? container : undefined;
}

export function navigate(name: string, params?: object, merge = false): void {
  getNavigation()?.dispatch(CommonActions.navigate(name, params, { merge, pop: true }));
}

export function replace(name: string, params?: object): void {
  getNavigation()?.dispatch(StackActions.replace(name, params));
}

export function currentRoute(): string | undefined {
  return getNavigation()?.getCurrentRoute()?.name;
}

export function isRoute(name: string): boolean {
  return currentRoute() === name;
}
