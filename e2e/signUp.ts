import type { PhoneOptions, Player, TestEnvironment } from './testEnvironment';

/** Enters the code from the SMS, on the screen that asks for it. */
export async function enterCode(
  environment: TestEnvironment,
  player: Player,
  mobile: string,
): Promise<void> {
  await player.press('Digit 1 of 4');
  await player.page.keyboard.type(await environment.control('code', { mobile }));
  await player.press('Verify');
}

/**
 * Signs a new player up. With a `path`, which must be an invitation link, its code is applied.
 * Without one, the player claims to have a code, and the app then asks for it.
 */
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

/** Opens the referral page, and returns the path of the player's invitation link. */
export async function inviteFrom(player: Player): Promise<string> {
  await player.press('Referral');
  await player.see('Total Referral');
  // Two presses must open only one message, or the second one would cover the app.
  await player.find('WhatsApp').dblclick();
  const message = await player.page.getByText('Use my referral link').textContent();
  await player.press('Close');
  return new URL(message?.match(/link: (\S+)/)?.[1] ?? '').pathname;
}
