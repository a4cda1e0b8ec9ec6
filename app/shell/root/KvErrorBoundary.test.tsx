/*
 * Renders a child that always throws, and checks that the boundary lets the error through during a
 * trial and shows the retry text otherwise.
 */
import { overTheAir } from '@device/updates/overTheAir';
import { render, screen } from '@testing-library/react-native';
import { KvErrorBoundary } from './KvErrorBoundary';

function Broken(): never {
  throw new Error('broken');
}

test('a rendering error offers a restart, unless a new release is on trial', () => {
  // React logs rendering errors to the console, which would clutter the test output.
  jest.spyOn(console, 'error').mockReturnValue();
  const draw = () =>
    render(
      <KvErrorBoundary>
        <Broken />
      </KvErrorBoundary>,
    );
  const isOnTrial = jest.spyOn(overTheAir, 'isOnTrial').mockReturnValue(true);
  expect(draw).toThrow('broken');
  isOnTrial.mockReturnValue(false);
  draw();
  expect(screen.getByText(/Please Retry/)).toBeTruthy();
});
