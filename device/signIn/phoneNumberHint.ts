/**
 * The number that the user picks from the system's list, "+91" and ten digits. The modules for it write
 * that number into the phone's log, so none is used, and players type it.
 */
export async function getPhoneNumber(): Promise<string> {
  throw new Error('No phone number is available');
}
