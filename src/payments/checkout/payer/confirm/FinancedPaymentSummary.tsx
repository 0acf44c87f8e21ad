/*
 * Offers the instalments of a consumer loan that pays a charge, then hands the chosen one to the
 * credit journey. The bank's values become options, and the chosen count picks the figures that
 * the button passes on. The credit journey later calls back with the password and the debit
 * permissions, and the payment is sent from that callback. A refusal loads the price again, and a
 * different price brings the customer back here from the screens above.
 */
import { useEffect, useState } from 'react';
import { inReais, Money } from '@/core/text';
import { beginConsumerCredit, type Debits, describeDeadline, InstalmentChoice, type TermFigures } from '@/credit';
import { Button } from '@/design-system/components/press/Button';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { PAYMENT_TYPE } from '../../shared/codes';
import { CheckoutScreen } from '../CheckoutScreen';
import { cdcPaymentStart } from '../entry';
import { chargeFacts, payeeOf } from '../facts';
import type { SolicitationValues } from '../operations';
import { type CheckoutProps, useCheckout, useSolicitation } from '../useCheckout';
import { type Ordering, useConfirmation } from './useConfirmation';

/**
 * The figures and permissions are fixed before the payment, while `paying` comes from `pay` with
 * the price last loaded. There is no `prepare`, because a single request creates the loan and pays
 * with it.
 */
const financed =
  (figures: TermFigures, { usesOverdraft, paysOverdue }: Debits): Ordering =>
  async (paying) => ({
    instalments: describeDeadline(figures),
    send: (senhaConta) =>
      cdcPaymentStart({
        ...paying,
        quantidadeParcelas: figures.quantidadeParcela,
        senhaConta,
        authorizeDebit: true,
        useOverdraft: usesOverdraft,
        useDebitLateInstallments: paysOverdue,
        useDebitOfObligationsExpired: paysOverdue,
      }),
  });

/**
 * Without `credito` there are no options, even if instalments are listed. `custos` is spread after
 * the monthly rate, so a rate that belongs to one number of instalments wins over the general one.
 * The total is multiplied in cents to stay exact: 3 x 66.67 is 6667 x 3 = 20001, so 200.01.
 */
const optionsOf = ({ credito, listaParcelamento = [], valorFimCalculado }: SolicitationValues): TermFigures[] =>
  credito
    ? listaParcelamento.map(({ quantidadeParcelas, valorParcela, custos }) => ({
        percentualJuroMensal: credito.percentualJuroMensal,
        ...custos,
        valorSolicitado: valorFimCalculado,
        quantidadeParcela: quantidadeParcelas,
        valorParcela,
        valorTotalSomatorioParcela: Money.reais(Money.times(Money.cents(valorParcela), quantidadeParcelas)),
      }))
    : [];

/**
 * A loan pays the charge immediately. The instalments are chosen here, and the credit area handles authorisation, terms and
 * password.
 */
export default function FinancedPaymentSummary(props: CheckoutProps) {
  const { navigation, route } = props;
  const { checkout, query, values, pay } = useConfirmation(useCheckout(props), PAYMENT_TYPE.PARCELADO);
  const { data: request } = useSolicitation(checkout.draft);
  // Only the count is kept, so the figures follow the latest answer. A count that is no longer
  // offered finds no figures, which disables the button.
  const [count, setCount] = useState<number>();
  const options = values ? optionsOf(values) : [];
  const figures = options.find(({ quantidadeParcela }) => quantidadeParcela === count);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another price has other instalments, which are chosen anew
  useEffect(() => {
    // With five routes and this one at index 2, 5 - 1 - 2 = 2 screens are popped. If this screen
    // is on top, the result is 0 and nothing moves.
    const { routes } = navigation.getState();
    const above = routes.length - 1 - routes.findLastIndex(({ name }) => name === route.name);
    if (above > 0) navigation.pop(above);
  }, [values?.valorFimCalculado]);

  function goOn() {
    if (!(request && values?.credito && figures)) return;
    beginConsumerCredit(
      {
        codigoLinhaCredito: values.credito.codigoLinhaCredito,
        payee: request.nomeRecebedor,
        facts: chargeFacts(request, values),
        figures,
        pulaParcelaProps: { indicadorPulaParcela: values.credito.indicadorPulaParcela },
        dataClient: values.credito.dadosCliente,
        pay: (secret, debits) => void pay(secret, financed(figures, debits)),
      },
      navigation,
    );
  }

  return (
    <CheckoutScreen
      checkout={checkout}
      footer={options.length > 0 && <Button label="Continuar" disabled={!figures} onPress={goOn} />}
    >
      {(charge) => (
        <Loaded shape="amount" query={query}>
          {({ valorFimCalculado }) => (
            <>
              <AmountHead amount={inReais(valorFimCalculado)} text={payeeOf(charge)} />
              {options.length > 0 ? (
                <>
                  <SectionHeading>Em quantas vezes?</SectionHeading>
                  <InstalmentChoice options={options} chosen={figures} onChoose={setCount} />
                </>
              ) : (
                <Note>Não há financiamento para esta cobrança. Volte e escolha outra forma de pagamento.</Note>
              )}
            </>
          )}
        </Loaded>
      )}
    </CheckoutScreen>
  );
}
