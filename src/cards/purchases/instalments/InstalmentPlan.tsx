/*
 * Shows how many instalments of a purchase are paid, and leads to the screens for paying the rest
 * early or cancelling the plan. The plan is fetched with the purchase's three identifying fields,
 * which also go on to the next screens. What the bank returns decides which rows appear.
 */
import type { Navigation } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { inReais, isNo, Money } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { hasAnswered } from '@/journeys/task/refused';
import type { ShownPurchase } from '../receipt';
import { type Parcel, quotaGetRequest } from './operations';
import { type AnticipationParams, cashPriceOf, type LinkedPurchase, organizeParcels } from './parcels';

/**
 * Values that the invoice passes along in the route. All are optional, so the code below has to
 * work without them.
 */
export interface PlanParams {
  dataVencimentoFatura?: string;
  cardModality?: string;
  compraAVistaOriginalVinculada?: LinkedPurchase;
}

interface Props {
  purchase: ShownPurchase;
  params: PlanParams;
  navigation: Navigation;
}

/** The progress of a purchase in instalments, and the two ways to pay it off early. */
export function InstalmentPlan({ purchase, params, navigation }: Props) {
  const { codigoAprovacaoTransacao, dataMovimentoContaCartao, numeroContaCartao } = purchase;
  const asked = { codigoAprovacaoTransacao, dataMovimentoContaCartao, numeroContaCartao };
  const query = useAnswer(quotaGetRequest, asked);

  // The due date comes from the given instalment's planned date, with slashes instead of dots. If
  // there is no instalment or it has no date, the date from the route is used.
  const anticipate = (next?: Partial<Parcel>) =>
    navigation.navigate('ParcelAnticipation', {
      transaction: { ...asked, textoMovimentoContaCartao: purchase.textoHistoricoTransacao },
      cardAccountNumber: numeroContaCartao,
      billDueDate: next?.dataTransferenciaPrevisto?.replaceAll('.', '/') ?? params.dataVencimentoFatura,
      cardModalityName: params.cardModality,
    } satisfies AnticipationParams);

  // The default `{}` covers an empty list, where `parcels[0]` is undefined; the sequential number
  // is then undefined too. The amount shown for confirmation is the cash price, which may come
  // from the linked original purchase.
  const startInstalmentCancellation = ({ numeroSequencialCompraParcelado }: Partial<Parcel> = {}) =>
    navigation.navigate('TransactionInstallmentCancellationConfirmation', {
      transaction: { ...purchase, valorCompra: cashPriceOf(purchase, params.compraAVistaOriginalVinculada) },
      parameters: { numeroSequencialCompraParcelado },
    });

  // Used with the first unpaid instalment when the plan has loaded, and without one when the bank
  // refused it.
  const early = (next?: Parcel) => (
    <NavigationLine prefixIconProps={{ name: 'calendar-dollar' }} label="Antecipar parcelas" onPress={() => anticipate(next)} />
  );

  return (
    <>
      <Loaded query={query} what="as parcelas">
        {({ listaTransacao: parcels = [], valorAntecipacao, indicadorCancelarParcelamento }) => {
          const { paid, other } = organizeParcels(parcels);
          // The next screens say so if the bank doesn't allow it after all.
          const canChange = Money.cents(valorAntecipacao) !== 0;
          // Ten instalments with three paid show "3 de 10 pagas", and the amount in the label is
          // that of the last one. Cancelling is offered as long as no instalment is paid, there is
          // something to pay early and the bank doesn't say no.
          return (
            <CardRows title="Parcelamento">
              {parcels.length > 0 && (
                <SimpleLine
                  label={`${parcels.length}x de ${inReais(parcels[parcels.length - 1].valorParcela)}`}
                  value={`${paid.length} de ${parcels.length} pagas`}
                />
              )}
              {canChange && early(other[0])}
              {canChange && paid.length === 0 && !isNo(indicadorCancelarParcelamento) && (
                <NavigationLine
                  prefixIconProps={{ name: 'undo' }}
                  label="Cancelar parcelamento"
                  onPress={() => startInstalmentCancellation(parcels[0])}
                />
              )}
            </CardRows>
          );
        }}
      </Loaded>
      {/* If the bank refuses the plan, the instalments can still be paid early: the next screen lists them itself. */}
      {!query.data && hasAnswered(query) && <CardRows>{early()}</CardRows>}
    </>
  );
}
