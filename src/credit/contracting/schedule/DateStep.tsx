/*
 * Asks for the first due date and, unless the line rules it out, for up to two months of the year
 * without an instalment. Both fields write into the draft as soon as they change, and the skipped
 * months are checked against that same draft on each render. The message therefore follows a
 * change of the date as well as a change of the months.
 */
import { isNo } from '@/core/text';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { Button } from '@/design-system/components/press/Button';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import type { FlowProps } from '@/journeys/flow/flow';
import { alertError } from '@/journeys/task/run';
import { CreditPage } from '../../shared/CreditPage';
import { useJourney } from '../useJourney';
import { FirstDueField, useCurrentLine } from './FirstDueField';
import { checkSkipped, skippableMonths } from './firstDue';

const ABOUT_SKIPPING = {
  title: 'Meses sem parcela',
  text: 'Você pode escolher até dois meses do ano para não pagar parcela, como os das férias ou do material escolar.\n\nIsso muda o valor das parcelas. Você vê quanto fica antes de contratar.',
};

export default function DateStep(props: FlowProps) {
  const { draft, change, next, page, show } = useJourney(props);
  // Besides returning the line with the bank's current limits, this hook may replace a date that
  // has passed, so the fields below must use its result and not the draft's own line.
  const line = useCurrentLine(draft, change);
  const problem = checkSkipped(draft);
  // The select field works with text ids and the draft with month numbers: the ids '1' and '7' are
  // stored as [1, 7]. A third month is stored too, and checkSkipped then reports it.
  const skip = (ids: Set<string>) => change({ skipped: [...ids].map(Number) });
  return (
    <CreditPage
      {...page}
      progress={50}
      title="Quando você quer começar a pagar?"
      footer={<Button label="Ver parcelas" onPressFormBehavior="submit" />}
      onSubmit={() => void next()}
      onError={(errors) => alertError(Object.values(errors)[0])}
    >
      <FirstDueField line={line} draft={draft} onChange={change} />
      {!isNo(line.indicadorPulaParcela) && (
        <>
          <SelectField
            multipleSelection
            label="Meses sem parcela (opcional)"
            optionsListTitle="Escolha até dois meses"
            optionsList={skippableMonths}
            value={new Set(draft.skipped?.map(String))}
            error={problem}
            onSelect={skip}
          />
          <LinkNavigation
            label="Como funcionam os meses sem parcela"
            onPress={() => show('AccountHolderAboutSkipQuota', ABOUT_SKIPPING)}
          />
        </>
      )}
    </CreditPage>
  );
}
