import { useAnswer } from '@/core/query';
import { useReais } from '@/journeys/amounts/amounts';
import { Loaded } from '@/journeys/pages/Loaded';
import { ProjectionChart } from '../../plan/ProjectionChart';
import { project } from '../../plan/projection';
import { monthsLeft } from '../create/flow';
import type { DetailedGoal } from '../goal';

/** The expected development, based on the current investments and the planned monthly amount. */
export function GoalProjection({ goal }: { goal: DetailedGoal }) {
  const write = useReais();
  const request = {
    listaAtivo: goal.listaOcorrenciaTabela.map(({ codigoAtivoFinanceiro, valorSaldoAtivo }) => ({
      codigoAtivoFinanceiro,
      valorAplicacaoAtivo: valorSaldoAtivo,
    })),
    valorAdicionalInvestimento: goal.valorAdicionalAplicacao,
    quantidadeMes: monthsLeft(goal),
  };
  const query = useAnswer(project, request);
  return (
    <Loaded query={query} isPart>
      {(projection) => <ProjectionChart projection={projection} write={write} />}
    </Loaded>
  );
}
