import { useState } from 'react';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { closeBottomSheet, openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { Button } from '@/design-system/components/press/Button';
import type { Card } from '../store';

const SHEET = 'selectCardBottomSheet';

function Choice({ cards, present, onSelect }: { cards: Card[]; present: Card; onSelect(id: string): void }) {
  const [id, setId] = useState(present.id);
  const options = cards.map((card) => ({
    id: card.id,
    label: card.name,
    description: `Final ${card.quatroUltimosDigitosCartao}`,
  }));
  const select = (next: string) => {
    setId(next);
    onSelect(next);
  };
  return <RadioButtonGroup accessibilityLabel="Cartões" options={options} selectedId={id} onSelect={select} />;
}

/** The choice is applied only when the customer presses "AVANÇAR". */
export function openCardSelection(cards: Card[], present: Card, onConfirm: (cardId: string) => void) {
  let chosen = present.id;
  const confirm = () => {
    closeBottomSheet(SHEET);
    onConfirm(chosen);
  };
  openBottomSheet({
    bottomSheetId: SHEET,
    title: 'Deseja ver os cartões virtuais de qual cartão?',
    children: <Choice cards={cards} present={present} onSelect={(id) => (chosen = id)} />,
    buttonGroupProps: { children: <Button label="AVANÇAR" onPress={confirm} /> },
  });
}
