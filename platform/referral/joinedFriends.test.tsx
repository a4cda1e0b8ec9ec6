/*
 * Renders the list of joined friends inside a hand-made context, once as the paid and once as the
 * free build, and checks what a press on a friend does.
 */
import { isFreeApp } from '@platform/core/utils/build';
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ContextType } from 'react';
import { JoinedFriendList } from './invite/JoinedFriendList';
import { ReferralContext } from './ReferralContext';

// Only isFreeApp is replaced; the other build helpers stay real.
jest.mock('@platform/core/utils/build', () => ({
  ...jest.requireActual('@platform/core/utils/build'),
  isFreeApp: jest.fn(),
}));
jest.mock('@platform/services/analytics/events');

const friend = (id: string, display: string) => ({ id, cId: id, pId: '1', display, jndTS: 0 });

test.each([
  ['paid', false],
  ['free', true],
])(
  'pressing a friend who joined opens the progress only in the paid app: %s build',
  (_, isFree) => {
    jest.mocked(isFreeApp).mockReturnValue(isFree);
    const openActivityModal = jest.fn();
    // The context holds only the fields this test needs, hence the cast through unknown.
    const referral = {
      recentlyJoined: [friend('7', 'Meera'), friend('8', 'Arjun')],
      openActivityModal,
    } as unknown as ContextType<typeof ReferralContext>;
    render(
      <ReferralContext value={referral}>
        <JoinedFriendList onViewAll={jest.fn()} />
      </ReferralContext>,
    );
    fireEvent.press(screen.getByText('Meera'));
    // Comparing the complete list of calls also proves that the modal is opened just once, with
    // the id as its sole argument.
    expect(openActivityModal.mock.calls).toEqual(isFree ? [] : [['7']]);
    expect(screen.queryAllByText('View All')).toHaveLength(isFree ? 0 : 1);
  },
);
