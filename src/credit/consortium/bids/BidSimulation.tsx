/*
 * Loads a quota's limits together with the group's last assembly, and lets the customer set a bid
 * and pick an assembly for it. The loader tolerates a missing assembly list as long as the quota
 * itself names one. The form keeps the bid as one state with mode, amount and percentage, which
 * the helpers in the simulation module keep consistent. Pressing the button checks the bid, has it
 * simulated, and passes both the request and its answer on to the BidOffer page.
 */
import { useState } from 'react';
import type { Navigation } from '@/core/navigation';
import { orFailure, useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { SelectButtons } from '@/design-system/components/choice/SelectButtons';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { ChoiceButton } from '@/journeys/asking/ChoiceButton';
import { useChosen } from '@/journeys/asking/useChosen';
import { shortPercent } from '@/journeys/charts/axis';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { alertError, run } from '@/journeys/task/run';
import { KovSlider } from '@/ui-kit/form/KovSlider';
import { CreditPage } from '../../shared/CreditPage';
import { buildNavigatorParams, type ConsortiumProps } from '../navigation';
import { getBidQuota, getLastAssembly, simulateBid } from '../operations';
import { describeQuota, keyOf } from '../quotas/quota';
import type { Assembly, BidQuota, QuotaKey } from '../records';
import { assemblyOptions, BidSimulationMode, firstBid, isFixedBid, moveTo, problemOf, sliderOf } from './simulation';

/**
 * The ids must be BidSimulationMode values, because the form casts the selected id to that type
 * unchecked.
 */
const modes = [
  { id: BidSimulationMode.VALUE, label: 'Em reais' },
  { id: BidSimulationMode.PERCENT, label: 'Em percentual' },
];

async function loadBid(key: QuotaKey) {
  // Starts before the quota is awaited, so both requests run at the same time. orFailure turns a
  // rejection into a value, so a failed assembly request doesn't reject Promise.all, while a
  // failed quota request does.
  const last = orFailure<Partial<Assembly>>(getLastAssembly({ codigoGrupo: key.codigoGrupo }));
  const [quota, { data: assembly = {}, failure }] = await Promise.all([getBidQuota(key), last]);
  // The quota may know the next assembly. Otherwise customers would read that the group has none.
  if (failure && assemblyOptions({}, quota).length === 0) throw failure;
  return { quota, assembly };
}

export default function BidSimulation({ navigation, route }: ConsortiumProps<QuotaKey>) {
  const key = route.params.customParam;
  const query = useAnswer(loadBid, keyOf(key));
  // The form contains the layout, so that its button stays at the bottom whatever the form shows.
  return query.data ? (
    <BidForm {...query.data} navigation={navigation} />
  ) : (
    <CreditPage heading={describeQuota(key)}>
      <Loaded shape="amount" query={query}>
        {() => null}
      </Loaded>
    </CreditPage>
  );
}

interface Props {
  quota: BidQuota;
  assembly: Partial<Assembly>;
  navigation: Navigation;
}

function BidForm({ quota, assembly: last, navigation }: Props) {
  // Computed on the first render only, so quota data that arrives later doesn't overwrite what the
  // customer has set.
  const [bid, setBid] = useState(() => firstBid(quota));
  const assemblies = assemblyOptions(last, quota);
  // The options are new objects on each render. Their id, the assembly's number as a string, is
  // what stays the same.
  const [assembly, chooseAssembly] = useChosen(assemblies, ({ id }) => id);
  // Zero means that no winning bid is known, and hides the note about the lowest one.
  const lowest = last.menorLance?.percentualLance ?? 0;
  const problem = problemOf(bid, quota);

  async function simulate({ id, label }: (typeof assemblies)[number]) {
    // The button doesn't know about the problem, so it's reported on pressing, before a request is
    // sent.
    if (problem) return alertError(problem);
    // This same object goes to the next page, so the bid that is offered is exactly the one that
    // was simulated.
    const asked = {
      ...keyOf(quota),
      valorLanceOfertado: bid.bidValue,
      percentualLanceOfertado: bid.bidPercentage,
      codigoModoSimulacao: bid.bidSimulationMode,
    };
    const simulation = await run(() => simulateBid(asked));
    if (!simulation) return;
    // Turns the id back into the number from which assemblyOptions made it, since a bid names its
    // assembly by a number.
    const meeting = { numeroAssembleia: Number(id), textoAssembleia: label };
    navigation.navigate('BidOffer', buildNavigatorParams({ bid: asked, simulation, ...meeting }));
  }

  return (
    <CreditPage
      heading={describeQuota(quota)}
      title="Quanto você quer oferecer?"
      footer={<ChoiceButton label="Simular lance" chosen={assembly} onPress={simulate} />}
    >
      <AmountHead
        amount={inReais(bid.bidValue)}
        text={`${shortPercent(bid.bidPercentage)} do crédito de ${inReais(quota.valorBem)}`}
      />
      <SelectButtons
        accessibilityLabel="Como escolher o lance"
        options={modes}
        checkedIds={new Set([bid.bidSimulationMode])}
        onSelect={([mode]) => mode && setBid({ ...bid, bidSimulationMode: mode as typeof bid.bidSimulationMode })}
      />
      <KovSlider
        // A new key resets the slider when the mode changes. The bid stays the same.
        key={bid.bidSimulationMode}
        {...sliderOf(bid, quota)}
        expanded
        label="Seu lance"
        onValueChange={(value) => setBid((former) => moveTo(value, former, quota))}
        style={withoutMargins}
      />
      {/* The field already shows errors for amounts outside its limits. */}
      {problem && isFixedBid(bid, quota) ? <Note>{problem}</Note> : null}
      {lowest > 0 && <Note>{`O menor lance que venceu na última assembleia foi de ${shortPercent(lowest)}.`}</Note>}
      {assemblies.length > 0 ? (
        <SelectButtons
          label="Para qual assembleia?"
          stacked
          options={assemblies}
          checkedIds={new Set(assembly && [assembly.id])}
          onSelect={([id]) => id && chooseAssembly(id)}
        />
      ) : (
        <Note>O grupo não tem assembleias abertas para lances agora.</Note>
      )}
    </CreditPage>
  );
}

const withoutMargins = { marginHorizontal: 0 };
