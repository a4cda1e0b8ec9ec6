/*
 * Keeps the Aadhaar number and its error text, and hands both to `NumberForm`, which draws the
 * field and sends the number. The state holds the text as the field reports it, while the checks
 * and the request use it without blanks.
 */
import { MinPOAVerifyAadhar } from '@kyc/engine/gateway/numbers';
import { groupDigits, withoutBlanks } from '@kyc/engine/ui/inputFormat';
import { AadharValidation } from '@kyc/engine/validations';
import { useState } from 'react';
import { type FormProps, NumberForm } from './NumberForm';

export function AadharScreen(props: FormProps) {
  const { veroffCheckErrorText } = props.uiConfig.validationErrors;
  const { checkLength, regexCheck, verhoeffCheck } = AadharValidation();
  const [grouped, setGrouped] = useState('');
  const [error, setError] = useState('');
  const documentNumber = withoutBlanks(grouped);

  const change = (text: string) => {
    const bare = withoutBlanks(text);
    setGrouped(text);
    // `verhoeffCheck` counts only once the length is right, so a half-typed number shows no error.
    // Any other change clears the previous error.
    setError(checkLength(bare) && !verhoeffCheck(bare) ? veroffCheckErrorText : '');
  };
  // `NumberForm` calls this before sending, and false stops the request.
  const check = () => {
    const isRight = regexCheck(documentNumber);
    if (!isRight) {
      setError(veroffCheckErrorText);
    }
    return isRight;
  };
  return (
    <NumberForm
      {...props}
      check={check}
      document="aadhar"
      documentInEvents="aadhar"
      field={{ defaultValue: grouped, format: groupDigits, keyboardType: 'numeric' }}
      isComplete={checkLength(documentNumber)}
      numberError={error}
      onChangeNumber={change}
      send={(consent) => MinPOAVerifyAadhar({ consent, documentNumber })}
      setNumberError={setError}
      successScreenParent="aadharSuccessScreen"
    />
  );
}
