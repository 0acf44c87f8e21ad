/*
 * Calls the app's own operations against the sandbox bank and checks when it accepts an SMS code,
 * a password or a newly added phone. Each test starts its own sandbox and logs in first, because
 * the operations take no sandbox as an argument and need a user. The constants at the top are
 * request parts that several steps share, so that a confirmation refers to the same key, loan or
 * phone as the request before it.
 */
import { expect, test } from 'vitest';
import { checkReleaseCode, findReleasePhones, requestSendSMS } from '@/base/device/operations';
import { loginPF } from '@/base/login/operations';
import { addContact, confirmContact, findContacts, makeMainContact } from '@/base/registration/contacts/operations';
import { inclusionOf } from '@/credit/contracting/back-end/classic';
import {
  confirmOperationSmsCodeStep2,
  confirmOperationSmsCodeStep3,
  type Inclusion,
} from '@/credit/contracting/back-end/operations';
import { enviarChaveTelefone, reativarTelefone } from '@/international/accounts-abroad/phones/operations';
import {
  confirmarPosseChaveContaTransacaoNegocioSistemaPagamentoInstantaneo as confirmKey,
  includeKey,
  type Inclusion as KeyInclusion,
  assinarTermoInclusaoChaveContaTransacaoNegocioComAutenticacaoEmLote as signTerms,
} from '@/pix/keys/operations';
import { startSandbox } from '@/sandbox';

const PASSWORD = '11223344';
/**
 * CODE is the right code in this sandbox: the last test confirms a phone with it. So when the
 * first test sees it refused, the wrong attempts before it are the reason.
 */
const [CODE, STOLEN] = ['112233', '11900000666'];

const key = { codigoIdentificadorUnicoContaBancoCentralBrasil: 'loja@exemplo.com.br' };
const change = { ...key, siglaSistemaResponsavelAlteracao: 'QEL' };
/**
 * Takes a key to the point where its code can be entered: it is included first, then the terms are
 * signed with the password for the same `key`.
 */
async function beginKey() {
  const target = { codigoTipoContaTransacaoNegocio: 1, numeroVariacaoPoupanca: 0, codigoTipoOrigemCadastro: 1 };
  const kind = { codigoTipoInclusao: 1, tipoChave: { value: 'EMAIL' }, indicadorExibirNomeFantasia: 'N' };
  await includeKey({ ...key, ...target, ...kind, siglaSistemaResponsavelInclusao: 'QEL' } as unknown as KeyInclusion);
  await signTerms(
    { siglaSistemaResponsavelAlteracao: 'QEL', quantidadeRegistro: 1, listaContaTransacaoNegocio: [key] },
    PASSWORD,
  );
}

const terms = { token: 'S1', valorSolicitado: 8_000, quantidadeParcela: 2, codigoFormaCobranca: 1, codigoFormaLiberacao: 1 };
const loan = inclusionOf(terms as Partial<Inclusion> as Inclusion);
const abroad = { codigoTelefoneHabilitadoCliente: 1 };

// Each row holds a title, a user, a step that gets a code sent and a step that enters it. Both
// steps are functions, so nothing runs before the login.
test.each<[string, 'marina' | 'helena', () => Promise<unknown>, (code: string) => Promise<unknown>]>([
  [
    "a Pix key that is somebody else's address",
    'marina',
    beginKey,
    (codigoConfirmacaoPosseChave) => confirmKey({ ...change, codigoConfirmacaoPosseChave }),
  ],
  [
    'a new phone',
    'marina',
    () => addContact({ tipo: 'telefone', textoContato: STOLEN }, PASSWORD),
    (codigo) => confirmContact({ tipo: 'telefone', codigo }),
  ],
  [
    'a loan',
    'marina',
    () => confirmOperationSmsCodeStep2({ ...loan, telefone: '61991234567' }),
    (codigoValidacao) => confirmOperationSmsCodeStep3({ ...loan, codigoValidacao }),
  ],
  [
    'a phone abroad',
    'helena',
    () => enviarChaveTelefone(abroad),
    (chaveSMSRecebidoInformado) => reativarTelefone({ ...abroad, chaveSMSRecebidoInformado }),
  ],
])('nobody can guess the code for %s', async (_, who, begin, check) => {
  await startSandbox().logIn(who);
  await begin();
  // The attempts run one after the other. The third still gets the ordinary answer, so the limit
  // only shows when the right code fails as the fourth.
  for (const wrong of ['000001', '000002', '000003']) await expect(check(wrong)).rejects.toThrow(/Código incorreto/);
  await expect(check(CODE)).rejects.toThrow('Este código não vale mais');
});

test('with the four digits that are typed in shops, nobody logs in or signs, and with the six of an account nobody logs in', async () => {
  await startSandbox().logIn('marina');
  const login = (senha: string) => loginPF({ agencia: '1234-5', conta: '45678-9', titularidade: 1, senha });
  await expect(login('1122')).rejects.toThrow('Senha incorreta');
  await expect(login('112233')).rejects.toThrow('Senha incorreta');
  // The same account with the right password gets in, so the two refusals above are due to the
  // password alone.
  await login(PASSWORD);
  await expect(addContact({ tipo: 'telefone', textoContato: STOLEN }, '1122')).rejects.toThrow('Senha incorreta');
});

test('whoever knows the password and adds a phone proves nothing with it for three days, and the customer is told', async () => {
  const { bank, phone, logIn } = startSandbox();
  const marina = await logIn('marina');
  // Keep the number now: `marina.phone` changes once the new phone becomes the main one.
  const own = marina.phone;
  await addContact({ tipo: 'telefone', textoContato: STOLEN }, PASSWORD);
  await confirmContact({ tipo: 'telefone', codigo: CODE });
  expect(await phone.KovRNNotificationManager.getMessages()).toContain('o celular com final 0666 confirma que é você');
  // Expects the contact that was just added at the end of the list.
  const [{ numeroSequencial }] = (await findContacts({ tipo: 'telefone' })).slice(-1);
  const makeMain = () => makeMainContact({ tipo: 'telefone', numeroSequencial }, PASSWORD);
  // Splits the number into area code and rest: 11 and 900000666.
  const release = () => requestSendSMS({ ddd: STOLEN.slice(0, 2), telefone: STOLEN.slice(2) });

  expect(await findReleasePhones()).toEqual([{ codigoTelefone: `55${own}` }]);
  await expect(release()).rejects.toThrow('não está no seu cadastro');
  await expect(makeMain()).rejects.toThrow('Este celular é novo no seu cadastro');
  await expect(confirmOperationSmsCodeStep2({ ...loan, telefone: STOLEN })).rejects.toThrow('não está no seu cadastro');
  // After three days the same two calls that were refused above have to succeed.
  bank.clock.advance(3);
  await makeMain();
  await release();
  await checkReleaseCode({ codigoLiberacao: CODE });
  expect(marina.phone).toBe(STOLEN);
});
