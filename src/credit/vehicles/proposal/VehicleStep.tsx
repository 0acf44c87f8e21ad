import { useEffect } from 'react';
import { useAnswer } from '@/core/query';
import type { Option } from '@/design-system/components/choice/options';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { Button } from '@/design-system/components/press/Button';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { retry } from '@/journeys/task/retry';
import { CreditPage } from '../../shared/CreditPage';
import { VehicleFinancingConstants as Constants, VehicleFinancingTexts } from '../constants';
import { type Draft, hasChosen, vehicleFlow } from './flow';
import { choosing, type Picker, pickers, vehicleOf } from './pickers';

export default function VehicleStep(props: FlowProps) {
  const { draft, change, next } = useFlow(vehicleFlow, props);
  return (
    <CreditPage
      heading={VehicleFinancingTexts.HEADING}
      progress={hasChosen(draft) ? 20 : 70}
      title="Qual é o veículo?"
      onSubmit={() => void next()}
      footer={<Button label="Continuar" onPressFormBehavior="submit" />}
    >
      {pickers.map((picker) => (
        <PickerField
          key={picker.name}
          picker={picker}
          draft={draft}
          onChoose={(option) => change({ vehicle: choosing(draft.vehicle, picker.name, option) })}
        />
      ))}
    </CreditPage>
  );
}

/** Each list loads and fails on its own. */
function PickerField({ picker, draft, onChoose }: { picker: Picker; draft: Draft; onChoose(option?: Option): void }) {
  const { name, label, needs, load } = picker;
  const vehicle = vehicleOf(draft.vehicle);
  const isReady = needs.every((needed) => vehicle[needed]);
  // Other choices mustn't reload this list.
  const given = Object.fromEntries(needs.map((needed) => [needed, vehicle[needed]])) as typeof vehicle;
  const query = useAnswer(load, { ...given, isNewVehicle: draft.isNewVehicle }, { enabled: isReady });
  const { data, error, isFetching, refetch } = query;
  const only = name === 'model' && data?.length === 1 && !vehicle.model ? data[0] : undefined;
  useEffect(() => void (only && onChoose(only)), [only, onChoose]);

  const hasFailed = error !== null && !isFetching;
  return (
    <>
      <SelectField
        name={name}
        label={label}
        required
        inlineValidation={false}
        customValidation={(id) => (id ? undefined : 'Campo obrigatório')}
        disabled={!isReady || !data}
        selectionLabel={isFetching && !data ? 'Carregando…' : 'Selecione'}
        hint={data?.length === 0 ? 'Não financiamos veículos com estas escolhas.' : undefined}
        error={hasFailed ? Constants.ERROR_SERVER : undefined}
        optionsList={data ?? []}
        value={vehicle[name]}
        onSelect={(id) => onChoose(data?.find((option) => option.id === id))}
      />
      {hasFailed && <Button {...retry(error, refetch)} kind="transparent" size="small" />}
    </>
  );
}
