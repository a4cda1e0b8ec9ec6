import { languagesJson } from '@platform/config/languages';
import { URLParams } from '@platform/core/urlParams';
import { gstUrl, hostUrl } from '@platform/core/utils/build';

export type GuideParams = Readonly<Record<string, string | undefined>>;

/** Whatever else such a link says: no stranger chooses a page of the app, nor its title. */
const isLinkFromOutside = (params: GuideParams) => params[URLParams.LINK_ROUTE] !== undefined;

export function getGuideUrl(params: GuideParams): string {
  if (isLinkFromOutside(params)) {
    return `${hostUrl()}/faqs`;
  }
  if (params[URLParams.SRC] === 'gst') {
    return `${gstUrl()}/#${params[URLParams.ID] ?? ''}`;
  }
  return params[URLParams.GUIDEURL] ?? '';
}

/** The parameter is a key of the text table or the title itself. */
export function getGuideTitle(params: GuideParams): string {
  const title = isLinkFromOutside(params) ? undefined : params[URLParams.HEADER];
  return title
    ? (languagesJson.findValue('headerTitle', title) ?? title)
    : languagesJson.getValue('headerTitle', 'guide');
}
