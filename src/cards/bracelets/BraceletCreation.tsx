import { useState } from 'react';
import type { Navigation, ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { inReais, Money } from '@/core/text';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { actionOf, type Movement } from '@/journeys/movement/movement';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { signWithCard } from '../credential';
import { showPage } from '../pages';
import { type Card, type CardParams, nameCard, useCard, WithCard } from '../store';
import { BraceletPicture } from './BraceletPicture';
import { type BraceletOffer, getBraceletOffer, requestBracelet } from './operations';

export default function BraceletCreation({ navigation, route }: ScreenProps<CardParams>) {
  const numeroContaCartao = useCard(route.params)?.numeroContaCartao ?? 0;
  const query = useAnswer(getBraceletOffer, { numeroContaCartao }, { enabled: numeroContaCartao > 0 });
  const offer = query.data?.listaModelo.length ? query.data : undefined;
  return (
    <ScreenContainer
      header={<NavbarHeader title="Pedir pulseira" />}
      footer={offer && <Button label={actionOf(movementOf(offer))} onPressFormBehavior="submit" />}
    >
      <WithCard params={route.params}>
        {(card) => (
          <Loaded query={query}>
            {() =>
              offer ? (
                <Order {...{ card, offer, navigation }} />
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

const movementOf = ({ valorPulseira }: BraceletOffer): Movement => ({ does: 'order', amount: Money.cents(valorPulseira) });

function Order({ card, offer, navigation }: { card: Card; offer: BraceletOffer; navigation: Navigation }) {
  const [codigoImagemCartao, pick] = useState(offer.listaModelo[0].codigoImagemCartao);
  const details = [
    { label: 'Valor', value: inReais(offer.valorPulseira) },
    { label: 'Cobrança', value: nameCard(card) },
    { label: 'Entrega', value: offer.textoEnderecoEntrega },
  ];

  async function confirm() {
    const body = { numeroContaCartao: card.numeroContaCartao, codigoImagemCartao };
    const done = await signWithCard(card, {
      title: movementOf(offer),
      id: () => `bracelet ${card.numeroContaCartao}`,
      send: (entradaValidacaoSenha6) => requestBracelet({ ...body, entradaValidacaoSenha6 }),
    });
    if (!done) return;
    const text = 'Ela chega bloqueada. Quando receber, desbloqueie em Pulseiras.';
    showPage(navigation, 'FeedbackFlow', { title: 'Pulseira pedida', text, details, onClose: () => navigation.goBack() });
  }

  return (
    <ScreenForm onSubmit={confirm}>
      <BraceletPicture imageCode={codigoImagemCartao} />
      <RadioButtonGroup
        label="Modelo"
        options={offer.listaModelo.map((model) => ({ id: String(model.codigoImagemCartao), label: model.nomeModelo }))}
        selectedId={String(codigoImagemCartao)}
        onSelect={(id) => pick(Number(id))}
      />
      <Details details={details} />
    </ScreenForm>
  );
}
