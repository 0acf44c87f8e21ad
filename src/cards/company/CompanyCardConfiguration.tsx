/*
 * Loads one holder's cards and lets the customer edit them one at a time in a carousel. `Form`
 * keeps its own copies of the cards. An edited card is checked and saved when the customer swipes
 * away from it or moves on, so by the time the confirmation opens the earlier cards have been
 * saved already. The shared invoice has a screen of its own, which gets freshly loaded cards and
 * takes this screen's place.
 */
import { useState } from 'react';
import type { Navigation, ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { type Cents, Money } from '@/core/text';
import { Switch } from '@/design-system/components/choice/Switch';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { showToast } from '@/design-system/components/overlay/showToast';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { tell } from '@/journeys/asking/ask';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { Note } from '@/journeys/pages/Note';
import { run } from '@/journeys/task/run';
import { choiceOf, LimitChoice, placeOf } from '../limits/LimitChoice';
import { checkLimit } from '../limits/limits';
import { CardCarousel } from '../pages/CardCarousel';
import { faceOf, limitOf, loadCompanyCards, openConfirmation, saveConfiguration } from './configuration';
import { InvoiceSettingsFields } from './InvoiceSettingsFields';
import { type CardConfiguration, CompanyCardLimitService, type Holder, type LimitRequestKey } from './operations';

const header = 'Configurar cartões';

/** Chooses which of a holder's cards can buy on credit, with which limit and invoice. */
export default function CompanyCardConfiguration({
  navigation,
  route,
}: ScreenProps<{ requestFlowData: LimitRequestKey & { item: Holder } }>) {
  const { item, numeroSolicitacaoLimiteEmpresarial } = route.params.requestFlowData;
  const request = { numeroSolicitacaoLimiteEmpresarial };
  const asked = { ...request, codigoClientePortadorCartao: item.codigoClientePortadorCartao };
  const query = useAnswer(CompanyCardLimitService.showCardHolders, asked);
  // `Form` is mounted only with at least one card, so `cards[cardIndex]` exists from its first
  // render. An empty list ends in the message below.
  if (query.data?.listaCartoes.length) {
    return (
      <Form
        request={request}
        navigation={navigation}
        loaded={query.data.listaCartoes}
        shared={Money.cents(query.data.valorLimiteMaximo)}
      />
    );
  }
  return (
    <ScreenContainer header={header}>
      <Loaded query={query}>{() => <Message iconName="credit-card" title="Este portador não tem cartões" />}</Loaded>
    </ScreenContainer>
  );
}

const tellNoneIsOn = () =>
  tell({
    icon: 'interface-information',
    title: 'Ative ao menos um cartão',
    text: 'Para avançar, você precisa ativar a função crédito de pelo menos um cartão',
    yes: 'OK',
  });

interface FormProps {
  /**
   * The starting values only: `Form` copies them into state, so a later answer doesn't overwrite
   * edits.
   */
  loaded: CardConfiguration[];
  /** What all of these cards together can have, in cents. */
  shared?: Cents;
  request: LimitRequestKey;
  navigation: Navigation;
}

function Form({ loaded, shared, request, navigation }: FormProps) {
  const [cards, setCards] = useState(loaded);
  // Made once, because `select` finds a card with `indexOf`, which compares identity. Positions
  // here match those in `cards`, since edits keep the order.
  const [faces] = useState(() => loaded.map(faceOf));
  const [cardIndex, setCardIndex] = useState(0);
  const [isEdited, setEdited] = useState(false);
  const [error, setError] = useState<string>();
  const card = cards[cardIndex];
  const others = cards.filter((each) => each !== card && each.switchAtivado).map(limitOf);
  // What the holder's other active cards leave: of 8,000,000 cents shared, with 2,000,000 on
  // another card, this one can have 6,000,000. It never drops below zero, and stays undefined if
  // the shared amount is unknown.
  const maxLimit = shared && Money.max(0, Money.minus(shared, Money.sum(others)));
  const limit = choiceOf(limitOf(card), maxLimit);
  // What was a suggestion may be none any more, because the other cards' limits have changed.
  if (card.showInputValue) limit.showInputValue = true;

  // Replaces the displayed card with a changed copy and leaves the others as the same objects. Any
  // edit also clears the old message, which may no longer apply.
  function edit(changes: Partial<CardConfiguration>) {
    setCards(cards.map((each) => (each === card ? { ...each, ...changes } : each)));
    setEdited(true);
    setError(undefined);
  }

  /** Checks and saves the card on display. Returns false if the customer has to stay on it. */
  async function changeAccountCard(): Promise<boolean> {
    // The limit of a card without credit doesn't matter, so it isn't checked.
    const problem = card.switchAtivado ? checkLimit(limit.amount, maxLimit) : undefined;
    setError(problem);
    // Someone who swipes to another card doesn't see the field's message, only that the card jumps back.
    if (problem) showToast({ message: problem });
    // For a card that is switched off this is `false`, and spreading `false` adds nothing.
    // Otherwise the save also carries how the limit was chosen, not just its amount.
    const chosen = card.switchAtivado && { showInputValue: limit.showInputValue, itemSelected: placeOf(limit, maxLimit) };
    // The order matters: a problem stops before anything is sent, and an untouched card passes
    // without a save. If the save fails, `isEdited` stays true, so the next attempt sends the card
    // again.
    if (problem || (isEdited && !(await run(() => saveConfiguration({ ...card, ...chosen }, request))))) return false;
    setEdited(false);
    return true;
  }

  // Selecting the card already on display skips the check. In other cases the index moves only
  // after the save has succeeded, because `changeAccountCard` works on the displayed card.
  async function select(index: number) {
    if (index !== cardIndex && !(await changeAccountCard())) return false;
    setCardIndex(index);
  }

  // Checking the displayed card is enough here, since the others were checked and saved when the
  // customer left them. The test for an active card covers all of them and comes first.
  async function goOn(next: () => unknown) {
    if (!cards.some(({ switchAtivado }) => switchAtivado)) tellNoneIsOn();
    else if (await changeAccountCard()) next();
  }

  const confirmActivation = () => goOn(() => run(() => openConfirmation(request, navigation)));
  // The next screen changes the same cards, so the customer mustn't return to this screen's outdated copies.
  const openCommonSettings = () =>
    goOn(async () => {
      // Runs after `goOn` has saved the displayed card, so the loaded list includes that change.
      // The key names no holder, as the shared invoice spans the cards of all holders. If loading
      // fails, the customer stays here.
      const all = await run(() => loadCompanyCards(request));
      if (all) navigation.replace('CompanyCardCommonSettings', { params: { cards: all, ...request } });
    });

  // The form's key is the card's index, so React builds new fields for another card and no field
  // state carries over from the previous one.
  return (
    <ScreenContainer header={header} footer={<Button label="Continuar" onPressFormBehavior="submit" />}>
      <CardCarousel cards={faces} selected={faces[cardIndex]} onSelect={(face) => select(faces.indexOf(face))} />
      <ScreenForm key={cardIndex} onSubmit={confirmActivation}>
        <CardRows>
          <Switch label="Função crédito" value={card.switchAtivado} onValueChange={(switchAtivado) => edit({ switchAtivado })} />
        </CardRows>
        {card.switchAtivado && (
          <>
            <LimitChoice
              label="Limite de gasto deste cartão"
              maximum={maxLimit}
              value={limit}
              error={error}
              onChange={({ amount, showInputValue }) => edit({ valorLimiteContaCartao: Money.format(amount), showInputValue })}
            />
            <Note>
              {card.indicadorUnidadeFaturaIndividual
                ? 'Este cartão tem uma fatura só dele.'
                : 'As compras deste cartão entram na fatura da empresa.'}
            </Note>
            <InvoiceSettingsFields value={card} insurancePrice={card.valorMensalSeguroCartao} onChange={edit} />
            {!card.indicadorUnidadeFaturaIndividual && (
              <CardRows>
                <NavigationLine
                  label="Fatura da empresa"
                  description="Ajustar todos os cartões dela de uma vez"
                  onPress={openCommonSettings}
                />
              </CardRows>
            )}
          </>
        )}
      </ScreenForm>
    </ScreenContainer>
  );
}
