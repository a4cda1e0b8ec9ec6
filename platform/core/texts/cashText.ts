export const cashText = { entryFee: 'Buy-In', buyIn: 'Buy-In' } as const;
