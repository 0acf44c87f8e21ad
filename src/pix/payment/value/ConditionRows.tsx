import { DateUtil } from '@/core/date';
import { openCalendar } from '@/design-system/components/calendar/openCalendar';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { useReais } from '@/journeys/amounts';
import { CardRows } from '@/journeys/CardRows';
import { choose } from '@/journeys/choose';
import { getCurrentDate, getCurrentDatePlusDays } from '../../shared/customer';
import { DATES } from '../../shared/tables';
import { getMaximumPaymentDate, type PixDraft, type Source } from '../draft';
import { offersRepetition } from './repetition';

interface Props {
  draft: PixDraft;
  accounts: Source[];
  onChange(choices: Partial<Pick<PixDraft, 'date' | 'source' | 'repeats'>>): void;
}

const isoDay = (date: string) => DateUtil.formatDate(date, DATES.DATE, DATES.BASE_DATE);

function describeDay(date: string) {
  if (date === getCurrentDate()) return 'Hoje';
  return date === getCurrentDatePlusDays(1) ? 'Amanhã' : date;
}

/** What is set for the customer already, and can be another. */
export function ConditionRows({ draft, accounts, onChange }: Props) {
  const reais = useReais();
  const { date, source, repeats = false } = draft;

  const chooseDay = () =>
    openCalendar({
      title: 'Quando o Pix deve sair?',
      minDate: isoDay(getCurrentDate()),
      maxDate: isoDay(getMaximumPaymentDate(draft)),
      initialSelection: isoDay(date),
      onConfirm: (day: string) => onChange({ date: DateUtil.formatDate(day, DATES.BASE_DATE, DATES.DATE) }),
    });

  async function chooseSource() {
    const options = accounts.map((account) => ({
      label: account.name,
      description: [account.variation, account.balance !== undefined && reais(account.balance)].filter(Boolean).join(' · '),
      iconName: 'wallet',
      value: account,
    }));
    const chosen = await choose({ title: 'Transferir com', options });
    if (chosen) onChange({ source: chosen });
  }

  return (
    <CardRows>
      <NavigationLine
        chevron
        label="Quando"
        value={describeDay(date)}
        prefixIconProps={{ name: 'calendar' }}
        onPress={chooseDay}
      />
      <NavigationLine
        chevron={accounts.length > 1}
        label="Transferir com"
        value={source?.name}
        prefixIconProps={{ name: 'wallet' }}
        onPress={accounts.length > 1 ? () => void chooseSource() : undefined}
      />
      {offersRepetition(draft) && (
        <NavigationLine
          chevron
          label="Repetir"
          value={repeats ? 'Sim' : 'Não'}
          prefixIconProps={{ name: 'banking-transfer-reccuring' }}
          onPress={() => onChange({ repeats: !repeats })}
        />
      )}
    </CardRows>
  );
}
