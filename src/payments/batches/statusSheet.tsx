import { useState } from 'react';
import { CheckboxGroup } from '@/design-system/components/choice/CheckboxGroup';
import { closeBottomSheet, openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { Button } from '@/design-system/components/press/Button';

const SHEET_ID = 'BATCH_CONTROL_STATUS';

const options = ['Pendente', 'Aguardando assinatura', 'Agendado', 'Pago', 'Pago em parte', 'Não pago'].map((id) => ({
  id,
  label: id,
}));

function BatchControlCheckboxList({ initial, onChange }: { initial: string[]; onChange(ids: string[]): void }) {
  const [checked, setChecked] = useState(new Set(initial));
  function check(ids: Set<string>) {
    setChecked(ids);
    onChange([...ids]);
  }
  return <CheckboxGroup borderless accessibilityLabel="Situação" options={options} checkedIds={checked} onCheck={check} />;
}

/** Selections only apply after the customer confirms them. */
export function openStatusSheet(initial: string[], onApply: (states: string[]) => void) {
  let states = initial;
  const keep = (ids: string[]) => {
    states = ids;
  };
  openBottomSheet({
    bottomSheetId: SHEET_ID,
    title: 'Filtrar por situação',
    children: <BatchControlCheckboxList initial={initial} onChange={keep} />,
    onPressButton: () => closeBottomSheet(SHEET_ID),
    buttonGroupProps: { children: <Button key="apply" label="Aplicar" onPress={() => onApply(states)} /> },
  });
}
