import { lobbyImages } from '@app/assets/images';
import { Image } from '@app/ui/Image';
import { Column } from '@app/ui/layout';
import { normalize } from '@platform/core/screen';
import type { ReactNode } from 'react';

/** Placeholder for an empty screen: an image of a die, with optional text below it. */
export function EmptyPlaceholder({ children }: { children?: ReactNode }) {
  return (
    <Column flex gravity="center" contentGravity="center">
      <Image source={lobbyImages.emptyTab} width={normalize(96)} height={normalize(96)} />
      {children}
    </Column>
  );
}
