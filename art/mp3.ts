export const RATE = 22_050;
const KILOBITS = 48;
const SAMPLES_A_FRAME = 576;
/** The encoder's lead, which players skip when the file says so. */
const LEAD = 576;
const DECODER_LEAD = 529;

const toBytes = (part: Int8Array | Uint8Array) =>
  new Uint8Array(part.buffer, part.byteOffset, part.byteLength);

/**
 * A first frame without sound, by which players know how much silence to cut at both ends: else a
 * sound would start 50 ms late.
 */
function cuttingMark(header: Buffer, bytes: number, frames: number, samples: number): Buffer {
  const frame = Buffer.alloc(208);
  header.copy(frame, 0, 0, 4);
  // 64 kilobits, for a frame that has room for all of it.
  frame[2] = 0x80;
  let at = frame.write('Info', 13, 'latin1') + 13;
  at = frame.writeUInt32BE(0x0f, at);
  at = frame.writeUInt32BE(frames, at);
  at = frame.writeUInt32BE(bytes + frame.length, at);
  for (let part = 0; part < 100; part += 1) {
    frame[at + part] = Math.round(part * 2.56);
  }
  at += 104;
  frame.write('LAME3.100', at, 'latin1');
  const rest = Math.max(0, frames * SAMPLES_A_FRAME - LEAD - samples);
  frame.writeUIntBE((LEAD << 12) | Math.min(rest, 4095), at + 21, 3);
  return frame;
}

export async function toMp3(samples: Int16Array): Promise<Buffer> {
  const { Mp3Encoder } = await import('@breezystack/lamejs');
  const encoder = new Mp3Encoder(1, RATE, KILOBITS);
  const sound = Buffer.concat([encoder.encodeBuffer(samples), encoder.flush()].map(toBytes));
  const frames = Math.ceil((samples.length + LEAD + DECODER_LEAD) / SAMPLES_A_FRAME);
  return Buffer.concat([cuttingMark(sound, sound.length, frames, samples.length), sound]);
}
