/*
 * Sends contest updates through `encode` and `decode`, first intact and then damaged in many small
 * ways.
 */
import { MessageType } from '@app/protocol/lobby/vocabulary';
import { crashReports } from '@device/services/crashReports';
import { decode, encode } from './frames';

jest.mock('@device/services/crashReports');

test('a decoded contest update contains only the fields that were sent', () => {
  // Zero and false are the values that an encoding could easily drop as defaults.
  const contestDetails = { playerCount: 0, isUserJoined: false };
  const frame = encode(MessageType.CONTEST_UPDATE, { templateId: '5005', contestDetails });
  expect(decode(frame)?.data).toEqual({ templateId: '5005', contestDetails });
});

test('a damaged frame is either rejected and reported, or decoded with all its fields', () => {
  const frame = encode(MessageType.CONTEST_UPDATE, {
    templateId: '5005',
    contestDetails: { text: 'Starts soon', status: 1, isUserJoined: true, playerCount: 7 },
  });
  const whole = decode(frame);
  expect(whole?.data).toMatchObject({ contestDetails: { playerCount: 7 } });

  // Three variants per byte: cut off before it, changed (1 becomes 20), and swapped with its
  // predecessor. For the first byte, index -1 means the last one.
  const damaged = [...frame].flatMap((byte, at) => [
    frame.slice(0, at),
    frame.with(at, (byte * 7 + 13) % 256),
    frame.with(at, frame.at(at - 1) ?? 0).with(at - 1, byte),
  ]);
  // Damage to the type can turn the frame into another message, whose fields would differ.
  const read = damaged.map(decode).filter((message) => message?.type === whole?.type);
  for (const message of read) {
    expect(Object.keys(message?.data ?? {})).toEqual(Object.keys(whole?.data ?? {}));
  }
  expect(jest.mocked(crashReports.captureException).mock.calls.length).toBeGreaterThan(50);
});
