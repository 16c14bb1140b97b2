import { addDays } from 'date-fns/addDays';
import { differenceInCalendarDays } from 'date-fns/differenceInCalendarDays';
import { startOfDay } from 'date-fns/startOfDay';
import { toCents } from '../../records/payment-amounts';

export interface Installment {
  amount: number | null;
  due_date: Date | null;
}

/** What a payment is divided into, and how much of it is settled already. */
export interface InstallmentPlan {
  total: number | null;
  lastDueDate: Date | null;
  /** The settled ones come first. */
  installments: readonly Installment[];
  paidCount: number;
}

export const sumOf = (installments: readonly Installment[]): number =>
  toCents(installments.reduce((sum, { amount }) => sum + (amount ?? 0), 0));

/** How many of the first installments the paid amount covers. */
export function countPaid(installments: readonly Installment[], paidAmount: number): number {
  const firstOpen = installments.findIndex((_, index) => sumOf(installments.slice(0, index + 1)) > paidAmount);
  if (paidAmount <= 0) return 0;
  return firstOpen < 0 ? installments.length : firstOpen;
}

/**
 * Divides what is not settled yet, in whole amounts and equal spans of days up to the last due date. The last
 * installment takes what remains. Days that don't fit in between stay open.
 */
export function divideEqually(plan: InstallmentPlan, now: Date): readonly Installment[] {
  const { total, lastDueDate, installments, paidCount } = plan;
  const openCount = installments.length - paidCount;
  if (total === null || !lastDueDate || openCount <= 0) return installments;

  const paid = installments.slice(0, paidCount);
  const remaining = toCents(total - sumOf(paid));
  const share = Math.round(remaining / openCount);
  const start = startOfDay(paid.at(-1)?.due_date ?? now);
  const step = differenceInCalendarDays(lastDueDate, start) / openCount;
  const shares = Array.from({ length: openCount - 1 }, (_, index): Installment => {
    const dueDate = addDays(start, Math.floor((index + 1) * step));
    return { amount: share, due_date: dueDate < lastDueDate ? dueDate : null };
  });
  return [...paid, ...shares, { amount: toCents(remaining - share * shares.length), due_date: lastDueDate }];
}

/** Why a plan can't be saved. */
export type PlanProblem = 'noNullAmounts' | 'invalidSumOfPayments' | 'invalidPaymentDates';

export function problemsOf({ total, installments }: Pick<InstallmentPlan, 'total' | 'installments'>): PlanProblem[] {
  const problems: PlanProblem[] = [];
  if (installments.some(({ amount }) => !amount || amount < 0)) problems.push('noNullAmounts');
  else if (!total || Math.abs(total - sumOf(installments)) >= 0.0005) problems.push('invalidSumOfPayments');
  if (!areDaysInOrder(installments)) problems.push('invalidPaymentDates');
  return problems;
}

function areDaysInOrder(installments: readonly Installment[]): boolean {
  const days = installments.map(({ due_date: date }) => (date ? startOfDay(date).getTime() : NaN));
  return days.every((day, index) => day > (days[index - 1] ?? -Infinity));
}
