/*
 * Takes a new player from sign-in through a paid game, the list of games and the KYC page to
 * logout. The steps build on each other, so their order matters.
 */
import { awaitTurn, playQuickly, playToTheEnd } from './game';
import { miss, phoneTest, press, pressBack, see, signIn, startApp } from './phoneTest';

phoneTest('a new player signs in, plays for money, looks round and leaves', async (environment) => {
  await playQuickly(environment, 1);
  startApp();
  await signIn(environment, '9000000301');

  await press('Play for ₹10');
  await press('ALLOW PERMISSION');
  await press('Start Searching');
  await awaitTurn();
  // Going back during a game only asks whether to leave, and the game must survive it.
  await pressBack();
  await press('Continue playing');
  await miss('Want to leave the game?');
  await playToTheEnd();
  await press('Close');

  await press('My Games');
  await see('Entry fee: ₹10');
  await press('Open menu');
  await press('Verify KYC');
  await see('Complete your KYC');
  await pressBack();
  await press('Logout');
  await see('Get Started');
});
