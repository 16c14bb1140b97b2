import { toCents } from './payment-amounts';

interface SumRow {
  group?: { currency?: unknown };
  items?: Readonly<Record<string, { sum?: { value?: number | null } | null } | undefined>>;
}

/** What remains to be paid of an aggregation's payments: their amounts less what was paid. */
export function getRemainingSumInCurrency(
  answer: Readonly<Record<string, readonly SumRow[] | undefined>>,
  currency: string | null | undefined,
): (aggregationName: string) => number {
  return (name) => {
    const items = answer[name]?.find(({ group }) => group?.currency === currency)?.items;
    const sumOf = (property: string): number => items?.[property]?.sum?.value ?? 0;
    return toCents(sumOf('amount') - sumOf('paid_amount'));
  };
}
