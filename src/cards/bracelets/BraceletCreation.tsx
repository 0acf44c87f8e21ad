/*
 * Lets a customer order a bracelet for a card: choose a model, sign with the card password and see
 * a confirmation page. The screen component loads the offer for the card in the route and hands it
 * to `Order`, whose form is submitted by the button in the screen's footer. That button and the
 * title of the signing step both take the price from `purchaseOf`, so they can't name different
 * amounts.
 */
import { useState } from 'react';
import type { Navigation, ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { inReais, Money } from '@/core/text';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { actionOf, type Movement } from '@/journeys/movement/movement';
import { newIn } from '@/journeys/order/newIn';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { signWithCard } from '../credential';
import { paramsOf } from '../options';
import { showPage } from '../pages';
import { type Card, type CardParams, nameCard, useCard, WithCard } from '../store';
import { BraceletPicture } from './BraceletPicture';
import { loadBracelets } from './bracelets';
import { type BraceletOffer, getBraceletOffer, type Model, requestBracelet } from './operations';

export default function BraceletCreation({ navigation, route }: ScreenProps<CardParams>) {
  // The footer lies outside `WithCard`, so the card is looked up here as well. While there is
  // none, the number is 0, which keeps the query disabled.
  const numeroContaCartao = useCard(route.params)?.numeroContaCartao ?? 0;
  const query = useAnswer(getBraceletOffer, { numeroContaCartao }, { enabled: numeroContaCartao > 0 });
  const models = query.data?.listaModelo ?? [];
  // An offer without models counts as no offer: the footer button disappears and the message about
  // missing models takes the form's place.
  const offer = models.length > 0 ? query.data : undefined;
  return (
    <ScreenContainer
      header="Pedir pulseira"
      footer={offer && <Button label={actionOf(purchaseOf(offer))} onPressFormBehavior="submit" />}
    >
      <WithCard params={route.params}>
        {(card) => (
          <Loaded query={query}>
            {() =>
              offer ? (
                <Order card={card} offer={offer} models={models} navigation={navigation} />
              ) : (
                <Message iconName="smart-watch-square" title="Nenhum modelo disponível agora" />
              )
            }
          </Loaded>
        )}
      </WithCard>
    </ScreenContainer>
  );
}

const purchaseOf = ({ valorPulseira }: BraceletOffer): Movement => ({ does: 'order', amount: Money.cents(valorPulseira) });

interface Props {
  card: Card;
  offer: BraceletOffer;
  models: Model[];
  navigation: Navigation;
}

function Order({ card, offer, models, navigation }: Props) {
  // The first model exists, because the caller renders `Order` only for a non-empty list. Codes
  // are numbers but the radio group works with string ids, hence the conversions in both
  // directions below.
  const [codigoImagemCartao, pick] = useState(models[0].codigoImagemCartao);
  const details = [
    { label: 'Valor', value: inReais(offer.valorPulseira) },
    { label: 'Cobrança', value: nameCard(card) },
    { label: 'Entrega', value: offer.textoEnderecoEntrega },
  ];

  async function confirm() {
    // The account and the model are settled before signing; `send` adds the password once the
    // signing step supplies it.
    const body = { numeroContaCartao: card.numeroContaCartao, codigoImagemCartao };
    // The functions given to `newIn` serve to find the order if its response is lost: they reload
    // the bracelets, tell them apart by id and recognise the chosen model.
    const done = await signWithCard(card, {
      title: { ...purchaseOf(offer), payee: `pulseira do ${card.name}` },
      // Replaces this screen with the list, so that going back from there doesn't lead to the
      // unfinished order.
      leave: () => navigation.replace('Bracelets', paramsOf(card)),
      send: (entradaValidacaoSenha6): Promise<object> => requestBracelet({ ...body, entradaValidacaoSenha6 }),
      ...newIn(
        () => loadBracelets(card),
        ({ id }) => id,
        (bracelet) => bracelet.codigoImagemCartao === codigoImagemCartao,
      ),
    });
    // Without a completed order, no confirmation may appear.
    if (!done) return;
    const text = 'Ela chega bloqueada. Quando receber, desbloqueie em Pulseiras.';
    const next = { label: 'Ver minhas pulseiras' };
    showPage(navigation, 'FeedbackFlow', { title: 'Pulseira pedida', text, details, next, onClose: navigation.goBack });
  }

  return (
    <ScreenForm onSubmit={confirm}>
      <BraceletPicture imageCode={codigoImagemCartao} />
      <RadioButtonGroup
        label="Modelo"
        options={models.map((model) => ({ id: String(model.codigoImagemCartao), label: model.nomeModelo }))}
        selectedId={String(codigoImagemCartao)}
        onSelect={(id) => pick(Number(id))}
      />
      <Details details={details} />
    </ScreenForm>
  );
}
