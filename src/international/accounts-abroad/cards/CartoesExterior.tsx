import type { ScreenProps } from '@/core/navigation';
import { fetchAnswer, useAnswer } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { LoadedRows } from '@/journeys/lists/LoadedRows';
import { Note } from '@/journeys/pages/Note';
import { AbroadScreen } from '../frame/AbroadScreen';
import { failureText, runAbroad } from '../frame/failures';
import { useIdCliente, useRotulos } from '../frame/store';
import { getCardAccounts, getListaSituacaoEmprego, obterSolicitacaoCartao } from './operations';
import { requestFlow } from './request/flow';
import { shownDigits, statusLabel } from './status';

/** The customer's cards abroad, and a button to request a new one. */
export default function CartoesExterior({ navigation }: ScreenProps) {
  const rotulos = useRotulos();
  const cards = useAnswer(getCardAccounts, { customerId: useIdCliente() });
  // A dependent's card often has the same name as the customer's own.
  const hasDependents = new Set(cards.data?.map(({ nomeTitular }) => nomeTitular)).size > 1;
  const { data: request } = useAnswer(obterSolicitacaoCartao);
  async function ask(isForDependent: boolean) {
    // Whoever can't have another card learns it here, and not below the first question.
    if (!isForDependent && !(await runAbroad(() => fetchAnswer(getListaSituacaoEmprego)))) return;
    requestFlow.begin({ isForDependent }, navigation);
  }
  return (
    <AbroadScreen
      title={rotulos.cartoes}
      footer={
        <>
          {/* Customers can have only one open request for a card of their own. */}
          {!request?.protocoloEmAnalise && <Button label={rotulos.solicitarCartao} onPress={() => ask(false)} />}
          <Button label={rotulos.solicitarDependente} kind="transparent" onPress={() => ask(true)} />
        </>
      }
    >
      {request?.protocoloEmAnalise && <Note>{`${rotulos.pedidoEmAnalise} ${request.protocoloEmAnalise}`}</Note>}
      <LoadedRows
        why={failureText}
        query={cards}
        empty={{ iconName: 'credit-card', title: rotulos.semCartoes, text: rotulos.semCartoesTexto }}
      >
        {(card) => (
          <NavigationLine
            key={card.referenceId}
            prefixIconProps={{ name: 'credit-card' }}
            label={card.nomeProduto}
            description={[
              hasDependents && card.nomeTitular,
              shownDigits(card) && `••••\u00a0${shownDigits(card)}`,
              statusLabel(card, rotulos),
            ]
              .filter(Boolean)
              .join(' · ')}
            onPress={() => navigation.navigate('CartaoExterior', { referenceId: card.referenceId })}
          />
        )}
      </LoadedRows>
    </AbroadScreen>
  );
}
