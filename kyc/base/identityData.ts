const HIDDEN = '***';

/** Of these the last four characters may be seen. */
const NUMBERS = ['documentNumber', 'accountNumber', 'panId', 'aadharId', 'licenseId', 'voterId'];

/** Fields of a document or an account, and records of such fields. */
const SECRETS = [
  ...NUMBERS,
  'name',
  'dob',
  'state',
  'address',
  'ifsc',
  'upiId',
  'uri',
  'documentDetails',
  'extractedDetails',
  'errorDetails',
  'registeredDetails',
  'additionalDetails',
  'bankDetails',
];

/** What such records also hold and nobody needs to hide. */
const HARMLESS = ['field', 'taskId', 'documentType'];

/**
 * A copy without anything that stands on a document or belongs to an account: what goes into a log
 * or an event passes through here.
 */
export const hideIdentity = (record: object): Record<string, unknown> => copyRecord(record, false);

const copyRecord = (record: object, isSecret: boolean): Record<string, unknown> =>
  Object.fromEntries(
    Object.entries(record).map(([key, value]) => {
      // A field may also come as a pair: {field: 'dob', value: '1994-04-12'}.
      const field = key === 'value' && 'field' in record ? String(record.field) : key;
      return [key, copyValue(field, value, isSecret || SECRETS.includes(field) || field !== key)];
    }),
  );

function copyValue(field: string, value: unknown, isSecret: boolean): unknown {
  if (Array.isArray(value)) {
    return value.map((entry) => copyValue(field, entry, isSecret));
  }
  if (value instanceof Error) {
    return { errorName: value.name, errorMsg: value.message };
  }
  if (typeof value === 'object' && value !== null) {
    return copyRecord(value, isSecret);
  }
  const isEmpty = value === undefined || value === null || value === '';
  if (!isSecret || isEmpty || typeof value === 'boolean' || HARMLESS.includes(field)) {
    return value;
  }
  const text = String(value);
  return NUMBERS.includes(field) && text.length > 8
    ? 'X'.repeat(text.length - 4) + text.slice(-4)
    : HIDDEN;
}
