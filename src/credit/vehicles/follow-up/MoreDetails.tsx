/*
 * Lists everything known about a proposal: the vehicle, the financing, the composition of its cost
 * and the seller. Nearly all of it comes with the route, as prepared by `moreDetailsOf`; only the
 * composition is loaded here. The page doesn't wait for that and is drawn at once.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { Details, fact } from '@/journeys/pages/Details';
import { CreditPage } from '../../shared/CreditPage';
import type { Tracked } from '../../shared/events';
import { formatStringToPercent } from '../../shared/format';
import { sellerFacts } from '../../shared/seller/seller';
import { financingFacts } from '../figures';
import { loadInformationCET, type moreDetailsOf } from './proposal';
import { stateView } from './states';

export default function MoreDetails({ route }: ScreenProps<ReturnType<typeof moreDetailsOf> & Tracked>) {
  const { numberContract, proposal, seller, statusCode } = route.params;
  // The default covers the time before the answer. Afterwards a failed request looks much the
  // same, since `loadInformationCET` turns an error into an empty object.
  const { data = {}, isLoading } = useAnswer(loadInformationCET, proposal);
  const { components = [], totalFinanced, totalInstallments } = data;
  // Counts as composed while loading, so that the other costs don't appear under "Financiamento"
  // and vanish again when the composition arrives. If it arrives without components, they are
  // shown there after all.
  const isComposed = isLoading || components.length > 0;
  return (
    <CreditPage heading="Mais detalhes">
      <Details
        details={[
          ...fact('Proposta', String(numberContract)),
          ...fact('Situação', stateView(statusCode).label),
          ...fact('Veículo', proposal.vehicleName),
          ...fact('Valor do veículo', inReais(proposal.vehicleValue)),
          ...fact('Emplacamento', proposal.labelUF),
        ]}
      />
      <Details
        title="Financiamento"
        // The composition below names the other costs, too.
        details={financingFacts(proposal, proposal.installment, isComposed ? undefined : proposal)}
      />
      <Details
        title="Composição do custo"
        details={[
          ...components.flatMap((part) =>
            fact(`${part.description} (${formatStringToPercent(part.percentage)})`, inReais(part.value)),
          ),
          ...fact('Total financiado', totalFinanced !== undefined && inReais(totalFinanced)),
          ...fact('Soma das parcelas', totalInstallments !== undefined && inReais(totalInstallments)),
        ]}
      />
      <Details title="Vendedor" details={seller ? sellerFacts(seller) : []} />
    </CreditPage>
  );
}
