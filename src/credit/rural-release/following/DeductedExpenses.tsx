/*
 * Shows a request's expenses in a section that starts open, each with the account that is debited
 * and its amount. The caller passes a flat list, already drawn from the bank's groups, and an
 * empty one renders nothing at all.
 */
import { useState } from 'react';
import { inReais } from '@/core/text';
import { Accordion } from '@/design-system/components/line/Accordion';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { formatBranchAccountDisplay } from '../accounts';
import type { Expense } from '../records';
import { debitedAccountOf } from './scenario';

const EXPENSES_TITLE = 'Despesas';

/** The costs that the customer has to pay right away. */
export function DeductedExpenses({ expenses }: { expenses: Expense[] }) {
  // The customer has to know them before signing.
  const [isOpen, setOpen] = useState(true);
  // Has to stay below `useState`, because React needs the same hooks in the same order on every
  // render, also when the list goes from empty to filled.
  if (expenses.length === 0) return null;
  return (
    <CardRows>
      <Accordion title={EXPENSES_TITLE} expanded={isOpen} onToggle={setOpen}>
        {expenses.map((expense) => {
          // Looked up for each expense, so two expenses in one list can show different accounts.
          const { codigoPrefixoAgenciaDebitoComDv, numeroContaDebitoComDv } = debitedAccountOf(expense);
          return (
            <SimpleLine
              key={expense.textoDescricaoTipoDespesa}
              prefixIconProps={{ name: 'dollar-circle' }}
              label={expense.textoDescricaoTipoDespesa}
              description={`${formatBranchAccountDisplay(codigoPrefixoAgenciaDebitoComDv, numeroContaDebitoComDv)}\n${inReais(expense.valorDespesa)}`}
            />
          );
        })}
      </Accordion>
    </CardRows>
  );
}
