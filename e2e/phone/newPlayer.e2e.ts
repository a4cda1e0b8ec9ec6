/*
 * Takes one player through a single unbroken run of the app, where each step starts on the screen
 * that the previous one left open.
 */
import { awaitTurn, makeGamesShort, playToTheEnd } from './game';
import { phoneTest, press, pressBack, see, signIn, startApp, waitUntilGone } from './phoneTest';

phoneTest(
  'a new player can sign in, play for money, open other screens and sign out',
  async (environment) => {
    await makeGamesShort(environment, 1);
    startApp();
    await signIn(environment, '9000000301');

    await press('Play for ₹10');
    await press('ALLOW PERMISSION');
    await press('Start Searching');
    await awaitTurn();
    // Going back during a game only asks whether to leave, so the same game can go on afterwards.
    await pressBack();
    await press('Continue playing');
    await waitUntilGone('Want to leave the game?');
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
  },
);
