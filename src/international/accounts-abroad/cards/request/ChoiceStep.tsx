/*
 * Asks one question whose answers come from a list of the bank. The list is loaded here, useChosen
 * keeps track of the chosen entry, and the button in the footer hands its key to the caller, who
 * decides what comes next.
 */
import { type Question, useAnswer } from '@/core/query';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Title } from '@/design-system/components/text/Title';
import { ChoiceButton } from '@/journeys/asking/ChoiceButton';
import { useChosen } from '@/journeys/asking/useChosen';
import { AbroadScreen, LoadedAbroad } from '../../frame/AbroadScreen';
import { useRotulos } from '../../frame/store';
import type { Item } from '../operations';

interface Props {
  question: string;
  /** Loads the list. */
  list: Question<void, Item[]>;
  /** The customer's earlier choice, if they have come back to this step. */
  chosen?: string;
  /**
   * Gets the entry's `chave`, not the text that the customer has read.
   */
  onNext(chosen: string): void;
  onClose(): void;
}

/** A step with a list from the bank. The first entry is preselected. */
export function ChoiceStep({ question, list, chosen, onNext, onClose }: Props) {
  const rotulos = useRotulos();
  const items = useAnswer(list);
  // Entries are told apart by `chave`, so an earlier choice is found again in a newly loaded list.
  // There may be no item yet while the list loads.
  const [item, choose] = useChosen(items.data, ({ chave }) => chave, { earlier: chosen });
  return (
    <AbroadScreen
      title={rotulos.solicitarCartao}
      onClose={onClose}
      footer={<ChoiceButton label={rotulos.continuar} chosen={item} onPress={({ chave }) => onNext(chave)} />}
    >
      <Title>{question}</Title>
      <LoadedAbroad query={items}>
        {(known) => (
          <RadioButtonGroup
            accessibilityLabel={question}
            options={known.map(({ chave, valor }) => ({ id: chave, label: valor }))}
            selectedId={item?.chave}
            onSelect={choose}
          />
        )}
      </LoadedAbroad>
    </AbroadScreen>
  );
}
