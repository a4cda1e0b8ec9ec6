/** No-op: browsers have no notification channels. */
export async function createNotificationChannel(_name: string): Promise<void> {}
