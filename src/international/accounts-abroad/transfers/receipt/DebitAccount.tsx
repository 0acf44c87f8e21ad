/*
 * Shows the account currently chosen in the store, with its branch's name as the label of its
 * number.
 */
import { Details } from '@/journeys/pages/Details';
import { useConta, useRotulos } from '../../frame/store';

export function DebitAccount() {
  const rotulos = useRotulos();
  const { nomeAgencia, numeroConta } = useConta();
  return <Details title={rotulos.debitAccount} details={[{ label: nomeAgencia, value: numeroConta }]} />;
}
