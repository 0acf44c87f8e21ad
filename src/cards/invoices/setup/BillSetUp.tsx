import type { ScreenProps } from '@/core/navigation';
import { isYes } from '@/core/text';
import { Switch } from '@/design-system/components/choice/Switch';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { CardRows } from '@/journeys/pages/CardRows';
import { Note } from '@/journeys/pages/Note';
import { paramsOf } from '../../options';
import { type Card, canSwitchDebit, nameCard, useRunningCommand, WithCard } from '../../store';
import type { Bill } from '../model';
import { setAutomaticDebit, setPrintedInvoice } from './settings';

const changes = { automaticDebit: setAutomaticDebit, printedInvoice: setPrintedInvoice };

/** The switches show what the bank has confirmed, so they don't move if the change fails or is cancelled. */
export default function BillSetUp({ navigation, route }: ScreenProps<{ fatura: Bill }>) {
  const running = useRunningCommand();
  const turning = (card: Card, name: keyof typeof changes, indicator?: string) => ({
    value: isYes(indicator),
    onValueChange: (on: boolean) => void changes[name](card, on),
    loading: running === name,
    disabled: running !== undefined && running !== name,
  });
  return (
    <ScreenContainer header="Configurar fatura">
      <WithCard params={{ cardAccountNumber: route.params.fatura.numeroContaCartao }}>
        {(card) => (
          <>
            <CardRows title={nameCard(card)}>
              <NavigationLine
                label="Vencimento"
                value={card.diaVencimentoConta && `Dia ${card.diaVencimentoConta}`}
                onPress={() => navigation.navigate('DueDate', paramsOf(card))}
              />
              {canSwitchDebit(card) && (
                <Switch
                  label="Débito automático"
                  description="A fatura sai da sua conta no vencimento"
                  {...turning(card, 'automaticDebit', card.indicadorDebitoContaCorrente)}
                />
              )}
              <Switch
                label="Fatura impressa"
                description="Chega pelo correio"
                {...turning(card, 'printedInvoice', card.indicadorEmissaoExtratoFatura)}
              />
            </CardRows>
            <Note>As mudanças valem a partir do próximo fechamento da fatura.</Note>
          </>
        )}
      </WithCard>
    </ScreenContainer>
  );
}
