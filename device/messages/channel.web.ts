/** No-op: browsers have no notification channels. */
export async function createChannel(_name: string): Promise<void> {}
