import type { PhoneOptions, Player, TestEnvironment } from './testEnvironment';

/** On the screen that asks for the code from the SMS. */
export async function enterCode(
  environment: TestEnvironment,
  player: Player,
  mobile: string,
): Promise<void> {
  await player.press('Digit 1 of 4');
  await player.page.keyboard.type(await environment.control('code', { mobile }));
  await player.press('Verify');
}

/** By the way that a new player takes, up to the question for a friend's code if he has one. */
export async function signUp(
  environment: TestEnvironment,
  mobile: string,
  options: PhoneOptions = {},
): Promise<Player> {
  const player = await environment.phone(options);
  if (options.path) {
    await player.see('Referral Code Applied!');
  } else {
    await player.page.getByTestId('referral-checkbox').click();
  }
  await player.type('Mobile number', mobile);
  await player.press('Get Started');
  await enterCode(environment, player, mobile);
  return player;
}

/** The path of the short link that this player sends to his friends. */
export async function inviteFrom(player: Player): Promise<string> {
  await player.press('Referral');
  await player.see('Total Referral');
  // Once for all presses, or the next message would lie over the app.
  await player.find('WhatsApp').dblclick();
  const message = await player.page.getByText('Use my referral link').textContent();
  await player.press('Close');
  return new URL(message?.split('link: ')[1] ?? '').pathname;
}
