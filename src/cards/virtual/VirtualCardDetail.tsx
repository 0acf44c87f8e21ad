/*
 * Shows one virtual card behind its password, with limit, switches, settings and purchases. The
 * card comes from the shared store, so a change made through a switch arrives here as a new card
 * object. Settings may be missing, and then just the parts that depend on them are left out or
 * offer to load again. Purchases have a query of their own and load separately from the rest.
 */
import { useIsFocused } from '@react-navigation/native';
import { useRef } from 'react';
import type { Navigation, ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { flag, isNo, isYes, Money } from '@/core/text';
import { Card as Surface } from '@/design-system/components/card/Card';
import { Switch } from '@/design-system/components/choice/Switch';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { showToast } from '@/design-system/components/overlay/showToast';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { useReais } from '@/journeys/amounts/amounts';
import { LoadedRows } from '@/journeys/lists/LoadedRows';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details, fact } from '@/journeys/pages/Details';
import { askAutomaticDebit } from '../controls/actions';
import { AbroadSwitch, BlockSwitch } from '../controls/CardSwitches';
import { WithCardPassword } from '../credential';
import { paramsOf } from '../options';
import { CardFace, LimitBar } from '../pages';
import { type Card, type CardParams, canSwitchDebit, numberOf, useCard, useRunningCommand, WithCard } from '../store';
import { deleteVirtualCard } from './actions';
import { requestVirtualCardTransactions } from './operations';
import { VirtualCardLimitTexts } from './texts';
import { formatExpirationDate, sendSettings, settingsOf } from './virtualCard';
import { WithSettings } from './WithSettings';

/** One virtual card with its limit, switches and purchases. */
export default function VirtualCardDetail({ navigation, route }: ScreenProps<CardParams>) {
  // Becomes undefined as soon as the card is no longer in the store, which happens while this
  // screen may still be visible.
  const card = useCard(route.params);
  // Keeps showing a deleted card while the screen slides away.
  const shown = useRef(card);
  // Follows the store only while the screen has focus. Once focus is lost the ref keeps the last
  // card, so removing it from the store doesn't empty the screen during the transition. When focus
  // returns, the ref follows the store again.
  if (useIsFocused()) shown.current = card;
  // Shared by both branches below, so a remembered card and one supplied by WithCard are drawn in
  // the same way.
  const draw = (card: Card) => (
    <WithCardPassword card={card}>
      <Overview card={card} navigation={navigation} />
      <Purchases card={card} />
    </WithCardPassword>
  );
  return (
    <ScreenContainer header="Cartão virtual">
      {shown.current ? draw(shown.current) : <WithCard params={route.params}>{draw}</WithCard>}
    </ScreenContainer>
  );
}

const tellDone = (what: string) => showToast({ message: `Seu cartão foi ${what} com sucesso!` });
const tellDebitChanged = () => showToast({ message: 'A opção de débito automático da fatura foi atualizada com sucesso!' });

/**
 * Draws everything above the purchases. Blocking and deleting work without settings, while the
 * switch for use abroad, the details and the edit line need them.
 */
function Overview({ card, navigation }: { card: Card; navigation: Navigation }) {
  const reais = useReais();
  // Tells which command is in progress, so the debit switch can show that it is loading during its
  // own command.
  const running = useRunningCommand();
  // The virtual card shares its account number with a card whose bill it is charged to. Automatic
  // debit belongs to that whole bill, so its switch reads and changes the parent, not the virtual
  // card.
  const parent = useCard({ cardAccountNumber: card.numeroContaCartao });
  const settings = settingsOf(card);
  // The switch for use abroad sends the complete settings with one value replaced, so the others
  // keep their values. In the details, a purchase limit or purchase count of 0 means none was set
  // and is passed on as undefined instead of being shown as zero. For subscriptions, a value that
  // is neither yes nor no yields false, so an unknown answer isn't presented as “Não”.
  return (
    <>
      <CardFace card={card} />
      <WithSettings card={card}>
        {({ limit }) => (
          <Surface>
            <LimitBar
              total={limit}
              used={Money.cents(card.valorLimiteUtilizado)}
              available={Money.cents(card.valorLimiteDisponivel)}
            />
          </Surface>
        )}
      </WithSettings>
      <CardRows>
        <BlockSwitch card={card} onChanged={(on) => tellDone(on ? 'bloqueado' : 'desbloqueado')} />
        {settings && (
          <AbroadSwitch
            card={card}
            send={(abroad) => sendSettings(card, { ...settings, abroad: flag(abroad) })}
            onChanged={(on) => tellDone(`${on ? 'habilitado' : 'desabilitado'} para uso no exterior`)}
          />
        )}
        {parent && canSwitchDebit(parent) && (
          <Switch
            label="Débito automático"
            description={`De toda a fatura do ${parent.name}`}
            value={isYes(parent.indicadorDebitoContaCorrente)}
            onValueChange={() => askAutomaticDebit(parent, navigation, tellDebitChanged)}
            loading={running === 'automaticDebit'}
          />
        )}
      </CardRows>
      {settings && (
        <Details
          details={[
            ...fact('Limite', reais(settings.limit)),
            ...fact(
              VirtualCardLimitTexts.purchaseLimit.title,
              settings.purchaseLimit ? reais(settings.purchaseLimit) : undefined,
            ),
            ...fact('Compras permitidas', settings.purchases ? String(settings.purchases) : undefined),
            ...fact('Validade', formatExpirationDate(settings.expiry)),
            ...fact('Vale para assinaturas', isYes(settings.recurs) ? 'Sim' : isNo(settings.recurs) && 'Não'),
          ]}
        />
      )}
      <CardRows>
        {settings && (
          <NavigationLine
            label="Editar cartão"
            prefixIconProps={{ name: 'ui-edit' }}
            onPress={() => navigation.navigate('EditVirtualCard', paramsOf(card))}
          />
        )}
        <NavigationLine
          label="Excluir cartão"
          prefixIconProps={{ name: 'bin' }}
          onPress={() => deleteVirtualCard(card, navigation)}
        />
      </CardRows>
    </>
  );
}

/**
 * Lists the purchases made with this card's own number, not those of the whole account.
 */
function Purchases({ card }: { card: Card }) {
  const reais = useReais();
  // The select step turns an answer without listaTransacao into an empty list, so the screen shows
  // its text for no purchases instead of failing on undefined.
  const query = useAnswer(
    requestVirtualCardTransactions,
    { numeroPlastico: numberOf(card) },
    { select: ({ listaTransacao = [] }) => listaTransacao },
  );
  return (
    <>
      <SectionHeading>Compras</SectionHeading>
      <LoadedRows
        query={query}
        isPart
        empty={{ title: 'Nenhuma compra ainda', text: 'O que você comprar com este cartão aparece aqui.' }}
      >
        {({ identificador, nomeEstabelecimento, dataTransacao, valorTransacao }) => (
          <SimpleLine
            key={identificador}
            label={nomeEstabelecimento}
            description={dataTransacao}
            value={reais(Money.cents(valorTransacao))}
          />
        )}
      </LoadedRows>
    </>
  );
}
