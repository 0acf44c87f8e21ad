import { BUNDLES } from '@/core/bundles/names';
import { DateUtil } from '@/core/date';
import { withoutAccents } from '@/core/text';
import { ANY, type Answer, answer, type Bank, type FeatureSandbox, type MenuEntry, refuse } from '@/sandbox';
import { type DecodedCode, fetchPaymentRequestInfo, fetchPaymentRequestInfoV3 } from '../payment/payee/operations';
import { directoryEntry, newIdentifier, type Person, personOfKey, strangers } from '../shared/sandbox';
import { DATES, OPERATION_TYPE, type OperationType, RequestType, TYPE_QRCODE } from '../shared/tables';

// Pix codes are lists of fields, each its number, its length and its text, one inside the other. A static code holds the
// payee's key. A dynamic one holds the address of a charge, and only the bank knows what it says today.

const field = (id: string, text: string) => `${id}${String(text.length).padStart(2, '0')}${text}`;

function fieldsOf(text: string): Record<string, string> {
  const fields: Record<string, string> = {};
  for (let place = 0; place + 4 <= text.length; ) {
    const length = Number(text.slice(place + 2, place + 4));
    if (Number.isNaN(length)) break;
    fields[text.slice(place, place + 2)] = text.slice(place + 4, place + 4 + length);
    place += 4 + length;
  }
  return fields;
}

/** The last field proves that the code was read as it was written. */
function checksum(text: string): string {
  let sum = 0xffff;
  for (const byte of new TextEncoder().encode(text)) {
    sum ^= byte << 8;
    for (let bit = 0; bit < 8; bit += 1) sum = (sum & 0x8000 ? (sum << 1) ^ 0x1021 : sum << 1) & 0xffff;
  }
  return sum.toString(16).toUpperCase().padStart(4, '0');
}

interface Code {
  /** Where the charge lies. */
  address?: string;
  key?: string;
  /** "12.50" */
  amount?: string;
}

const plain = (text: string, length: number) => withoutAccents(text).slice(0, length);

export function writeCode({ key = '', address, amount }: Code, payee: string): string {
  const target = field('00', 'br.gov.bcb.pix') + (address ? field('25', address) : field('01', key));
  const text = [
    field('00', '01') + field('26', target) + field('52', '0000') + field('53', '986'),
    amount ? field('54', amount) : '',
    field('58', 'BR') + field('59', plain(payee, 25)) + field('60', 'BRASILIA') + field('62', field('05', '***')),
    '6304',
  ].join('');
  return text + checksum(text);
}

/** Nothing of a code that isn't whole. */
export function readCode(text: string): Code | undefined {
  const code = text.trim();
  if (checksum(code.slice(0, -4)) !== code.slice(-4).toUpperCase()) return undefined;
  const { 26: target = '', 54: amount } = fieldsOf(code);
  const { 25: address, '01': key } = fieldsOf(target);
  return { address, key, amount };
}

/** What somebody wants to be paid. Amounts are in reais. */
export interface Charge {
  payee: Person;
  amount: number;
  /** Absent: payable now. */
  dueDay?: Date;
  details?: [label: string, text: string][];
  message?: string;
  /** The customer gets cash, alone or with a purchase. */
  operation?: OperationType;
}

const [, , , market] = strangers;

/** The charges that dynamic codes stand for, by their address. */
export const charges = (bank: Bank) =>
  bank.records('pix charges', () => {
    const inDays = (days: number) => DateUtil.addDays(bank.clock.now(), days);
    return new Map<string, Charge>([
      ['pix.exemplo.com.br/agora/1', { payee: market, amount: 87.32, details: [['PEDIDO', '4711']] }],
      ['pix.exemplo.com.br/vence/1', { payee: market, amount: 250, dueDay: inDays(10), message: 'Cesta de Natal' }],
      ['pix.exemplo.com.br/vence/2', { payee: market, amount: 1180.4, dueDay: inDays(-3) }],
      ['pix.exemplo.com.br/troco/1', { payee: market, amount: 35.5, operation: OPERATION_TYPE.REQUEST_CHANGE_QR_CODE }],
      ['pix.exemplo.com.br/saque/1', { payee: market, amount: 0, operation: OPERATION_TYPE.REQUEST_WITHDRAWAL_QR_CODE }],
    ]);
  });

export function personOfCode(bank: Bank, text = ''): Person | undefined {
  const { address, key } = readCode(text) ?? {};
  return address ? charges(bank).get(address)?.payee : personOfKey(bank, key);
}

/** To read or to paste: of a person, with and without an amount, and the charges. */
export const sampleCodes = {
  person: writeCode({ key: strangers[0].keys[0] }, strangers[0].name),
  amount: writeCode({ key: market.keys[0], amount: '42.90' }, market.name),
  charge: writeCode({ address: 'pix.exemplo.com.br/agora/1' }, market.name),
  dueLater: writeCode({ address: 'pix.exemplo.com.br/vence/1' }, market.name),
  overdue: writeCode({ address: 'pix.exemplo.com.br/vence/2' }, market.name),
  change: writeCode({ address: 'pix.exemplo.com.br/troco/1' }, market.name),
  withdrawal: writeCode({ address: 'pix.exemplo.com.br/saque/1' }, market.name),
};

const DAY = 86_400_000;
const inCents = (amount: number) => Math.round(amount * 100) / 100;

/** What a code stands for when it is paid on the day. */
function decode(bank: Bank, text: string, day: string): DecodedCode {
  const { address = '', key, amount } = readCode(text) ?? {};
  const person = personOfCode(bank, text);
  if (!person) throw refuse(422, 'Não encontramos esta cobrança', { providencia: 'Peça outro código a quem vai receber.' });
  const charge = charges(bank).get(address);
  const valorOriginal = charge?.amount ?? (amount ? Number(amount) : undefined);
  return {
    ...directoryEntry(person),
    identificadorBacen: key ?? person.keys[0],
    tipoQrcode: charge ? TYPE_QRCODE.DYNAMIC : TYPE_QRCODE.STATIC,
    tipoSolicitacao: charge && (charge.dueDay ? RequestType.WITH_DUE_DATE : RequestType.IMMEDIATE),
    tipoOperacao: charge?.operation,
    valorOriginal,
    valorFim: valorOriginal,
    indicadorAlteraValor: valorOriginal ? 'N' : 'S',
    ...(charge && {
      codigoConciliacao: address.replace(/\W/g, '').slice(-10).toUpperCase(),
      dataCriacao: DateUtil.format(DateUtil.addDays(bank.clock.now(), -3), DATES.CLEAN_BASE_DATE),
      textoMensagem: charge.message,
    }),
    informacoesAdicionais: charge?.details?.map(([label, value]) => ({
      codigoInformacaoAdicional: label,
      textoInformacaoAdicional: value,
    })),
    ...(charge?.dueDay && priceOn(DateUtil.convertToDateObject(day, DATES.ENGLISH_DATE), charge.dueDay, charge.amount)),
  };
}

/** Who pays before the day pays less, and who pays after it pays a fine and interest. */
function priceOn(day: Date, dueDay: Date, amount: number): Partial<DecodedCode> {
  const late = Math.round((day.getTime() - new Date(dueDay).setHours(0, 0, 0, 0)) / DAY);
  const valorDesconto = late < 0 ? inCents(amount * 0.05) : 0;
  const valorMulta = late > 0 ? inCents(amount * 0.02) : 0;
  const valorJuro = late > 0 ? inCents((amount * 0.01 * late) / 30) : 0;
  return {
    valorDesconto,
    valorMulta,
    valorJuro,
    valorFim: inCents(amount - valorDesconto + valorMulta + valorJuro),
    dataUtilizadoCalculo: DateUtil.format(day, DATES.CLEAN_BASE_DATE),
    dataLimitePagamento: DateUtil.format(DateUtil.addDays(dueDay, 30), DATES.CLEAN_BASE_DATE),
  };
}

const query = { qrcode: ANY, pjLogado: ANY, dataPagamentoPretendido: ANY, naoGerarIdEndToEnd: ANY };

export const answers: Answer[] = [
  answer(
    fetchPaymentRequestInfoV3,
    ({ body, bank }) => ({
      ...decode(bank, body.qrcode, body.dataPagamentoPretendido),
      codigoIdentificadorFimFim: body.naoGerarIdEndToEnd ? undefined : newIdentifier(bank),
    }),
    { fields: { ...query, dictV2: true, nomeDict: ANY } },
  ),
  ...Object.values(fetchPaymentRequestInfo).map((older) =>
    answer(older, ({ body, bank }) => decode(bank, body.qrcode, body.dataPagamentoPretendido), { fields: query }),
  ),
];

const screen = { rn: true, targetBundle: BUNDLES.PIX, loginRequired: true, checkAuthorization: true };

/** What customers can ask for before they log in. */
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
];
