/** Rules for the amounts that the page for adding cash suggests, by the amount that was entered. */
export const addCashAmountDefaults = {
  maxAmount: 50_000,
  packAmountConfig: [
    { range: [0, 200], multiple: 50, secondLastDelta: 100, lastValue: 500 },
    { range: [200, 900], multiple: 100, secondLastDelta: 200, lastValue: 2000 },
    { range: [900, 2000], multiple: 500, secondLastDelta: 1000, lastValue: 5000 },
    { range: [2000, 10_000], multiple: 1000, secondLastDelta: 2000, lastValue: 15_000 },
    { range: [10_000, 40_000], multiple: 5000, secondLastDelta: 10_000, lastValue: 50_000 },
    { range: [40_000, 42_000], multiple: null, secondLastDelta: null, lastValue: [45_000, 50_000] },
    { range: [42_000, 50_000], multiple: null, secondLastDelta: null, lastValue: 50_000 },
    { range: [50_000, 50_001], multiple: null, secondLastDelta: null, lastValue: null },
  ],
};

/** Texts of the table with the discount credits that a player gets for adding cash. */
export const addCashOfferDefaults = {
  tableHeaders: {
    add_cash: 'Add Cash',
    dcs: 'Discount Credits',
    dcs2: 'Extra Discount Credits',
  },
  title: { extraOffer: 'Get extra Discount Credits', default: 'Get Discount Credits' },
  subTitle: {
    extraOffer: 'This is an additional reward over and above the regular offer',
    default: 'You can use discount credits to get upto 100% discounted buy-ins on all games',
  },
};
