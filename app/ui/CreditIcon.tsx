import { lobbyImages } from '@app/assets/images';
import { Image, type ImageProps } from './Image';

/** Icon of the discount credits. Screen readers read it as the unit of the number before it. */
export const CreditIcon = (props: Omit<ImageProps, 'source' | 'accessibilityLabel'>) => (
  <Image {...props} accessibilityLabel="discount credits" source={lobbyImages.dcIcon} />
);
