import { languagesJson } from '@platform/config/languages';
import { URLParams } from '@platform/core/urlParams';
import { gstUrl, hostUrl } from '@platform/core/utils/build';

export type GuideParams = Readonly<Record<string, string | undefined>>;

/**
 * Returns whether a link from outside the app has opened the screen. Such links always show the
 * FAQ: their other parameters could otherwise open any web page, under any title, inside the app.
 */
const isExternalLink = (params: GuideParams) => params[URLParams.LINK_ROUTE] !== undefined;

export function getGuideUrl(params: GuideParams): string {
  if (isExternalLink(params)) {
    return `${hostUrl()}/faqs`;
  }
  if (params[URLParams.SRC] === 'gst') {
    return `${gstUrl()}/#${params[URLParams.ID] ?? ''}`;
  }
  return params[URLParams.GUIDEURL] ?? '';
}

/**
 * Returns the title of the screen. The parameter is either a key in the text table or the title
 * itself.
 */
export function getGuideTitle(params: GuideParams): string {
  const title = isExternalLink(params) ? undefined : params[URLParams.HEADER];
  return title
    ? (languagesJson.findValue('headerTitle', title) ?? title)
    : languagesJson.getValue('headerTitle', 'guide');
}
