/*
 * Opens the lobby on a small signed-in phone, starts a ₹10 game and takes screenshots on the way,
 * while it prints console messages and responses with status 400 or above.
 */
import { openHouse, SMALL } from './kit';
(async () => {
const house = await openHouse('dist/web');
const q = await house.phone({ size: SMALL, signedIn: '9876543210' });
q.page.on('console', (m) => console.log('c', m.type(), m.text().slice(0, 400)));
q.page.on('response', (r) => r.status() >= 400 && console.log(r.status(), r.url()));
await q.see('All Battles');
await q.press('Play for ₹10');
await q.page.waitForTimeout(1500);
await q.shot('c1');
await q.press('Start Searching');
// Ten shots, c2 to c11, two seconds apart.
for (let i = 2; i < 12; i++) { await q.page.waitForTimeout(2000); await q.shot('c' + i); }
console.log(await q.page.evaluate(() => document.body.innerText.slice(0, 500)));
await house.close(); process.exit(0);
})().catch((e) => { console.error(e); process.exit(1); });
