import { inPilot } from '@/core/features';
import { screenRecord } from '@/core/navigation';
import { ContextOffering, useOffer } from '@/core/publisher';
import { KovUser } from '@/core/user';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { canOpen } from '@/journeys/entries';
import { CardRows } from '@/journeys/pages/CardRows';
import { bankDay, DayLine, hasPassed, SourceLine, useDayInTime } from '@/journeys/source';
import { MATOMO_EVENTS_IDENTIFIER, registerPiwikEvent } from '../../shared/events';
import { pixProfile } from '../../shared/profile';
import { AccountOrigin, SCREEN_NAMES } from '../../shared/tables';
import { canBePaidByCard, cardSource, useCardApproval } from '../credit/card/cards';
import { useInstalmentHighlight } from '../credit/highlight';
import { canPayInInstalments, describePlan, instalmentSource } from '../credit/plans';
import { canBeScheduled, getMaximumPaymentDate, isPaidBy, type PixDraft, type Source } from '../draft';

/** Only for persons, and for payments from their account to a recipient without a code. */
const offersRepetition = (draft: PixDraft): boolean =>
  pixProfile().repeats &&
  inPilot('PIX_AGENDAMENTO_PERIODICO') &&
  !KovUser.isPJ() &&
  !draft.code &&
  isPaidBy(draft, AccountOrigin.AVAILABLE) &&
  canOpen(screenRecord(SCREEN_NAMES.PIX_RECURRENT));

export type Choices = Partial<Pick<PixDraft, 'date' | 'source' | 'repeats'>>;

interface Props {
  draft: PixDraft;
  accounts: Source[];
  onChange(choices: Choices): void;
  /** Opens the choice of the number of instalments. */
  onInstalments(): void;
}

const { PIX_CLIENT_OFFER } = MATOMO_EVENTS_IDENTIFIER;

/** Options with a default value that the customer can change. */
export function ConditionRows({ draft, accounts, onChange, onInstalments }: Props) {
  const { isHighlighted, hasHint } = useInstalmentHighlight(draft);
  const isCardApproved = useCardApproval();
  const { date, source, repeats = false } = draft;
  useDayInTime(date, (day) => onChange({ date: day }));
  const offer = useOffer('PIX');
  const offersDays = canBeScheduled(draft) && !hasPassed(getMaximumPaymentDate(draft));

  const sources = [
    ...accounts,
    ...(canPayInInstalments(draft) ? [{ ...instalmentSource, label: 'Parcelado', terms: 'Consulte condições' }] : []),
    ...(isCardApproved && canBePaidByCard(draft) ? [{ ...cardSource, terms: 'Entra na fatura, com juros' }] : []),
  ];

  return (
    <CardRows>
      {(offersDays || date !== bankDay()) && (
        <DayLine
          title="Quando o Pix deve sair?"
          day={date}
          lastDay={offersDays ? getMaximumPaymentDate(draft) : undefined}
          onChange={(day) => onChange({ date: day })}
        />
      )}
      <SourceLine label="Transferir com" sources={sources} chosen={source} onChange={(chosen) => onChange({ source: chosen })} />
      {isHighlighted && isPaidBy(draft, AccountOrigin.AVAILABLE) && (
        <NavigationLine
          label="Parcelar este Pix"
          description={hasHint ? 'Quem recebe ganha tudo na hora' : undefined}
          prefixIconProps={{ name: 'banking-spendings' }}
          onPress={() => onChange({ source: instalmentSource })}
        />
      )}
      {isPaidBy(draft, AccountOrigin.CDC) && (
        <NavigationLine
          label="Parcelas"
          value={draft.instalments ? describePlan(draft.instalments) : 'Escolher'}
          prefixIconProps={{ name: 'banking-spendings' }}
          onPress={onInstalments}
        />
      )}
      {offersRepetition(draft) && (
        <NavigationLine
          debounceTime={0}
          label="Repetir"
          value={repeats ? 'Sim' : 'Não'}
          prefixIconProps={{ name: 'banking-transfer-reccuring' }}
          onPress={() => onChange({ repeats: !repeats })}
        />
      )}
      {pixProfile().hasContextOffer && offer && (
        <NavigationLine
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
