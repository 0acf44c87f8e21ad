/*
 * Shows the state of a reallocation. With a request number it fetches that request and shows its
 * dates and new wallet; without one it can only say that a reallocation is in progress.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { isYes, Money } from '@/core/text';
import { Title } from '@/design-system/components/text/Title';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { PensionPage } from '../shared/PensionPage';
import { Wallet } from '../shared/Wallet';
import { getQueryRequestDataRequest } from './operations';

export default function FollowRealocation({ route }: ScreenProps<{ data: { numeroSolicitacao?: number } }>) {
  const numero = route.params.data.numeroSolicitacao;
  // Hooks must run in the same order on every render, so this call comes before the early return
  // and gets null when there is no number to ask for.
  const request = useAnswer(getQueryRequestDataRequest, numero ? { numero } : null);
  // A number of 0 counts as missing too, here and in the query above.
  if (!numero) {
    return (
      <PensionPage title="Acompanhar realocação">
        <Message
          iconName="ui-clock"
          title="Realocação em andamento"
          text="O saldo do plano está mudando de fundos. Depois disso, você pode pedir outra."
        />
      </PensionPage>
    );
  }
  // The title depends on indicadorConcluida alone, not on the dates. An answer that leaves out
  // listaInvestimentos gives a wallet without slices; the default covers undefined, not null.
  return (
    <PensionPage title="Acompanhar realocação" hasEye>
      <Loaded query={request}>
        {({ indicadorConcluida, dataSolicitacao, dataPrevistaReaplicacao, listaInvestimentos = [] }) => (
          <>
            <Title>{isYes(indicadorConcluida) ? 'Realocação concluída' : 'Realocação solicitada'}</Title>
            <Details
              details={[
                { label: 'Solicitação', value: String(numero) },
                ...fact('Pedida em', dataSolicitacao),
                ...fact('Reaplicação', dataPrevistaReaplicacao),
              ]}
            />
            <Wallet
              title="Nova carteira"
              slices={listaInvestimentos.map((each) => ({ name: each.nomeProduto, value: Money.cents(each.valorSaldo) }))}
            />
          </>
        )}
      </Loaded>
    </PensionPage>
  );
}
