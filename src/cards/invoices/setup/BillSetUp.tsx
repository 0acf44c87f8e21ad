import type { ScreenProps } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Switch } from '@/design-system/components/choice/Switch';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { CardRows } from '@/journeys/pages/CardRows';
import { Note } from '@/journeys/pages/Note';
import { isYes } from '../../codes';
import { paramsOf } from '../../options';
import { nameCard, useRunningCommand, WithCard } from '../../store';
import type { Bill } from '../model';
import { setAutomaticDebit, setPrintedInvoice } from './settings';

/** The switches show what the bank has confirmed, so they don't move if the change fails or is cancelled. */
export default function BillSetUp({ navigation, route }: ScreenProps<{ fatura: Bill }>) {
  const running = useRunningCommand();
  const waiting = (name: string) => ({ loading: running === name, disabled: running !== undefined && running !== name });
  return (
    <ScreenContainer header={<NavbarHeader title="Configurar fatura" />}>
      <WithCard params={{ cardAccountNumber: route.params.fatura.numeroContaCartao }}>
        {(card) => (
          <>
            <CardRows title={nameCard(card)}>
              <NavigationLine
                chevron
                label="Vencimento"
                value={card.diaVencimentoConta && `Dia ${card.diaVencimentoConta}`}
                onPress={() => navigation.navigate('DueDate', paramsOf(card))}
              />
              {isYes(card.indicadorDebitoAutomatico) && (
                <Switch
                  label="Débito automático"
                  description="A fatura sai da sua conta no vencimento"
                  value={isYes(card.indicadorDebitoContaCorrente)}
                  onValueChange={(on) => void setAutomaticDebit(card, on)}
                  {...waiting('automaticDebit')}
                />
              )}
              <Switch
                label="Fatura impressa"
                description="Chega pelo correio"
                value={isYes(card.indicadorEmissaoExtratoFatura)}
                onValueChange={(on) => void setPrintedInvoice(card, on)}
                {...waiting('printedInvoice')}
              />
            </CardRows>
            <Note>As mudanças valem a partir do próximo fechamento da fatura.</Note>
          </>
        )}
      </WithCard>
    </ScreenContainer>
  );
}
