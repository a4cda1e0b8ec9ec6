const MASK = '***';

/** Fields with numbers. If they are longer than 8 characters, the last four remain visible. */
const NUMBER_FIELDS = [
  'documentNumber',
  'accountNumber',
  'panId',
  'aadharId',
  'licenseId',
  'voterId',
];

/** Fields whose values are hidden, including everything inside them. */
const HIDDEN_FIELDS = [
  ...NUMBER_FIELDS,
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

/** Fields that remain visible inside the hidden ones. */
const VISIBLE_FIELDS = ['field', 'taskId', 'documentType'];

/**
 * Returns a copy of `record` in which personal data is hidden: everything that is on a document or
 * belongs to a bank account. Required for all data that goes into logs and analytics events.
 */
export const hideIdentity = (record: object): Record<string, unknown> => copyRecord(record, false);

const copyRecord = (record: object, isSecret: boolean): Record<string, unknown> =>
  Object.fromEntries(
    Object.entries(record).map(([key, value]) => {
      // A field can also be a pair, such as {field: 'dob', value: '1994-04-12'}.
      const field = key === 'value' && 'field' in record ? String(record.field) : key;
      return [
        key,
        copyValue(field, value, isSecret || HIDDEN_FIELDS.includes(field) || field !== key),
      ];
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
  if (!isSecret || isEmpty || typeof value === 'boolean' || VISIBLE_FIELDS.includes(field)) {
    return value;
  }
  const text = String(value);
  return NUMBER_FIELDS.includes(field) && text.length > 8
    ? 'X'.repeat(text.length - 4) + text.slice(-4)
    : MASK;
}
