/*
 * Defines the rows of the side menu and picks those that a build shows. A table holds the label,
 * icon and target of each row under its name; a chooser returns groups of names for the build
 * flags, and these are joined with the table once, when the module loads. The text and colour of
 * the KYC tag are worked out separately from the status code.
 */
import type { lobbyImages } from '@app/assets/images';
import {
  FAQ_URL,
  IS_FREE_APP,
  IS_STAGE_APP,
  RNG_CERTIFICATE_URL,
  TERMS_CONDITIONS_URL,
} from '@app/config/environment';
import { KYC_STATUS_CODE } from '@platform/core/constants';
import { PlatformRoutes } from '@platform/core/routes';

export interface DrawerItem {
  name: string;
  label: string;
  icon: keyof typeof lobbyImages;
  /** Route that the row opens. Missing for rows that do something else. */
  toPage?: string;
  /**
   * Handed over together with toPage. Guide pages get their address and header this way.
   */
  params?: Readonly<Record<string, string>>;
}

/**
 * Uses one text both as the label of the row and as the header of the opened page, so the two
 * can't drift apart.
 */
const page = (header: string, guideUrl: string) => ({
  label: header,
  toPage: PlatformRoutes.GUIDE,
  params: { guideUrl, header },
});

/**
 * The check with satisfies validates each entry but keeps the literal keys, from which ItemName is
 * derived. A misspelt name in chooseItems is thus a compile error.
 */
const items = {
  my_wallet: { label: 'My Wallet', icon: 'wallet', toPage: PlatformRoutes.MY_WALLET },
  verify_kyc: { label: 'Verify KYC', icon: 'KYC', toPage: PlatformRoutes.KYC_UPDATE },
  responsible_gaming: {
    label: 'Responsible Gaming',
    icon: 'responsibleGaming',
    toPage: PlatformRoutes.RESPONSIBLE_GAMING,
  },
  missions: {
    label: 'My Missions and Rewards',
    icon: 'missionRewards',
    toPage: PlatformRoutes.MISSIONS,
    params: { page: 'NavDrawer' },
  },
  all_offers: { label: 'All Offers', icon: 'Offer', toPage: PlatformRoutes.EARN_CASH },
  refer: { label: 'Refer & Earn', icon: 'refer', toPage: PlatformRoutes.INVITATION },
  faq: { icon: 'FAQ', ...page('FAQs', FAQ_URL) },
  chat_support: { label: 'Chat Support', icon: 'chat' },
  tnc: { icon: 'termsNConditions', ...page('Terms and Conditions', TERMS_CONDITIONS_URL) },
  rng_certificate: { icon: 'RNG', ...page('RNG Certificate', RNG_CERTIFICATE_URL) },
  logout: { label: 'Logout', icon: 'logout' },
} satisfies Record<string, Omit<DrawerItem, 'name'>>;
type ItemName = keyof typeof items;

/**
 * Takes the flags as parameters so that tests can try every build. The free build is decided
 * first, so isStage has no effect there.
 */
export function chooseItems(isFree: boolean, isStage: boolean): ItemName[][] {
  if (isFree) {
    return [['my_wallet', 'missions', 'refer', 'tnc', 'rng_certificate'], ['logout']];
  }
  return [
    ['my_wallet', 'verify_kyc', 'responsible_gaming'],
    ['missions', 'all_offers', 'refer'],
    isStage ? ['faq', 'tnc', 'rng_certificate'] : ['faq', 'chat_support', 'tnc', 'rng_certificate'],
    ['logout'],
  ];
}

export const DRAWER_ITEMS_GROUPS: DrawerItem[][] = chooseItems(IS_FREE_APP, IS_STAGE_APP).map(
  (group) => group.map((name) => ({ name, ...items[name] })),
);

interface Tag {
  text: string;
  background?: string;
}

/**
 * An unknown or undefined status falls through to an empty text without a background. The mission
 * flag matters only for NOT_DONE: status 0 gives "EARN CASH" with a mission and "VERIFY" without.
 */
export function getKycTagDetails(kycStatusCode?: number, isKycMissionAvailable?: boolean): Tag {
  switch (kycStatusCode) {
    case KYC_STATUS_CODE.COMPLETED:
      return { text: 'VERIFIED', background: '#83FF9A' };
    case KYC_STATUS_CODE.NOT_DONE:
      return { text: isKycMissionAvailable ? 'EARN CASH' : 'VERIFY', background: '#FFE0A3' };
    case KYC_STATUS_CODE.PENDING:
      return { text: 'PENDING', background: '#F08D32' };
    case KYC_STATUS_CODE.REJECTED:
      return { text: 'REJECTED', background: '#FF6F5B' };
    default:
      return { text: '' };
  }
}
