/*
 * Shows how a goal is expected to develop until its planned end. The months that are left are
 * looked up first, because the projection needs their number. Both results travel together, so the
 * note about an unknown end always belongs to the chart below it.
 */
import { useAnswer } from '@/core/query';
import { Money } from '@/core/text';
import { useReais } from '@/journeys/amounts/amounts';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import type { ProjectionRequest } from '../../plan/operations';
import { ProjectionChart } from '../../plan/ProjectionChart';
import { UNESTIMATED } from '../../plan/period';
import { monthsLeft } from '../../plan/plannedEnd';
import { project } from '../../plan/projection';
import type { DetailedGoal } from '../goal';

/**
 * The contract is needed only to find the months left, so it's taken out and the rest becomes the
 * request for the projection.
 */
async function projectGoal({ contract, ...request }: Omit<ProjectionRequest, 'quantidadeMes'> & { contract: number }) {
  const left = await monthsLeft(contract);
  // With 0 months left, UNESTIMATED is used as the length instead. The untouched 0 is returned
  // too, because the screen recognises the missing term by it.
  return { left, projection: await project({ ...request, quantidadeMes: left || UNESTIMATED }) };
}

/** The expected development, based on the current investments and the planned monthly amount. */
export function GoalProjection({ goal }: { goal: DetailedGoal }) {
  const write = useReais();
  // The worth of each asset is in cents here and is turned back into reais for the bank.
  const request = {
    contract: goal.codigoContratoAssessoriaInvestimento,
    listaAtivo: goal.listaOcorrenciaTabela.map(({ codigoAtivoFinanceiro, worth }) => ({
      codigoAtivoFinanceiro,
      valorAplicacaoAtivo: Money.reais(worth),
    })),
    valorAdicionalInvestimento: goal.valorAdicionalAplicacao,
  };
  const query = useAnswer(projectGoal, request);
  return (
    <Loaded shape="chart" query={query} what="a previsão">
      {({ left, projection }) => (
        <>
          {left === 0 && <Note>{`Sem um prazo conhecido, a previsão é para ${UNESTIMATED} meses.`}</Note>}
          <ProjectionChart projection={projection} write={write} />
        </>
      )}
    </Loaded>
  );
}
