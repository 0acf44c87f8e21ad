import { optional, useAnswer } from '@/core/query';
import { writeMoney } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { order } from '@/journeys/order/order';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { run } from '@/journeys/task/run';
import { nothingToRelease } from '../nothing-to-release';
import {
  consultarExistenciaSolicitacaoLiberacaoAndamentoOperacaoCredito,
  consultarOperacaoCreditoPassivelEdicao,
  realizarSolicitacaoLiberacaoSemiautomatizada,
} from '../operations';
import { ReleasePage } from '../ReleasePage';
import { availableIn } from '../request/totals';
import type { StartProps } from './OperationOpener';
import { definirRedirecionamentoPaginaSolicitacaoLiberacao, openRequest } from './route';

/**
 * The bank fills in the request itself. The customer has to confirm first, because a link or a message may have opened this
 * screen.
 */
export function SemiautomaticRelease({ numeroUnicoOperacao, onOpen }: StartProps) {
  const query = useAnswer(
    consultarOperacaoCreditoPassivelEdicao,
    { numeroUnicoOperacao },
    { select: ({ operacaoPassivelEdicao }) => operacaoPassivelEdicao },
  );

  async function request() {
    const done = await order({
      // A loan can have only one request at a time.
      repeatable: true,
      send: () => realizarSolicitacaoLiberacaoSemiautomatizada({ numeroUnicoOperacao }),
      lookUp: async () =>
        (await consultarExistenciaSolicitacaoLiberacaoAndamentoOperacaoCredito({ numeroUnicoOperacao })).solicitacaoLiberacao,
      onEnd({ kind }) {
        // The refusal has already been shown.
        if (kind === 'refused') void openOther();
      },
    });
    if (done) onOpen(openRequest(done.answer.numeroSolicitacaoLiberacao));
  }

  /** Usually, the bank refuses because a request already exists. Otherwise the customer can still create one. */
  async function openOther() {
    const opening = await run(() => optional(definirRedirecionamentoPaginaSolicitacaoLiberacao(numeroUnicoOperacao)));
    if (opening) onOpen(opening);
  }

  // The bank may fill in requests for loans whose recipients can't be edited, so the request doesn't depend on this answer.
  const hasNothing = query.data !== undefined && availableIn(query.data) === 0;
  const number = fact('Operação', String(numeroUnicoOperacao));
  return (
    <ReleasePage
      title="Quer pedir a liberação deste crédito?"
      text="O valor disponível vai para a conta ligada ao contrato. Você confere tudo antes de assinar."
      footer={!query.isLoading && !hasNothing && <Button label="Pedir liberação" onPress={() => void request()} />}
    >
      {query.error ? (
        <Details details={number} />
      ) : (
        <Loaded shape="amount" query={query}>
          {(operation) =>
            hasNothing ? (
              <Message {...nothingToRelease} />
            ) : (
              <>
                <AmountHead amount={writeMoney(availableIn(operation))} text="disponíveis para liberação" />
                <Details details={[...fact('Financiamento', operation.textoDescricaoOperacao), ...number]} />
              </>
            )
          }
        </Loaded>
      )}
    </ReleasePage>
  );
}
