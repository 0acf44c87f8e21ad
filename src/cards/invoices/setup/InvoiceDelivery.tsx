import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { showToast } from '@/design-system/components/overlay/showToast';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { run } from '@/journeys/task/run';
import { type CardParams, commandCards, nameCard, useCard, WithCard } from '../../store';
import { InvoiceDeliveryKind, requestInvoiceDelivery } from './operations';

const kinds = [
  { id: String(InvoiceDeliveryKind.EMAIL), label: 'Por e-mail', description: 'No e-mail do seu cadastro' },
  { id: String(InvoiceDeliveryKind.ELETRONIC), label: 'Só no aplicativo' },
  { id: String(InvoiceDeliveryKind.PRINTED), label: 'Impressa', description: 'Pelo correio' },
];

export default function InvoiceDelivery({ navigation, route }: ScreenProps<CardParams>) {
  const card = useCard(route.params);
  const [chosen, setChosen] = useState<number>();
  const kind = chosen ?? card?.codigoTipoServicoEnvio;

  async function save() {
    if (!card || !kind) return;
    const asked = { numeroContaCartao: card.numeroContaCartao, codigoTipoServicoEnvio: kind };
    if (!(await run(() => commandCards({ name: 'delivery', send: () => requestInvoiceDelivery(asked) })))) return;
    showToast({ message: 'Forma de envio alterada' });
    navigation.goBack();
  }

  return (
    <ScreenContainer
      header="Envio da fatura"
      footer={card && <Button label="Salvar" disabled={kind === card.codigoTipoServicoEnvio} onPress={() => void save()} />}
    >
      <WithCard params={route.params}>
        {(shown) => (
          <RadioButtonGroup
            label={`Como receber a fatura do ${nameCard(shown)}?`}
            options={kinds}
            selectedId={String(kind)}
            onSelect={(id) => setChosen(Number(id))}
          />
        )}
      </WithCard>
    </ScreenContainer>
  );
}
