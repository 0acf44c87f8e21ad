/*
 * Breaks down what the credit costs per year: first the loan's number and the total rate, then one
 * line for each component with its amount and percentage. The figures come from the request whose
 * number is in the draft, loaded through the same query hook as the other screens about a request.
 */
import { inReais } from '@/core/text';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { yearly } from '../../shared/figures';
import { formatStringToPercent as percent } from '../../shared/format';
import { releaseFlow } from '../flow';
import { ReleasePage } from '../ReleasePage';
import { enterprisesIn } from '../request/place';
import { useReleaseRequest } from './queries';

/** The parts of a release's total effective cost. */
export default function DetailsOfTheTotalEffectiveCostScreen(props: FlowProps) {
  const { draft } = useFlow(releaseFlow, props);
  // Hooks can't be skipped, so a draft without a request number still calls the query, with 0.
  const query = useReleaseRequest(draft.numeroSolicitacaoLiberacao ?? 0);
  return (
    <ReleasePage title="Custo efetivo total" text="Tudo o que este crédito custa, em um ano.">
      <Loaded query={query}>
        {({ solicitacaoLiberacao }) => {
          const { informacoesBasicas } = solicitacaoLiberacao;
          // Only the first enterprise is used for the cost. With an empty list it is undefined,
          // hence the optional access below and the empty breakdown.
          const [enterprise] = enterprisesIn(solicitacaoLiberacao);
          return (
            <>
              <Details
                details={[
                  ...fact('Operação', String(informacoesBasicas.operacaoCredito.numeroUnicoOperacao)),
                  ...fact('CET', yearly(enterprise?.percentualCustoEfetivoTotalAnual)),
                ]}
              />
              <Details
                title="Do que ele é feito"
                details={(enterprise?.detalhamentoCustoEfetivoTotal ?? []).map(({ textoDescricao, valor, percentual }) => ({
                  label: textoDescricao,
                  value: `${inReais(valor)} (${percent(percentual)})`,
                }))}
              />
            </>
          );
        }}
      </Loaded>
    </ReleasePage>
  );
}
