import { getRewardText } from '@app/ui/amounts';

interface Texts {
  title?: string;
  message?: string;
}

/** What friends read: the configured texts with the amount and the way into the app. */
export function shareTexts(
  { title = '', message = '' }: Texts,
  amount: number,
  rewardType: number | undefined,
  link: string,
): Required<Texts> {
  // A function, since a "$" in a text that is put in would else have a meaning.
  const withAmount = (text: string) =>
    text.replace('[amount]', () => getRewardText(amount, rewardType));
  return {
    title: withAmount(title),
    message: withAmount(message).replace('[referralLink]', () => link),
  };
}
