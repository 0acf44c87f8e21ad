/*
 * Shows the start page for loans: the amount available, a proposal that waits for a signature, the
 * customer's loans and the other ways to get credit. The credit lines decide what the card at the
 * top says. Offers are requested separately, outside the part that waits for the lines, and have
 * two effects when there are some: an extra entry in the last list and a question to the customer.
 */
import { useEffect } from 'react';
import { inPilot } from '@/core/features';
import type { Navigation, ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { Card } from '@/design-system/components/card/Card';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Caption } from '@/design-system/components/text/Caption';
import { Title } from '@/design-system/components/text/Title';
import { useReais } from '@/journeys/amounts/amounts';
import { ask } from '@/journeys/asking/ask';
import { EntryList } from '@/journeys/entries/EntryList';
import { openEntry } from '@/journeys/entries/openEntry';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { talkToUs } from '@/journeys/pages/talkToUs';
import { meantLines, openLines, rangeOf } from '../contracting/amount/offers';
import { useUnsigned } from '../contracting/confirmation/unsigned';
import { RAISE_LIMIT, takesLimit } from '../limit-transfer/entry';
import { CreditPilots } from '../lines/codes';
import type { CreditLine } from '../lines/line';
import { getCreditLinesForClient } from '../lines/operations';
import { type CentreParams, CreditOffer, destinations, myLoans, openNewLoan, resuming } from './destinations';
import { listarOfertaAtivaCliente } from './operations';

export default function CreditCentre({ navigation, route }: ScreenProps<CentreParams>) {
  const lines = useAnswer(getCreditLinesForClient);
  const hasOffers = useOffers(navigation, route.name);
  const { proposal } = useUnsigned();
  return (
    <ScreenContainer header="Empréstimos">
      <Loaded shape="amount" query={lines} what="o seu limite">
        {({ listaLinhaCredito }) => <Available all={listaLinhaCredito} onSimulate={() => void openNewLoan(navigation)} />}
      </Loaded>
      <EntryList entries={[...(proposal ? [resuming(proposal)] : []), myLoans]} navigation={navigation} />
      <EntryList
        title="Mais opções de crédito"
        entries={[...destinations(route.params), ...(hasOffers ? [CreditOffer] : [])]}
        navigation={navigation}
      />
    </ScreenContainer>
  );
}

/**
 * Returns whether the bank has offers, and tells the customer about them when the screen opens. Customers in the pilot see them
 * elsewhere.
 */
function useOffers(navigation: Navigation, ownName: string): boolean {
  // In the pilot the request isn't made at all. `isAsked` is tested again below, so the result is
  // false there even if an answer were already at hand.
  const isAsked = !inPilot(CreditPilots.CENTRAL_OFERTAS);
  const { data } = useAnswer(listarOfertaAtivaCliente, undefined, { enabled: isAsked });
  // While the answer is missing, the count is taken as 0, so the entry and the question wait until
  // offers are certain.
  const hasOffers = isAsked && (data?.quantidadeOferta ?? 0) > 0;
  // Renders that change none of the dependencies don't repeat the question. It comes once
  // `hasOffers` turns true, not with each new render of the page.
  useEffect(() => {
    // If the answer comes late, it mustn't interrupt what the customer is doing by now.
    if (!hasOffers || navigation.getState().routes.at(-1)?.name !== ownName) return;
    const question = {
      icon: 'money-note',
      title: 'Temos propostas para você',
      text: 'Veja as ofertas de crédito que separamos, sem compromisso.',
      yes: 'Ver propostas',
      no: 'Agora não',
    };
    // Declining leaves the customer on this page, where the list still has the entry for the
    // offers.
    void ask(question).then((agrees) => agrees && openEntry(CreditOffer, navigation));
  }, [hasOffers, navigation, ownName]);
  return hasOffers;
}

/**
 * Shows the amount with a button to simulate, or a message if no line is open. If one of the lines
 * from `meantLines` passes `takesLimit`, the message offers to raise the limit and leads to the
 * same place as the simulation. Otherwise it refers the customer to the bank.
 */
function Available({ all, onSimulate }: { all: CreditLine[]; onSimulate(): void }) {
  const reais = useReais();
  const lines = openLines(all, {});
  if (lines.length === 0) {
    return (
      <Message
        iconName="money-note"
        title="Sem limite para um novo empréstimo"
        text="Fale com o seu gerente ou com a Central de Relacionamento Kov."
        action={meantLines(all, {}).some(takesLimit) ? { label: RAISE_LIMIT, onPress: onSimulate } : talkToUs}
      />
    );
  }
  // An upper end that isn't finite can't be shown as an amount. The title is left out then, but
  // the button stays.
  const { most } = rangeOf(lines, {});
  return (
    <Card contentStyle={{ gap: 8 }}>
      <Caption soft>Disponível para você</Caption>
      {Number.isFinite(most) && <Title size="display">{reais(most)}</Title>}
      <Button label="Simular empréstimo" onPress={onSimulate} />
    </Card>
  );
}
