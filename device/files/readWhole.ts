/** A reply's content, with its progress. Fails when less comes than was announced. */
export async function readWhole(
  response: Response,
  onProgress?: (received: number, total: number) => void,
): Promise<Uint8Array<ArrayBuffer>> {
  // Of what is sent: packed content grows on arrival.
  const announced = Number(response.headers.get('Content-Length'));
  const pieces: Uint8Array[] = [];
  let received = 0;
  const reader = response.body?.getReader();
  while (reader) {
    const { done, value } = await reader.read();
    if (done) {
      break;
    }
    pieces.push(value);
    received += value.length;
    onProgress?.(received, Math.max(announced, received));
  }
  if (received < announced) {
    throw new Error(`${received} of ${announced} bytes have come`);
  }
  const whole = new Uint8Array(received);
  let place = 0;
  for (const piece of pieces) {
    whole.set(piece, place);
    place += piece.length;
  }
  return whole;
}
