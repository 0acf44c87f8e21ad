/*
 * Builds a fixed set of sample transfers to and from other countries and books their money on each
 * owner's first account. Each one is debited, or credited if it was received, at its own date;
 * those that aren't settled also get a refund of the same total some days later. The clock
 * callbacks keep hold of the returned records, so a state that changes in the meantime decides
 * whether a waiting transfer still goes back.
 */
import { onBankingDay } from '@/core/date/banking-days';
import { shift } from '@/core/date/shift';
import type { Customer, SampleCustomers } from '../customers';
import type { World } from '../world';

/** Money sent to another country, or received from one, before the bank was started. */
export interface PastRemittance {
  number: number;
  owner: Customer;
  /**
   * Missing means sent, so the account is debited.
   */
  isReceived?: boolean;
  /** The bank sends refused and returned money back to the account. */
  state: 'settled' | 'waiting' | 'refused' | 'returned';
  date: Date;
  /** Until this day the bank waits for an answer. Without one, the money goes back. */
  until?: Date;
  party: string;
  /** The numbers that the central bank gives to currencies, countries and purposes. */
  currency: number;
  country: number;
  nature: { code: number; name: string };
  /** In hundredths of the currency. */
  foreign: number;
  /** The cents debited from the account, or credited to it. */
  total: number;
  account?: string;
  swift?: string;
  clearing?: string;
  address?: { txEndBnfc: string; txCidBnfc: string };
}

const DAYS_UNTIL_RETURNED = 3;
const DAYS_TO_ANSWER = 8;

export function sendPastRemittances({ marina, aurora }: SampleCustomers, { clock, move }: World): PastRemittance[] {
  const today = new Date();
  const ago = (count: number, unit: 'd' | 'M') => shift(today, -count, unit);
  const family = { code: 37_004, name: 'Manutenção de familiares' };
  const [dollar, euro] = [220, 978];
  const lucas = {
    owner: marina,
    party: 'Lucas Duarte Alves',
    currency: euro,
    country: 607,
    nature: family,
    account: 'PT50000201231234567890154',
    swift: 'LUSAPTPL',
    address: { txEndBnfc: 'Rua das Flores 120', txCidBnfc: 'Porto' },
  };
  const amy = {
    owner: marina,
    party: 'Amy Whitfield',
    currency: dollar,
    country: 249,
    nature: family,
    account: '40021877',
    clearing: '123456780',
  };
  const all: PastRemittance[] = [
    { ...amy, number: 810_418, state: 'waiting', date: ago(3, 'd'), foreign: 30_000, total: 169_257 },
    {
      owner: aurora,
      number: 810_350,
      state: 'settled',
      date: ago(9, 'd'),
      party: 'Forni Bertolini S.p.A.',
      currency: euro,
      foreign: 320_000,
      total: 2_035_443,
      nature: { code: 47_205, name: 'Compra de serviços' },
      country: 386,
      account: 'IT60X0542811101000000123456',
    },
    { ...lucas, number: 810_377, state: 'settled', date: ago(12, 'd'), foreign: 40_000, total: 259_680 },
    { ...amy, number: 810_290, state: 'refused', date: ago(1, 'M'), foreign: 150_000, total: 822_285 },
    { ...lucas, number: 810_105, state: 'returned', date: ago(2, 'M'), foreign: 15_000, total: 101_130 },
    {
      owner: marina,
      number: 809_870,
      isReceived: true,
      state: 'settled',
      date: ago(3, 'M'),
      party: 'Nordwind Studio GmbH',
      currency: euro,
      foreign: 90_000,
      total: 553_566,
      nature: { code: 47_212, name: 'Serviços prestados' },
      country: 23,
    },
  ];
  for (const one of all) {
    const { owner, number, isReceived, state, date, party: counterpart, total: amount } = one;
    const [account] = owner.accounts;
    // Shared by the payment and its refund, so the same cents come back: 169,257 out and 169,257
    // in for number 810,418.
    const order = { amount, counterpart, reference: String(number) };
    clock.at(date, () =>
      move(
        isReceived
          ? { ...order, to: account, description: 'Remessa do exterior' }
          : { ...order, from: account, description: 'Remessa ao exterior' },
      ),
    );
    if (state === 'settled') continue;
    const isWaiting = state === 'waiting';
    // The waiting transfer was sent 3 days ago and gets 8 days, so it goes back 5 days from today,
    // before onBankingDay adjusts the date.
    const back = onBankingDay(shift(date, isWaiting ? DAYS_TO_ANSWER : DAYS_UNTIL_RETURNED, 'd'));
    if (isWaiting) one.until = back;
    clock.at(back, () => {
      // The state is read again here because it may have changed since this was scheduled. Refused
      // and returned transfers skip the check and are refunded regardless.
      if (isWaiting && one.state !== 'waiting') return;
      if (isWaiting) one.state = 'returned';
      move({ ...order, to: account, description: 'Devolução de remessa ao exterior', meaning: 'refund' });
    });
  }
  // The callbacks hold these same objects. Whoever answers for a waiting transfer must change the
  // state on this record and not on a copy, or the money still goes back.
  return all;
}
