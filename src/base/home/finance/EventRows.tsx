/*
 * Brings recent and scheduled entries into one row shape and draws both with the same list. By
 * then the sign of `cents` tells the direction: above zero gets a plus sign.
 */
import { modeOf } from '@/core/accounts';
import { DateUtil } from '@/core/date';
import { Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { useReais } from '@/journeys/amounts/amounts';
import type { FutureEntry } from '@/journeys/balances';
import { KovSimpleItem } from '@/ui-kit/row/KovSimpleItem';
import type { RecentEvent } from './data';

/**
 * Limits the scheduled entries. The recent ones aren't cut here, because fetchRecentEventsData
 * already asks for three.
 */
const SHOWN = 3;

interface Props {
  /**
   * Without `day` a row has no subtitle, and without `cents` no value; a zero amount is still
   * shown, without a plus sign.
   */
  rows: { title: string; day?: Date; icon: string; cents?: number }[];
}

/** Accounts abroad are held in dollars. */
const currency = () => (modeOf(KovUser.account) === 'AAI' ? 'US$' : undefined);

/** The last of what came in and went out. */
export const RecentEvents = ({ data }: { data: RecentEvent[] }) => (
  <EventRows
    rows={data.map(({ title, iconName, day, value }) => ({
      title,
      icon: iconName,
      day: day ? DateUtil.newDate(day) : undefined,
      cents: value === undefined ? undefined : Money.cents(value),
    }))}
  />
);

/** The next of what is scheduled. */
export const FutureEvents = ({ data }: { data: FutureEntry[] }) => (
  <EventRows
    rows={data.slice(0, SHOWN).map(({ descricao = '', data: day, valor, indicadorDC }) => {
      // Scheduled amounts have their direction in `indicadorDC`, so anything but 'C' or 'c' is
      // negated below. Recent values arrive with their sign already set.
      const isCredit = indicadorDC.toUpperCase() === 'C';
      return {
        title: descricao,
        icon: isCredit ? 'banking-money-receive' : 'ui-calendar',
        day: DateUtil.convertToDateObject(day, 'DD/MM/YYYY'),
        cents: isCredit ? Money.cents(valor) : -Money.cents(valor),
      };
    })}
  />
);

/** The card itself keeps the distance from its edges. */
export const onCard = (isLast: boolean) => ({ paddingHorizontal: 0, ...(isLast && { paddingBottom: 0 }) });

/**
 * Of three rows, those at index 0 and 1 get a separator, while the one at index 2 has neither a
 * separator nor padding below it. No rows draw nothing.
 */
function EventRows({ rows }: Props) {
  const reais = useReais();
  return rows.map(({ title, day, icon, cents }, index) => (
    <KovSimpleItem
      // biome-ignore lint/suspicious/noArrayIndexKey: two entries may be alike, and none of them moves
      key={index}
      title={title}
      titleLineConfig={{ numberOfLines: 1 }}
      subtitle={day && dayName(day)}
      icon={icon}
      value={cents === undefined ? undefined : `${cents > 0 ? '+ ' : ''}${reais(cents, currency())}`}
      separator={index < rows.length - 1}
      style={onCard(index === rows.length - 1)}
    />
  ));
}

/** "hoje", "ontem", "amanhã" or "23/12". */
function dayName(day: Date, today = new Date()): string {
  const names: Record<number, string> = { [-1]: 'ontem', 0: 'hoje', 1: 'amanhã' };
  // Looks for the day among yesterday, today and tomorrow. If today is 23/12, then 22/12 becomes
  // 'ontem' and 20/12 stays '20/12'.
  const away = [-1, 0, 1].find((days) => DateUtil.isSameDate(day, DateUtil.addDays(today, days)));
  return away === undefined ? DateUtil.format(day, 'DD/MM') : names[away];
}
