/**
 * Returns the whole body of a response and reports the progress. Rejects if fewer bytes arrive than the
 * Content-Length header says.
 */
export async function readWhole(
  response: Response,
  onProgress?: (received: number, total: number) => void,
): Promise<Uint8Array<ArrayBuffer>> {
  // The header counts compressed bytes, so the uncompressed body may be longer.
  const announced = Number(response.headers.get('Content-Length'));
  const chunks: Uint8Array[] = [];
  let received = 0;
  const reader = response.body?.getReader();
  while (reader) {
    const { done, value } = await reader.read();
    if (done) {
      break;
    }
    chunks.push(value);
    received += value.length;
    onProgress?.(received, Math.max(announced, received));
  }
  if (received < announced) {
    throw new Error(`Response is incomplete: received ${received} of ${announced} bytes`);
  }
  const whole = new Uint8Array(received);
  let offset = 0;
  for (const chunk of chunks) {
    whole.set(chunk, offset);
    offset += chunk.length;
  }
  return whole;
}
