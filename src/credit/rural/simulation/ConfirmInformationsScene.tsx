/*
 * Shows the simulated credit a last time, takes a contact phone and sends the request to the bank.
 * The figures come from the flow's draft, and the phones from a query of their own, whose failure
 * is reported without closing the page. Sending goes through order, which also receives a way to
 * recognize the new proposal in the customer's list. The outcome decides the way on: stay here,
 * explain that a request is already in progress, or finish the flow.
 */
import { useState } from 'react';
import { withSlashes } from '@/core/date';
import { orFailure, useAskedOnce } from '@/core/query';
import { formatPhone, inReais, isYes, onlyDigits } from '@/core/text';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { TextField } from '@/design-system/components/field/TextField';
import { Button } from '@/design-system/components/press/Button';
import { ask, tell } from '@/journeys/asking/ask';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { goHome } from '@/journeys/flow/goHome';
import { newIn } from '@/journeys/order/newIn';
import { order } from '@/journeys/order/order';
import { Details } from '@/journeys/pages/Details';
import { fact } from '@/journeys/pages/fact';
import { Loaded } from '@/journeys/pages/Loaded';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { describeDeadline, yearly } from '../../shared/figures';
import { ProposalState } from '../codes';
import { listProposals, requestTracking } from '../operations';
import { RuralPage } from '../RuralPage';
import { type SimulationDraft, simulationFlow } from './flow';
import { type ChosenConditions, type FinanciableEnterprise, listPhones, requestCredit, type SimulatedCredit } from './operations';
import { phonesOf } from './phones';
import * as texts from './texts';

/** Area code plus number. */
const LEAST_DIGITS = 10;

/**
 * Needs conditions and simulated in the draft, because taking fields out of undefined throws; the
 * credit line may be missing. A grace period charge of 0 becomes an empty text, and a single
 * installment passes false instead of a last date, which the first date already tells.
 */
function figuresOf({ creditLineCondition, conditions, simulated }: SimulationDraft) {
  const { valorFinanciado, quantidadeParcelaReposicao, dataPrimeiraParcela } = conditions as ChosenConditions;
  const { valorParcela, valorEncargoCarencia, valorTotal, dataUltimaParcela } = simulated as SimulatedCredit;
  return [
    ...fact(texts.AMOUNT_FINANCED_LABEL, inReais(valorFinanciado)),
    ...fact('Linha de crédito', creditLineCondition?.nomeLinhaCredito),
    ...fact('Juros', yearly(creditLineCondition?.percentualJuroAnual)),
    ...fact('Encargos na carência', valorEncargoCarencia ? inReais(valorEncargoCarencia) : ''),
    ...fact('Parcelas', describeDeadline({ quantidadeParcela: quantidadeParcelaReposicao, valorParcela })),
    ...fact('Primeira parcela', withSlashes(dataPrimeiraParcela)),
    ...fact('Última parcela', quantidadeParcelaReposicao > 1 && withSlashes(dataUltimaParcela)),
    ...fact('Total a pagar', inReais(valorTotal)),
  ];
}

/** Without known phones, the customer types a number. */
async function loadPhones() {
  // orFailure returns the failure as a value, so the list falls back to empty and the page can
  // still offer a field for typing. The failure travels with the phones for useErrorAlert to
  // report.
  const { data = [], failure } = await orFailure(listPhones());
  return { ...phonesOf(data), failure };
}

export default function ConfirmInformationsScene(props: FlowProps) {
  const { draft, finish } = useFlow(simulationFlow, props);
  const query = useAskedOnce(loadPhones);
  useErrorAlert(query.data?.failure, { title: 'Seus telefones não carregaram' });
  const [chosen, setChosen] = useState<string>();
  // The customer's choice wins over the loaded phone. Because ?? replaces only null and undefined,
  // an emptied text field stays empty, and send stops it.
  const telefoneContato = chosen ?? query.data?.telefoneContato ?? '';

  async function send() {
    // Typed text has passed through onlyDigits, so its length is a count of digits: 8 digits
    // without an area code are stopped, and 10 pass.
    if (telefoneContato.length < LEAST_DIGITS) {
      const title = texts.PHONE_NOT_INFORMED_INFO_SHEET_TITLE;
      return tell({ title, yes: texts.OK_BUTTON_LABEL });
    }
    const conditions = draft.conditions as ChosenConditions;
    const { textoDescricaoItem } = draft.selectedFinanciableEnterprise as FinanciableEnterprise;
    // The matching test looks at the listed fields first, the item's text and a state other than
    // FILLING_IN. Only a proposal that passes both costs a tracking request, which is needed to
    // compare the amount. The last function supplies an answer with 'N', so that a proposal
    // recognized this way counts as not being in progress and leads to finish.
    const done = await order({
      title: `Pedir ${inReais(conditions.valorFinanciado)} para ${textoDescricaoItem.toLowerCase()}`,
      leave: () => props.navigation.push('ProposalListScene', { mustStay: true }),
      send: () => requestCredit({ ...conditions, telefoneContato }),
      ...newIn(
        listProposals,
        ({ numeroProposta }) => numeroProposta,
        async ({ numeroUnicoOperacao, ...listed }) =>
          listed.textoDescricaoItem === textoDescricaoItem &&
          listed.codigoEstadoProposta !== ProposalState.FILLING_IN &&
          (await requestTracking({ numeroUnicoOperacao })).valorProposta === conditions.valorFinanciado,
        () => ({ indicadorSolicitacaoEmAndamento: 'N' as const }),
      ),
    });
    // Without a result there is nothing to confirm, so the page and the chosen phone stay as they
    // are.
    if (!done) return;
    // An answer can also say that another request is under way. This must be tested before finish,
    // or the customer would be told that this one was sent.
    if (isYes(done.answer.indicadorSolicitacaoEmAndamento)) return tellInProgress();
    finish('CreditRequestedScene');
  }

  async function tellInProgress() {
    // The sheet can't be dismissed, so the customer picks one of the two ways out. A new
    // simulation resumes at the financing object with {} in place of the current draft.
    const simulatesAgain = await ask({
      title: texts.CREDIT_REQUEST_IN_PROGRESS_INFO_SHEET_TITLE,
      text: texts.CREDIT_REQUEST_IN_PROGRESS_INFO_SHEET_TEXT,
      yes: texts.NEW_SIMULATION_BUTTON_LABEL,
      no: texts.GO_TO_HOME_SCREEN_BUTTON_LABEL,
      isNotDismissable: true,
    });
    if (simulatesAgain) simulationFlow.resume('FinancingObjectScene', {}, props.navigation);
    else goHome();
  }

  // The submit button appears once the query has data, so nothing is sent while the phones load.
  // The radio options put telefoneContato first, ahead of the customer's other phones; when it is
  // empty, the text field takes their place.
  return (
    <RuralPage
      heading={texts.SIMULATION}
      progress={90}
      title={texts.CONFIRM_INFORMATIONS_SCENE_TITLE}
      text={texts.CONFIRM_INFORMATIONS_SCENE_SUBTITLE}
      onSubmit={() => void send()}
      footer={query.data && <Button label="Pedir este crédito" onPressFormBehavior="submit" />}
    >
      <Loaded query={query} what="seus telefones">
        {(phones) =>
          phones.telefoneContato ? (
            <RadioButtonGroup
              accessibilityLabel="Telefone para contato"
              options={[phones.telefoneContato, ...phones.telefonesCliente].map((phone) => ({
                id: phone,
                label: formatPhone(phone),
              }))}
              selectedId={telefoneContato}
              onSelect={setChosen}
            />
          ) : (
            <TextField
              name="phone"
              label="Telefone para contato"
              type="phone"
              value={chosen ?? ''}
              onChangeText={(text: string) => setChosen(onlyDigits(text))}
            />
          )
        }
      </Loaded>
      <Details title="Seu crédito" details={figuresOf(draft)} />
    </RuralPage>
  );
}
