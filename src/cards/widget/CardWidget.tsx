import { Fragment } from 'react';
import { track } from '@/core/analytics';
import { passGate } from '@/core/authorisation';
import { enabled } from '@/core/features';
import { type Navigation, screenRecord } from '@/core/navigation';
import { inReais, Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { Divider } from '@/design-system/components/line/Divider';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { Tag } from '@/design-system/components/tag/Tag';
import { Caption } from '@/design-system/components/text/Caption';
import { Label } from '@/design-system/components/text/Label';
import { PressArea } from '@/design-system/press/PressArea';
import { HIDDEN_AMOUNT, useAmountsShown } from '@/journeys/amounts/amounts';
import { useOpener } from '@/journeys/entries';
import { useWidgetOpener, type WidgetViewProps } from '@/journeys/widget';
import { mayAskForCard } from '../centre/newCard';
import { NEW_CARD } from '../codes';
import { CardLine } from '../pages/CardLine';
import { LimitBar } from '../pages/LimitBar';
import { type Card, type Cards, firstOfEachAccount, hasCredit, isInArrears } from '../store/card';
import { useCards } from '../store/store';

/** The card accounts with their invoices, overdue ones first, and the shared limit. */
export function CardWidget({ data: loaded, navigation }: WidgetViewProps<Cards>) {
  const { cards, ...limits } = useCards().data ?? loaded;
  const shown = firstOfEachAccount(cards).sort((one, other) => Number(isInArrears(other)) - Number(isInArrears(one)));
  const openCard = useWidgetOpener('CardTimeline', navigation);
  const request = useWidgetOpener(NEW_CARD, navigation);
  return (
    <>
      {shown.map((card, index) => (
        <Fragment key={card.id}>
          {index > 0 && <Divider />}
          {isInArrears(card) && (
            <Tag light type="critical" label={card.infoFatura?.descricaoVencimentoFatura ?? 'Fatura vencida'} style={apart} />
          )}
          <CardLine
            card={card}
            note={card.nomeSegmentoBandeira}
            mark={card.imgBandeira}
            onPress={openCard && (() => openCard({ cardId: card.id }))}
          >
            {hasCredit(card) && <Balance card={card} />}
          </CardLine>
        </Fragment>
      ))}
      {!cards.length && <Caption>Você ainda não tem cartão.</Caption>}
      <Limit limits={limits} navigation={navigation} />
      {request && mayAskForCard() && <LinkNavigation label="Pedir novo cartão" onPress={() => request()} />}
    </>
  );
}

function Balance({ card }: { card: Card }) {
  const balance = card.infoFatura?.valorSaldoFatura;
  if (!useAmountsShown()) return <Label>{HIDDEN_AMOUNT}</Label>;
  return balance ? <Label>{inReais(balance)}</Label> : <Caption>Valor ainda não disponível</Caption>;
}

function Limit({ limits, navigation }: { limits: Omit<Cards, 'cards'>; navigation: Navigation }) {
  const { limiteUnico: total, limiteUnicoDisponivel: available, limiteUnicoUtilizado: used } = limits;
  const target = KovUser.isNaoCorrentista() ? 'CardLimitNCList' : 'CardLimitDefinition';
  const openLimits = useOpener(screenRecord(target), navigation);
  if (total == null || available == null || used == null) return null;

  async function press() {
    track({ category: 'HOME', action: 'CLICK', name: 'HOME||CARTOES||LIMITE' });
    if (await passGate(navigation.navigate)) openLimits?.();
  }

  return (
    <PressArea
      feedback="opacity"
      style={spaced}
      onPress={openLimits && enabled({ pilot: 'PERSONALIZACAO_LIMITE' }) ? press : undefined}
    >
      <LimitBar total={Money.cents(total)} used={Money.cents(used)} available={Money.cents(available)} />
    </PressArea>
  );
}

const spaced = { paddingTop: 8 };
const apart = { marginTop: 8 };
