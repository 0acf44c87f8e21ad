/*
 * Presents the lower amount that the bank offers after a request to contract, with the guarantees
 * and conditions it is based on. SimulationGiro leads here with the counter-offer in the draft.
 * From here the company either simulates again with the offered amount or goes back to choose
 * other guarantees, which clears an amount accepted earlier.
 */
import { writeMoney } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { askToLeave } from '../../shared/askToLeave';
import { chosenConditions } from '../draft';
import { workingCapitalFlow } from '../flow';
import { GiroPage } from '../GiroPage';
import { describeGuarantees } from '../guarantees';
import { useGuarantees } from './simulation';

/** The bank offers less than the company has asked for. */
export default function ReOfferSimulationGiro(props: FlowProps) {
  // Both ways out lead to earlier screens, so they are named with goTo instead of using next.
  const { draft, goTo } = useFlow(workingCapitalFlow, props);
  // Without a counter-offer, or if it has no amount, the amount asked for is shown. The guarantee
  // number is then undefined where there is no counter-offer, which useGuarantees has to accept.
  const { amount = draft.amount, guaranteeSequencialNumber } = draft.reOffer ?? {};
  // Only the conditions the company ticked are named, not all that it could choose.
  const conditions = chosenConditions(draft.specialConditions).map((each) => each.descricaoCondicaoEspecialMobilePj);
  return (
    <GiroPage
      leave={askToLeave}
      title="Temos outra oferta"
      text="O valor que você pediu não está disponível com estas garantias."
      footer={
        <>
          <Button label="Simular este valor" onPress={() => goTo('SimulationGiro', { acceptedAmount: amount })} />
          <Button label="Mudar as garantias" kind="transparent" onPress={() => goTo('GuaranteesGiro')} />
        </>
      }
    >
      <AmountHead amount={writeMoney(amount)} text="disponíveis para contratar" />
      <Loaded query={useGuarantees(guaranteeSequencialNumber)} what="as garantias">
        {(guarantees) => (
          <Details
            details={[
              ...fact('Parcelas', String(draft.numberParcelSelected)),
              ...fact('Garantias', describeGuarantees(guarantees)),
              ...fact('Condições especiais', conditions.join(' e ')),
            ]}
          />
        )}
      </Loaded>
    </GiroPage>
  );
}
