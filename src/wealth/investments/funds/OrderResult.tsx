import type { ReactNode } from 'react';
import { withSlashes } from '@/core/date';
import type { Navigation } from '@/core/navigation';
import { goHome } from '@/journeys/flow/goHome';
import { headOf, type Movement } from '@/journeys/movement/movement';
import { type Detail, fact } from '@/journeys/pages/fact';
import { type Result, ResultScreen } from '@/journeys/pages/ResultScreen';
import type { FundRequest } from './operations';
import { leaveOrder } from './signRequest';

interface Props extends Pick<Result, 'kind' | 'title' | 'text'> {
  navigation: Navigation;
  /** Undefined if it isn't known whether the order has been carried out. */
  movement?: Movement;
  /** What else the customer should know about the amount. */
  facts?: Detail[];
  done?: FundRequest;
  children?: ReactNode;
}

/** The result of investing in a fund or redeeming it. */
export function OrderResult({ navigation, movement, facts = [], done, ...news }: Props) {
  const leave = () => leaveOrder(navigation);
  return (
    <ResultScreen
      {...(movement && headOf(movement))}
      {...news}
      details={[
        ...facts,
        ...fact('Data', withSlashes(done?.dataMovimento)),
        ...fact('Na conta em', withSlashes(done?.dataCredito)),
        ...fact('Documento', done?.numeroDocumento?.toString()),
      ]}
      next={{ label: 'Ir para o início', onPress: goHome }}
      onClose={leave}
    />
  );
}
