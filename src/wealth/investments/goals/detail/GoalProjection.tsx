import { useAnswer } from '@/core/query';
import { Money } from '@/core/text';
import { useReais } from '@/journeys/amounts/amounts';
import { Loaded } from '@/journeys/pages/Loaded';
import { ProjectionChart } from '../../plan/ProjectionChart';
import { UNESTIMATED } from '../../plan/period';
import { project } from '../../plan/projection';
import type { DetailedGoal } from '../goal';

/** The expected development, based on the current investments and the planned monthly amount. */
export function GoalProjection({ goal }: { goal: DetailedGoal }) {
  const write = useReais();
  const request = {
    listaAtivo: goal.listaOcorrenciaTabela.map(({ codigoAtivoFinanceiro, worth }) => ({
      codigoAtivoFinanceiro,
      valorAplicacaoAtivo: Money.reais(worth),
    })),
    valorAdicionalInvestimento: goal.valorAdicionalAplicacao,
    quantidadeMes: UNESTIMATED,
  };
  const query = useAnswer(project, request);
  return (
    <Loaded query={query} isPart>
      {(projection) => <ProjectionChart projection={projection} write={write} />}
    </Loaded>
  );
}
