/*
 * Shows one slip from the bill that arrives in the route, without a request of its own for the
 * slip. The state text of the bill decides what the customer can do: a payable slip gets the pay
 * action and a note about its printed value, and a scheduled one gets a note on where to cancel.
 * Paying hands the whole bill to `PayBillsScreen` as a list of one. Unless the slip was refused, a
 * row leads to the form that schedules this beneficiary's slips from now on.
 */
import type { ScreenProps } from '@/core/navigation';
import { inReais } from '@/core/text';
import { formatTypedLine } from '@/core/text/bill-code';
import { today } from '@/design-system/calendar/months';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details, fact } from '@/journeys/pages/Details';
import { Note } from '@/journeys/pages/Note';
import { WaitingNote } from '@/journeys/pendencies/WaitingNote';
import { canBePaid, isRefused, isScheduled } from '../shared/constants';
import { SlipHead, SlipScreen } from '../slip/SlipScreen';
import type { Bill } from './operations';

/** A bill from a list, which already has everything that the bank tells about it. */
export default function DetailActionScreen({ navigation, route }: ScreenProps<{ bill: Bill; fromScreen?: string }>) {
  const { bill } = route.params;
  // The state is the text that came with the bill, and `canBePaid`, `isScheduled` and `isRefused`
  // all judge this same text. It's as old as the list from which the bill was opened.
  const { chaveOBR, nomeCedente, textoEstadoObrigacao: state, linhaDigitavel } = bill;
  // This one answer governs both `onPay` and the note about the printed value, so the two can't
  // disagree.
  const mayBePaid = canBePaid(state);
  // The form gets the key of this slip together with the name, because a bill has no separate key
  // for its beneficiary.
  const beneficiary = { name: nomeCedente, chaveOBR };

  return (
    <SlipScreen
      navigation={navigation}
      line={linhaDigitavel}
      onPay={mayBePaid ? () => navigation.navigate('PayBillsScreen', { bills: [bill] }) : undefined}
    >
      <SlipHead state={state} amount={inReais(bill.valorDocumento)} beneficiary={nomeCedente} />
      <WaitingNote about={linhaDigitavel} />
      {mayBePaid && <Note>Este é o valor impresso. Descontos, multa e juros entram quando você paga.</Note>}
      {isScheduled(state) && (
        <Note>
          Este é o valor impresso. O pagamento está nos lançamentos futuros da conta em que foi agendado. Lá você também pode
          cancelar.
        </Note>
      )}
      <Details
        details={[
          ...fact('Vencimento', bill.dataVencimento),
          ...fact('Linha digitável', formatTypedLine(linhaDigitavel)),
          ...fact('Pagador', bill.nomeSacado),
          ...fact('Avalista', bill.nomeSacadorAvalista),
        ]}
      />
      <CardRows>
        {!isRefused(state) && (
          <NavigationLine
            label="Agendar sempre"
            description="Os boletos deste beneficiário são agendados para você"
            prefixIconProps={{ name: 'calendar-sync' }}
            onPress={() => navigation.navigate('SchedulingForm', { beneficiary, cpf: '', selectedDate: today() })}
          />
        )}
      </CardRows>
    </SlipScreen>
  );
}
