/*
 * Renders a section's title in semi-bold text that screen readers treat as a heading.
 */
import { FONTS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';

export function SectionTitle({ children }: { children: string }) {
  return (
    <VXText role="heading" type={fontType.BC_16} weight={FONTS.semiBold}>
      {children}
    </VXText>
  );
}
