/*
 * Asks the customer to confirm the cancellation of a loan, signs it with their password and leads
 * to the result. Whether the money has already been paid out decides which details are loaded,
 * which warning is shown and what the result screen says. If the bank answers with a slip, the
 * journey ends on that slip; otherwise it ends on `LoanCancelled`.
 */
import { withSlashes } from '@/core/date';
import { KovNavigation, routeTo, type ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { inReais, isYes, writeMoney } from '@/core/text';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { sign } from '@/journeys/order/sign';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import type { ContractKey } from '../../contracts/operations';
import { loadList } from '../../repayment/operations';
import { endOnSlip, slipParamsOf } from '../../repayment/slip/slip';
import { debtOf } from '../../repayment/standing';
import { trackingOf } from '../../shared/events';
import { convertNumberOperation } from '../../shared/format';
import { cancelOperation, findCancellation, loadLoanInfo, StatePayment } from '../operations';

type Props = ScreenProps<{ numberOperation: string; creditLine: string; codeLine: number; statePayment?: string }>;

const GIVES_BACK =
  'Vamos emitir um boleto para a devolução dos valores. \n\nO valor do empréstimo poderá ser acrescido de eventuais juros e tributos incidentes até a data da efetiva devolução.';
const IS_FINAL = 'Esta ação não poderá ser desfeita. \n \nSe o empréstimo for cancelado você poderá fazer um novo futuramente.';

/**
 * Once the money was paid out, what matters is today's debt, so it is worked out from the
 * repayment data and not from the amount requested.
 */
async function loadCredited(key: ContractKey) {
  const extract = await loadList(key);
  return [
    ...fact('Parcelas', String(extract.quantidadePlacaContrato)),
    ...fact('Valor a devolver hoje', writeMoney(debtOf(extract))),
  ];
}
/**
 * Nothing has to be returned yet, so the terms of the request are shown instead of a debt.
 */
async function loadUncredited(key: ContractKey) {
  const { valorSolicitado, quantidadeParcela, dataContratacao } = await loadLoanInfo(key);
  return [
    ...fact('Data', withSlashes(dataContratacao)),
    ...fact('Valor solicitado', inReais(valorSolicitado)),
    ...fact('Parcelas', String(quantidadeParcela)),
  ];
}

export default function CancelLoan({ navigation, route }: Props) {
  const { numberOperation, creditLine, codeLine, statePayment } = route.params;
  const key = { numeroContratoOperacao: numberOperation };
  // A missing or different state counts as not credited. The customer then reads that the
  // cancellation is final, and nothing about returning money.
  const isCredited = statePayment === StatePayment.STATE_PAYMENT_CREDIT;
  // Both loaders take the same key and return the same kind of list, so the rest of the screen
  // needn't know which one ran.
  const query = useAnswer(isCredited ? loadCredited : loadUncredited, key);

  async function cancelLoan() {
    const done = await sign({
      title: 'Cancelar empréstimo',
      repeatable: true,
      send: (password) => cancelOperation(key, password),
      async lookUp() {
        // A slip counts as an answer as well, since the bank has then accepted the request even
        // though the loan goes on until it is paid. The result is handled below just like the
        // answer to `cancelOperation`.
        const found = await findCancellation(key);
        // Whatever else the bank says about the loan doesn't mean that it has been cancelled.
        return isYes(found.indicadorEfetivacaoTransacao) || found.bloqueto ? found : undefined;
      },
    });
    // Without an answer the customer stays on this screen and can try again.
    if (!done) return;
    const { bloqueto } = done.answer;
    const note = 'O empréstimo só é cancelado quando este boleto for pago.';
    // The slip in the answer decides here, not `isCredited`. If a credited loan is answered
    // without a slip, `LoanCancelled` receives `isCredited` and tells the customer that the return
    // is still due.
    if (bloqueto) endOnSlip(slipParamsOf(bloqueto, codeLine, { note }), navigation);
    else KovNavigation.reset(0, [routeTo('LoanCancelled', { creditLine, isCredited, ...trackingOf(codeLine) })], navigation);
  }

  const contract = [...fact('Linha', creditLine), ...fact('Contrato', convertNumberOperation(numberOperation))];
  // The button appears only when the details have been loaded, so nobody can cancel before seeing
  // what they would have to return.
  return (
    <ScreenContainer
      accessibilityLabel="Formulário de cancelamento de empréstimo"
      header={<NavbarHeader title="Cancelamento" showCloseButtonOnly onClose={() => navigation.goBack()} />}
      footer={
        query.data && (
          <Button
            label="CANCELAR EMPRÉSTIMO"
            accessibilityLabel="Cancelar empréstimo"
            kind="critical"
            onPress={() => void cancelLoan()}
          />
        )
      }
    >
      <Title size="large">Confirma o cancelamento?</Title>
      <Paragraph>{isCredited ? GIVES_BACK : IS_FINAL}</Paragraph>
      <Loaded query={query} alert={{ title: 'Erro ao obter dados do cancelamento', leave: navigation.goBack }} isPart>
        {(details) => <Details details={[...contract, ...details]} />}
      </Loaded>
    </ScreenContainer>
  );
}
