/*
 * Shows one payment to a seller: the amount, its state, the purchase, the letters of credit used
 * and the receiver. The route only carries the payment's number, and the payment itself is loaded
 * with it. The state code picks both the card and the button in the footer, so new states are
 * added in `paymentState` and not here.
 */
import { withSlashes } from '@/core/date';
import { inReais } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { ProposalStateCard } from '@/journeys/tracker/Tracker';
import { CreditPage } from '../../../shared/CreditPage';
import { sellerFacts } from '../../../shared/seller/seller';
import type { ConsortiumProps } from '../../navigation';
import { paidAmount } from '../letters';
import type { Payment } from '../records';
import { type PaymentKey, usePayment } from './payments';
import { paymentState } from './states';

/**
 * Renames the flat fields of the payment to the names that `sellerFacts` works with.
 */
const sellerOf = (payment: Payment) => ({
  name: payment.nomeFavorecido,
  document: payment.numeroCpfCnpj,
  bankCode: payment.codigoBanco,
  bankName: payment.nomeBanco,
  agency: payment.agencia,
  account: payment.conta,
});

/**
 * The amount at the top is what the letters pay, not the price: goods for 50,000 reais with an
 * entrance of 10,000 show 40,000. The price and the entrance follow in the details.
 */
export default function CreditLetterPayment({ navigation, route }: ConsortiumProps<PaymentKey>) {
  // The heading uses this number, so it is complete even before the payment has loaded.
  const key = route.params.customParam;
  const query = usePayment(key);
  const { data } = query;
  // Undefined until the payment has loaded, and also for states without an action, such as `PAGO`.
  // The footer stays without a button in both cases, and `run` gets a loaded payment whenever it
  // is called.
  const action = data && paymentState(data.codigoEstadoSolicitacao).action;
  return (
    <CreditPage
      heading={`Pagamento ${key.numeroSolicitacao}`}
      footer={action && <Button label={action.label} onPress={() => void action.run({ payment: data, navigation })} />}
    >
      <Loaded shape="amount" query={query}>
        {(payment) => (
          <>
            <AmountHead amount={inReais(paidAmount(payment))} text={`para ${payment.nomeFavorecido}`} />
            <ProposalStateCard state={paymentState(payment.codigoEstadoSolicitacao)} reason={payment.textoMotivo} />
            <Details
              title="Compra"
              details={[
                ...fact('Bem', payment.textoBem),
                ...fact('Valor do bem', inReais(payment.valorBem)),
                ...fact('Entrada', payment.valorEntrada > 0 && inReais(payment.valorEntrada)),
                ...fact('Pedido em', withSlashes(payment.dataSolicitacao)),
              ]}
            />
            <Details
              title="Cartas de crédito"
              details={payment.listaCartaCredito.map((letter) => ({
                label: `Carta ${letter.numeroCartaCredito}`,
                value: inReais(letter.valorUtilizadoCartaCredito),
              }))}
            />
            <Details title="Quem recebe" details={sellerFacts(sellerOf(payment))} />
          </>
        )}
      </Loaded>
    </CreditPage>
  );
}
