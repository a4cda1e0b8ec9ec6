import { createContext, useContext } from 'react';
import type { Theme } from './theme';
import { OstraTheme } from './themes';

export interface UserData {
  userId: string;
  phoneNumber: string;
}

export const NO_USER: UserData = { userId: '', phoneNumber: '' };

/** One record for the whole process: whoever starts the kit writes into it, controls read it. */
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

/** The theme as it is now; a change of it alone draws nothing anew. */
export const useTheme = (): Theme => useContext(ostraSdkContext).theme;
