import { openHouse, SMALL } from './kit';
(async () => {
const house = await openHouse('dist/web');
const p = await house.phone({ size: SMALL });
p.page.on('console', (m) => console.log('console', m.type(), m.text().slice(0, 500)));
p.page.on('response', (r) => r.status() >= 400 && console.log(r.status(), r.url()));
await p.page.reload();
await p.page.waitForTimeout(4000);
await p.shot('a1');
const q = await house.phone({ size: SMALL, signedIn: '9876543210' });
q.page.on('console', (m) => console.log('console2', m.type(), m.text().slice(0, 500)));
await q.page.waitForTimeout(5000);
await q.shot('a2');
await house.close(); process.exit(0);
})();
