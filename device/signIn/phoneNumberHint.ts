/**
 * The number that the user picks from the system's list, "+91" and ten digits. The service behind
 * it can't be had here, so there is never one to pick.
 */
export async function getPhoneNumber(): Promise<string> {
  throw new Error('No phone number is available');
}
