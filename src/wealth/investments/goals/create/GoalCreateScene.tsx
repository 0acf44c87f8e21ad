/*
 * Collects what a goal needs, has the plan simulated and hands the result to the next step of the
 * flow. The same form serves a new goal and a further investment in an existing contract, and the
 * contract in the draft decides which. The objective comes from the draft or the bank's list,
 * while amounts, period and name are kept on the screen until it is submitted.
 */
import { useState } from 'react';
import { useAnswer } from '@/core/query';
import type { Cents } from '@/core/text';
import { Money } from '@/core/text';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { TextField } from '@/design-system/components/field/TextField';
import { Button } from '@/design-system/components/press/Button';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { useReais } from '@/journeys/amounts/amounts';
import { CentsField } from '@/journeys/amounts/CentsField';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { useAvailableBalance } from '../../order/amount';
import { monthsIn } from '../../plan/period';
import { monthsLeft } from '../../plan/plannedEnd';
import { simulate } from '../../plan/simulation';
import { FOR_GOALS, mayBeAdvised } from '../../registration/advice';
import { type GoalDraft, goalFlow } from './flow';
import { isOwn, offerCredit, useObjectives } from './objectives';
import { type Period, PeriodEntry } from './PeriodEntry';

/**
 * Starts the draft from the params with an empty name. It applies to a new goal; no contract is
 * taken over here.
 */
const draftOf = ({ objective, selectedIndex }: Partial<GoalDraft>): GoalDraft => ({
  objective,
  selectedIndex,
  name: '',
  isNewContribution: false,
});

/** Creates a goal. If its contract already exists, only the amount and the period are needed. */
export default function GoalCreateScene(props: FlowProps<Partial<GoalDraft> & { screenID?: string }>) {
  const { draft, change, next } = useFlow(goalFlow, props, draftOf);
  const { contract } = draft;
  const write = useReais();
  const objectives = useObjectives();
  const balance = useAvailableBalance().data;
  // All in cents. For an existing contract the monthly and target fields aren't shown, so both
  // stay 0.
  const [amounts, setAmounts] = useState<Record<'first' | 'monthly' | 'target', Cents>>({ first: 0, monthly: 0, target: 0 });
  // Null stands for a goal that has no contract yet.
  const left = useAnswer(monthsLeft, contract ?? null).data;
  const [chosenPeriod, setPeriod] = useState<Period>();
  // Until the customer chooses a period, the contract's remaining months are suggested, so 18
  // months left gives '18' with the unit 'M'. As this is derived and not stored, it appears when
  // the answer arrives and doesn't overwrite a choice already made.
  const period = chosenPeriod ?? { text: left ? String(left) : '', unit: 'M' };
  const [typedName, setName] = useState<string>();

  // An objective chosen here or passed by code comes first, then the one at the passed index, then
  // the first of the list. It stays undefined until the list has loaded, unless the code is
  // already known.
  const code = draft.objective ?? objectives.data?.[draft.selectedIndex ?? 0]?.codigoObjetivoPlanoInvestimento;
  const chosen = objectives.data?.find((each) => each.codigoObjetivoPlanoInvestimento === code);
  // The objective's name is suggested until the customer types one, and it follows a change of
  // type. `??` keeps a name that was cleared on purpose, where `||` would bring the suggestion
  // back. Objectives of the customer's own start blank.
  const name = typedName ?? (chosen && !isOwn(chosen) ? chosen.nomeObjetivoPlanoInvestimento : '');
  // A new goal needs the loaded list, because its fields are shown inside `Loaded`. An existing
  // contract can go on without it. Code 0 would be valid, hence the comparison with undefined.
  const canGoOn = code !== undefined && Boolean(contract ?? objectives.data);

  async function submit() {
    // Comes before the simulation, which needs the profile. Without one the submission ends here.
    const profile = await mayBeAdvised(props.navigation, FOR_GOALS);
    if (!profile || code === undefined) return;
    // The bank takes reais, so 15000 cents are sent as 150, and the period is converted to months
    // whatever its unit.
    const wish = {
      codigoObjetivoPlanoInvestimento: code,
      valorAplicacaoInicioInvestimento: Money.reais(amounts.first),
      valorAdicionalInvestimento: Money.reais(amounts.monthly),
      valorObjetivoContrato: Money.reais(amounts.target),
      quantidadeMes: monthsIn(period.text, period.unit),
    };
    const simulation = await run(() => simulate(wish, profile));
    // A failed simulation leaves the form as it is. An existing contract keeps its name, since its
    // form has no field for one.
    if (simulation) await next({ simulation, name: contract ? draft.name : name.trim() });
  }

  const amountField = (key: keyof typeof amounts) => ({
    cents: amounts[key],
    // Updates from the previous state, so changing one amount can't undo a change to another.
    onChange: (cents: Cents) => setAmounts((before) => ({ ...before, [key]: cents })),
  });
  // Shared by both forms. The hint with the available balance is left out until the balance has
  // loaded.
  const firstAmount = (
    <CentsField
      {...amountField('first')}
      name="valorAplicacaoInicioInvestimento"
      label={contract ? 'Quanto você quer investir?' : 'Quanto investir agora?'}
      hint={balance && `Disponível: ${write(balance.available)}`}
      missing="Informe um valor maior que zero."
    />
  );
  const periodEntry = <PeriodEntry period={period} onChange={setPeriod} />;

  return (
    <ScreenContainer
      header={contract ? <NavbarHeader title={draft.name} isPersonal /> : 'Novo objetivo'}
      footer={<Button label="Simular" disabled={!canGoOn} onPressFormBehavior="submit" />}
    >
      <ScreenForm onSubmit={submit}>
        {contract ? (
          <>
            {firstAmount}
            {periodEntry}
          </>
        ) : (
          <Loaded query={objectives}>
            {(found) => (
              <>
                <SelectField
                  label="Tipo de objetivo"
                  optionsList={found.map((each) => ({
                    id: String(each.codigoObjetivoPlanoInvestimento),
                    label: each.nomeObjetivoPlanoInvestimento,
                  }))}
                  value={String(code)}
                  onSelect={(id) => change({ objective: Number(id) })}
                />
                <TextField
                  name="name"
                  label="Nome do objetivo"
                  required
                  customValidation={() => (name.trim() ? undefined : 'Dê um nome ao objetivo.')}
                  maxLength={40}
                  value={name}
                  onChangeText={setName}
                />
                <CentsField
                  {...amountField('target')}
                  name="target"
                  label="Quanto quer juntar?"
                  missing="Informe o valor do objetivo."
                />
                {firstAmount}
                <CentsField
                  {...amountField('monthly')}
                  name="valorAdicionalInvestimento"
                  label="Quanto por mês? (opcional)"
                  hint="Entra só na previsão. Nada é debitado sem você pedir."
                />
                {periodEntry}
                {code !== undefined && <LinkNavigation label="Preciso do dinheiro antes" onPress={() => offerCredit(code)} />}
              </>
            )}
          </Loaded>
        )}
      </ScreenForm>
    </ScreenContainer>
  );
}
