/*
 * Uploads both sides of a voter ID while the app is closed during the second photo. After the
 * restart the test takes no new photo, so both pictures sent must stem from the two taken before
 * it.
 */
import { killAppInCamera, phone, phoneTest, preparePhone, press, see, startApp } from './phoneTest';

async function openVoterId(): Promise<void> {
  await press('Open menu');
  await press('Verify KYC');
  await press('Choose');
  await press('Voter ID');
  await press('Upload voter ID');
}

phoneTest(
  'photos of a document are made smaller and sent, even if Android closes the app meanwhile',
  async (environment) => {
    const mobile = '9000000341';
    await preparePhone(environment, mobile);
    await environment.control('kycDocument', { mobile, method: 'pan' });
    startApp();
    await openVoterId();
    await press('Front side');
    await press('Take a photo');
    await press('Use this');
    await press('Back side');
    // Set only now, so that the first photo still returns to the running app.
    phone.closesAppForCamera = true;
    await press('Take a photo');
    await killAppInCamera();
    startApp();
    await openVoterId();
    await press('Front side');
    await press('Use this');
    await press('Continue');
    await press('Yes, submit');
    await see('Voter ID • ABC1234567');

    const pictures = await environment.control<{ name: string; size: number }[]>('kycPictures');
    expect(pictures.map(({ size }) => size)).toEqual([1200, 1200]);
    // A set drops duplicates, so a name shared by both sides would give 1.
    expect(new Set(pictures.map(({ name }) => name)).size).toBe(2);
  },
);
