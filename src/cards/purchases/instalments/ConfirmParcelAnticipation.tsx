import type { ScreenProps } from '@/core/navigation';
import { countOf, inReais } from '@/core/text';
import { fact } from '@/journeys/pages/Details';
import { requestParcelAnticipation } from './operations';
import { PlanChange } from './PlanChange';
import type { Anticipation } from './parcels';

export default function ConfirmParcelAnticipation({ navigation, route: { params } }: ScreenProps<Anticipation>) {
  const { cardAccountNumber, sequentialNumber, numberOfParcelsToAnticipate: count } = params;
  const asked = {
    numeroContaCartao: cardAccountNumber,
    numeroSequencialCompraParcelado: sequentialNumber,
    quantidadeParcelas: count,
  };
  return (
    <PlanChange
      {...{ navigation, cardAccountNumber }}
      title="Confirmar antecipação"
      amount={inReais(params.anticipatedValue)}
      details={[
        ...fact('Compra', params.purchaseTitle),
        ...fact('Parcelas', String(count)),
        ...fact('Cartão', params.cardName),
        ...fact('Fatura', params.dueDate),
      ]}
      note="O valor total vem na próxima fatura."
      action={`Antecipar ${countOf(count, 'parcela')}`}
      done="Antecipação realizada"
      id={`anticipation ${cardAccountNumber} ${sequentialNumber}`}
      send={(entradaValidacaoSenha6) => requestParcelAnticipation({ ...asked, entradaValidacaoSenha6 })}
    />
  );
}
