import { useAnswer } from '@/core/query';
import { inReais, isYes } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { newIn } from '@/journeys/order/newIn';
import { sign } from '@/journeys/order/sign';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { debitFlagsOf } from '../../authorisation/debits';
import { type Bill, loadOverdue } from '../../financing-bills/bills';
import { CreditPage } from '../../shared/CreditPage';
import { convertNumberOperation } from '../../shared/format';
import { type FinancingOperation, listFinancings } from '../financings/operations';
import { directDebitFlow, progressAt } from './flow';
import { requestDirectDebit } from './operations';

const writeNext = ({ nextAmount, nextDay }: FinancingOperation) =>
  [nextAmount !== undefined && inReais(nextAmount), nextDay].filter(Boolean).join(' em ');

/** Customers know what the bank will debit, besides the next instalments, before they sign. */
function writeOverdue(paysOverdue?: boolean, overdue?: Bill): string {
  if (!paysOverdue) return 'Não são debitadas';
  return overdue ? `${overdue.value} até hoje, debitados depois` : 'São debitadas depois';
}

export default function DirectDebtVerifySolicitation(props: FlowProps) {
  const { draft, finish } = useFlow(directDebitFlow, props);
  const { operation, debits } = draft;
  const account = draft.paysBy === 'debit' ? draft.account : undefined;
  const paysOverdue = account && debits?.paysOverdue;
  const query = useAnswer(loadOverdue, paysOverdue ? operation?.operationSystemNumber : undefined);
  const title = account ? 'Autorizar débito' : 'Voltar ao boleto';

  async function request() {
    const done = await sign({
      title,
      repeatable: true,
      ...newIn(
        listFinancings,
        ({ operationSystemNumber, isDebited }) => `${operationSystemNumber} ${isDebited}`,
        ({ operationSystemNumber, isDebited }) =>
          operationSystemNumber === operation?.operationSystemNumber && isYes(isDebited) === Boolean(account),
        // Nothing tells the request's number, only that the loan is now paid in the other way.
        () => ({ numeroSolicitacao: 0 }),
      ),
      send: (password) =>
        requestDirectDebit(
          {
            numeroOperacao: operation?.operationSystemNumber ?? '',
            codigoConta: account?.codigoConta,
            ...debitFlagsOf(account && debits),
          },
          password,
        ),
    });
    if (done) finish('DirectDebtConfirmation', { requestNumber: done.answer.numeroSolicitacao });
  }

  return (
    <CreditPage
      heading="Débito em conta"
      progress={progressAt('DirectDebtVerifySolicitation')}
      title="Confira seu pedido"
      footer={query.data && <Button label={title} onPress={() => void request()} />}
    >
      <Loaded query={query}>
        {({ overdue }) => (
          <Details
            details={[
              ...fact('Financiamento', operation?.lineCreditText),
              ...fact('Contrato', operation && convertNumberOperation(operation.operationSystemNumber)),
              ...fact('Parcelas', account ? 'Débito em conta' : 'Boleto'),
              ...fact('Próxima parcela', operation && writeNext(operation)),
              ...fact('Conta', account?.textoConta),
              ...fact('Cheque especial', account && (debits?.usesOverdraft ? 'Pode ser usado' : 'Não é usado')),
              ...fact('Parcelas vencidas', account && writeOverdue(paysOverdue, overdue)),
            ]}
          />
        )}
      </Loaded>
    </CreditPage>
  );
}
