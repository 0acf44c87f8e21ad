/*
 * Loads a proposal's budget together with its indicators, lets the supplied draw function render
 * the phases, and saves the amounts when the customer continues. The bank's answer stays in the
 * query, while edits live in separate state that takes precedence once it is set. Restoring
 * refetches first and only then drops the edits. Continuing saves the budget, asks whether the
 * insurance is required, and then either hands a closing message to toProposals or passes the
 * result of totalOf to the next step.
 */
import { Fragment, type ReactNode, useState } from 'react';
import { routeTo } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { type Cents, isYes } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { Tonvo } from '../assistant/Tonvo';
import { ruralFlow } from '../proposal/flow';
import { toProposals } from '../proposal/toProposals';
import { RuralPage } from '../RuralPage';
import type { ProposalKey } from '../records';
import {
  requestBudget,
  requestBudgetIndicators,
  requestBudgetModify,
  requestConsultRecruitmentRequirement,
  requestRestoreBudget,
} from './operations';
import { type Phase, phasesOf, toBank } from './phases';

const PROAGRO_MESSAGE =
  'Esse tipo de custeio que você está pretendendo contratar precisa de um seguro PROAGRO. Contudo, não é possível ainda contratar esse tipo de seguro por esse canal. Por favor, procure sua agência e converse com o seu gerente.';
const EXPLANATION = 'Aqui você confere o orçamento estimado para a sua atividade.\n\n';
const HOW_TO_EDIT =
  'Os valores atendem a sua necessidade? Se não, edite o que precisar tocando nos campos específicos.\n\nAh, mas se você alterar o orçamento, vai precisar apresentar projeto técnico para concluir o financiamento.';

export interface BudgetFields {
  phases: Phase[];
  /** The number of amounts in the budget. */
  count: number;
  /** In hectares or animals. */
  size: number;
  canEdit: boolean;
  onChange(phases: Phase[]): void;
}

interface Props extends FlowProps {
  draw(fields: BudgetFields): ReactNode;
  totalOf(phases: Phase[], size: number): Cents;
}

/**
 * The two requests run one after the other, and if either fails there is no budget to show.
 */
const loadBudget = async (proposal: ProposalKey) => ({
  ...(await requestBudget(proposal)),
  ...(await requestBudgetIndicators(proposal)),
});

/** The budget screen that crops and livestock have in common. */
export function BudgetPage({ draw, totalOf, ...props }: Props) {
  const { draft, next } = useFlow(ruralFlow, props);
  const { numeroProposta } = draft;
  const query = useAnswer(loadBudget, { numeroProposta });
  const { data } = query;
  // Stays undefined until the first change. Typing the original amount again still counts as an
  // edit.
  const [edited, setEdited] = useState<Phase[]>();
  // The fields keep what was typed. Increasing this number renders new ones when the bank's amounts are restored.
  const [restored, setRestored] = useState(0);
  // An edit replaces the whole list, so onChange must receive the unchanged phases as well as the
  // changed one.
  const phases = edited ?? (data ? phasesOf(data) : []);
  // The bank's flag describes the saved budget, so a local edit has to turn this off by itself. It
  // hides the restore button and is passed on as defaultEstimate.
  const isDefault = !edited && isYes(data?.indicadorOrcamentoPadrao);
  const canEdit = isYes(data?.indicadorPermissaoEditarOrcamento);

  async function restore() {
    const isDone = await run(async () => {
      await requestRestoreBudget({ numeroProposta });
      // Otherwise, the next step would save the former amounts again.
      return query.refetch({ throwOnError: true });
    });
    // When run gives nothing back, the edits and the fields stay as they were.
    if (!isDone) return;
    // The refetch has finished by now, so phases falls back to the restored amounts.
    setEdited(undefined);
    setRestored(restored + 1);
  }

  async function proceed() {
    // Before the budget has loaded, phases is empty, and submitting would save that empty list.
    if (!data) return;
    const { quantidadeOrcamento, quantidadeAreaUnidade } = data;
    // The save must succeed before the requirement is asked for. The amounts are sent even if
    // nothing was edited.
    const requirement = await run(async () => {
      await requestBudgetModify({ numeroProposta, quantidadeOrcamento, listaOrcamento: toBank(phases) });
      return requestConsultRecruitmentRequirement({ numeroProposta });
    });
    if (!requirement) return;
    // The budget has already been saved when this branch is taken, although next isn't called.
    if (isYes(requirement.indicadorExigenciaContratacaoProagro))
      toProposals(props.navigation, routeTo('FinishSimulatorScene', { finishMessage: PROAGRO_MESSAGE }));
    else void next({ orcamentoPadrao: totalOf(phases, quantidadeAreaUnidade), defaultEstimate: isDefault });
  }

  return (
    <RuralPage
      progress={35}
      step="Sobre o orçamento"
      title="Quanto vai custar o seu empreendimento?"
      onSubmit={() => void proceed()}
      footer={
        data && (
          <>
            <Button id="kovbutton_nextScene" label="CONTINUAR" onPressFormBehavior="submit" />
            {!isDefault && (
              <Button id="kovbutton_restoreBudget" label="Restaurar Orçamento" kind="secondary" onPress={() => void restore()} />
            )}
          </>
        )
      }
    >
      <Loaded query={query}>
        {({ quantidadeAreaUnidade, quantidadeOrcamento }) => (
          <>
            <Fragment key={restored}>
              {draw({ phases, count: quantidadeOrcamento, size: quantidadeAreaUnidade, canEdit, onChange: setEdited })}
            </Fragment>
            <Tonvo display title="Atenção!" text={canEdit ? EXPLANATION + HOW_TO_EDIT : EXPLANATION.trim()} big={canEdit} />
          </>
        )}
      </Loaded>
    </RuralPage>
  );
}
