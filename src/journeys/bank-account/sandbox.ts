/*
 * Answers the bank list and the account holder lookup in the sandbox. The main banks and some
 * others form one sorted list, which serves both the list request and the search for a bank's name
 * by its code.
 */
import { answer, answerAnyone, holderOf, refuse } from '@/sandbox';
import { mainBanks } from './banks';
import { fetchClientData, listBanks } from './operations';

const others = [
  ['001', 'COOPERATIVA DE CRÉDITO DOS PRODUTORES DO VALE VERDE', '48120377'],
  ['070', 'BANCO DA PRAIA S.A.', '7712003'],
  ['212', 'BANCO AURORA', '30718462'],
  ['318', 'BANCO SERRA AZUL', '61207745'],
  ['402', 'NUVEM INSTITUIÇÃO DE PAGAMENTO', '19040655'],
  ['655', 'BANCO DO CERRADO', '55102380'],
].map(([valor, texto, codigoISPB]) => ({ valor, texto, codigoISPB }));

/**
 * Spreading copies the options first, because `sort` works in place and would otherwise reorder
 * `mainBanks`.
 */
export const allBanks = [...mainBanks[0].opcoes, ...others].sort((a, b) => a.texto.localeCompare(b.texto, 'pt-BR'));

/**
 * An unknown code is returned unchanged, so there is always something to show.
 */
export const bankName = (code: string) => allBanks.find(({ valor }) => valor === code)?.texto ?? code;

export const answers = [
  answerAnyone(listBanks, () => ({ centralTransferencias: { bancos: [{ titulo: 'Todos os bancos', opcoes: allBanks }] } })),
  answer(fetchClientData, ({ body, bank }) => {
    const account = bank.findAccount({ branch: body.agencia, number: body.contaSemDV, hasNoDigit: true });
    if (!account) throw refuse(404, 'Conta não localizada', { providencia: 'Confira a agência e a conta.' });
    const { name, document } = holderOf(account);
    // `Number` drops leading zeros: "01234567890" becomes 1234567890.
    return { nomeTitular: name.toUpperCase(), numeroCpfCnpj: Number(document), pj: account.owner.mode === 'PJ' };
  }),
];
