/*
 * Shows the whole request for a last check and lets the customer still change the due day,
 * benefit, name and address. Changes go into the draft, from which `request` is built on each
 * render, with a default name added. Submitting passes `request` to `hireRequested`, which asks
 * for the password and sends it.
 */
import { useAnswer } from '@/core/query';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { DeliveryChoice } from '@/journeys/address/DeliveryChoice';
import { NoAddress } from '@/journeys/address/NoAddress';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { sendEventChangeDate } from './events';
import { hasSelectedBenefit, isSent, requestFlow } from './flow';
import { hireRequested } from './hire';
import { limitOf } from './OfferSummary';
import { annuityTextConfirm } from './offer';
import { fetchPersonalizedName } from './operations';
import { RequestPage } from './RequestPage';

/**
 * Shown in place of the names when they can't be loaded; it doesn't stop the order.
 */
const WITHOUT_NAMES = 'Faltam os nomes para o cartão. Você pode pedir mesmo assim.';

export default function CardOnboardingConfirmation(props: FlowProps) {
  const { navigation, route } = props;
  const { draft, change } = useFlow(requestFlow, props);
  const names = useAnswer(fetchPersonalizedName);
  // The first name from the bank is preselected until the customer picks another. This default
  // isn't in the draft, so code that needs the name must read `request`.
  const request = { ...draft, name: draft.name ?? names.data?.[0] };
  const { offer, deliveries } = draft;
  // An empty list means that the customer should choose an address but has none, which blocks the
  // order. An undefined list means that the bank chooses, and a digital card isn't sent at all;
  // neither blocks it.
  const lacksAddress = isSent(draft) && deliveries?.length === 0;
  // The benefit can be changed here only if the offer came with one and the list was loaded in the
  // earlier step. For delivery there are three cases: nothing for a digital card, a note if the
  // bank chooses the address, and otherwise the choice, which explains itself when the list is
  // empty.
  return (
    <RequestPage
      page="confirmationMenu"
      offer={offer}
      route={route}
      navigation={navigation}
      action="Pedir cartão"
      // If the names can't be loaded, the bank chooses one.
      onSubmit={!names.isLoading && !lacksAddress && (() => hireRequested(request, navigation))}
    >
      <Details
        details={[
          ...fact('Cartão', `${offer.nomeModalidade}${isSent(draft) ? '' : ', digital'}`),
          ...limitOf(offer),
          ...fact('Anuidade', annuityTextConfirm(offer)),
        ]}
      />
      <SelectField
        label="Vencimento da fatura"
        optionsList={request.datesList.map((day) => ({ id: String(day), label: `Dia ${day}` }))}
        value={String(request.dueDay)}
        onSelect={(day) => {
          // Tracks a change made here; picking the day in the invoice step sends no event.
          sendEventChangeDate();
          change({ dueDay: Number(day) });
        }}
      />
      {hasSelectedBenefit(request) && request.benefits?.length ? (
        <SelectField
          label="Tipo de benefício"
          optionsListTitle="Escolha seu benefício"
          optionsList={request.benefits.map((each) => ({ id: String(each.codigoBeneficio), label: each.tituloBeneficio }))}
          value={String(request.newBenefit)}
          onSelect={(id) => change({ newBenefit: Number(id) })}
        />
      ) : null}
      <Loaded query={names} isPart empty={null} why={() => WITHOUT_NAMES}>
        {(list) => (
          <SelectField
            label="Nome no cartão"
            optionsList={list.map((name) => ({ id: name, label: name }))}
            value={request.name}
            onSelect={(name) => change({ name })}
          />
        )}
      </Loaded>
      {isSent(draft) && !deliveries && (
        <Note>O banco escolhe onde entregar o cartão. Depois do pedido, acompanhe a entrega.</Note>
      )}
      {isSent(draft) && deliveries && (
        <DeliveryChoice
          empty={<NoAddress what="o cartão" />}
          deliveries={deliveries}
          value={draft.address}
          onChange={(address) => change({ address })}
        />
      )}
    </RequestPage>
  );
}
