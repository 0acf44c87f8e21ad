/*
 * Collects amount, day and source, and decides whether the transfer is checked now or goes on to
 * have its repetition chosen. Day, source and the repeat switch are written to the draft as they
 * change, while the amount stays in the form until submit. The usable source and the repeat option
 * are derived anew on each render, because they depend on the draft and on the sources available.
 * When the draft has an identifier, an amount above zero is locked, but an amount of 0 can still
 * be typed.
 */
import { useOffer } from '@/core/publisher';
import { useAnswer } from '@/core/query';
import type { Cents } from '@/core/text';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Card } from '@/design-system/components/card/Card';
import { Switch } from '@/design-system/components/choice/Switch';
import { Avatar } from '@/design-system/components/icon/Avatar';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { AmountField } from '@/journeys/amounts/AmountField';
import { useReais } from '@/journeys/amounts/amounts';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { Note } from '@/journeys/pages/Note';
import { BALANCE_TYPES, currentSource, DayLine, SourceLine, useDayInTime, useSources } from '@/journeys/source';
import { run } from '@/journeys/task/run';
import { KovContextOfferAction } from '@/ui-kit/small/KovContextOfferAction';
import { canBeSeries, sourcesFor, type TransferFlowParameters } from '../draft';
import { portraitOf } from '../facts';
import { draftOfParameters, lastTransferDay, possibleDay, transferFlow } from '../flow';
import { getIsSavingWith73VariationMsg } from '../operations';
import { processTransfer } from './processTransfer';

/** Amount, date and source of the transfer. */
export default function TransferSettingValue(props: FlowProps<TransferFlowParameters>) {
  const { draft, change, next } = useFlow(transferFlow, props, draftOfParameters);
  const { formParameters, beneficiary, date, source: chosen } = draft;
  // A day reported by this hook passes through possibleDay before it is stored, whereas one picked
  // in the DayLine is stored as it is.
  useDayInTime(date, (day) => change({ date: possibleDay(day, draft) }));
  const reais = useReais();
  const sources = sourcesFor(formParameters, useSources());
  // Use this derived source rather than `chosen`, which is only what the draft remembers. The list
  // is narrowed to the sources fit for this destination first.
  const source = currentSource(sources, chosen);
  // If a feature has requested the transfer, it must be paid completely and today.
  const isRequested = draft.identifier !== undefined;
  const offersRepetition = canBeSeries(draft, source);
  // The draft may still say true after a change to a source that allows no series. The switch is
  // then hidden and this is false, so the transfer goes out as a single one. Changing back before
  // submitting brings the earlier setting back.
  const repeatActive = offersRepetition && draft.repeatActive;

  async function submit(amount: Cents) {
    // Stores the derived source and switch value, not the remembered ones. The single-transfer
    // branch below also clears `repetition`, so that an end chosen on an earlier pass is not sent
    // along.
    const decided = { ...draft, amount, source, repeatActive };
    // A repeated transfer is only checked after its end has been chosen.
    const ready = repeatActive ? decided : await run(() => processTransfer({ ...decided, repetition: undefined }));
    // processTransfer gives undefined if the customer declines a changed account, and the screen
    // then stays as it is.
    if (ready) await next(ready);
  }

  return (
    <ScreenContainer header={<NavbarHeader />} footer={<Button label="Continuar" onPressFormBehavior="submit" />}>
      <ScreenForm onSubmit={(_, { amount }) => void submit(amount)}>
        <Title size="large">Quanto você quer transferir?</Title>
        <AmountField
          name="amount"
          accessibilityLabel="Valor"
          initialValue={draft.amount}
          disabled={isRequested && draft.amount > 0}
          autoFocus={draft.amount === 0}
          hint={source.funds && `Saldo disponível ${reais(source.funds.shown)}`}
          check={(cents) => (cents > 0 ? undefined : 'O valor da transferência deve ser maior que R$ 0,00')}
        />
        <Card>
          <Avatar {...portraitOf(formParameters, beneficiary)} />
        </Card>
        <CardRows>
          <DayLine
            title="Quando a transferência deve sair?"
            day={date}
            lastDay={isRequested ? undefined : lastTransferDay()}
            disableWeekend={!formParameters.entreContasKov && 'and holidays'}
            onChange={(day) => change({ date: day })}
          />
          <SourceLine label="Transferir da" sources={sources} chosen={source} onChange={(other) => change({ source: other })} />
          {offersRepetition && (
            <Switch
              name="block"
              label="Repetir transferência"
              value={repeatActive}
              onValueChange={(isOn) => change({ repeatActive: isOn })}
            />
          )}
        </CardRows>
        {source.kind === BALANCE_TYPES.POUPANCA && <EmergencyAidNote />}
        <KovContextOfferAction secondary contextOffer={useOffer('TRANSFERENCIA')} />
      </ScreenForm>
    </ScreenContainer>
  );
}

/**
 * A component of its own so that its query is used only while a savings source is selected.
 * Nothing is drawn until there is a message.
 */
function EmergencyAidNote() {
  const { data } = useAnswer(getIsSavingWith73VariationMsg);
  return data?.mensagem ? <Note>{data.mensagem}</Note> : null;
}
