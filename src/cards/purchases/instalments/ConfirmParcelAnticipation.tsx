/*
 * Confirms paying a number of instalments early, using the values that `ParcelAnticipation` passed
 * through the route. `PlanChange` runs the confirmation; this screen supplies the texts, the
 * request and the test for whether the change was made.
 */
import type { ScreenProps } from '@/core/navigation';
import { countOf, inReais } from '@/core/text';
import { fact } from '@/journeys/pages/Details';
import { type Parcel, requestParcelAnticipation } from './operations';
import { PlanChange } from './PlanChange';
import type { Anticipation } from './parcels';

export default function ConfirmParcelAnticipation({ navigation, route: { params } }: ScreenProps<Anticipation>) {
  const { purchase, purchaseTitle, sequentialNumber, numberOfParcelsToAnticipate: count } = params;
  const asked = {
    numeroContaCartao: purchase.numeroContaCartao,
    numeroSequencialCompraParcelado: sequentialNumber,
    quantidadeParcelas: count,
  };
  /** Instalments that are paid early are all on the same invoice. */
  function isMade(parcels: Parcel[]) {
    // With 10 instalments and a count of 3, the dates of the last three are compared. The length
    // check rejects a list that is too short. A count of 1 passes with any date, so there the zero
    // amount that `PlanChange` requires decides.
    const days = parcels.slice(-count).map(({ dataTransferenciaPrevisto }) => dataTransferenciaPrevisto);
    return days.length === count && days.every((day) => day === days[0]);
  }
  return (
    <PlanChange
      navigation={navigation}
      purchase={purchase}
      purchaseTitle={purchaseTitle}
      title="Confirmar antecipação"
      amount={inReais(params.anticipatedValue)}
      details={[...fact('Parcelas', String(count)), ...fact('Cartão', params.cardName), ...fact('Fatura', params.dueDate)]}
      note="O valor total vem na próxima fatura."
      action={`Antecipar ${countOf(count, 'parcela')}`}
      done="Antecipação realizada"
      send={(entradaValidacaoSenha6) => requestParcelAnticipation({ ...asked, entradaValidacaoSenha6 })}
      isMade={isMade}
    />
  );
}
