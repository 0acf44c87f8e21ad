/*
 * Lists the additional cards of one account with their yearly cost, and leads to the order of
 * another one. The holder's card is found first, because its account number is needed to load the
 * rest; `WithCard` and `Loaded` wrap the content in that order. A record that came without a
 * plastic number has no `card`, so it is shown without a switch for blocking.
 */
import { Fragment } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { Money } from '@/core/text';
import { showToast } from '@/design-system/components/overlay/showToast';
import { useReais } from '@/journeys/amounts/amounts';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { BlockSwitch } from '../controls/CardSwitches';
import { paramsOf } from '../options';
import { FormPage } from '../pages/FormPage';
import { type CardParams, nameCard, useCard, WithCard } from '../store';
import { findAdditionalCards, listAdditional } from './query';
import { writeAnnuity } from './texts';

/**
 * `on` is the state after the change: true means that the card has just been blocked.
 */
const tellBlocked = (name: string, on: boolean) =>
  showToast({ message: `Adicional de ${name} ${on ? 'bloqueado' : 'desbloqueado'}.` });

export default function AdditionalCardsCenter({ navigation, route }: ScreenProps<CardParams>) {
  const card = useCard(route.params);
  // Passes null until there is a card to take the account number from. If the price couldn't be
  // loaded, `annuity` is undefined and its row gets no text, but the cards are still listed.
  const query = useAnswer(findAdditionalCards, card ? { numeroContaCartao: card.numeroContaCartao } : null);
  const reais = useReais();
  // The button has an action only once the card is there, because `paramsOf` needs it.
  // `BlockSwitch` gets `listAdditional` as its list, since the card that it changes belongs to the
  // additional ones and not to the holder's.
  return (
    <FormPage
      title="Cartões adicionais"
      action="Pedir adicional"
      onSubmit={card && (() => navigation.navigate('DocumentsRequiredToAddCard', paramsOf(card)))}
    >
      <WithCard params={route.params}>
        {(holderCard) => (
          <Loaded query={query}>
            {({ annuity, additionalCards }) => (
              <>
                <Details
                  details={[
                    ...fact('Cartão titular', nameCard(holderCard)),
                    ...fact('Anuidade por adicional', annuity && writeAnnuity(annuity)),
                  ]}
                />
                {additionalCards.length === 0 && <Message iconName="credit-card-add" title="Nenhum cartão adicional ainda" />}
                {additionalCards.map(
                  ({ nomePersonalizadoPortador, quatroUltimosDigitosCartao: ending, valorLimite, textoSituacao, card }) => (
                    <Fragment key={ending}>
                      <Details
                        title={nomePersonalizadoPortador}
                        details={[
                          ...fact('Final', ending),
                          ...fact('Limite', reais(Money.cents(valorLimite))),
                          ...fact('Situação', textoSituacao),
                        ]}
                      />
                      {card && (
                        <CardRows>
                          <BlockSwitch
                            card={card}
                            list={() => listAdditional(holderCard)}
                            onChanged={(on) => tellBlocked(nomePersonalizadoPortador, on)}
                          />
                        </CardRows>
                      )}
                    </Fragment>
                  ),
                )}
              </>
            )}
          </Loaded>
        )}
      </WithCard>
    </FormPage>
  );
}
