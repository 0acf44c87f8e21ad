/*
 * Draws one movement of money as a row: a tinted icon, a name with a softer detail line, and an
 * amount if there is one. The title is split into kind and name, and the kind joins the day in the
 * detail line. On narrow screens the amount goes below the texts instead of beside them.
 */
import { View } from 'react-native';
import { modeOf } from '@/core/accounts';
import { DateUtil } from '@/core/date';
import { KovUser } from '@/core/user';
import { Icon } from '@/design-system/components/icon/Icon';
import { Caption } from '@/design-system/components/text/Caption';
import { Label } from '@/design-system/components/text/Label';
import { useIsNarrow } from '@/design-system/narrow';
import { createStyles, hexToRgba, useStyles } from '@/design-system/theme';
import { useAmountsShown, useReais } from '@/journeys/amounts/amounts';
import { useGroupColour } from './useGroupColour';

export interface MoneyEvent {
  /** "Pix enviado - Paulo Menezes", or only one of the two. */
  title: string;
  iconName: string;
  color?: string;
  day?: Date;
  cents?: number;
}

/** Accounts abroad are held in dollars. */
const currency = () => (modeOf(KovUser.account) === 'AAI' ? 'US$' : undefined);

/** Money that came or went: who, what and when, how much. */
export function EventRow({ title, day, cents, ...group }: MoneyEvent) {
  const styles = useStyles(EventRowStyles);
  // `group` is what remains of the props, `iconName` and `color`; the same colour paints the icon
  // and, at 12% opacity, its square.
  const colour = useGroupColour()(group);
  const reais = useReais();
  const isCredit = useAmountsShown() && (cents ?? 0) > 0; // hidden amounts hide their direction too
  const isNarrow = useIsNarrow();
  // 'Pix enviado - Paulo Menezes' gives the kind 'Pix enviado' and the name 'Paulo Menezes'. The
  // first group is lazy, so 'Pix - Ana - Loja' splits into 'Pix' and 'Ana - Loja'. Without a match
  // `kind` is undefined and the whole title serves as the name.
  const [, kind, name = title] = /^(.+?) - (.+)$/.exec(title) ?? [];
  // Missing parts are filtered out, so the dot stands just between two: 'Pix enviado · ontem', but
  // 'ontem' alone.
  const detail = [kind, day && dayName(day)].filter(Boolean).join(' · ');

  return (
    <View accessible style={styles.row}>
      <View style={[styles.square, { backgroundColor: hexToRgba(colour, 0.12) }]}>
        <Icon name={group.iconName} color={colour} />
      </View>
      <View style={[styles.texts, !isNarrow && styles.besideAmount]}>
        <View style={styles.names}>
          <Label size="small" style={styles.name}>
            {name}
          </Label>
          {detail !== '' && (
            <Caption size="small" color={styles.soft}>
              {detail}
            </Caption>
          )}
        </View>
        {cents !== undefined && (
          <Label size="small" color={isCredit ? styles.credit : undefined} style={styles.amount}>
            {`${isCredit ? '+ ' : ''}${reais(cents, currency())}`}
          </Label>
        )}
      </View>
    </View>
  );
}

/** "hoje", "ontem", "amanhã" or "23/12". */
function dayName(day: Date, today = new Date()): string {
  const names: Record<number, string> = { [-1]: 'ontem', 0: 'hoje', 1: 'amanhã' };
  // The offset of today is 0 and therefore falsy, which is why the next line compares with
  // undefined; a plain truth check would write today as a date.
  const away = [-1, 0, 1].find((days) => DateUtil.isSameDate(day, DateUtil.addDays(today, days)));
  return away === undefined ? DateUtil.format(day, 'DD/MM') : names[away];
}

const EventRowStyles = createStyles((tokens) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: tokens.SizeSpaceSemiregular,
    paddingVertical: tokens.SizeSpaceSemiregular,
  },
  square: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 12 },
  texts: { flex: 1, rowGap: 2, columnGap: tokens.SizeSpaceSmall },
  besideAmount: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  names: { flexShrink: 1, gap: 2 },
  name: { fontWeight: '600' },
  amount: { flexShrink: 0, fontWeight: '700' },
  soft: tokens.ColorTextSoft,
  credit: tokens.ColorIconSuccess,
}));
