import type { MinPoaConfig, NumberedDocument } from '@kyc/engine/uiConfig';

/** Whether the verification of each document works: "UP", "FLUCTUATING" or "DOWN". */
export type ServiceStatuses = Partial<Record<NumberedDocument, string>>;

export const statusesOf = (
  methods: readonly { method: string; status: string }[],
  mapping: MinPoaConfig['frontEndBackEndMapping'],
): ServiceStatuses =>
  Object.fromEntries(
    methods.flatMap(({ method, status }) => {
      const document = mapping[method];
      return document ? [[document, status]] : [];
    }),
  );

type Option = MinPoaConfig['verificationScreen']['dropdown']['options'][number];

/** Sorts documents by status, working ones first. Leaves out documents without a known status. */
export const sortOptions = (options: readonly Option[], statuses: ServiceStatuses): Option[] =>
  ['UP', 'FLUCTUATING', 'DOWN'].flatMap((status) =>
    options.filter(({ componentKey }) => statuses[componentKey] === status),
  );

/** Writes a number in groups of four digits, as on an Aadhaar card. */
export const groupDigits = (text: string): string =>
  text
    .replace(/\s/g, '')
    .match(/.{1,4}/g)
    ?.join(' ') ?? '';

export const ungroup = (text: string): string => text.replace(/\s/g, '');
