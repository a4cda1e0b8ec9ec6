import { textsOf } from '@platform/config/languages';
import type { DialogProps } from '@platform/core/area';
import { stringFormatting } from '@platform/core/utils/text';
import { InfoModalHOC } from './InfoModalHOC';
import { platformImages } from './images';

const text = textsOf('accessDenied');

declare module '@platform/core/actions/dialog' {
  interface Dialogs {
    ACCESS_DENIED: {
      /** Name of the feature. */
      type: string;
      goBack?: () => void;
    };
  }
}

/** Tells the player that this build doesn't contain the feature. */
export default function AccessDenied({ onClose, data }: DialogProps<'ACCESS_DENIED'>) {
  const leave = () => {
    onClose();
    data.goBack?.();
  };
  return (
    <InfoModalHOC
      button="Okay"
      darkMode
      description={text('description')}
      image={platformImages['lock-restrict']}
      onClose={leave}
      title={stringFormatting(text('notAllowed'), [data.type])}
      withCloseButton
    />
  );
}
