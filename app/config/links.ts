import { isIos } from '@device/phone/platform';
import type { DynamicLinkConfig } from '@platform/core/registry';
import { HOST_URL, IS_FREE_APP } from './environment';

const setting = (value: string | undefined, fallback: string) => value || fallback;

/** Beginnings of the links that open the app, without a slash at the end. */
export const SUPPORTED_PREFIX = {
  appLink: 'raratarvine://app',
  webLink: HOST_URL,
  webLinkWww: HOST_URL.replace('://', '://www.'),
  /** Short links that the app creates. */
  pageLink: setting(process.env.EXPO_PUBLIC_PAGE_LINK, `${HOST_URL}/l`),
  /** Short links in advertising campaigns. */
  oneLink: setting(process.env.EXPO_PUBLIC_ONE_LINK, 'https://raratarvine.onelink.example'),
} as const;

const web = (path: string) => `${SUPPORTED_PREFIX.webLinkWww}/${path}`;

/** Targets of the links in campaigns. The keys are the codes in these links. */
export const AppsflyerDeeplinkMapping: Readonly<Record<string, string>> = Object.fromEntries(
  [
    [process.env.EXPO_PUBLIC_ONE_LINK_TOURNAMENTS, web('gamelobby?tab=TWO')],
    [process.env.EXPO_PUBLIC_ONE_LINK_OFFERS, web('offers')],
    [process.env.EXPO_PUBLIC_ONE_LINK_ADD_CASH_50, web('addcash?amount=50')],
    [process.env.EXPO_PUBLIC_ONE_LINK_ADD_CASH_100, web('addcash?amount=100')],
    [process.env.EXPO_PUBLIC_ONE_LINK_MISSIONS, web('missions')],
    [process.env.EXPO_PUBLIC_ONE_LINK_KYC, web('kyc')],
    [process.env.EXPO_PUBLIC_ONE_LINK_WALLET, web('mywallet')],
  ].filter(([code]) => code),
);

const PAID_PACKAGE = 'com.rara.tarvine';
const FREE_PACKAGE = 'com.rara.tarvine.free';
const IOS_APP = process.env.EXPO_PUBLIC_STORE_ID ?? '';

/** Returns the settings for the short links that players send to their friends. */
export function getDynamicLinkConfig(): DynamicLinkConfig {
  const common = {
    domain: SUPPORTED_PREFIX.pageLink,
    appLink: SUPPORTED_PREFIX.appLink,
    fallBackURLIos: HOST_URL,
    fallBackURLOther: HOST_URL,
    bundleIdIos: 'NA',
    appStoreIdIos: 'NA',
  };
  if (isIos()) {
    const storePage = `https://apps.apple.com/app/id${IOS_APP}`;
    return {
      ...common,
      fallBackURL: storePage,
      fallBackURLIos: storePage,
      appId: PAID_PACKAGE,
      bundleIdIos: PAID_PACKAGE,
      appStoreIdIos: IOS_APP,
    };
  }
  if (IS_FREE_APP) {
    const storePage = `https://play.google.com/store/apps/details?id=${FREE_PACKAGE}`;
    return { ...common, fallBackURL: storePage, appId: FREE_PACKAGE, paidFallBackURL: HOST_URL };
  }
  return { ...common, fallBackURL: HOST_URL, appId: PAID_PACKAGE };
}
