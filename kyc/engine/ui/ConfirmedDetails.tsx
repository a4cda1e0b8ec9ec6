/*
 * Turns the details of a document into the lines of text on its card. The two confirmation
 * components look up which detail holds the document's number, let `panRows` or `addressRows`
 * build the rows, and pass these to `ConfirmedDetailsComponent` for drawing. A wrong name travels
 * as the `error` flag of its row and only changes the colour there, while `errorText` is a
 * separate message under a dividing line.
 */
import { responsivePX } from '@kyc/base/theme/responsivePX';
import { SizeMap } from '@kyc/base/ui/Icon';
import { Breakline } from '@kyc/base/ui/layout';
import { Text } from '@kyc/base/ui/Text';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useKycState } from '../kycState';
import type { DetailPair } from '../types';
import type { DocumentConfig } from '../uiConfig';
import { addressRows, type DetailRow, type NumberField, panRows } from './detailRows';

export interface ConfirmedDetailsProps {
  data: readonly DetailRow[];
  errorText?: string;
  /** Applies to the rows of details. */
  infoContainerStyle?: StyleProp<ViewStyle>;
}

/** Details of a document, shown below the title of its card. */
export function ConfirmedDetailsComponent({
  data,
  errorText,
  infoContainerStyle,
}: ConfirmedDetailsProps) {
  // Label and value are joined before the filter, so a row disappears only if both are empty. A
  // missing name leaves no gap, but a row with the label "Aadhaar • " stays even if its value is
  // empty.
  return (
    <View>
      <View style={[styles.rows, infoContainerStyle]}>
        {data
          .map(({ key, value, error }) => ({ text: key + value, error }))
          .filter(({ text }) => text)
          .map(({ text, error }) => (
            <Text key={text} color={error ? 'errorRed' : 'secondaryText'} variant="h4Medium">
              {text}
            </Text>
          ))}
      </View>
      {errorText ? (
        <>
          <Breakline style={styles.line} />
          <Text color="errorRed" role="alert" variant="h4Medium">
            {errorText}
          </Text>
        </>
      ) : null}
    </View>
  );
}

export interface ConfirmationProps {
  confirmationDetails: readonly DetailPair[];
  /** Key of the document in the UI configuration. */
  documentTypeString: string;
  nameError?: boolean;
  errorText?: string;
}

export function PanConfirmationComponent({
  confirmationDetails,
  documentTypeString,
  nameError = false,
  errorText,
}: ConfirmationProps) {
  const rows = panRows(confirmationDetails, useNumberField(documentTypeString), nameError);
  return <ConfirmedDetailsComponent data={rows} errorText={errorText} />;
}

export function AddressProofConfirmationComponent({
  confirmationDetails,
  documentTypeString: method,
  nameError = false,
  errorText,
}: ConfirmationProps) {
  const rows = addressRows(confirmationDetails, useNumberField(method), nameError, method);
  return <ConfirmedDetailsComponent data={rows} errorText={errorText} />;
}

/**
 * Finds the key and label of the number in the landing configuration. If the landing part, the
 * document's block or its number field is missing, the result is an empty object, which the row
 * builders accept.
 */
function useNumberField(block: string): NumberField {
  const { landing = {} } = useKycState().configurations;
  const config = landing as Readonly<Record<string, Partial<DocumentConfig> | undefined>>;
  return config[block]?.fields?.documentNumber ?? {};
}

const styles = StyleSheet.create({
  // Aligned with the card's title, which comes after an icon.
  rows: {
    gap: responsivePX(2),
    marginTop: responsivePX(4),
    marginLeft: SizeMap.s.width + responsivePX(10),
  },
  line: { marginVertical: responsivePX(8) },
});
