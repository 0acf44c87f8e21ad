/*
 * Provides the form for a virtual card's settings, used for both creating and editing. It keeps a
 * private copy of the initial settings, changes that copy field by field, and hands the complete
 * result to the caller on submit. Amounts are held in cents and converted to reais for the fields.
 * It also works out the expiry dates on offer.
 */
import { useState } from 'react';
import { DateUtil } from '@/core/date';
import { flag, isYes, Money, writeMoney } from '@/core/text';
import { KovUser } from '@/core/user';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { Switch } from '@/design-system/components/choice/Switch';
import { MoneyField } from '@/design-system/components/field/MoneyField';
import { NumberField } from '@/design-system/components/field/NumberField';
import { TextField } from '@/design-system/components/field/TextField';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { CardRows } from '@/journeys/pages/CardRows';
import { type Card, useCard } from '../store';
import { VirtualCardLimitTexts } from './texts';
import { formatExpirationDate, type Settings } from './virtualCard';

const { cardLimit, purchaseLimit } = VirtualCardLimitTexts;

/** Cards are valid until the end of the month printed on them. */
export function expiryIn(months: number) {
  // Takes today's date from the server's time, so a wrong clock on the device doesn't shift the
  // expiry.
  const today = KovUser.serverNow();
  // Day 0 of a month is the last day of the month before it, hence the extra 1. In January 2025,
  // expiryIn(1) asks for day 0 of March and gives 28.02.2025. Months beyond December roll over
  // into the next year.
  return DateUtil.format(new Date(today.getFullYear(), today.getMonth() + months + 1, 0), 'DD.MM.YYYY');
}

/**
 * Puts the present expiry first, so a card keeps its own date as a choice even if it matches none
 * of the standard periods. The Set removes a repeated date: for a new card that starts at 12
 * months, the list becomes 12, 1, 6 and 60 months. An empty present value is dropped.
 */
const expiries = (present: string) =>
  [...new Set([present, ...[1, 6, 12, 60].map(expiryIn)])]
    .filter(Boolean)
    .map((id) => ({ id, label: `Até ${formatExpirationDate(id)}` }));

interface Props {
  /** The virtual card to change, or the card for which a new one is created. */
  card: Card;
  initial: Settings;
  onSubmit(settings: Settings): void;
}

export function SettingsForm({ card, initial, onSubmit }: Props) {
  // The initial settings are read on the first render only. A later change of that prop doesn't
  // overwrite what the customer has typed.
  const [settings, setSettings] = useState(initial);
  // Merges into the latest state, so settings without a field here, such as baseDay, reach
  // onSubmit unchanged.
  const change = (next: Partial<Settings>) => setSettings((former) => ({ ...former, ...next }));
  // Searches by account number, so that editing a virtual card also compares against the limit of
  // the account's card. While that limit is unknown, the upper check is skipped.
  const ceiling = Money.cents(useCard({ cardAccountNumber: card.numeroContaCartao })?.valorLimiteCartao);

  // Returns the error text, or undefined if the limit is valid. With a ceiling of 500000 cents,
  // 500000 passes, 500001 is refused, and so is 0.
  function checkLimit() {
    if (settings.limit <= 0) return 'Informe um valor maior que zero.';
    if (ceiling !== undefined && settings.limit > ceiling) return `O limite do seu cartão é de ${writeMoney(ceiling)}.`;
  }
  // The purchase limit and the number of purchases are optional: 0 is shown as an empty field. A
  // purchase limit may equal the card's limit but not exceed it.
  return (
    <ScreenForm onSubmit={() => onSubmit(settings)}>
      <TextField
        name="name"
        label="Apelido"
        hint="Por exemplo, “Assinaturas”"
        required
        maxLength={20}
        customValidation={() => (settings.name.trim() ? undefined : 'Dê um apelido ao cartão.')}
        value={settings.name}
        onChangeText={(name) => change({ name })}
      />
      <MoneyField
        name="limit"
        label={cardLimit.limitLabel}
        hint={cardLimit.description}
        required
        customValidation={checkLimit}
        value={Money.reais(settings.limit)}
        onChange={({ value }) => change({ limit: Money.cents(value) })}
      />
      <MoneyField
        name="purchaseLimit"
        label={purchaseLimit.limitLabel}
        hint={purchaseLimit.description}
        customValidation={() =>
          (settings.purchaseLimit ?? 0) > settings.limit ? 'Não pode passar do limite do cartão virtual.' : undefined
        }
        value={settings.purchaseLimit ? Money.reais(settings.purchaseLimit) : ''}
        onChange={({ value }) => change({ purchaseLimit: Money.cents(value) })}
      />
      <NumberField
        name="purchases"
        label="Compras permitidas (opcional)"
        hint="Com 1, o cartão serve para uma só compra"
        maxValue={999}
        value={settings.purchases || ''}
        onChange={({ value }) => change({ purchases: value })}
      />
      <SelectField
        name="expiry"
        label="Validade"
        required
        optionsList={expiries(initial.expiry)}
        value={settings.expiry}
        onSelect={(expiry) => change({ expiry: String(expiry) })}
      />
      <CardRows>
        <Switch
          label="Uso no exterior"
          description="Para sites de outros países"
          value={isYes(settings.abroad)}
          onValueChange={(isOn) => change({ abroad: flag(isOn) })}
        />
        <Switch
          label="Vale para assinaturas"
          description="Aceita cobranças que se repetem"
          value={isYes(settings.recurs)}
          onValueChange={(isOn) => change({ recurs: flag(isOn) })}
        />
      </CardRows>
    </ScreenForm>
  );
}
