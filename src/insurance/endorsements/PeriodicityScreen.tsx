/*
 * Loads the payment periodicities of a policy, offers them as radio buttons and sends the chosen
 * one through `endorse`, which supplies the password for the update. The choice is stored as an id
 * and looked up in the loaded list at each render.
 */
import { useState } from 'react';
import { useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Loaded } from '@/journeys/pages/Loaded';
import { NO_WAY_TO_PAY } from '../kit/payment-methods';
import type { EndorsementProps } from './EndorsementMenuScreen';
import { endorse } from './endorse';
import { listPeriodicities, updatePaymentPeriodicity } from './operations';

/** The customer chooses how often the remaining premium is paid. */
export default function PeriodicityScreen({ navigation, route }: EndorsementProps) {
  const { proposalId } = route.params;
  const query = useAnswer(listPeriodicities, { proposalId });
  const { periodicidades = [] } = query.data ?? {};
  // For the last instalment, for example, there is only the present one.
  const all = periodicidades.some(({ atual }) => !atual) ? periodicidades : [];
  // Undefined until the answer arrives, when the list was emptied above, or when no option is
  // marked `atual`.
  const current = all.find(({ atual }) => atual);
  const [chosenId, setChosenId] = useState<string>();
  // Until the customer taps an option, the present one counts as chosen. If `codigo` 1 is present
  // and 4 is tapped, this finds 4; tapping 1 again finds the same object as `current`, which
  // disables the button.
  const chosen = all.find(({ codigo }) => String(codigo) === chosenId) ?? current;

  async function save() {
    if (!chosen) return;
    const change = { proposalId, codigoTipoPeriodicidadePagamentoNovo: chosen.codigo };
    const isDone = await endorse('Alterar periodicidade', (password) => updatePaymentPeriodicity(change, password));
    // Otherwise the screen stays open with the choice kept.
    if (isDone) navigation.goBack();
  }

  return (
    <ScreenContainer
      header="Periodicidade"
      footer={all.length > 0 && <Button label="Alterar" disabled={chosen === current} onPress={save} />}
    >
      <Loaded query={query} listIn={() => all} empty={NO_WAY_TO_PAY}>
        {() => (
          <RadioButtonGroup
            label="Como pagar o que falta?"
            options={all.map(({ codigo, descricao, quantidade, valor, dataProximaParcela: day }) => ({
              id: String(codigo),
              label: descricao,
              description: `${quantidade > 1 ? 'A partir de' : 'Em'} ${day}`,
              value: `${quantidade}x ${inReais(valor)}`,
            }))}
            selectedId={chosen && String(chosen.codigo)}
            onSelect={setChosenId}
          />
        )}
      </Loaded>
    </ScreenContainer>
  );
}
