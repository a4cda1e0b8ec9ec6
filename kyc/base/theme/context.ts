import { createContext, useContext } from 'react';
import type { Theme } from './theme';
import { OstraTheme } from './themes';

export interface UserData {
  userId: string;
  phoneNumber: string;
}

export const NO_USER: UserData = { userId: '', phoneNumber: '' };

/**
 * The current theme and user data, shared by the whole SDK. Only the Bootstrap classes change them.
 */
export const DEFAULT_CONTEXT: {
  theme: Theme;
  userData: UserData;
  eventAttributes: Record<string, unknown>;
} = {
  theme: OstraTheme,
  userData: NO_USER,
  eventAttributes: {},
};

const ostraSdkContext = createContext(DEFAULT_CONTEXT);

/** Returns the current theme. A later change of the theme doesn't render the component again. */
export const useTheme = (): Theme => useContext(ostraSdkContext).theme;
