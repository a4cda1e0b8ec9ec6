import { phoneTest, preparePhone, press, see, startApp } from './phoneTest';

async function takePicture(side: string): Promise<void> {
  await press(side);
  await press('Take a photo');
  await press('Use this');
}

phoneTest('photos of a document are made smaller and sent to the server', async (environment) => {
  const mobile = '9000000341';
  await preparePhone(environment, mobile);
  await environment.control('kycDocument', { mobile, method: 'pan' });
  startApp();
  await press('Open menu');
  await press('Verify KYC');
  await press('Choose');
  await press('Voter ID');
  await press('Upload voter ID');
  await takePicture('Front side');
  await takePicture('Back side');
  await press('Continue');
  await press('Yes, submit');
  await see('Voter ID • ABC1234567');

  const sent = { name: 'photo.jpeg', type: 'image/jpeg', size: 1200 };
  expect(await environment.control('kycPictures')).toEqual([sent, sent]);
});
