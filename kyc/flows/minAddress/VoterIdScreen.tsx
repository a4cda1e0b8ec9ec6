/*
 * Holds the voter number and its error for `NumberForm`, which removes blanks from the input
 * because no other format is given here.
 */
import { MinPOAVerifyVoterId } from '@kyc/engine/gateway/numbers';
import { VoterIdValidations } from '@kyc/engine/validations';
import { useState } from 'react';
import { type FormProps, NumberForm } from './NumberForm';

export function VoterIdScreen(props: FormProps) {
  const { checkLength, regexCheck } = VoterIdValidations();
  const [documentNumber, setDocumentNumber] = useState('');
  const [error, setError] = useState('');
  const check = () => {
    const isRight = regexCheck(documentNumber);
    // The length alone enables the button, so a number of the right length but wrong pattern is
    // stopped here, before `send`.
    if (!isRight) {
      setError(props.uiConfig.validationErrors.voterIdRegexError);
    }
    return isRight;
  };
  return (
    <NumberForm
      {...props}
      check={check}
      document="voter"
      documentInEvents="voterId"
      field={{ defaultValue: documentNumber }}
      isComplete={checkLength(documentNumber)}
      numberError={error}
      onChangeNumber={(text) => {
        // The error disables the button, so the next edit must remove it.
        setError('');
        setDocumentNumber(text);
      }}
      send={(consent) => MinPOAVerifyVoterId({ consent, documentNumber })}
      setNumberError={setError}
      successScreenParent="voterIdSuccessScreen"
    />
  );
}
