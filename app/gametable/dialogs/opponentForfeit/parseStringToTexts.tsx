import { type FontWeight, Text, type TextProps } from '@app/ui/Text';
import { boldRuns } from './boldRuns';

type TextAppearance = Pick<TextProps, 'fontSize' | 'weight' | 'color' | 'textAlign'>;

/** Renders a text. `bold` styles the parts between two "**", `base` the others. */
export function parseStringToTexts(
  text: string,
  boldWeight: FontWeight = 'bold',
  boldSize = 24,
  base: TextAppearance = {},
  bold: TextAppearance = {},
) {
  const plain: TextAppearance = { fontSize: 24, weight: 'medium', ...base };
  const marked: TextAppearance = { ...plain, weight: boldWeight, fontSize: boldSize, ...bold };
  return (
    <Text {...base}>
      {boldRuns(text).map((run, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the order of the runs is fixed
        <Text key={index} {...(run.isBold ? marked : plain)}>
          {run.text}
        </Text>
      ))}
    </Text>
  );
}
