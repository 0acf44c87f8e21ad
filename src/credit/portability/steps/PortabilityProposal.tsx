/*
 * Simulates the loan from the draft and compares the offer with what the customer pays now.
 * Continuing stores that offer as contratationSummary, from which the confirmation and the result
 * take their figures. The button is therefore shown only once the query has data.
 */
import { useAnswer } from '@/core/query';
import { inReais, Money, writeMoney } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import type { FlowProps } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { CreditPage } from '../../shared/CreditPage';
import { describeDeadline, monthly } from '../../shared/figures';
import { foreignLoanOf, savingOf } from '../draft';
import { usePorting } from '../flow';
import { simulatePortability } from '../operations';
import { MoreDetailsLine } from './MoreDetailsLine';

export default function PortabilityProposal(props: FlowProps) {
  const { draft, next, page } = usePorting(props);
  const loan = foreignLoanOf(draft);
  const query = useAnswer(simulatePortability, loan);
  return (
    <CreditPage
      {...page}
      title="Nossa proposta"
      footer={query.data && <Button label="Continuar" onPress={() => void next({ contratationSummary: query.data })} />}
    >
      <Loaded shape="amount" query={query}>
        {(offer) => {
          // The sign only chooses the label, and the amount is written without it: a saving of
          // -1250 cents appears as 1250 cents under "Você paga a mais". Zero counts as a saving,
          // because only values below zero switch the label.
          const saving = savingOf(draft, offer);
          return (
            <>
              <AmountHead amount={inReais(offer.valorParcela)} text="É a sua nova parcela" />
              <Details
                details={[
                  ...fact('Hoje', `${draft.count} x de ${writeMoney(draft.instalment)}`),
                  ...fact('Aqui', describeDeadline(offer)),
                  ...fact('Juros', monthly(offer.percentualJuroMensal)),
                  ...fact(saving < 0 ? 'Você paga a mais' : 'Você economiza', writeMoney(Money.abs(saving))),
                ]}
              />
              <CardRows>
                <MoreDetailsLine draft={draft} figures={offer} navigation={props.navigation} />
              </CardRows>
            </>
          );
        }}
      </Loaded>
    </CreditPage>
  );
}
