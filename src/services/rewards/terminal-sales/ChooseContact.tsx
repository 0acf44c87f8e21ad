/*
 * Asks for days, hours, a first date and an e-mail address for the call about the terminal.
 * Meanwhile it loads the customer's data, of which the addresses and agreements are needed by
 * later steps. Choices are held in local state and only enter the flow's draft when the customer
 * goes on. If the data is missing at that point, it is requested once more.
 */
import { useState } from 'react';
import { requestClientAddresses } from '@/cards';
import { DateUtil } from '@/core/date';
import { optional, useAnswer } from '@/core/query';
import { KovUser } from '@/core/user';
import { DateField } from '@/design-system/components/calendar/DateField';
import { SelectButtons } from '@/design-system/components/choice/SelectButtons';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { TextField } from '@/design-system/components/field/TextField';
import { Button } from '@/design-system/components/press/Button';
import { deliveriesOf, mainDelivery } from '@/journeys/address/delivery';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { run } from '@/journeys/task/run';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { type TerminalDraft, terminalFlow } from './flow';
import { loadContactEmails, loadCustomerPersonalData, loadCustomerSummary, loadPendingAgreements } from './operations';
import { TerminalStep } from './TerminalStep';

const days = [
  { id: 'Mon', label: 'Segunda' },
  { id: 'Tue', label: 'Terça' },
  { id: 'Wed', label: 'Quarta' },
  { id: 'Thu', label: 'Quinta' },
  { id: 'Fri', label: 'Sexta' },
];
/**
 * The label is also the id, so the chosen text itself ends up in the contact.
 */
const hours = ['8h às 12h', '12h às 15h', '15h às 18h'].map((label) => ({ id: label, label }));
const ISO = 'YYYY-MM-DD';

type Contact = NonNullable<TerminalDraft['contact']>;

/**
 * Fails as a whole if the addresses or agreements can't be loaded. The two optional requests can't
 * cause that, and without them the page just leaves out the name or phone number.
 */
const findCustomer = async () => {
  const [person, summary, addresses, agreements] = await Promise.all([
    // Only used for addressing the customer.
    optional(loadCustomerPersonalData()),
    optional(loadCustomerSummary()),
    requestClientAddresses(),
    loadPendingAgreements(),
  ]);
  return { person, summary, addresses, agreements };
};

/** The customer chooses when they can be called to set up the terminal. */
export default function ChooseContact(props: FlowProps) {
  const { draft, next } = useFlow(terminalFlow, props);
  const [contact, setContact] = useState<Partial<Contact>>(draft.contact ?? {});
  // Makes a handler for one field. It builds on the former state, so that changes to several
  // fields don't overwrite each other.
  const keep = (field: keyof Contact) => (value: string) => setContact((former) => ({ ...former, [field]: value }));
  const { data: customer, error, refetch } = useAnswer(findCustomer);
  useErrorAlert(error, { title: 'Seus dados não carregaram' });
  // If there is no address on file, or it can't be loaded, the customer types one.
  const emails = useAnswer(loadContactEmails).data?.listaEmail ?? [];
  // The days are kept apart from the other fields, as a set for the buttons, and become an array
  // only on going on. Without earlier days the set is empty.
  const [picked, setPicked] = useState(new Set(contact.days));
  // Counted from the server's time, not from the device's clock.
  const tomorrow = DateUtil.format(DateUtil.addDays(KovUser.serverNow(), 1), ISO);

  async function goOn(values: Record<string, any>) {
    // Uses what is loaded, or else tries again. If that gives nothing either, the customer stays
    // on this step with the fields as they are.
    const known = customer ?? (await run(refetch))?.data;
    if (!known) return;
    const addresses = deliveriesOf(known.addresses);
    // Here hours is the chosen text and hides the list of options with the same name.
    const { email, hours, firstDay } = values;
    // An address chosen earlier is kept when the customer comes back to this step; the main one is
    // only the default.
    void next({
      contact: { email, days: [...picked], hours, firstDay },
      listaTermo: known.agreements.listaTermo,
      addresses,
      selectedAddress: draft.selectedAddress ?? mainDelivery(addresses),
    });
  }

  // The first word of the person's name, so "Ana Lima" gives "Ana". Without it the business name
  // is used, and without both the title addresses nobody.
  const name = customer?.person?.nomeCliente?.split(' ')[0] ?? customer?.summary?.nomeNegocio;
  return (
    <TerminalStep
      onSubmit={(values) => void goOn(values)}
      toPage={2}
      title={name ? `${name}, quando podemos ligar?` : 'Quando podemos ligar?'}
      text={`Ligamos${customer?.person?.textoTelefone ? ` para ${customer.person.textoTelefone}` : ''} e ajudamos você a começar a usar a maquininha.`}
      footer={<Button label="Continuar" onPressFormBehavior="submit" />}
    >
      <SelectButtons name="days" label="Dias" required stacked multiple options={days} checkedIds={picked} onSelect={setPicked} />
      <DateField
        name="firstDay"
        label="A partir de"
        required
        minDate={tomorrow}
        disableWeekend
        value={contact.firstDay}
        onChange={keep('firstDay')}
      />
      <SelectField name="hours" label="Horário" required optionsList={hours} value={contact.hours} onSelect={keep('hours')} />
      {emails.length > 0 ? (
        <SelectField
          key="known"
          name="email"
          label="E-mail"
          required
          optionsList={emails.map((email) => ({ id: email, label: email }))}
          value={contact.email ?? emails[0]}
          onSelect={keep('email')}
        />
      ) : (
        <TextField
          key="typed"
          name="email"
          label="E-mail"
          type="email"
          required
          value={contact.email ?? ''}
          onChangeText={keep('email')}
        />
      )}
    </TerminalStep>
  );
}
