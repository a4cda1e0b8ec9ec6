import { pathOfLink } from './appLinks';

test.each([
  ['raratarvine://app/playvideo?id=welcome', '/playvideo?id=welcome'],
  ['https://www.company.com/app/missions?from=app.com', '/missions?from=app.com'],
  ['https://company.example/appointments', '/appointments'],
  ['raratarvine://app', ''],
])('the path of %s is "%s"', (link, path) => expect(pathOfLink(link)).toBe(path));
