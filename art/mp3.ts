export const SAMPLE_RATE = 22_050;
const KILOBITS = 48;
const SAMPLES_A_FRAME = 576;
/** Number of silent samples that the encoder adds before the sound. */
const ENCODER_DELAY = 576;
const DECODER_DELAY = 529;

const toBytes = (part: Int8Array | Uint8Array) =>
  new Uint8Array(part.buffer, part.byteOffset, part.byteLength);

/**
 * Returns an "Info" frame, a silent frame at the start of an MP3 file. It tells audio players
 * how many silent samples to skip at both ends. Without it, each sound would start 50 ms late.
 */
function infoFrame(header: Buffer, bytes: number, frames: number, samples: number): Buffer {
  const frame = Buffer.alloc(208);
  header.copy(frame, 0, 0, 4);
  // 64 kbit/s, because a frame of 48 kbit/s would be too short for these data.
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
  const padding = Math.max(0, frames * SAMPLES_A_FRAME - ENCODER_DELAY - samples);
  frame.writeUIntBE((ENCODER_DELAY << 12) | Math.min(padding, 4095), at + 21, 3);
  return frame;
}

export async function toMp3(samples: Int16Array): Promise<Buffer> {
  const { Mp3Encoder } = await import('@breezystack/lamejs');
  const encoder = new Mp3Encoder(1, SAMPLE_RATE, KILOBITS);
  const sound = Buffer.concat([encoder.encodeBuffer(samples), encoder.flush()].map(toBytes));
  const frames = Math.ceil((samples.length + ENCODER_DELAY + DECODER_DELAY) / SAMPLES_A_FRAME);
  return Buffer.concat([infoFrame(sound, sound.length, frames, samples.length), sound]);
}
