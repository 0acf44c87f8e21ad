/*
 * Lists the customer's withdrawal requests, and opens the details of the one that is pressed. Each
 * row takes one of two forms, depending on whether creditDayOf gives a day. The whole element
 * travels to the next screen, which uses it to fill gaps in the details.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { Money } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { useReais } from '@/journeys/amounts/amounts';
import { LoadedRows } from '@/journeys/lists/LoadedRows';
import { PensionPage } from '../../shared/PensionPage';
import { listWithdrawalRequests, situationOf } from '../operations';
import { creditDayOf } from './request';

export default function WithdrawnRequests({ navigation }: ScreenProps) {
  const requests = useAnswer(listWithdrawalRequests);
  const write = useReais();
  return (
    <PensionPage title="Resgates solicitados" hasEye>
      <LoadedRows
        query={requests}
        empty={{
          iconName: 'ui-clock',
          title: 'Nenhum resgate solicitado',
          text: 'Para resgatar, abra o plano e toque em Resgatar.',
          action: { label: 'Ver meus planos', opens: 'ListPlans' },
        }}
      >
        {(element) => {
          // Decides the form of the row. With 1000 gross and 150 tax, a pending request shows 850
          // as its value, and the 1000 and the day of the credit in its description. Once
          // cancelled it shows 1000 and the day it was asked for, because the tax no longer
          // applies.
          const creditDay = creditDayOf(element);
          const asked = element.textoDataSolicitacao;
          return (
            <NavigationLine
              key={element.numeroIdentificadorSolicitacao}
              label={element.textoNomePlano}
              description={[
                situationOf(element),
                // Customers look for the amount that they have confirmed, and get less after the income tax.
                creditDay && `Resgate de ${write(Money.cents(element.valorBruto))}`,
                creditDay ? `Crédito em ${creditDay}` : asked && `Pedido em ${asked}`,
              ]
                .filter(Boolean)
                .join('\n')}
              value={write(Money.cents(creditDay ? element.valorLiquido : element.valorBruto))}
              onPress={() => navigation.navigate('WithdrawnRequestDetail', { item: { element } })}
            />
          );
        }}
      </LoadedRows>
    </PensionPage>
  );
}
