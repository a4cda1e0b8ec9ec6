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
