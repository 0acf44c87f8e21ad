/*
 * Creates or replaces the budget of a period by asking for one goal per category. The frame
 * supplies period and banks, `CategoryGoals` fetches a proposal for them and fills `GoalsForm`
 * with it, and a successful save leaves the screen.
 */
import { useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { FinanceScreen } from '../frame/FinanceScreen';
import { type FinanceProps, leave } from '../shared/leave';
import { GoalsForm } from './GoalsForm';
import { fetchPlanningProposal, type PlanningQuery, savePlanning } from './operations';
import { planningQuery } from './queries';

/** Sets a goal for each category, starting with what the customer usually spends. */
export default function PlanningSetup(screen: FinanceProps) {
  return (
    <FinanceScreen {...screen} title="Planejamento" view="PLANEJAMENTO_FINANCEIRO" hides={{ banks: true }}>
      {({ period, banks }) => <CategoryGoals query={planningQuery(period, banks)} onSaved={() => leave(screen.navigation)} />}
    </FinanceScreen>
  );
}

/**
 * Takes `onSaved` rather than the navigation, so it needs to know nothing about where the customer
 * goes next.
 */
function CategoryGoals({ query, onSaved }: { query: PlanningQuery; onSaved(): void }) {
  const proposal = useAnswer(fetchPlanningProposal, query);

  async function save(goals: { code: number; reais: number }[]) {
    // Categories without a proposed goal that were left untouched are missing here, as the form
    // drops them.
    const listaGrupo = goals.map(({ code, reais }) => ({ codigoGrupo: code, valorOrcamentoGrupo: reais }));
    // Spreading the query saves the goals for the same period and banks as the proposal. After a
    // failure the form stays, with its typed amounts.
    if (await run(() => savePlanning({ ...query, listaGrupo }))) onSaved();
  }

  return (
    <Loaded query={proposal}>
      {({ listaGrupo = [] }) => (
        <GoalsForm
          title="Quanto você quer gastar por mês?"
          goals={listaGrupo.map((category) => ({
            code: category.codigoGrupo,
            name: category.nomeGrupo,
            hint: `Média dos últimos 3 meses: ${inReais(category.valorMedioTransacaoGrupo)}`,
            reais: category.valorOrcamentoGrupo,
          }))}
          button="Salvar planejamento"
          missing="Defina uma meta em pelo menos uma categoria."
          onSave={save}
        />
      )}
    </Loaded>
  );
}
