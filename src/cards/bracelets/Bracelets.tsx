/*
 * Lists the bracelets of a card, lets the customer pick one and offers to block it or to change
 * its use abroad. `Choice` loads the list and keeps the selection, and `Options` hands the
 * selected bracelet to the actions. Labels and icons are derived from the loaded data on each
 * render, so no second copy of a bracelet's state has to be kept in step.
 */
import type { Navigation, ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { useChosen } from '@/journeys/asking/useChosen';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { abroadState } from '../codes';
import { paramsOf } from '../options';
import { hindranceOf } from '../pages';
import { type Card, type CardParams, isBlocked, useCard, WithCard } from '../store';
import { setBraceletAbroad, setBraceletBlocked } from './actions';
import { BraceletPicture } from './BraceletPicture';
import { type Bracelet, loadBracelets } from './bracelets';
import { translate } from './texts';

/** The payment bracelets of a card account. */
export default function Bracelets({ navigation, route }: ScreenProps<CardParams>) {
  // The card is needed here as well, because the footer lies outside `WithCard`. A card with a
  // hindrance gets no order button, since the bracelet would be charged to it.
  const card = useCard(route.params);
  return (
    <ScreenContainer
      header="Pulseiras"
      footer={
        card &&
        !hindranceOf(card) && (
          <Button
            label="Pedir pulseira"
            kind="secondary"
            onPress={() => navigation.navigate('BraceletCreation', paramsOf(card))}
          />
        )
      }
    >
      <WithCard params={route.params}>{(card) => <Choice card={card} navigation={navigation} />}</WithCard>
    </ScreenContainer>
  );
}

/**
 * The customer's own block takes precedence over other hindrances, so a blocked bracelet that also
 * has one reads "Bloqueada". "Ativa" remains for those with neither.
 */
const optionOf = (bracelet: Bracelet) => ({
  id: bracelet.id,
  label: `Pulseira final ${bracelet.quatroUltimosDigitosCartao}`,
  description: `${bracelet.name} · ${isBlocked(bracelet) ? 'Bloqueada' : (hindranceOf(bracelet) ?? 'Ativa')}`,
});

/**
 * The text for an empty list agrees with the footer: if the card has a hindrance there is no order
 * button, so the customer is told to ask once the card works again.
 */
function Choice({ card, navigation }: { card: Card; navigation: Navigation }) {
  const query = useAnswer(loadBracelets, card);
  // The choice goes by id, because each load builds new objects for the same bracelets. `selected`
  // can be undefined, so the picture and the options are conditional.
  const [selected, choose] = useChosen(query.data, ({ id }) => id);
  return (
    <Loaded
      query={query}
      empty={{
        iconName: 'smart-watch-square',
        title: 'Nenhuma pulseira',
        text: `${hindranceOf(card) ? 'Quando o cartão voltar a funcionar, peça' : 'Peça'} uma para pagar com um gesto.`,
      }}
    >
      {(bracelets) => (
        <>
          {selected && <BraceletPicture imageCode={selected.codigoImagemCartao} />}
          <RadioButtonGroup
            accessibilityLabel="Pulseiras"
            options={bracelets.map(optionOf)}
            selectedId={selected?.id}
            onSelect={choose}
          />
          {selected && <Options bracelet={selected} navigation={navigation} />}
        </>
      )}
    </Loaded>
  );
}

function Options({ bracelet, navigation }: { bracelet: Bracelet; navigation: Navigation }) {
  // Each line is labelled with what pressing it does, not with the present state: a blocked
  // bracelet shows "Desbloquear pulseira" and passes false to the action.
  const blocked = isBlocked(bracelet);
  // Any state other than "on" counts as off, and the line then offers to allow use abroad.
  const abroad = abroadState(bracelet.indicadorHabilitacaoExterior) === 'on';
  return (
    <CardRows>
      <NavigationLine
        label={translate(blocked ? 'bracelets.options.unblock' : 'bracelets.options.block')}
        prefixIconProps={{ name: blocked ? 'lock-2' : 'lock' }}
        onPress={() => setBraceletBlocked(bracelet, !blocked, navigation)}
      />
      <NavigationLine
        label={translate(abroad ? 'bracelets.options.blockAbroad' : 'bracelets.options.unblockAbroad')}
        prefixIconProps={{ name: 'travel-globe' }}
        onPress={() => setBraceletAbroad(bracelet, !abroad, navigation)}
      />
    </CardRows>
  );
}
