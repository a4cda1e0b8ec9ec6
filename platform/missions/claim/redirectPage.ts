import { openLink } from '@device/links/links';
import { isIos } from '@device/phone/platform';
import { textsOf } from '@platform/config/languages';
import { openRoute } from '@platform/core/navigation';
import {
  addressRoutes,
  GuideRoute,
  PlatformRoutes,
  ProfileRoutes,
  WithdrawCashRoutes,
} from '@platform/core/routes';
import { URLParams } from '@platform/core/urlParams';
import { STATIC_URL } from '@platform/core/utils/build';
import { BannersCleverTapEvents } from '@platform/promotions/banners/events';
import { sendCTEvent } from '@platform/services/analytics/events';
import type { MissionItem } from '../missionsApi';

const SOURCE = 'WALLET_POPUP';

/** "?amount=50&src=…", without what isn't known. */
function query(values: Record<string, string | number | undefined>): string {
  const known = Object.entries(values).filter(([, value]) => value);
  return known.length > 0 ? `?${known.map(([name, value]) => `${name}=${value}`).join('&')}` : '';
}

interface Surroundings {
  /** Shows a short text. */
  toast: (text: string) => void;
  /** Tells the server that the player was sent to a place outside the app. */
  reportExternal: () => void;
  /** The page that shows the mission. */
  page: string;
  /** Opens a path of the app's links. */
  linkTo: (path: string) => void;
}

/** Leads to where the mission is done. What it doesn't know opens nothing. */
export function redirectPage(
  { redirect, params = {}, dl }: Pick<MissionItem, 'redirect' | 'params' | 'dl'>,
  { toast, reportExternal, page, linkTo }: Surroundings,
): void {
  const amount = params.amtRequired;
  if (dl) {
    linkTo(`/${dl}${query({ [URLParams.MIN_AMOUNT_REQUIRED]: amount })}`);
    return;
  }
  switch (redirect) {
    case PlatformRoutes.ADD_CASH: {
      const s_p = query({
        [URLParams.MIN_AMOUNT_REQUIRED]: amount,
        [URLParams.FROM_SCREEN]: page,
        [URLParams.SRC]: SOURCE,
      });
      openRoute(redirect, { src: SOURCE, from_screen: 'Missions', s_p }, true);
      break;
    }
    case PlatformRoutes.INVITATION:
      sendCTEvent(BannersCleverTapEvents.INVITE_FRIEND_PRESSED, { source: 'Missions' });
      openRoute(redirect);
      break;
    case WithdrawCashRoutes.WITHDRAW_CASH:
      openRoute(redirect, { s_p: query({ [URLParams.MIN_AMOUNT_REQUIRED]: amount }) });
      break;
    case ProfileRoutes.UPDATE_PROFILE:
    case addressRoutes.ADDRESS_VERIFICATION:
      openRoute(redirect);
      break;
    case GuideRoute.GUIDE:
      openRoute(redirect, { [URLParams.GUIDEURL]: STATIC_URL.howToPlay });
      break;
    case 'External':
      if (params.link) {
        void openOutside(params.link, toast);
        reportExternal();
      }
      break;
  }
}

async function openOutside(link: string, toast: (text: string) => void): Promise<void> {
  // The same page goes by another name there.
  const address = isIos() && link.includes('fb://page/') ? link.replace('page', 'profile') : link;
  try {
    // Without asking before: of most apps, Android says that they aren't there.
    await openLink(address);
  } catch {
    toast(textsOf('missions')('appNotInstalled'));
  }
}
