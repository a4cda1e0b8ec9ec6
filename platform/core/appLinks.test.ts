/*
 * Checks how links are reduced to a path and which link is then emitted. The link module is
 * mocked, so `emitLink` only records its calls.
 */
import { emitLink } from '@device/links/links';
import { openAppLink, pathOfLink } from './appLinks';
import { KivoraPlatform } from './registry';

jest.mock('@device/links/links');

test.each([
  ['raratarvine://app/playvideo?id=welcome', '/playvideo?id=welcome'],
  ['https://www.company.com/app/missions?from=app.com', '/missions?from=app.com'],
  ['https://company.example/appointments', '/appointments'],
  ['raratarvine://app', ''],
])('the path of %s is "%s"', (link, path) => expect(pathOfLink(link)).toBe(path));

test.each([
  ['https://company.example/l/abc', 'https://company.example/l/abc'],
  ['https://company.example/missions', 'raratarvine://app/missions'],
])('a page with the link %s opens %s', (link, opened) => {
  const appLink = 'raratarvine://app';
  const settings = { appLink, domain: 'https://company.example/l' };
  jest.spyOn(KivoraPlatform, 'getDynamicLinkConfig').mockReturnValue(settings as never);
  expect(openAppLink(link)).toBe(true);
  expect(emitLink).toHaveBeenLastCalledWith(opened);
});
