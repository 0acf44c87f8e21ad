import type { ReactNode } from 'react';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { CardRows } from '@/journeys/pages/CardRows';
import { type Detail, Details } from '@/journeys/pages/Details';

interface Props {
  amount: string;
  details: Detail[];
  /** Opens the details of the total cost. */
  cost: { title?: string; label: string; iconName?: string; onPress(): void };
  children?: ReactNode;
}

/** The figures of a home loan, shown before the customer continues. */
export const FinancingSummary = ({ amount, details, cost: { title, label, iconName, onPress }, children }: Props) => (
  <>
    <AmountHead amount={amount} text="Valor solicitado" />
    <Details title="Resumo" details={details} />
    {children}
    <CardRows title={title}>
      <NavigationLine label={label} prefixIconProps={iconName ? { name: iconName } : undefined} onPress={onPress} />
    </CardRows>
  </>
);
