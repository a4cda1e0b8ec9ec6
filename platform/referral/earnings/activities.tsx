/*
 * Renders the three groups of referral activities, each under a title: the player's own, those of
 * friends, and the completed ones. Cards of the first two groups report a press to the engagement
 * service and then open the activity modal through ReferralContext. Completed cards get no press
 * handler here. The groups hold no state and draw what their props contain.
 */
import { textsOf } from '@platform/config/languages';
import { normalize } from '@platform/core/screen';
import { sendCTEvent } from '@platform/services/analytics/events';
import { type ReactNode, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { ReferralEventsCT } from '../events';
import { ReferralContext } from '../ReferralContext';
import type { ReferralActivityItem, ReferralEarnings } from '../referralApi';
import { SectionTitle } from '../SectionTitle';
import { ActivityCard } from './ActivityCard';
import { CompletedCard } from './CompletedCard';

const text = textsOf('newReferral');

/** Shows the player's own progress as an invited friend. */
export function MyActivity({ myActivity }: { myActivity: ReferralActivityItem }) {
  const { openActivityModal } = useContext(ReferralContext);
  function open(): void {
    // The player is the invited friend here, so one user id is enough. The friends' event below
    // sends both the referee's and the referrer's id.
    const details = { userId: myActivity.cId, route: 'myearningcard' };
    sendCTEvent(ReferralEventsCT.REFERRER_ACTIVITY_ARROW_CLICK, details);
    // The modal is opened by the activity's id, not by the user id cId that goes into the event.
    openActivityModal(myActivity.id);
  }
  return (
    <Section title={text('myActivity')}>
      <ActivityCard activityData={myActivity} isMyActivity onCardPress={open} />
    </Section>
  );
}

export function FriendsActivity({
  friendsActivity,
}: {
  friendsActivity: NonNullable<ReferralEarnings['frndAct']>;
}) {
  const { openActivityModal } = useContext(ReferralContext);
  function open({ id, cId, pId }: ReferralActivityItem): void {
    const details = { userId_referee: cId, userId_referer: pId, route: 'myEarnings' };
    sendCTEvent(ReferralEventsCT.REFEREE_ACTIVITY_ARROW_CLICK, details);
    openActivityModal(id);
  }
  // Without a list the title is still drawn, with nothing below it. The activity ids serve as
  // React keys, so they must be unique within the list.
  return (
    <Section title={text('friendsActivity')}>
      {friendsActivity.list?.map((activity) => (
        <ActivityCard
          activityData={activity}
          key={activity.id}
          onCardPress={() => open(activity)}
        />
      ))}
    </Section>
  );
}

export function CompletedActivty({
  completedActivity,
}: {
  completedActivity: NonNullable<ReferralEarnings['cmpltdAct']>;
}) {
  return (
    <Section title={textsOf('mymatches')('completed')}>
      {completedActivity.list?.map((activity) => (
        <CompletedCard data={activity} key={activity.id} />
      ))}
    </Section>
  );
}

/**
 * Gives the three groups the same title style and spacing.
 */
function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.section}>
      <SectionTitle>{title}</SectionTitle>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: normalize(12) } });
