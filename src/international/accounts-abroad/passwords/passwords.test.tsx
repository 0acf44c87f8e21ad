/*
 * Tests the password screens and the functions behind them against a sandbox bank. The first test
 * goes through both screens from the card to the new password. The others skip the screens and
 * call the functions directly, to check what the bank refuses and which field gets an error.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { answering, pretendKit, standBefore, without } from '@/journeys/testing';
import { newCustomer, startSandbox } from '@/sandbox';
import { fileOf } from '../frame/sandbox';
import { completeRotulos } from '../labels/own';
import EsqueciMinhaSenha from './EsqueciMinhaSenha';
import { checkCode, sendCode, validateCard } from './forgotten';
import { checkPasswords } from './newPassword';
import { alterarSenhaUsuario, definirNovaSenha, enviaSMS, validarCartaoUsuario, verificaCodigoSMSRecebido } from './operations';
import ResetSenha from './ResetSenha';

/**
 * Finds a field by its Portuguese label, so a changed label breaks the tests.
 */
const type = (label: string, text: string) => fireEvent.change(screen.getByLabelText(label), { target: { value: text } });
const press = (label: string) => fireEvent.click(screen.getByText(label));

test('a customer who forgot the password proves their identity by card and SMS and creates a new one', async () => {
  const customer = pretendKit();
  const { bank } = startSandbox();
  const { at, sent } = standBefore(bank);
  const navigation = { navigate: vi.fn() } as any;
  const esqueciMinhaSenhaVindoLogin = { textoClienteInternacional: 'KA100001' };
  const { unmount } = render(
    <EsqueciMinhaSenha navigation={navigation} route={{ name: 'EsqueciMinhaSenha', params: { esqueciMinhaSenhaVindoLogin } }} />,
  );

  // A number of full length that the bank doesn't recognise. It sends no reason of its own here,
  // so the general text is used.
  const refused = validateCard(esqueciMinhaSenhaVindoLogin, '4000000000001111');
  await expect(refused).rejects.toThrow('Não foi possível confirmar. Confira e tente de novo.');
  // The answer claims success on the outside and denies it inside. `sucesso: false` has to win,
  // and the bank's message has to replace the general text.
  const blocked = { mensagemSucesso: true, textoMensagem: 'Cartão bloqueado', objetoRetorno: { sucesso: false } };
  at(validarCartaoUsuario, answering(200, blocked));
  await expect(validateCard(esqueciMinhaSenhaVindoLogin, '4000000000004821')).rejects.toThrow('Cartão bloqueado');
  // Ends the prepared answer, because the steps on the screen need the sandbox's own.
  at(validarCartaoUsuario);

  type('Número do cartão de débito', '4000000000004821');
  press('Validar cartão');
  await screen.findByText('(305) ***-0142');
  // `sendCode` must then keep the customer's data that `validateCard` stored, or the later
  // requests would have none.
  at(enviaSMS, without('clienteInternacional')); // it's still the same customer
  press('Enviar código');
  await vi.waitFor(() => expect(navigation.navigate).toHaveBeenCalledWith('ResetSenha'));
  expect(sent(enviaSMS)).toBe(1);
  unmount();

  render(<ResetSenha route={{ name: 'ResetSenha', params: {} }} navigation={navigation} />);
  screen.getByText('O código começa com 11');
  // One digit short, so there must be a warning and no request.
  type('Quatro últimos dígitos', '223');
  press('Confirmar');
  expect(customer.saw.at(-1)).toMatch(/^Informe os quatro últimos dígitos/);
  expect(sent(verificaCodigoSMSRecebido)).toBe(0);

  type('Quatro últimos dígitos', '2233');
  // The button ignores further presses within half a second.
  const pressAgain = () => {
    // Looks for the second step first, because its form has a button with the same label. Another
    // press there would check the empty passwords.
    if (!screen.queryByText('Crie sua nova senha')) press('Confirmar');
    // Throws until the second step is there, which makes `waitFor` try again.
    screen.getByText('Crie sua nova senha');
  };
  await vi.waitFor(pressAgain);
  type('Nova senha, de 8 dígitos', '55667788');
  type('Repita a nova senha', '55667788');
  press('Confirmar');
  await vi.waitFor(() => expect(customer.saw).toContain('Sua senha foi trocada.'));
  // Looks into the bank's data, since the message on the screen alone doesn't prove that the
  // password was stored.
  expect(bank.customers.helena.users[0].passwords[8].text).toBe('55667788');
});

test("whoever has typed three wrong cards can't find out the right one on that day", async () => {
  startSandbox();
  const validate = (ending: string) => validateCard({ textoClienteInternacional: 'KA100001' }, `400000000000${ending}`);
  // Each attempt is awaited before the next, so that the bank counts three failures before the
  // right card is tried.
  for (const wrong of ['0001', '0002', '0003']) await expect(validate(wrong)).rejects.toThrow('Não foi possível confirmar');
  await expect(validate('4821')).rejects.toThrow('Você errou muitas vezes');
});

// The proof by card and SMS is bound to one customer, and must not work for the data of another.
test("whoever proves who they are gets no other customer's password", async () => {
  const { bank } = startSandbox();
  const [own, other] = ['KA100001', 'KA100002'].map((textoClienteInternacional) => ({ textoClienteInternacional }));
  const iris = newCustomer({ mode: 'AAI', name: 'Iris Prado', document: '93541134780', mci: '799000001' });
  // Makes the second key belong to a real customer, so the refusal below isn't just due to an
  // unknown key.
  iris.users[0].key = other.textoClienteInternacional;
  bank.customers.iris = iris;
  // The order matters: `validateCard` stores the customer that the next two calls read, and
  // `sendCode` stores the phone that `checkCode` sends along.
  await validateCard(own, '4000000000004821');
  await sendCode(1);
  await checkCode('2233');
  const passwords = { senhaNova: '55667788', senhaNovaConfirmacao: '55667788' };
  await expect(definirNovaSenha({ clienteInternacional: other, ...passwords })).rejects.toThrow('Acesso negado');
  // The same passwords work for the customer's own key, so the refusal before was about the
  // customer and not about them.
  await definirNovaSenha({ clienteInternacional: own, ...passwords });
});

// `checkPasswords` reports only the first error it finds. In the first row the new password is
// wrong too, but only the current one is named. Without errors there is no first key, hence
// `undefined` in the last row.
test.each([
  [{ senhaAntiga: '1', senhaNova: '', senhaNovaConfirmacao: '' }, 'senhaAntiga'],
  [{ senhaAntiga: '11223344', senhaNova: '123', senhaNovaConfirmacao: '123' }, 'senhaNova'],
  [{ senhaAntiga: '11223344', senhaNova: '11223344', senhaNovaConfirmacao: '11223344' }, 'senhaNova'],
  [{ senhaNova: '11223344', senhaNovaConfirmacao: '11223345' }, 'senhaNovaConfirmacao'],
  [{ senhaNova: '11223344', senhaNovaConfirmacao: '11223344' }, undefined],
])('for %o the field to correct is %s', (typed, field) => {
  expect(Object.keys(checkPasswords(typed, completeRotulos('pt-BR')))[0]).toBe(field);
});

test('the bank refuses a new password that is easy to guess in the language of the customer', async () => {
  const { logIn } = startSandbox();
  // Set before the request, because the bank writes its refusal in the language of the customer's
  // file.
  fileOf(await logIn('helena')).idioma = 'en-US';
  // The new password has 8 digits and differs from the current one, so `checkPasswords` would
  // accept it. Only the bank objects.
  const typed = { senhaAntiga: '11223344', senhaNova: '12345678', senhaNovaConfirmacao: '12345678' };
  await expect(alterarSenhaUsuario(typed)).rejects.toThrow('This password is easy to guess');
});
