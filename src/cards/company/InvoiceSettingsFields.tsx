/*
 * Shows the due day, insurance and direct debit of a card invoice, for one card or for several at
 * once. The component keeps no state: it draws `value` and reports changes through `onChange`, and
 * the screen that owns the settings merges them and passes them back. The switches that depend on
 * the debit and the text of its authorisation appear only while the debit is on.
 */
import { inReais } from '@/core/text';
import { Switch } from '@/design-system/components/choice/Switch';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { Caption } from '@/design-system/components/text/Caption';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { tell } from '@/journeys/asking/ask';
import { DayPicker } from '@/journeys/day/DayPicker';
import { CardRows } from '@/journeys/pages/CardRows';
import { Note } from '@/journeys/pages/Note';
import { debitedAccount } from '../store';
import { isInsurable } from './configuration';
import type { InvoiceSettings } from './operations';

/**
 * The usual choices. The first one also serves as a harmless filler below when a card has no due
 * day.
 */
const DUE_DAYS = [1, 5, 10, 15, 20, 25];

const showDebitDetails = () =>
  tell({
    title: 'Débito em conta',
    text: 'O total da fatura é debitado da conta da empresa no vencimento. Sem saldo, o banco só usa o cheque especial, ou tenta de novo depois, se você autorizar. Você pode cancelar a autorização a qualquer momento, em Meus cartões.',
  });

interface Props {
  value: InvoiceSettings;
  /** Per month and card, in reais. */
  insurancePrice?: number;
  /**
   * Receives only the fields that changed, so the owner has to merge them into the settings it
   * holds.
   */
  onChange(changes: Partial<InvoiceSettings>): void;
}

export function InvoiceSettingsFields({ value, insurancePrice, onChange }: Props) {
  const isDebited = value.indicadorDebitoFaturaContaCorrente;
  // A card that never had credit may have no due day yet.
  const dueDay = value.diaVencimentoFatura || undefined;
  // Builds the two props that tie a switch to one yes-or-no setting. The due day is excluded
  // because it is a number.
  const turning = (name: Exclude<keyof InvoiceSettings, 'diaVencimentoFatura'>) => ({
    value: value[name],
    onValueChange: (on: boolean) => onChange({ [name]: on }),
  });
  // Both options need the automatic debit, and are switched off with it.
  const setDebit = (on: boolean) =>
    onChange({
      indicadorDebitoFaturaContaCorrente: on,
      indicadorDebitoChequeEspecial: false,
      indicadorDebitoFaturaVencido: false,
    });
  // A current due day outside the usual ones is offered too: 7 gives 1, 5, 7, 10, 15, 20, 25.
  // Without a due day the filler 1 is a duplicate that the `Set` drops, and nothing is selected,
  // so the required picker makes the customer choose.
  return (
    <>
      <DayPicker
        name="dueDay"
        label="Dia do vencimento"
        required
        days={[...new Set([...DUE_DAYS, dueDay ?? DUE_DAYS[0]])].sort((one, other) => one - other)}
        value={dueDay}
        onChange={(diaVencimentoFatura) => onChange({ diaVencimentoFatura })}
      />
      <CardRows>
        {isInsurable(value) && (
          <Switch
            label="Seguro do cartão"
            description={insurancePrice ? `${inReais(insurancePrice)} por mês para cada cartão` : undefined}
            {...turning('indicadorContratacaoSeguroCartao')}
          />
        )}
        <Switch
          label="Débito em conta"
          description={`A fatura sai da ${debitedAccount()} no vencimento`}
          value={isDebited}
          onValueChange={setDebit}
        />
        {isDebited && <Switch label="Usar o cheque especial" {...turning('indicadorDebitoChequeEspecial')} />}
        {isDebited && <Switch label="Debitar depois do vencimento" {...turning('indicadorDebitoFaturaVencido')} />}
      </CardRows>
      <Note>O vencimento e o débito mudam a partir do próximo fechamento da fatura.</Note>
      {isDebited && (
        <>
          <SectionHeading>IMPORTANTE</SectionHeading>
          <Caption>Esta autorização para débito em conta é concedida por prazo indeterminado.</Caption>
          <LinkNavigation label="Veja todos os detalhes." onPress={showDebitDetails} />
        </>
      )}
    </>
  );
}
