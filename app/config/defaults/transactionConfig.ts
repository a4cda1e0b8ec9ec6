const choices = (...labels: string[]) => labels.map((label, value) => ({ label, value }));

const tab = (key: string, value: number, title: string, ...filters: string[]) => ({
  key,
  value,
  title,
  filters: choices('All', ...filters),
  disabled: false,
});

/** Tabs in the history of transactions, with their filters. */
export const transactionTabDefaults = {
  transaction_tabs: [
    tab('ALL', 0, 'All'),
    tab('ADDCASH', 1, 'Add Cash', 'Success', 'Failure', 'Processing'),
    tab('CASHGAMES', 2, 'Cash Games', 'Buy-in', 'Winnings', 'Refund'),
    tab('WITHDRAWAL', 3, 'Withdrawals', 'Success', 'Failure', 'Processing'),
    tab('REWARDS', 4, 'Rewards', 'Earned', 'Expired'),
    tab('TDS', 5, 'TDS'),
    tab('OTHERS', 6, 'Others'),
  ],
};

/** Periods for which a statement can be downloaded. `id` is the number of months. */
export const transactionDefaults = {
  txn_download_duration: [
    { id: 1, text: 'Last 1 month' },
    { id: 3, text: 'Last 3 months' },
    { id: 6, text: 'Last 6 months' },
    { id: 12, text: 'Last 1 year' },
  ],
};
