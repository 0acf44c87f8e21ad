import { type AccountKind, type AccountValues, isOwnBank, mainBanks } from '@/journeys/bank-account';
import type { Addition } from '../contracting/draft';
import { type Institution, listBanks } from './operations';

const MOST_USED = ['999', '237', '104', '341', '033'];

export const mostUsedBanks = mainBanks.map(({ titulo, opcoes }) => ({
  titulo,
  opcoes: MOST_USED.flatMap((code) => opcoes.filter(({ valor }) => valor === code)),
}));

export async function findOtherBanks(codigoLinhaCredito: number) {
  const { listaInstituicao = [] } = await listBanks({ codigoLinhaCredito });
  const opcoes = listaInstituicao.map((listed) => ({
    valor: String(listed.codigoBanco).padStart(3, '0'),
    texto: listed.nomeBanco,
    listed,
  }));
  return opcoes.length > 0 ? [{ titulo: 'Todos os bancos', opcoes }] : [];
}

/** The credit system has different codes for accounts at this bank and at other banks. */
export const TIPO_CONTA_DESTINO = { contaCorrente: '1', poupanca: '2', contaCorrenteDocTed: '11', poupancaDocTed: '12' };

export const tipoContaOptions: AccountKind[] = [
  { id: TIPO_CONTA_DESTINO.contaCorrenteDocTed, label: 'Conta corrente' },
  { id: TIPO_CONTA_DESTINO.poupancaDocTed, label: 'Poupança' },
];

/** The proposal returns a bank as the credit system has listed it. The most used ones are there without its list. */
type ChosenBank = AccountValues['banco'] & { listed?: Institution };

/** The account for the proposal and for its summary. */
export function additionOf({ banco, tipoConta, agencia, conta }: AccountValues & { banco: ChosenBank }): Addition {
  const { contaCorrente, poupanca, contaCorrenteDocTed, poupancaDocTed } = TIPO_CONTA_DESTINO;
  const isSavings = [poupanca, poupancaDocTed].includes(tipoConta);
  const [checking, savings] = isOwnBank(banco) ? [contaCorrente, poupanca] : [contaCorrenteDocTed, poupancaDocTed];
  return {
    fields: {
      bankData: {
        banco: banco.listed ?? { codigoBanco: Number(banco.valor), nomeBanco: banco.texto },
        tipoConta: isSavings ? savings : checking,
        agencia,
        conta,
      },
    },
    facts: [
      { label: 'Banco de destino', value: banco.texto },
      { label: 'Agência', value: agencia },
      { label: isSavings ? 'Poupança' : 'Conta corrente', value: conta },
    ],
  };
}
