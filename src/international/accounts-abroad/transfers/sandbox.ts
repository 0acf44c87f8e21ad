/*
 * Answers the transfer operations from a simulated bank: handlers receive the request body, the
 * customer and the bank. Currencies, countries, banks and beneficiaries come from constant lists,
 * while transfers are kept in a register that the remaining handlers share. Validation goes
 * through prepare; confirmation then finds the transfer by its textoContrato and carries it out,
 * so a transfer must be booked before it can be confirmed. A handler that can't find what was
 * asked for throws a refusal in the customer's language.
 */
import { drawPdf, foreignCents, holderOf, refuse } from '@/sandbox';
import { accountOf, answerAbroad, fileOf, say } from '../frame/sandbox';
import { checkTransferKey } from '../phones/sandbox';
import { KINDS } from './kinds';
import {
  buscarBancos,
  cancelarTransferencia,
  confirmaTransferencia,
  downloadComprovanteTransferenciaPDF,
  getAgenciaContaBrasil,
  getBancoIntermediario,
  getBancoInternacional,
  getBeneficiarios,
  getDadosSimuladosTransferencia,
  getListaBeneficiarios,
  getListaMoedas,
  getListaPaises,
  getListaTransferencias,
  getModelos,
  getReciboComprovanteTransferencia,
  LIST_KIND,
  validaTransferencia,
} from './operations';
import { CURRENCIES, dealOf, exchanged } from './rates/sandbox';
import { BANKS, BENEFICIARIES, COUNTRIES } from './register/known';
import { writeReceipt } from './register/receipt';
import { carryOut, findTransfer, plannedTransfers, planOf, prepare, registerOf, sentTransfers } from './register/sandbox';

const PAGE = 5;
/**
 * Matches a SWIFT code or a clearing-house code, so a request can name a bank by either in one
 * field. The comparison is exact, including case, unlike the search in buscarBancos.
 */
const isNamed = (code: string) => (bank: (typeof BANKS)[number]) =>
  bank.codigoSwiftBanco === code || bank.codigoCamaraCompensacaoBanco === code;

export const answers = [
  answerAbroad(getListaMoedas, ({ customer }) =>
    CURRENCIES.map(({ code, names }) => ({ codigoMoeda: code, nomeMoeda: say(customer, ...names) })),
  ),
  answerAbroad(getListaPaises, ({ body }) =>
    COUNTRIES.map(([siglaPais, portuguese, english]) => ({ siglaPais, nomePais: body.idioma === 'pt' ? portuguese : english })),
  ),
  answerAbroad(getDadosSimuladosTransferencia, ({ body, customer, bank }) => {
    const { currency } = accountOf(customer, body);
    // The amount is priced once for each side, so one answer serves whether the customer fixes the
    // credit or the debit.
    const seen = (side: 'C' | 'D') =>
      exchanged(dealOf(bank, foreignCents(body.valor), side, currency, body.moeda), currency, body.moeda);
    return { peloValorDoCredito: seen('C'), peloValorDoDebito: seen('D') };
  }),

  answerAbroad(buscarBancos, ({ body }) => {
    const wanted = body.busca.toUpperCase();
    // Looks through all the fields of a bank, not just its name. An empty search matches every
    // bank, because any text includes the empty string.
    return BANKS.filter((bank) => Object.values(bank).some((text) => text.toUpperCase().includes(wanted)));
  }),
  answerAbroad(getBancoInternacional, ({ body, customer }) => {
    const found = BANKS.find(isNamed(body.banco));
    if (!found) throw refuse(404, say(customer, 'Banco não encontrado', 'Bank not found'));
    return found;
  }),
  answerAbroad(getBancoIntermediario, ({ body }) =>
    body.moeda === 'EUR' || body.moeda === 'GBP'
      ? { textoSwiftBancoIntermediario: 'RDWTUS6S', nomeBancoIntermediario: 'Redwood Heron Bank' }
      : {},
  ),
  answerAbroad(getAgenciaContaBrasil, ({ body, bank, customer }) => {
    const account = bank.findAccount({ branch: body.agencia, number: body.conta });
    if (!account) throw refuse(404, say(customer, 'Agência ou conta não encontrada', 'Branch or account not found'));
    return { nomeTitular: holderOf(account).name };
  }),

  answerAbroad(getBeneficiarios, () => BENEFICIARIES),
  answerAbroad(getListaBeneficiarios, ({ body }) => {
    // The request gives a type but beneficiaries carry the code of a kind, so the type is first
    // turned into codes. A type that no kind has yields no codes, hence an empty list instead of a
    // refusal.
    const codes = KINDS.filter(({ type }) => type === body.tipoTransferencia).map(({ code }) => code);
    return BENEFICIARIES.filter(({ codigoTipoTransferencia }) => codes.includes(codigoTipoTransferencia));
  }),
  answerAbroad(getModelos, ({ body, customer, bank }) => {
    const sent = sentTransfers(accountOf(customer, body), bank);
    // Keeps one model per beneficiary name. A later transfer replaces the value but keeps the
    // name's first position: A1, B1, A2 becomes A2, B1.
    const byBeneficiary = new Map(sent.map((transfer) => [transfer.beneficiario.nomeBeneficiario, transfer]));
    return [...byBeneficiary.values()].map(({ codigoTipoTransferencia, nomeMoedaCredito, beneficiario }) => ({
      codigoTipoTransferencia,
      moedaTransferencia: nomeMoedaCredito,
      beneficiario,
    }));
  }),

  answerAbroad(validaTransferencia, ({ body, customer, bank }) => prepare(body, customer, accountOf(customer, body), bank)),
  answerAbroad(confirmaTransferencia, ({ body, customer, bank }) => {
    const booked = registerOf(customer).get(body.textoContrato ?? '');
    if (!booked) throw refuse(404, say(customer, 'Transferência não encontrada', 'Transfer not found'));
    // Must come before carryOut. The result isn't used, so a wrong key can stop the transfer only
    // by throwing here.
    checkTransferKey(bank, customer, body.chaveLiberacao);
    carryOut(booked, bank);
    return booked.transfer;
  }),
  answerAbroad(cancelarTransferencia, ({ body, customer }) => {
    const plan = planOf(customer, body.textoContrato);
    if (!plan)
      throw refuse(
        422,
        say(customer, 'Esta transferência não pode mais ser cancelada', 'This transfer can no longer be cancelled'),
      );
    plan.cancel();
    return { textoContrato: body.textoContrato };
  }),

  answerAbroad(getListaTransferencias, ({ body, customer, bank }) => {
    const account = accountOf(customer, body);
    // Number() lets the list type arrive as text. Whatever isn't `futura`, even something that
    // isn't a number, gets the sent transfers.
    const all = Number(body.tipoLista) === LIST_KIND.futura ? plannedTransfers(account, bank) : sentTransfers(account, bank);
    // Pages count from 0: page 2 starts at 2 * 5 = 10 and holds the items at 10 to 14. A page past
    // the end is an empty list.
    const first = Number(body.numeroDaPagina) * PAGE;
    return { transferencias: all.slice(first, first + PAGE) };
  }),
  answerAbroad(
    getReciboComprovanteTransferencia,
    ({ body, customer, bank }) => findTransfer(body.textoReferencia, customer, bank).transfer,
  ),
  answerAbroad(downloadComprovanteTransferenciaPDF, ({ body, customer, bank }) =>
    drawPdf(writeReceipt(findTransfer(body.textoReferencia, customer, bank), fileOf(customer).idioma, bank.clock.now())),
  ),
];
