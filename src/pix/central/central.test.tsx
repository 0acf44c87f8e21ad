/*
 * Tests the screens for choosing a recipient, from the tabs to the contacts and the field for a
 * key. `open` starts a sandbox, logs in and renders a screen with a pretended navigation, so a
 * test can read from `navigate` where the customer would go next. Messages are checked either on
 * the screen or in `customer.saw`. Several tests end by checking that nothing was navigated to,
 * because the result had to go to a callback or the customer had to stay.
 */
import { configure, fireEvent, render, screen, waitFor, within } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import type { Navigation } from '@/core/navigation';
import { OverlayHost } from '@/design-system/overlay';
import { press } from '@/journeys/flow/testing';
import { answering, hurry, pretendKit, standBefore } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import PixFixContactInfo from '../payment/payee/contacts/PixFixContactInfo';
import PixPhoneSelection from '../payment/payee/contacts/PixPhoneSelection';
import type { PayeeParams } from '../payment/payee/goOn';
import { KeyEntry } from '../payment/payee/KeyEntry';
import { directory } from '../payment/payee/operations';
import { sampleCodes } from '../scan/sandbox';
import PixPaymentCentral from './PixPaymentCentral';

beforeEach(hurry);
// The clock runs faster here, so this is only a few real seconds.
configure({ asyncUtilTimeout: 1_000_000 });

/**
 * Renders `PixPaymentCentral` unless a test names another screen. The result combines the sandbox,
 * the customer and the navigation, so tests can pick `bank`, `phone` or `navigate` directly from
 * it.
 */
async function open(params?: PayeeParams, Screen: React.ComponentType<any> = PixPaymentCentral) {
  const customer = pretendKit();
  const sandbox = startSandbox();
  sandbox.bank.customers.marina.pilots.push('PIX_FAVORITOS');
  await sandbox.logIn('marina');
  // Only these two methods exist. A screen that calls another one throws. The empty routes mean
  // that no earlier screen is open.
  const navigation = { navigate: vi.fn(), getState: () => ({ routes: [] }) };
  render(
    <>
      <Screen navigation={navigation as unknown as Navigation} route={{ params }} />
      <OverlayHost />
    </>,
  );
  return { ...sandbox, customer, ...navigation };
}

const RANDOM_KEY = 'a1b2c3d4-51c2-4b8e-9a64-2f1c0d7be915';

const tabs = () => screen.getAllByRole('tab').map(({ textContent }) => textContent);
const selected = () => screen.getByRole('tab', { selected: true }).textContent;

it('offers fewer options in safe mode, and explains why', async () => {
  await open({ safeMode: true });
  expect(tabs()).toEqual(['Chave Pix', 'Conta']);
  // `KeyTab` shows either this warning or the recent recipients. Once the warning is there, the
  // missing heading can't just be late.
  await screen.findByText('Estamos ajustando alguns serviços');
  expect(screen.queryByText('RECENTES')).toBeNull();
});

it('passes the recipient to another payment method that only needs the selection', async () => {
  const onPaymentAlternativeMethod = vi.fn();
  const { navigate } = await open({ onPaymentAlternativeMethod });
  await press('Paulo Menezes');
  await waitFor(() => expect(onPaymentAlternativeMethod).toHaveBeenCalled());
  // The callback gets the chosen recipient with its key and origin. Other fields may be there too,
  // as only these are compared.
  expect(onPaymentAlternativeMethod.mock.calls[0][0]).toMatchObject({
    name: 'Paulo Menezes',
    identificadorBacen: '30448291789',
    paymentOrigin: 'RECENTS',
  });
  expect(navigate).not.toHaveBeenCalled();
});

// `KeyTab` sets `onlyKeys` as soon as this callback is given, so the field refuses a code that it
// would otherwise take.
it('no code is passed to another payment method, because its charge would stay unpaid', async () => {
  const onPaymentAlternativeMethod = vi.fn();
  const { customer } = await open({ onPaymentAlternativeMethod });
  fireEvent.change(screen.getByLabelText('Informe a chave Pix'), { target: { value: sampleCodes.amount } });
  await press('AVANÇAR');
  // The message is awaited first. Only then does it mean something that the callback hasn't been
  // called.
  await waitFor(() => expect(customer.saw.at(-1)).toMatch(/^Um código Pix só pode ser pago na área Pix/));
  expect(onPaymentAlternativeMethod).not.toHaveBeenCalled();
});

// Seven digits are no key. The first attempt leads back to the field with the text still in it,
// and sending the same text again leads to the choice of a type. With the type "Celular" the full
// number is accepted.
it("if a text isn't a key, the customer can correct it at once, and its kind opens the right field", async () => {
  const { navigate } = await open({ value: '50.00' });
  const key = screen.getByLabelText('Informe a chave Pix');
  fireEvent.change(key, { target: { value: '6198812' } });
  await press('AVANÇAR');
  await press('Corrigir');
  // It must be the very same element that has the focus, not a newly drawn field.
  await waitFor(() => expect(document.activeElement).toBe(key));
  await press('AVANÇAR');
  await screen.findByText('Chave não localizada.');
  await press('Escolher o tipo da chave');
  await press('Celular');
  fireEvent.change(await screen.findByLabelText('Celular com DDD'), { target: { value: '61988123344' } });
  await press('AVANÇAR');
  // Here `navigate` gets one object with a name, whereas `ContactsTab` passes the name and the
  // parameters separately. The expectations in the other tests differ accordingly.
  await waitFor(() => expect(navigate).toHaveBeenCalledWith(expect.objectContaining({ name: 'PixPaymentValue' })));
});

it('warns if the key of a favourite now belongs to someone else, and asks for another one', async () => {
  const { navigate } = await open();
  await press('Favoritos');
  // Capitals find "Tia Cida" too, so the search ignores case. The text has four letters, and the
  // list needs at least three.
  fireEvent.change(await screen.findByPlaceholderText('Busque por nome ou chave'), { target: { value: 'CIDA' } });
  expect(screen.queryByText('Paulo do futebol')).toBeNull();
  await press('Tia Cida');
  await screen.findByText(/^A chave foi cadastrada por um destinatário diferente/);
  await press('MUDAR CHAVE');
  // The button leads to `goToKey`, which selects the first tab within the same screen. That's why
  // `navigate` stays unused.
  await waitFor(() => expect(selected()).toBe('Chave Pix'));
  expect(navigate).not.toHaveBeenCalled();
});

it('lets the customer remove a favourite', async () => {
  await open();
  await press('Favoritos');
  // The label contains the customer's own name for the recipient if there is one.
  fireEvent.click(await screen.findByLabelText('Remover Feira da semana'));
  await press('REMOVER FAVORITO');
  // The row disappears after the confirmation, when the list has been loaded again. The other
  // favourite shows that the list itself is still there.
  await waitFor(() => expect(screen.queryByText('Feira da semana')).toBeNull());
  expect(screen.getByText('Tia Cida')).toBeTruthy();
});

it('only reads the contacts when their tab is opened, because some phones then ask for the permission', async () => {
  const { phone } = await open();
  const isAllowed = vi.spyOn(phone.KovRNContacts, 'isAllowed');
  await press('Favoritos');
  fireEvent.mouseDown(await screen.findByText('Tia Cida'), { button: 0, buttons: 1 }); // the next tab is drawn for a swipe
  await screen.findByText('Feira da semana');
  // The contacts tab may be drawn by now, but it gets `isOpen` as false and returns null, so it
  // doesn't touch the phone's contacts.
  expect(isAllowed).not.toHaveBeenCalled();
  await press('Contatos');
  await waitFor(() => expect(isAllowed).toHaveBeenCalled());
});

it('finds contacts by their phone numbers after the customer has allowed it', async () => {
  // A name in the parameters opens the contacts first and is also what they are searched for.
  const { phone, navigate } = await open({ name: 'ana' });
  expect(selected()).toBe('Contatos');
  // The customer first declines, and the button then has to lead to the phone's settings. After
  // that the permission is given, and the same button loads the contacts.
  phone.holder.agree = async () => false;
  phone.KovRNSettings.openSettings = vi.fn();
  await press('Permitir acesso');
  await waitFor(() => expect(phone.KovRNSettings.openSettings).toHaveBeenCalled());
  phone.holder.agree = async () => true;
  await press('Permitir acesso');

  // The search is limited to the page with the results, because other parts of the screen may show
  // similar names.
  const found = within((await screen.findByText('Resultados')).closest('[role="main"]') as HTMLElement);
  expect(found.getAllByText(/^Ana /).map(({ textContent }) => textContent)).toEqual(['Ana Beatriz Moura', 'Ana Paula Reis']);
  // A number with brackets, a space and a hyphen must find the contact as well.
  fireEvent.change(screen.getByPlaceholderText('Busque pelo nome ou telefone'), { target: { value: '(21) 99654-3211' } });
  await press('Ana Paula Reis');
  const contact = expect.objectContaining({ givenName: 'Ana', familyName: 'Paula Reis' });
  expect(navigate).toHaveBeenCalledWith('PixPhoneSelection', expect.objectContaining({ contact }));
});

it("opens the field for a key if a contact doesn't have one", async () => {
  const contact = { id: '1', givenName: 'Joana', phoneNumbers: [{ number: '61 99777-1020' }] };
  const { bank, customer, navigate } = await open({ contact } as PayeeParams, PixPhoneSelection);
  // The gateway stands before the sandbox's bank and makes each directory of keys fail with status
  // 503. Calling `at` without an answer lifts that again.
  const gateway = standBefore(bank);
  for (const directoryOfKeys of Object.values(directory)) gateway.at(directoryOfKeys, answering(503));
  await press('AVANÇAR');
  // Nobody knows yet whether the contact has one.
  await waitFor(() => expect(customer.saw.at(-1)).toMatch(/^Algo não funcionou/));
  for (const directoryOfKeys of Object.values(directory)) gateway.at(directoryOfKeys);
  await press('AVANÇAR');
  // Now the directories have answered, so it's certain that the number isn't a key. The failure
  // before must not lead to this message.
  await screen.findByText(/^A chave escolhida não está cadastrada no Pix/);
  await press('DIGITAR CHAVE');
  // With `tab: 'key'` the central screen selects its first tab, even if it is already open at
  // another one.
  await waitFor(() => expect(navigate).toHaveBeenCalledWith('PixPaymentCentral', expect.objectContaining({ tab: 'key' })));
});

it('a number without its area code is typed anew, because its own first digits would take that place', async () => {
  const { navigate } = await open({ kind: 'phone', contactValue: '988123344' } as PayeeParams, PixFixContactInfo);
  await screen.findByText('Na sua agenda está 98812-3344, sem o DDD.');
  const field = screen.getByLabelText('Celular do destinatário');
  // If 988123344 were filled in, its first digits, 98, would be read as the area code. The field
  // therefore starts empty, and the text above it shows the saved number.
  expect(field.getAttribute('value')).toBe('');
  fireEvent.change(field, { target: { value: '61988123344' } });
  await press('AVANÇAR');
  await waitFor(() => expect(navigate).toHaveBeenCalledWith(expect.objectContaining({ name: 'PixPaymentValue' })));
});

it('can be part of another screen without a header, and only passes on what was typed', async () => {
  const onPixKeySelected = vi.fn();
  // Only both flags together leave out the surrounding screen. With one of them, the header would
  // still be drawn.
  const { navigate } = await open({}, (props) => (
    <PixPaymentCentral {...props} hideNavigationHeader hideTitleHeader onPixKeySelected={onPixKeySelected} />
  ));
  expect(screen.queryByText('Transferir')).toBeNull();
  // A phone number is passed on in the form of a key, without punctuation and with +55 in front. A
  // code is passed on just as it was entered.
  for (const [value, key] of [
    ['(61) 98812-3344', '+5561988123344'],
    [sampleCodes.person, sampleCodes.person],
  ]) {
    const field = screen.getByLabelText('Informe a chave Pix');
    fireEvent.change(field, { target: { value } });
    // The form is submitted with the Enter key here, without its button.
    fireEvent.keyDown(field, { key: 'Enter' });
    // Both rounds share one mock, so the last call is compared.
    await waitFor(() => expect(onPixKeySelected).toHaveBeenLastCalledWith(key));
    // These are five seconds of the hurried clock. They give a late navigation time to happen
    // before the final check, and keep the two entries apart.
    await new Promise((resolve) => setTimeout(resolve, 5000));
  }
  expect(navigate).not.toHaveBeenCalled();
});

it('a key can be typed by its type, exactly as it is written', async () => {
  const onPixKeySelected = vi.fn();
  // `KeyEntry` stands alone here, without the page whose footer has the button, so it needs its
  // own.
  await open(undefined, () => <KeyEntry byKind hasOwnButton onPayment={vi.fn()} onPixKeySelected={onPixKeySelected} />);
  const type = (label: string, value: string) => fireEvent.change(screen.getByLabelText(label), { target: { value } });
  // The CPF is typed only to be left behind: after the change of type, the new field must be
  // empty.
  type('CPF', '529.982.247-25');
  await press('Aleatória');
  const field = screen.getByLabelText('Chave aleatória');
  // A phone would begin the key with a capital, which the directory doesn't know.
  expect([field.getAttribute('value'), field.getAttribute('autocapitalize')]).toEqual(['', 'none']);
  type('Chave aleatória', RANDOM_KEY);
  await press('AVANÇAR');
  // The key arrives once and unchanged, with its small letters and hyphens, and the CPF is never
  // passed on.
  expect(onPixKeySelected).toHaveBeenCalledExactlyOnceWith(RANDOM_KEY);
});
