import { type FontWeight, Text, type TextProps } from '@app/ui/Text';
import { boldRuns } from './boldRuns';

type Look = Pick<TextProps, 'fontSize' | 'weight' | 'color' | 'textAlign'>;

/** A text whose parts between two "**" stand out. */
export function parseStringToTexts(
  text: string,
  boldWeight: FontWeight = 'bold',
  boldSize = 24,
  base: Look = {},
  bold: Look = {},
) {
  const plain: Look = { fontSize: 24, weight: 'medium', ...base };
  const marked: Look = { ...plain, weight: boldWeight, fontSize: boldSize, ...bold };
  return (
    <Text {...base}>
      {boldRuns(text).map((run, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the runs of a text keep their places
        <Text key={index} {...(run.isBold ? marked : plain)}>
          {run.text}
        </Text>
      ))}
    </Text>
  );
}
