import { useQuery } from '@tanstack/react-query';
import { DateUtil } from '@/core/date';
import { ContextOffering } from '@/core/publisher';
import { queryClient } from '@/core/query';
import { openCalendar } from '@/design-system/components/calendar/openCalendar';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { SourceLine } from '@/journeys/source';
import { getCurrentDate, getCurrentDatePlusDays, isoDay, ownDay } from '../../shared/customer';
import { MATOMO_EVENTS_IDENTIFIER, registerPiwikEvent } from '../../shared/events';
import { pixProfile } from '../../shared/profile';
import { AccountOrigin, DATES } from '../../shared/tables';
import { canBePaidByCard, cardApproval, cardSource } from '../credit/card/cards';
import { useInstalmentHighlight } from '../credit/highlight';
import { canPayInInstalments, describePlan, instalmentSource } from '../credit/plans';
import { canBeScheduled, getMaximumPaymentDate, isPaidBy, type PixDraft, type Source } from '../draft';
import { offersRepetition } from './repetition';

export type Choices = Partial<Pick<PixDraft, 'date' | 'source' | 'repeats'>>;

interface Props {
  draft: PixDraft;
  accounts: Source[];
  onChange(choices: Choices): void;
  /** Opens the choice of instalments. */
  onInstalments(): void;
}

const { PIX_CLIENT_OFFER } = MATOMO_EVENTS_IDENTIFIER;

function describeDay(date: string) {
  if (date === getCurrentDate()) return 'Hoje';
  return date === getCurrentDatePlusDays(1) ? 'Amanhã' : date;
}

/** What is set for the customer already, and can be another. */
export function ConditionRows({ draft, accounts, onChange, onInstalments }: Props) {
  const { isHighlighted, hasHint } = useInstalmentHighlight(draft);
  const { data: isCardApproved } = useQuery(cardApproval(), queryClient);
  const { date, source, repeats = false } = draft;
  const offer = pixProfile().hasContextOffer && ContextOffering.getByCode(ContextOffering.serviceCodes.PIX);
  const offersDays = canBeScheduled(draft) && !DateUtil.isBefore(getMaximumPaymentDate(draft), getCurrentDate(), DATES.DATE);

  const chooseDay = () =>
    openCalendar({
      title: 'Quando o Pix deve sair?',
      minDate: isoDay(getCurrentDate()),
      maxDate: isoDay(getMaximumPaymentDate(draft)),
      initialSelection: isoDay(date),
      onConfirm: (day: string) => onChange({ date: ownDay(day) }),
    });

  const sources = [
    ...accounts,
    ...(canPayInInstalments(draft) ? [{ ...instalmentSource, label: 'Parcelado', terms: 'Consulte condições' }] : []),
    ...(isCardApproved && canBePaidByCard(draft) ? [{ ...cardSource, terms: 'Entra na fatura, com juros' }] : []),
  ];

  return (
    <CardRows>
      {(offersDays || date !== getCurrentDate()) && (
        <NavigationLine
          chevron={offersDays}
          label="Quando"
          value={describeDay(date)}
          prefixIconProps={{ name: 'calendar' }}
          onPress={offersDays ? chooseDay : undefined}
        />
      )}
      <SourceLine label="Transferir com" sources={sources} chosen={source} onChange={(chosen) => onChange({ source: chosen })} />
      {isHighlighted && isPaidBy(draft, AccountOrigin.AVAILABLE) && (
        <NavigationLine
          chevron
          label="Parcelar este Pix"
          description={hasHint ? 'Quem recebe ganha tudo na hora' : undefined}
          prefixIconProps={{ name: 'banking-spendings' }}
          onPress={() => onChange({ source: instalmentSource })}
        />
      )}
      {isPaidBy(draft, AccountOrigin.CDC) && (
        <NavigationLine
          chevron
          label="Parcelas"
          value={draft.instalments ? describePlan(draft.instalments) : 'Escolher'}
          prefixIconProps={{ name: 'banking-spendings' }}
          onPress={onInstalments}
        />
      )}
      {offersRepetition(draft) && (
        <NavigationLine
          chevron
          label="Repetir"
          value={repeats ? 'Sim' : 'Não'}
          prefixIconProps={{ name: 'banking-transfer-reccuring' }}
          onPress={() => onChange({ repeats: !repeats })}
        />
      )}
      {offer && (
        <NavigationLine
          chevron
          label={offer.textoLabelContexto}
          prefixIconProps={{ name: 'money-note-coin' }}
          onPress={() => {
            registerPiwikEvent(PIX_CLIENT_OFFER.CATEGORY, PIX_CLIENT_OFFER.COC);
            ContextOffering.onContextOfferingClick(offer);
          }}
        />
      )}
    </CardRows>
  );
}
