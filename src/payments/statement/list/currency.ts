import { createContext, useContext } from 'react';
import { type Cents, writeMoney } from '@/core/text';
import { ofAccount } from '@/journeys/amounts/amounts';

/** The statement's currency if it isn't the real, for customers abroad. */
export const Currency = createContext<string | undefined>(undefined);

/** Writes the amounts of a statement. */
export function useStatementMoney() {
  const currency = useContext(Currency);
  return (cents: Cents<string>) => writeMoney(currency ? { cents, currency } : ofAccount(cents));
}
