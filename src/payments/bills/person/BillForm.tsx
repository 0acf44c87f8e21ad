import { useEffect } from 'react';
import { AnalyticsCentral } from '@/core/analytics';
import { KovRenderer } from '@/core/navigation';
import { useOffer } from '@/core/publisher';
import { inReais } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import type { Values } from '@/design-system/form';
import { useReais } from '@/journeys/amounts/amounts';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details } from '@/journeys/pages/Details';
import { Note } from '@/journeys/pages/Note';
import { BALANCE_TYPES, bankDay, describeSource, forgetCardCode } from '@/journeys/source';
import { run } from '@/journeys/task/run';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { KovContextOfferAction } from '@/ui-kit/small/KovContextOfferAction';
import { BillAmount } from '../shared/BillAmount';
import { BillHeader } from '../shared/BillHeader';
import { ExtraFields } from '../shared/ExtraFields';
import { typeByMask, withValues } from '../shared/extra-fields';
import { InformationSections } from '../shared/InformationSections';
import { PaymentDay } from '../shared/PaymentDay';
import { type BillDraft, hindranceOf, isAmountOpen, repriced } from './draft';
import { describeBill } from './facts';
import { type BillControls, closeBill, validate } from './flow';
import { askForDay, validationRequest } from './requests';
import { useBillNotes } from './useBillNotes';

const reportView = (name: string) => AnalyticsCentral.getInstance().sendPiwikViewEvent(name);

/** Amount, date and source of the payment. */
export function BillForm({ draft, change, goTo }: BillControls & { draft: BillDraft }) {
  const { paymentOptionSelected: source, paymentLimit } = draft;
  const { payee, dueDate, line, price, additional } = describeBill(draft.paymentParams);
  const option = describeSource(source, useReais());
  const notes = useBillNotes(draft);
  useEffect(() => () => forgetCardCode(source), [source]);

  /**
   * A slip's discount, interest and fine depend on the date, and so does what can still be paid. Without them the date stays, because the
   * bill would have the price of another day.
   */
  async function changeDay(paymentDate: string) {
    const priced = await run(() => askForDay(draft, paymentDate));
    if (priced) change({ paymentDate, ...repriced(draft, priced) });
  }

  function chooseSource() {
    goTo('PaymentOptions');
    reportView('Selecionar Forma de Pagamento');
  }

  function goOn(values: Values) {
    const hindrance = hindranceOf(source, draft); // the amount or the day may have changed since the card was chosen
    if (hindrance) return KovAlert.description('Escolha outra forma de pagar, ou mude a conta.', hindrance);
    const extraFields = withValues(draft.extraFields, values, typeByMask);
    const filled = { ...draft, extraFields };
    change({ extraFields });
    if (source.kind === BALANCE_TYPES.CDC) KovRenderer.render('tela/PagamentoParcelado/outrasOpcoes', validationRequest(filled));
    else if (source.inInstalments) goTo('PaymentConfirmPP');
    else void validate(filled, { change, goTo });
    reportView('Confirmação do Pagamento');
  }

  return (
    <ScreenContainer
      header={<BillHeader onClose={() => closeBill(draft)} />}
      footer={<Button label="Continuar" onPressFormBehavior="submit" />}
    >
      <ScreenForm onSubmit={goOn}>
        <BillAmount
          amount={draft.amount}
          payee={payee}
          onChange={isAmountOpen(draft) ? (amount) => change({ amount }) : undefined}
        />
        <Details details={price} />
        <ExtraFields fields={draft.extraFields} typeOf={typeByMask} />
        <PaymentDay day={draft.paymentDate} dueDate={dueDate} currentDay={bankDay()} onChange={changeDay} />
        <CardRows title="Pagar com">
          <NavigationLine
            label={option.label}
            description={option.description}
            prefixIconProps={{ name: option.iconName }}
            onPress={chooseSource}
          />
          {paymentLimit ? <SimpleLine label="Limite para pagamentos" value={`Até ${inReais(paymentLimit)}`} /> : null}
        </CardRows>
        <InformationSections line={line} additional={additional} />
        {notes ? <Note>{notes}</Note> : null}
        <KovContextOfferAction secondary contextOffer={useOffer('PAGAMENTO')} />
      </ScreenForm>
    </ScreenContainer>
  );
}
