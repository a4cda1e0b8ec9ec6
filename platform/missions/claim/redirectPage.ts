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

/** Returns "?amount=50&src=…", for example. Leaves out empty values. */
function query(values: Record<string, string | number | undefined>): string {
  const known = Object.entries(values).filter(([, value]) => value);
  return known.length > 0 ? `?${known.map(([name, value]) => `${name}=${value}`).join('&')}` : '';
}

interface RedirectOptions {
  toast: (text: string) => void;
  /** Tells the server that the player was sent to an external page. That can be the task. */
  reportExternal: () => void;
  /** Name of the screen that shows the mission. */
  page: string;
  /** Opens a path of the app as a deep link would. */
  linkTo: (path: string) => void;
}

/** Opens the link or the screen where the mission's task can be done. Ignores unknown screens. */
export function redirectPage(
  { redirect, params = {}, dl }: Pick<MissionItem, 'redirect' | 'params' | 'dl'>,
  { toast, reportExternal, page, linkTo }: RedirectOptions,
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
        void openExternalLink(params.link, toast);
        reportExternal();
      }
      break;
  }
}

async function openExternalLink(link: string, toast: (text: string) => void): Promise<void> {
  // On iOS, links to Facebook pages have another form.
  const url = isIos() && link.includes('fb://page/') ? link.replace('page', 'profile') : link;
  try {
    // No check with `canOpenLink` first: Android would deny that most installed apps exist.
    await openLink(url);
  } catch {
    toast(textsOf('missions')('appNotInstalled'));
  }
}
