import { Button, type ButtonProps } from '@kyc/base/ui/Button';
import { useConfiguredLooks } from './useConfiguredLooks';

/** The kit's button as the workflow wants it; drawn only for the two variants that it knows. */
export function CustomButtonComponent({
  buttonVariant,
  buttonStyle,
  titleStyle,
  ...rest
}: ButtonProps) {
  const looks = useConfiguredLooks();
  if (buttonVariant !== 'primaryButton' && buttonVariant !== 'secondaryButton') {
    return null;
  }
  const isDisabledSecondary = buttonVariant === 'secondaryButton' && rest.disabled;
  const look = looks[isDisabledSecondary ? 'secondaryButtonDisabled' : buttonVariant];
  return (
    <Button
      {...rest}
      buttonStyle={[buttonStyle, look?.buttonStyle]}
      buttonVariant={buttonVariant}
      titleStyle={[titleStyle, look?.titleStyle]}
    />
  );
}
