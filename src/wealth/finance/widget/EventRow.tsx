import { DateUtil } from '@/core/date';
import type { Cents } from '@/core/text';
import { KovUser } from '@/core/user';
import { useAmountsShown, useReais } from '@/journeys/amounts/amounts';
import { ofAccount } from '@/journeys/amounts/of-account';
import { MoneyRow } from '../entries/MoneyRow';

export interface MoneyEvent {
  title: string;
  iconName: string;
  color?: string;
  source?: string;
  day?: Date;
  cents?: Cents<string>;
}

/** An entry on the home screen, where the customer may have hidden all amounts. */
export function EventRow({ source, day, cents, ...row }: MoneyEvent) {
  const reais = useReais();
  const isCredit = useAmountsShown() && (cents ?? 0) > 0; // when amounts are hidden, the colour mustn't show if money came in or went out
  const amount = cents === undefined ? undefined : `${isCredit ? '+ ' : ''}${reais(ofAccount(cents))}`;
  return <MoneyRow {...row} notes={[source, day && dayName(day)]} amount={amount} tone={isCredit ? 'credit' : 'debit'} />;
}

/** "hoje", "ontem", "amanhã" or "23/12". */
function dayName(day: Date, today = KovUser.serverNow()): string {
  const names: Record<number, string> = { [-1]: 'ontem', 0: 'hoje', 1: 'amanhã' };
  const away = [-1, 0, 1].find((days) => DateUtil.isSameDate(day, DateUtil.addDays(today, days)));
  return away === undefined ? DateUtil.format(day, 'DD/MM') : names[away];
}
