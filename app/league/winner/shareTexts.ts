import { getRewardText } from '@app/ui/amounts';

interface Texts {
  title?: string;
  message?: string;
}

/** Inserts the prize and the invitation link into the configured texts. */
export function shareTexts(
  { title = '', message = '' }: Texts,
  amount: number,
  rewardType: number | undefined,
  link: string,
): Required<Texts> {
  // A function as replacement, because "$" has a special meaning in a replacement string.
  const withAmount = (text: string) =>
    text.replace('[amount]', () => getRewardText(amount, rewardType));
  return {
    title: withAmount(title),
    message: withAmount(message).replace('[referralLink]', () => link),
  };
}
