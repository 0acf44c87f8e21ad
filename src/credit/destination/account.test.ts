/*
 * Checks that the chosen kind only decides between checking and savings, while the bank decides
 * which set of codes applies. Savings is sent as "2" to bank 999 but as "12" to bank 033.
 */
import { expect, test } from 'vitest';
import { additionOf, TIPO_CONTA_DESTINO as KINDS } from './account';

test.each([
  ['341', KINDS.contaCorrenteDocTed, KINDS.contaCorrenteDocTed],
  ['341', KINDS.poupancaDocTed, KINDS.poupancaDocTed],
  ['033', KINDS.poupanca, KINDS.poupancaDocTed],
  ['999', KINDS.poupancaDocTed, KINDS.poupanca],
  ['999', KINDS.contaCorrenteDocTed, KINDS.contaCorrente],
])('to the bank %s, an account of the kind %s is sent as %s', (valor, chosen, tipoConta) => {
  const { fields } = additionOf({
    banco: { valor, texto: 'Banco', codigoISPB: '' },
    tipoConta: chosen,
    agencia: '1',
    conta: '2',
  });
  expect(fields).toMatchObject({ bankData: { banco: { codigoBanco: Number(valor) }, tipoConta } });
});
