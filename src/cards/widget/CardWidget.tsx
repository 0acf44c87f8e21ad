/*
 * Shows up to four card accounts with their balances, the shared limit and a link for requesting a
 * card. The cards come from the store if it has them, and otherwise from the data that the widget
 * was given. Lines and links lead on only where the customer may open the target screen, while the
 * amounts have conditions of their own in `Balance` and `Limit`.
 */
import { Fragment } from 'react';
import { track } from '@/core/analytics';
import { passGate } from '@/core/authorisation';
import { inPilot } from '@/core/features';
import { type Navigation, screenRecord } from '@/core/navigation';
import { open } from '@/core/open';
import { inReais, Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { Divider } from '@/design-system/components/line/Divider';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { Tag } from '@/design-system/components/tag/Tag';
import { Caption } from '@/design-system/components/text/Caption';
import { Label } from '@/design-system/components/text/Label';
import { PressArea } from '@/design-system/press/PressArea';
import { hideMoney, useAmountsShown } from '@/journeys/amounts/amounts';
import { useCanOpen } from '@/journeys/entries';
import { openFromWidget, type WidgetViewProps } from '@/journeys/widget';
import { NEW_CARD } from '../codes';
import { CardLine } from '../pages/CardLine';
import { LimitBar } from '../pages/LimitBar';
import { type Card, type Cards, firstOfEachAccount, hasCredit, isInArrears } from '../store/card';
import { useCards } from '../store/store';

/** "Gerenciar cartões" leads to all others. */
const MOST_SHOWN = 4;

/** The card accounts with their invoices, overdue ones first, and the shared limit. */
export function CardWidget({ data: loaded, navigation }: WidgetViewProps<Cards>) {
  // What remains besides the cards is passed on to `Limit`, so cards and limits come from the same
  // source.
  const { cards, ...limits } = useCards().data ?? loaded;
  // Sorting comes before the cut, so a single overdue account in sixth place moves to the top
  // instead of being dropped. The booleans become 1 and 0: with only `one` overdue the result is 0
  // - 1 = -1, which puts it first. Equal accounts keep their order, as the sort is stable.
  const shown = firstOfEachAccount(cards)
    .sort((one, other) => Number(isInArrears(other)) - Number(isInArrears(one)))
    .slice(0, MOST_SHOWN);
  // Without access to the timeline the cards are still listed, but their lines get no press
  // handler.
  const canOpen = useCanOpen('CardTimeline');
  const canRequest = useCanOpen(NEW_CARD);
  return (
    <>
      {shown.map((card, index) => (
        <Fragment key={card.id}>
          {index > 0 && <Divider />}
          {card.infoFatura && isInArrears(card) && (
            <Tag light type="critical" label={card.infoFatura.descricaoVencimentoFatura} style={apart} />
          )}
          <CardLine
            card={card}
            note={card.nomeSegmentoBandeira}
            mark={card.imgBandeira}
            onPress={canOpen ? () => openFromWidget(screenRecord('CardTimeline', { cardId: card.id }), navigation) : undefined}
          >
            {hasCredit(card) && <Balance card={card} />}
          </CardLine>
        </Fragment>
      ))}
      {!cards.length && <Caption>Você ainda não tem cartão.</Caption>}
      <Limit limits={limits} navigation={navigation} />
      {canRequest && (
        <LinkNavigation label="Pedir novo cartão" onPress={() => openFromWidget(screenRecord(NEW_CARD), navigation)} />
      )}
    </>
  );
}

function Balance({ card }: { card: Card }) {
  const balance = card.infoFatura?.valorSaldoFatura;
  // Comes before the look at the balance, so hidden amounts look the same whether or not there is
  // a balance.
  if (!useAmountsShown()) return <Label>{hideMoney()}</Label>;
  return balance ? <Label>{inReais(balance)}</Label> : <Caption>Valor ainda não disponível</Caption>;
}

function Limit({ limits, navigation }: { limits: Omit<Cards, 'cards'>; navigation: Navigation }) {
  const { limiteUnico: total, limiteUnicoDisponivel: available, limiteUnicoUtilizado: used } = limits;
  // The same record is used for the permission check and for opening, so both concern the same
  // screen.
  const target = screenRecord(KovUser.isNaoCorrentista() ? 'CardLimitNCList' : 'CardLimitDefinition');
  // Must stay above the early return, because React needs the same hooks in the same order on
  // every render.
  const canOpen = useCanOpen(target);
  // `== null` also catches undefined but lets 0 through, so a fully used limit with 0 available
  // still gets its bar.
  if (total == null || available == null || used == null) return null;

  // The click is tracked before the gate, so it is counted even if the gate then stops the
  // customer.
  async function press() {
    track({ category: 'HOME', action: 'CLICK', name: 'HOME||CARTOES||LIMITE' });
    if (await passGate(navigation.navigate)) await open(target, navigation);
  }

  // Outside the pilot, or without access to the target, the bar is still shown but has no press
  // handler.
  return (
    <PressArea feedback="opacity" style={spaced} onPress={canOpen && inPilot('PERSONALIZACAO_LIMITE') ? press : undefined}>
      <LimitBar total={Money.cents(total)} used={Money.cents(used)} available={Money.cents(available)} />
    </PressArea>
  );
}

const spaced = { paddingTop: 8 };
const apart = { marginTop: 8 };
