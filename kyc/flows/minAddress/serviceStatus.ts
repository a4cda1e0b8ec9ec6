import type { MinPoaConfig, NumberedDocument } from '@kyc/engine/uiConfig';

/** By document: "UP", "FLUCTUATING" or "DOWN". */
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

/** What works comes first; a document of whose service nothing is known is left out. */
export const sortOptions = (options: readonly Option[], statuses: ServiceStatuses): Option[] =>
  ['UP', 'FLUCTUATING', 'DOWN'].flatMap((status) =>
    options.filter(({ componentKey }) => statuses[componentKey] === status),
  );

/** As it stands on the card: in groups of four. */
export const groupDigits = (text: string): string =>
  text
    .replace(/\s/g, '')
    .match(/.{1,4}/g)
    ?.join(' ') ?? '';

export const ungroup = (text: string): string => text.replace(/\s/g, '');
