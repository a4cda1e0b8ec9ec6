/*
 * Collects a driving licence number and a date of birth, each with its own error text.
 * `NumberForm` shows the number and the button, and gets the date field as its child. When the
 * button is pressed it calls `check` first, and calls `send` only if both values pass.
 */
import { MinPOAVerifyDrivingLicense } from '@kyc/engine/gateway/numbers';
import { trackEvent } from '@kyc/engine/trackEvent';
import { DobValidations, DrivingLicenseValidations } from '@kyc/engine/validations';
import { useState } from 'react';
import { DateField } from '../ui/DateField';
import { type FormProps, NumberForm } from './NumberForm';

const EVENT_NAME = 'drivingLicense';

export function DrivingLicenseScreen(props: FormProps) {
  const { validationErrors, verificationScreen } = props.uiConfig;
  const { title = '', placeholder } = verificationScreen.drivingLicense.inputs.dob ?? {};
  const numbers = DrivingLicenseValidations();
  const dates = DobValidations();
  const [documentNumber, setDocumentNumber] = useState('');
  const [numberError, setNumberError] = useState('');
  const [dob, setDob] = useState('');
  // While this text is set the form counts as incomplete, so the button stays disabled until a
  // date is picked again.
  const [dobError, setDobError] = useState('');

  // Both values are tested before returning, so a wrong number and a wrong date show their errors
  // together, and a value that passes loses its old error.
  const check = () => {
    const isNumberRight = numbers.regexCheck(documentNumber);
    const isAdult = dates.isUserAdult(dob);
    setNumberError(isNumberRight ? '' : validationErrors.drivingLicenseRegexError);
    setDobError(isAdult ? '' : validationErrors.dobLessThan18Error);
    return isNumberRight && isAdult;
  };
  return (
    <NumberForm
      {...props}
      check={check}
      document="drivingLicense"
      documentInEvents={EVENT_NAME}
      field={{ defaultValue: documentNumber, autoCapitalize: 'characters' }}
      isComplete={numbers.checkLength(documentNumber) && dates.checkLength(dob) && !dobError}
      numberError={numberError}
      onChangeNumber={(text) => {
        // The button is disabled while there is a number error, so typing has to clear it.
        setNumberError('');
        setDocumentNumber(text);
      }}
      send={(consent) =>
        MinPOAVerifyDrivingLicense({
          consent,
          documentNumber: documentNumber.toUpperCase(),
          additionalDetails: { dob },
        })
      }
      setNumberError={setNumberError}
      successScreenParent="DrivingLicenseSuccessScreen"
    >
      <DateField
        date={dob}
        errorText={dobError}
        onAnswer={(date) => {
          trackEvent('INPUT_FIELD_CARD_CLICKED', {
            documentType: EVENT_NAME,
            inputFieldName: title,
          });
          // An answer without a date keeps the previous date and its error, though the event above
          // is sent either way.
          if (date) {
            setDob(date);
            setDobError('');
          }
        }}
        placeholder={placeholder}
        title={title}
      />
    </NumberForm>
  );
}
