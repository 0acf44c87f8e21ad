/*
 * Shows the amount, due date and yearly cost of one instalment, and its contract if there is one.
 * The instalment is picked by its index from the list in the route parameters, so nothing is
 * loaded.
 */
import { withSlashes } from '@/core/date';
import type { ScreenProps } from '@/core/navigation';
import { inReais } from '@/core/text';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { Details, fact } from '@/journeys/pages/Details';
import { Note } from '@/journeys/pages/Note';
import { CreditPage } from '../shared/CreditPage';
import { registerCloseScreen } from '../shared/events';
import { yearly } from '../shared/figures';
import { convertNumberOperation } from '../shared/format';
import type { FgtsInstalment } from './operations';

interface Params {
  simulacao: { listaParcela: FgtsInstalment[] };
  /** Index in the list, starting at 0. */
  numeroParcela: number;
  /**
   * The ceiling screen doesn't pass this, because nothing has been contracted at that point.
   */
  contract?: string;
}

export default function FgtsInstalmentDetails({ route: { params } }: ScreenProps<Params>) {
  // The index must lie within the list, since the fields are read without a check. For the years
  // 2030 to 2036, 0 is 2030 and 6 is 2036.
  const instalment = params.simulacao.listaParcela[params.numeroParcela];
  return (
    <CreditPage heading="Detalhes da parcela" onClose={() => registerCloseScreen('detalhes parcela')}>
      <AmountHead amount={inReais(instalment.valorParcela)} text={`Saque aniversário de ${instalment.anoParcelaFgts}`} />
      <Details
        details={[
          ...fact('Vencimento', withSlashes(instalment.dataVencimentoParcela)),
          ...fact('CET', yearly(instalment.valorEfetivoAnual)),
          ...fact('Contrato', params.contract && convertNumberOperation(params.contract)),
        ]}
      />
      <Note>No vencimento, o seu saque aniversário paga esta parcela.</Note>
    </CreditPage>
  );
}
