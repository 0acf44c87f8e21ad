import { shift } from '@/core/date/shift';
import type { SampleCustomers } from '../customers';
import type { Account } from '../ledger';
import type { WholeCents } from '../money';
import type { Scheduled } from '../schedule';
import { leaveToColleague } from '../signatures';
import type { World } from '../world';

/** A Pix made before the bank was started. People with accounts at other banks are only given by name. */
export interface PastPix {
  endToEndId: string;
  from: Account | string;
  to: Account | string;
  amount: WholeCents;
  date: Date;
  /** Only "paid" ones have moved money. */
  state: 'paid' | 'scheduled' | 'analysed' | 'unsigned' | 'refused' | 'cancelled';
  comment?: string;
  /** The part of the amount that the payer received in cash. */
  cash?: number;
  /** The fee that the bank charged the recipient. */
  fee?: number;
  charge?: { name: string; message: string };
  refundOf?: PastPix;
  /** Another institution has asked for the money back, because of fraud or because it sent it by mistake. */
  dispute?: {
    reason: 'fraud' | 'mistake';
    blocked?: number;
    /** What the analysis will return: by default what is blocked or, if nothing is, the whole amount. 0 if it's denied. */
    returns?: number;
    ending?: 'returned' | 'denied';
    ended?: Date;
    /** What was returned in the end. */
    returned?: number;
  };
  /** Set if the Pix is repeated weekly. Contains all transfers of the series, including this one. */
  weekly?: PastPix[];
  /** If another user of the company has to sign it: throws if it's above a limit that was lowered since. */
  checkLimits?(): void;
  /** Set until the scheduled day, or until the bank has checked it. */
  scheduled?: Scheduled;
}

const [PAULO, JOANA, MARKET] = ['Paulo Menezes', 'Joana Brandão', 'Mercado da Praça Ltda'];
const MARIA = 'Maria Aparecida dos Santos Cavalcanti de Albuquerque Figueiredo';

/**
 * Creates a Pix in every possible state, for a person and for a company. Must be called before the clock has caught up with the
 * present.
 */
export function sendPastPix({ marina, aurora, otavio, bento }: SampleCustomers, world: World): PastPix[] {
  const [own, shop] = [marina.accounts[0], aurora.accounts[0]];
  const today = new Date();
  const all: PastPix[] = [];
  const made = { count: 0 };

  function pix(day: number, from: PastPix['from'], to: PastPix['to'], amount: number, more: Partial<PastPix> = {}) {
    const place = ++made.count;
    const date = new Date(today.getFullYear(), today.getMonth(), today.getDate() + day);
    if (day < 0) date.setHours(9 + (place % 10), (place * 17) % 60);
    const endToEndId = `E99999999${String(place).padStart(23, '0')}`;
    const one: PastPix = {
      endToEndId,
      from,
      to,
      amount,
      date,
      state: day < 0 || typeof from === 'string' ? 'paid' : 'scheduled',
      ...more,
    };
    const add = () => {
      all.push(one);
      carryOut(one, world);
    };
    // What other banks' customers have scheduled is unknown here until it arrives.
    if (typeof from === 'string' && day > 0) world.clock.at(date, add);
    else add();
    return one;
  }
  const giveBack = (day: number, refundOf: PastPix, amount: number, comment?: string) =>
    pix(day, refundOf.to, refundOf.from, amount, { refundOf, comment });

  for (const { accounts } of [marina, otavio, bento]) pix(3, PAULO, accounts[0], 25_000);
  pix(5, own, MARIA, 18_000, { comment: 'Aula de cerâmica' });
  pix(-1, own, 'Alice Análise', 74_000, { state: 'analysed' });
  pix(-2, PAULO, own, 15_000, { comment: 'Minha parte do jantar' });
  pix(-3, own, shop, 7_350, { cash: 5_000 });
  pix(-4, own, 'Renato Recusa', 3_200, { state: 'refused' });
  pix(-5, JOANA, own, 42_000, { dispute: { reason: 'fraud', blocked: 42_000, returns: 0 } });
  pix(-6, own, shop, 10_000, { cash: 10_000 });
  const cake = { name: 'Bolo de aniversário', message: 'Retirada no sábado' };
  giveBack(
    -8,
    pix(-9, own, shop, 16_500, { charge: cake, fee: 163, comment: 'Sem nozes, por favor' }),
    2_500,
    'Faltaram as velas',
  );
  pix(-11, own, JOANA, 9_000, { state: 'cancelled' });
  pix(-13, own, MARKET, 28_990, { dispute: { reason: 'fraud', returns: 15_000 } });
  giveBack(-16, pix(-17, MARIA, own, 60_000, { comment: 'Sinal do projeto' }), 10_000, 'Veio a mais');
  pix(-24, own, PAULO, 4_500, { dispute: { reason: 'mistake' } });
  pix(-33, own, 'Sérgio Poupador', 12_000, { comment: 'Conserto da bicicleta' });
  giveBack(-38, pix(-44, own, JOANA, 35_000, { dispute: { reason: 'fraud', ending: 'returned' } }), 35_000);
  pix(-70, own, MARKET, 13_780, { dispute: { reason: 'fraud', ending: 'denied' } });

  // This pilot shows the company the history of its disputes, while the person sees how theirs is being examined.
  aurora.pilots.push('PIX_MED_TEIMOSINHA');
  pix(4, shop, MARKET, 126_000, { comment: 'Frutas do mês' });
  pix(-1, shop, MARKET, 1_250_000, { state: 'unsigned' });
  pix(-2, shop, 'Alice Análise', 380_000, { state: 'analysed' });
  pix(-4, PAULO, shop, 13_400, { cash: 10_000, dispute: { reason: 'fraud', blocked: 8_000 } });
  giveBack(-5, pix(-7, JOANA, shop, 8_900, { dispute: { reason: 'mistake', ending: 'returned' } }), 8_900);
  pix(-10, shop, 'Renato Recusa', 54_000, { state: 'refused' });
  giveBack(-14, pix(-21, MARIA, shop, 47_000, { dispute: { reason: 'fraud', ending: 'returned', blocked: 47_000 } }), 47_000);

  const weekly: PastPix[] = [];
  for (const day of [6, 13, 20, 27, 34, 41])
    weekly.push(pix(day, bento.accounts[0], JOANA, 16_000, { weekly, comment: 'Faxina' }));

  // No analysis stays open for ever.
  for (const disputed of [...all]) {
    const { date, from, to, amount, dispute } = disputed;
    const account = typeof to === 'string' ? undefined : to;
    if (!dispute || dispute.ending) continue;
    const { blocked = 0, returns: returned = blocked || amount } = dispute;
    world.clock.at(shift(date, DAYS_OF_ANALYSIS, 'd'), () => {
      const now = world.clock.now();
      Object.assign(dispute, { ending: returned > 0 ? 'returned' : 'denied', ended: now, returned });
      if (account && blocked) {
        const { endToEndId: reference } = disputed;
        account.blocked = account.blocked.filter((each) => each.reference !== reference);
        world.move({ to: account, amount: blocked, description: 'Desbloqueio de Pix contestado', meaning: 'blocked' });
      }
      if (returned > 0) pix(0, to, from, returned, { refundOf: disputed, state: 'paid', date: now });
    });
  }
  return all;
}

const ENDINGS = { done: 'paid', refused: 'refused', cancelled: 'cancelled' } as const;

const DAYS_OF_ANALYSIS = 30;

/** From the payment to the moment when its recipient can no longer use the money. */
const BLOCKED_AFTER = 22 * 3_600_000;

/** Cancels all remaining transfers of its series. */
export function endWeekly({ weekly = [] }: PastPix): void {
  for (const { scheduled } of weekly) scheduled?.cancel();
}

function carryOut(pix: PastPix, { clock, move, schedule }: World) {
  const { amount, date, fee, dispute, endToEndId: reference } = pix;
  const [from, to] = [pix.from, pix.to].map((side) => (typeof side === 'string' ? undefined : side));
  const counterpart = [pix.from, pix.to].find((side): side is string => typeof side === 'string');
  const meaning = pix.refundOf && ('refund' as const);
  const order = { from, to, amount, counterpart, reference, meaning, ...pixWords(pix, pix.refundOf !== undefined) };
  const isAnalysed = pix.state === 'analysed';
  if ((isAnalysed || pix.state === 'scheduled') && from) {
    pix.scheduled = schedule({
      ...order,
      by: from.owner.users[0],
      date: isAnalysed ? analysisEnds(date) : date,
      announcedAs: isAnalysed ? 'Pix em análise' : 'Pix agendado',
      ...(pix.weekly && { repeats: 'weekly', endSeries: () => endWeekly(pix) }),
      isCancellable: true,
      onEnd(ending) {
        Object.assign(pix, { state: ENDINGS[ending], scheduled: undefined });
        if (ending === 'done') pix.date = clock.now();
      },
    });
  } else if (pix.state === 'unsigned' && from) {
    // The company's first user has ordered it, so another one has to sign.
    leaveToColleague(clock, from.owner, {
      title: 'Pix',
      amount,
      receiver: counterpart ?? to?.owner.mainHolder.name ?? '',
      reference,
      since: date,
      signedBy: from.owner.users[0],
      check: () => pix.checkLimits?.(),
      carryOut() {
        move(order);
        Object.assign(pix, { state: 'paid', date: clock.now() });
      },
      callOff: (reason) => void Object.assign(pix, { state: reason ? 'refused' : 'cancelled' }),
    });
  } else if (pix.state === 'paid') {
    clock.at(date, () => {
      if (from || to) move(order);
      if (fee) move({ from: to, amount: fee, description: 'Tarifa Pix' });
    });
    const { blocked, ending } = dispute ?? {};
    if (!to || !blocked || ending) return;
    clock.at(new Date(+date + BLOCKED_AFTER), () => {
      move({ from: to, amount: blocked, description: 'Bloqueio de Pix contestado', meaning: 'blocked' });
      to.blocked.push({ amount: blocked, name: 'Pix bloqueado', reason: 'Pix contestado', reference });
    });
  }
}

/** When a Pix that looked unusual has been checked. It's sent then, unless the customer has cancelled it. */
export const analysisEnds = (ordered: Date) => shift(ordered, 3, 'd');

/** The descriptions of a Pix on the two accounts. */
export function pixWords({ amount, cash }: Pick<PastPix, 'amount' | 'cash'>, isRefund: boolean) {
  if (isRefund) return { description: 'Pix devolvido', receivedAs: 'Devolução recebida' };
  if (!cash) return { description: 'Pix enviado', receivedAs: 'Pix recebido' };
  const description = cash === amount ? 'Pix Saque' : 'Pix Troco';
  return { description, receivedAs: description };
}
