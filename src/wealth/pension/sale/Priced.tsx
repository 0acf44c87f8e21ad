import { type Cents, Money, writeMoney } from '@/core/text';
import { MoneyField } from '@/design-system/components/field/MoneyField';
import { type Detail, Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import type { Simulation } from './operations';

/** The pause after the last key press before an amount is simulated. */
export const TYPING_PAUSE = 600;
/** For `useSimulation`: an amount that the company refuses stays in the field, because the customer may not have finished it. */
export const WHILE_TYPING = { keepsFailed: true };

interface FieldProps {
  label: string;
  hint?: string;
  error?: boolean;
  cents: Cents;
  onChange(cents: Cents): void;
}

/** Shows the given amount, so it also updates if a choice is reset. */
export const SimulatedAmount = ({ cents, onChange, ...field }: FieldProps) => (
  <MoneyField
    {...field}
    maxLength={13}
    value={cents ? Money.reais(cents) : ''}
    onChange={({ value }) => onChange(Money.cents(value))}
  />
);

interface Props<Result> {
  /** The result of `useSimulation`. `data` is null if there is nothing to simulate. */
  live: { isCurrent: boolean; query: { data: Result | null | undefined; error: Error | null; refetch(): unknown } };
  detailsOf(result: Result): Detail[];
}

/** The result for the current choices, if it has loaded. */
export const currentOf = <Result,>({ isCurrent, query }: Props<Result>['live']) => (isCurrent && query.data) || undefined;

/** Shows the figures of the current simulation, and never those of earlier choices. */
export function Priced<Result>({ live: { isCurrent, query }, detailsOf }: Props<Result>) {
  return (
    <Loaded<unknown> query={isCurrent ? query : { ...query, data: undefined }} isPart>
      {(result) => (result ? <Details details={detailsOf(result as Result)} /> : null)}
    </Loaded>
  );
}

export const simulationFacts = ({ monthly, initial, reserve, income, exit }: Simulation): Detail[] => [
  ...fact('Contribuição mensal', monthly > 0 && writeMoney(monthly)),
  ...fact(monthly > 0 ? 'Valor inicial' : 'Contribuição única', initial > 0 && writeMoney(initial)),
  ...fact(exit ? `Saldo estimado em ${exit.slice(-4)}` : 'Saldo estimado', writeMoney(reserve)),
  ...fact('Renda mensal estimada', income > 0 && writeMoney(income)),
];
