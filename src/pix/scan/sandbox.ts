/*
 * Answers the two requests that decode a Pix code in the sandbox, and supplies sample codes,
 * operations and menu entries for trying them out. Both answers go through decode, which takes the
 * code's text and the intended payment day. It finds the payee first, then separates charges,
 * which decodeCharge prices for that day, from static codes, whose key and amount come from the
 * text itself. The sample codes are built while the module loads and the menu refers to one of
 * them, so they have to be defined before it.
 */
import { BUNDLES } from '@/core/bundles/names';
import { DateUtil } from '@/core/date';
import { ANY, type Answer, answer, type Bank, type FeatureSandbox, type MenuEntry, reais, refuse } from '@/sandbox';
import { type Charge, chargeOfCode, checkPayable, codeOf, lastDayOf, payeeOf, priceOn } from '../charges/record/sandbox';
import { type DecodedCode, fetchPaymentRequestInfoV2, fetchPaymentRequestInfoV3 } from '../payment/payee/operations';
import { directoryEntry, kindOf, nameInRegister, newIdentifier, type Person, personOfKey, strangers } from '../shared/sandbox';
import { DATES, OPERATION_TYPE, RequestType, TYPE_QRCODE } from '../shared/tables';
import { readCode, writeCode } from './format/sandbox';

/**
 * The fourth entry of strangers. It is the payee of every sample charge and of the sample with an
 * amount, so another order of that list changes whom those codes pay.
 */
const [, , , market] = strangers;

/**
 * A charge takes priority over a key in the text. Text that is neither gives personOfKey an
 * undefined key.
 */
export function personOfCode(bank: Bank, text = ''): Person | undefined {
  const charge = chargeOfCode(bank, text);
  return charge ? payeeOf(bank, charge) : personOfKey(bank, readCode(text)?.key);
}

/** Codes for trying out the application: a person with and without an amount, and charges of a shop. */
export const sampleCodes = {
  person: writeCode({ key: strangers[0].keys[0] }, strangers[0].name),
  amount: writeCode({ key: market.keys[0], amount: '42.90' }, market.name),
  charge: codeOf({ id: 1, payee: market }),
  dueLater: codeOf({ id: 2, payee: market }),
  overdue: codeOf({ id: 3, payee: market }),
  change: codeOf({ id: 4, payee: market }),
  withdrawal: codeOf({ id: 5, payee: market }),
};

/** The content of a code if it is paid on that day. */
function decode(bank: Bank, text: string, day: string): DecodedCode {
  // Looking up the person first lets one refusal cover both kinds of code, and the static branch
  // below can rely on having a person.
  const person = personOfCode(bank, text);
  if (!person) throw refuse(422, 'Não encontramos esta cobrança', { providencia: 'Peça outro código a quem vai receber.' });
  const charge = chargeOfCode(bank, text);
  // Only charges depend on the day. A static code gives the same answer whatever day is sent.
  if (charge) return decodeCharge(bank, charge, DateUtil.newDate(day, DATES.ENGLISH_DATE));
  const { key, amount } = readCode(text) ?? {};
  // An amount of "42.90" becomes 42.9 and fixes the price, so indicadorAlteraValor is "N". Without
  // an amount the value stays undefined and the payer may enter one ("S").
  const valorOriginal = amount ? Number(amount) : undefined;
  return {
    ...directoryEntry(person),
    identificadorBacen: key,
    tipoQrcode: TYPE_QRCODE.STATIC,
    valorOriginal,
    valorFim: valorOriginal,
    indicadorAlteraValor: valorOriginal ? 'N' : 'S',
  };
}

const written = (day: Date) => DateUtil.format(day, DATES.CLEAN_BASE_DATE);

function decodeCharge(bank: Bank, charge: Charge, day: Date): DecodedCode {
  // The return value is not used, so this call can stop the decoding only by throwing. It runs
  // before any price is calculated.
  checkPayable(bank, charge);
  const { payee, amount, cash, kind, due, debtor } = charge;
  // The price belongs to the intended payment day, not to today, so the same charge can cost
  // something else when it is scheduled.
  const price = priceOn(charge, day);
  // The order of the spreads matters: for a charge with a due date, the last block replaces the
  // dataLimitePagamento taken from expiresAt with the last day derived from due.
  return {
    ...directoryEntry(payee),
    identificadorBacen: charge.key,
    tipoQrcode: TYPE_QRCODE.DYNAMIC,
    tipoSolicitacao: due ? RequestType.WITH_DUE_DATE : RequestType.IMMEDIATE,
    tipoOperacao: kind === OPERATION_TYPE.REQUEST_QR_CODE ? undefined : kind,
    valorOriginal: reais(amount),
    valorFim: reais(price.total),
    valorSaqueTroco: cash ? reais(cash) : undefined,
    indicadorAlteraValor: charge.isAmountOpen ? 'S' : 'N',
    codigoConciliacao: charge.conciliation,
    dataCriacao: written(charge.createdAt),
    dataLimitePagamento: charge.expiresAt && written(charge.expiresAt),
    textoMensagem: charge.name === 'Pix' ? undefined : charge.name,
    informacoesAdicionais: charge.details?.map(([label, value]) => ({
      codigoInformacaoAdicional: label,
      textoInformacaoAdicional: value,
    })),
    ...(debtor && {
      nomeDevedor: nameInRegister(bank, debtor.document),
      numeroCpfCnpjDevedor: debtor.document,
      codigoTipoPessoaDevedor: kindOf(debtor),
    }),
    ...(due && {
      valorDesconto: reais(price.discount),
      valorAbatimento: reais(due.rebate),
      valorMulta: reais(price.fine),
      valorJuro: reais(price.interest),
      listaDesconto: due.discounts.map(({ until, amount }) => ({ dataLimite: written(until), valorDesconto: reais(amount) })),
      dataUtilizadoCalculo: written(day),
      dataLimitePagamento: written(lastDayOf(due)),
    }),
  };
}

/**
 * Fields that both versions of the request share. V3 adds dictV2 and nomeDict to them.
 */
const query = { qrcode: ANY, pjLogado: ANY, dataPagamentoPretendido: ANY, naoGerarIdEndToEnd: ANY };

/**
 * Both versions decode alike. V3 also returns a new end-to-end identifier, unless the request opts
 * out with naoGerarIdEndToEnd.
 */
export const answers: Answer[] = [
  answer(
    fetchPaymentRequestInfoV3,
    ({ body, bank }) => ({
      ...decode(bank, body.qrcode, body.dataPagamentoPretendido),
      codigoIdentificadorFimFim: body.naoGerarIdEndToEnd ? undefined : newIdentifier(bank),
    }),
    { fields: { ...query, dictV2: true, nomeDict: ANY } },
  ),
  answer(fetchPaymentRequestInfoV2, ({ body, bank }) => decode(bank, body.qrcode, body.dataPagamentoPretendido), {
    fields: query,
  }),
];

/**
 * Spread into each operation below, so that these differ only in opr and target. Two opr values
 * lead to the same screen, PixReadQRCode.
 */
const screen = { rn: true, targetBundle: BUNDLES.PIX, loginRequired: true, checkAuthorization: true };

/** Operations that customers can start before the login. */
export const operations: FeatureSandbox['operations'] = [
  { ...screen, opr: 'pixQRCode', target: 'PixReadQRCode' },
  { ...screen, opr: 'Pixlerumqrcode', target: 'PixReadQRCode' },
  { ...screen, opr: 'Pixpagaroutransferircompix', target: 'PixPaymentCentral' },
  { ...screen, opr: 'PixNfc', target: 'PixNfc' },
  { ...screen, opr: 'Pixpixcopiaecola', target: 'PixInitial' },
];

export const menu: MenuEntry[] = [
  {
    group: 'Pix',
    place: 30,
    text: 'Ler QR Code',
    screen: 'PixReadQRCode',
    description: 'Pagar pela câmera ou com o código copiado',
  },
  // Browsers can't touch a payment terminal, so this menu entry replaces it.
  {
    group: 'Pix',
    place: 200,
    text: 'Maquininha de exemplo',
    screen: 'PixNfc',
    params: { identificador: sampleCodes.amount },
    description: 'Experimentar o Pix por aproximação',
  },
];
