/**
 * Lets the user pick a phone number from the system's list, and returns "+91" and ten digits. Always
 * rejects for now, so players type their number: the available modules would write it to the phone's
 * log.
 */
export async function getPhoneNumber(): Promise<string> {
  throw new Error('No phone number is available');
}
