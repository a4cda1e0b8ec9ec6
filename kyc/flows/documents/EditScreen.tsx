/*
 * Builds a form from the fields in the document's config, with an input chosen by each field's
 * inputType. Values come from state.data, and each change goes to the parent as an Edit through
 * onEdit, so the form itself stores no details. Text inputs take their value only as a default. To
 * make one show a saved value again, the parent raises the field's revision, which changes the
 * React key and mounts a new input.
 */
import { responsivePX } from '@kyc/base/theme/responsivePX';
import { documentOf } from '@kyc/engine/documents';
import { useLandingConfig } from '@kyc/engine/kycState';
import { trackEvent } from '@kyc/engine/trackEvent';
import { HeaderTextInput } from '@kyc/engine/ui/HeaderTextInput';
import { withoutBlanks } from '@kyc/engine/ui/inputFormat';
import type { DocumentConfig, FieldConfig } from '@kyc/engine/uiConfig';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChoiceField } from '../ui/ChoiceField';
import { DateField } from '../ui/DateField';
import { documentConfigOf } from './documentConfig';
import type { Edit } from './edits';
import { DOB, STATE } from './fieldKeys';
import { StateSelectScreen } from './StateSelectScreen';
import type { UploadState } from './uploadState';

interface EditScreenProps {
  documentTypeString: string;
  state: Pick<UploadState, 'data' | 'errorTextObject' | 'revisions'>;
  onEdit: (edit: Edit) => void;
}

/** Form in which the user corrects the details that were read from a document. */
export function EditScreen({ documentTypeString, state, onEdit }: EditScreenProps) {
  const config = documentConfigOf(useLandingConfig(), documentTypeString);
  const { isTwoSided } = documentOf(documentTypeString);
  // Both image flags are fixed by the document type rather than looked up, since this form deals
  // with details already read from the pictures.
  const publishFieldClickEvent = (fieldClicked: string) =>
    trackEvent('KYC_DOC_EXTRACTION_SCREEN_USERINPUTFIELD_CLICKED', {
      isSingleSidedDoc: !isTwoSided,
      isTwoSidedDoc: isTwoSided,
      isImage1Uploaded: true,
      isImage2Uploaded: isTwoSided,
      isExtractionComplete: true,
      documentName: documentTypeString,
      fieldClicked,
    });
  return (
    <View style={styles.form}>
      {Object.entries(config.fields).map(([name, field]) => (
        <Field
          // A new revision discards an invalid input, so the field shows the saved value.
          key={`${name}${state.revisions[field.key] ?? 0}`}
          config={config}
          errorText={state.errorTextObject[field.inputType === 'date' ? name : field.key]}
          field={field}
          name={name}
          onEdit={onEdit}
          onTouch={publishFieldClickEvent}
          value={state.data[field.key] ?? ''}
        />
      ))}
    </View>
  );
}

interface FieldProps {
  /**
   * Key of the entry in config.fields. It can differ from field.key, under which the value is
   * stored in state.data.
   */
  name: string;
  field: FieldConfig;
  value: string;
  errorText?: string;
  onEdit: (edit: Edit) => void;
  onTouch: (field: string) => void;
  config: DocumentConfig;
}

function Field({ name, field, value, errorText, onEdit, onTouch, config }: FieldProps) {
  const { key, inputType, title, placeholder, maxLength } = field;
  // Used only by the state field, but hooks must run in the same order on every render, so it
  // stands before the returns below.
  const [isOpen, setOpen] = useState(false);
  const commonProps = { title, placeholder, maxLength, errorText };

  // The withoutBlanks format applies to the document number and to number fields. Other text, such
  // as a name, may need its spaces and gets no format.
  if (inputType === 'text' || inputType === 'number') {
    return (
      <HeaderTextInput
        {...commonProps}
        autoCapitalize="characters"
        defaultValue={value}
        format={name === 'documentNumber' || inputType === 'number' ? withoutBlanks : undefined}
        keyboardType={inputType === 'number' ? 'number-pad' : 'default'}
        onChangeText={(text) => onEdit({ name, key, value: text })}
        onTouchStart={() => onTouch(key)}
      />
    );
  }
  // The edit carries the entry's name as its key, and EditScreen looks up the error of a date
  // under that name, too. An empty answer is dropped, so it can't overwrite the date. Touches are
  // reported as DOB.
  if (inputType === 'date') {
    return (
      <DateField
        {...commonProps}
        date={value}
        onAnswer={(date) => date && onEdit({ name, key: name, value: date })}
        onPress={() => onTouch(DOB)}
      />
    );
  }
  // STATE is the only field with a selection screen. Any other combination from the config renders
  // an empty view instead of failing.
  if (inputType !== 'modal' || key !== STATE) {
    return <View />;
  }
  // Pressing the field opens the selection screen, and the choice returns through onEdit. Without
  // a stateSelectScreen config the field appears, but there is no list to open.
  return (
    <>
      <ChoiceField
        {...commonProps}
        defaultValue={value}
        iconImg={{ uri: config.stateSelectScreen?.inputIconImg }}
        onPress={() => {
          onTouch(STATE);
          setOpen(true);
        }}
      />
      {config.stateSelectScreen && (
        <StateSelectScreen
          closeModal={() => setOpen(false)}
          config={config.stateSelectScreen}
          setSelectedValue={(state) => onEdit({ name, key: STATE, value: state })}
          showModal={isOpen}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ form: { gap: responsivePX(12) } });
