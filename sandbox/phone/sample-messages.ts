/*
 * Makes the notifications that the sandbox's bank shows its sample customers. Fixed texts and
 * small builders say what is written, and a table pairs them with a receiver and an age; `send`
 * joins the two and adds a code, a local timestamp and the read mark. A starting set is made in
 * one go, later ones come one per call in a fixed cycle, and messages from the bank itself take
 * the same path but keep their code. The counters behind the codes and the cycle live as long as
 * the module does.
 */
import { writeDate } from '@/core/date/pattern';
import type { SentMessage } from '../bank/messages';
import { FIRST_CARD_ENDING } from '../samples';

/** What the bank writes to some of its sample customers. */
export interface Written {
  codigoCategoria: string;
  nomeCategoria: string;
  titulo: string;
  mensagem: string;
  codigoTipoNotificacao?: number;
  urlCentralizador?: string;
  template?: string;
  /**
   * JSON as text, like `operacaoReact`, so a reader has to parse it separately from the message.
   */
  dadosTemplate?: string;
  operacaoReact?: string;
}

interface Receiver {
  agencia: string;
  conta: string;
  titularidade: string;
  chavePJ?: string;
}

export interface SampleMessage extends Written, Receiver {
  codigoDoPush: string;
  timestampCriacaoNotificacao: string;
  lida: boolean;
}

/**
 * Worked out once, when the module loads, and then shared by both alerts below.
 */
const today = writeDate(new Date(), 'DD/MM/YYYY');

const notice = { codigoCategoria: '1', nomeCategoria: 'Avisos' };
const schedule = { codigoCategoria: '2', nomeCategoria: 'Agendamentos' };
const purchase = { codigoCategoria: '3', nomeCategoria: 'Compras' };
const offer = { codigoCategoria: '5', nomeCategoria: 'Ofertas' };
const due = { codigoCategoria: '6', nomeCategoria: 'Vencimentos' };

const marina = { agencia: '12345', conta: '456789', titularidade: '1' };
const savings = { ...marina, conta: '510456' };
const aurora = { agencia: '12345', conta: '803210', titularidade: '1', chavePJ: 'KE100001' };
const lia = { agencia: '12345', conta: '908173', titularidade: '1' };
const otavio = { agencia: '3021X', conta: '12009X', titularidade: '1' };
const sebastiao = { agencia: '12345', conta: '724051', titularidade: '1' };
const bento = { agencia: '12345', conta: '331082', titularidade: '1' };

const pix = (valor: string, from: string): Written => ({
  ...notice,
  titulo: 'Pix recebido',
  mensagem: `${from} enviou ${valor} para você.`,
  template: 'TRANSACAO',
  dadosTemplate: JSON.stringify({ valor, detalhes: { De: from, Instituição: 'Banco Aurora' }, botao: 'VER SALDO' }),
  operacaoReact: JSON.stringify({ opr: 'saldos' }),
});
const card = (valor: string, shop: string): Written => ({
  ...purchase,
  titulo: 'Compra aprovada',
  mensagem: `${valor} em ${shop}, no cartão final ${FIRST_CARD_ENDING}.`,
  template: 'TRANSACAO',
  dadosTemplate: JSON.stringify({ valor, detalhes: { Onde: shop, Cartão: `Final ${FIRST_CARD_ENDING}` } }),
});
const bill = (valor: string, whose: string): Written => ({
  ...due,
  titulo: `${whose} vence amanhã`,
  mensagem: `São ${valor}. Confira se há saldo na conta.`,
  operacaoReact: JSON.stringify({ opr: 'saldos' }),
});
/**
 * `opr` differs for a person and a company: Marina's message has `pushReverso`, Aurora's
 * `pushReversoPJ`.
 */
const access = (opr: string): Written => ({
  ...notice,
  titulo: 'Novo acesso à sua conta',
  mensagem: 'Alguém quer entrar na sua conta pelo aparelho “Celular da sala”. Foi você?',
  operacaoReact: JSON.stringify({ opr, apelidoDispositivo: 'Celular da sala', dataHoraAcesso: 'hoje às 09:41' }),
});
/**
 * Account and branch repeat Marina's in their printed form: '456789' becomes '45678-9' and '12345'
 * becomes '1234-5'. Change them together with `marina`, or the alert speaks of another account.
 */
const doubt: Written = {
  ...purchase,
  titulo: 'Você reconhece esta compra?',
  mensagem: 'R$ 3.489,90 em Eletrônicos Porto Sul, de madrugada. Conte se foi você.',
  operacaoReact: JSON.stringify({
    opr: 'alertaTransacao',
    push: {
      analysiscode: '810045',
      transactionCode: 77001,
      deviceCode: '',
      eventCode: 12,
      prefix: 'CARTAO',
      pushCode: 3,
      alertTransaction: {
        account: '45678-9',
        agency: '1234-5',
        date: today,
        finalCard: '4821',
        local: 'Eletrônicos Porto Sul',
        modality: 'Crédito à vista',
        time: '03:12',
        type: 'Compra pela internet',
        value: 'R$ 3.489,90',
      },
    },
  }),
};
/**
 * Goes to Bento, so the account is his '331082' written as '33108-2'. No card is involved, hence
 * neither `finalCard` nor `modality`.
 */
const doubtfulTransfer: Written = {
  ...notice,
  titulo: 'Você reconhece esta transferência?',
  mensagem: 'R$ 1.980,00 para Jonas Prates, de madrugada. Conte se foi você.',
  operacaoReact: JSON.stringify({
    opr: 'alertaTransacao',
    push: {
      analysiscode: '810046',
      transactionCode: 77002,
      eventCode: 14,
      prefix: 'CONTA',
      alertTransaction: {
        account: '33108-2',
        agency: '1234-5',
        date: today,
        local: 'Jonas Prates',
        time: '02:47',
        type: 'Transferência',
        value: 'R$ 1.980,00',
      },
    },
  }),
};
/**
 * `detailed` is the text 'true', not a boolean, unlike the flags in `release`.
 */
const scheduled: Written = {
  ...schedule,
  titulo: 'Transferência agendada',
  mensagem: 'A transferência de R$ 1.250,00 para Condomínio Edifício Jardim das Acácias sai da sua conta no dia 5.',
  operacaoReact: JSON.stringify({ opr: 'saldos', detailed: 'true' }),
};
const manager: Written = {
  ...notice,
  titulo: 'Sua gerente escreveu para você',
  mensagem: 'Oi! Separei uma condição melhor para o seu financiamento. Vamos conversar?',
  codigoTipoNotificacao: 7,
  urlCentralizador: 'tela/FaleComSeuGerente/entrada',
};
const insurance: Written = {
  ...offer,
  titulo: 'Sua casa protegida por menos de R$ 1 por dia',
  mensagem: 'Conheça o seguro residencial com chaveiro, encanador e eletricista a qualquer hora.',
  operacaoReact: JSON.stringify({ opr: 'seguroResidencial' }),
};
const release: Written = {
  ...notice,
  titulo: 'Seu crédito rural já pode ser liberado',
  mensagem: 'Chegou o dia de mais uma parcela do custeio de café arábica.',
  operacaoReact: JSON.stringify({
    opr: 'liberacaoCreditoRural',
    fluxoAgro: true,
    numeroUnicoOperacao: 60_101,
    realizaLiberacaoSemiautomatica: true,
  }),
};

const HOUR = 3_600_000;
const DAY = 24 * HOUR;

/**
 * Ordered from newest to oldest, and `createMessages` keeps that order. An age is in milliseconds
 * before now: 0.2 * HOUR is 720,000, or 12 minutes. Leaving out the last element means unread.
 */
const first: [receiver: Receiver, age: number, written: Written, lida?: true][] = [
  [marina, 0.2 * HOUR, pix('R$ 250,00', 'Paulo Menezes')],
  [aurora, 0.5 * HOUR, pix('R$ 12.480,90', 'Distribuidora Três Irmãos Alimentos Ltda')],
  [marina, HOUR, access('pushReverso')],
  [aurora, HOUR, access('pushReversoPJ'), true],
  [marina, 2 * HOUR, bill('R$ 142,08', 'Conta de luz')],
  [savings, 3 * HOUR, { ...notice, titulo: 'Sua poupança rendeu', mensagem: 'Foram R$ 38,17 neste mês.' }],
  [lia, 5 * HOUR, pix('R$ 50,00', 'Marina Duarte Alves')],
  [marina, 6 * HOUR, doubt, true],
  [bento, 7 * HOUR, doubtfulTransfer],
  [sebastiao, 8 * HOUR, release],
  [marina, DAY, card('R$ 87,32', 'Mercado São Bento')],
  [otavio, DAY, manager],
  [bento, 2 * DAY, bill('R$ 2.310,55', 'Sua fatura')],
  [marina, 3 * DAY, manager],
  [marina, 4 * DAY, scheduled, true],
  [aurora, 6 * DAY, bill('R$ 8.940,00', 'Folha de pagamento')],
  [marina, 12 * DAY, insurance, true],
  [marina, 40 * DAY, card('R$ 1.349,90', 'Passagens Aéreas Andorinha'), true],
  [marina, 41 * DAY, pix('R$ 1.020,00', 'Rafael Moreira Dias'), true],
];

/** They come in turn while the application is open. */
const next: [receiver: Receiver, written: Written][] = [
  [marina, card('R$ 36,50', 'Padaria Aurora')],
  [aurora, pix('R$ 36,50', 'Marina Duarte Alves')],
  [marina, pix('R$ 80,00', 'Lia Duarte Alves')],
  [lia, card('R$ 19,90', 'Cinema da Praça')],
];
/**
 * Counts the messages made, so two from the same millisecond still get different codes.
 */
let sent = 0;
let turn = 0;

/**
 * Later fields win: the receiver's come first, then the text's, and the code, time and read mark
 * set here replace those of the same name. That is why `receive` has to put the bank's code back
 * afterwards.
 */
function send(receiver: Receiver, written: Written, age = 0, lida = false): SampleMessage {
  const then = new Date(Date.now() - age);
  // toISOString writes UTC, so the time is first shifted by the zone's offset to make it read as
  // local time. At UTC-3 the offset is 180 minutes: 15:00 UTC turns into 12:00.
  const local = new Date(then.getTime() - then.getTimezoneOffset() * 60_000).toISOString();
  // A local time of 2027-01-12T12:00:00.000Z ends up as 2027-01-12-12.00.00.000000, with the Z
  // giving way to three more digits.
  return {
    ...receiver,
    ...written,
    codigoDoPush: `${then.getTime()}-${++sent}`,
    timestampCriacaoNotificacao: local.replace('T', '-').replaceAll(':', '.').replace('Z', '000'),
    lida,
  };
}

/**
 * Ages count back from the moment of the call, so a second call gives fresh times and new codes.
 */
export const createMessages = () => first.map(([receiver, age, written, lida]) => send(receiver, written, age, lida));
/**
 * After the fourth text the remainder leads back to the first: 4 % 4 is 0. Without an age or a
 * mark, the message is dated now and unread.
 */
export const createNextMessage = () => send(...next[turn++ % next.length]);

/** One that the bank itself has sent keeps its code. */
export const receive = (sent: SentMessage) => ({ ...send(sent, sent), codigoDoPush: sent.codigoDoPush });
