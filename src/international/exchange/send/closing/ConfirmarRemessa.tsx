/*
 * Loads the sale terms of the order in the draft and shows the amount, cost and destination. The
 * button appears once the terms are there, so nothing can be signed before the customer can see
 * the total. Signing sends that same total to the bank, and its result decides whether the flow
 * ends on the result screen.
 */
import { onlyCurrent, useAnswer } from '@/core/query';
import { Money } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { useScreenAhead } from '@/journeys/flow/useScreenAhead';
import { actionOf, type Movement } from '@/journeys/movement/movement';
import { sign } from '@/journeys/order/sign';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { CURRENT_ACCOUNT } from '@/journeys/source/source';
import { inCurrency } from '../../conversion';
import { ExchangePage } from '../../ExchangePage';
import { stateInList } from '../../remittances/queries';
import { isConfirmed, REMITTANCE_REFUSED } from '../../remittances/states';
import { toRemittances } from '../../remittances/toRemittances';
import { sendFlow } from '../flow';
import { confirmarDossieVenda, findSaleTerms, type SaleTerms } from '../operations';
import { costOf, destinationOf } from './terms';
import { useLeaving } from './useLeaving';

/**
 * The button label and the title of the signature are both made from this movement. The debit is
 * in reais and becomes cents here: 1234.56 gives 123456.
 */
const remittanceOf = ({ valorTotalDebito, nomeBeneficiario }: SaleTerms): Movement => ({
  does: 'send',
  amount: Money.cents(valorTotalDebito),
  payee: nomeBeneficiario,
  source: CURRENT_ACCOUNT,
});

/** Summary of the transfer's cost, and the signature. */
export default function ConfirmarRemessa(props: FlowProps) {
  const { draft, finish } = useFlow(sendFlow, props);
  const { numeroIdentificadorDossieCambio = 0 } = draft.dossier;
  const leave = useLeaving(props.navigation, numeroIdentificadorDossieCambio);
  const query = onlyCurrent(useAnswer(findSaleTerms, numeroIdentificadorDossieCambio));
  useScreenAhead('RemessaEnviada');

  async function send(terms: SaleTerms) {
    const { valorTotalDebito } = terms;
    const done = await sign({
      title: remittanceOf(terms),
      // Goes to the list of remittances instead of calling `leave` from above, which would ask the
      // customer and then delete the order.
      leave: () => toRemittances(props.navigation),
      send: (password) => confirmarDossieVenda({ numeroIdentificadorDossieCambio, valorTotalDebito }, password),
      ...stateInList(numeroIdentificadorDossieCambio, isConfirmed, REMITTANCE_REFUSED),
    });
    // Without a result from signing, the customer stays here with the order and the terms
    // unchanged.
    if (!done) return;
    // The terms travel with the route, so the result screen shows what was signed without loading
    // it again. The state may be undefined, and that screen then treats the transfer as on its
    // way.
    finish('RemessaEnviada', {}, { terms, numero: numeroIdentificadorDossieCambio, state: done.answer.nomeEstadoDossie });
  }

  return (
    <ExchangePage
      progress={100}
      title="Confira sua remessa"
      leave={leave}
      footer={
        query.data && <Button label={actionOf(remittanceOf(query.data))} onPress={() => void send(query.data as SaleTerms)} />
      }
    >
      <Loaded shape="amount" query={query}>
        {(terms) => (
          <>
            <AmountHead
              amount={inCurrency(terms.valorOperacaoMoedaEstrangeira, terms.siglaMoeda)}
              text={`Para ${terms.nomeBeneficiario}`}
            />
            <Details title="Quanto sai da sua conta" details={costOf(terms)} />
            <Details title="Destino" details={destinationOf(terms)} />
          </>
        )}
      </Loaded>
    </ExchangePage>
  );
}
