/** A browser knows no kinds of messages. */
export async function createChannel(_name: string): Promise<void> {}
