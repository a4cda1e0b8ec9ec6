import { Button, type ButtonProps } from '@kyc/base/ui/Button';
import { useConfiguredStyles } from './useConfiguredStyles';

/**
 * A button with the styles of the current workflow. Renders nothing for "tertiaryButton" or without
 * a variant.
 */
export function CustomButtonComponent({
  buttonVariant,
  buttonStyle,
  titleStyle,
  ...rest
}: ButtonProps) {
  const configuredStyles = useConfiguredStyles();
  if (buttonVariant !== 'primaryButton' && buttonVariant !== 'secondaryButton') {
    return null;
  }
  const isDisabledSecondary = buttonVariant === 'secondaryButton' && rest.disabled;
  const configured =
    configuredStyles[isDisabledSecondary ? 'secondaryButtonDisabled' : buttonVariant];
  return (
    <Button
      {...rest}
      buttonStyle={[buttonStyle, configured?.buttonStyle]}
      buttonVariant={buttonVariant}
      titleStyle={[titleStyle, configured?.titleStyle]}
    />
  );
}
