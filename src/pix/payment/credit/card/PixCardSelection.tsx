/*
 * Lets the customer choose a credit card, look at its costs and go on with it. The list is loaded
 * on opening. Going on asks for the cost of the chosen card, puts the card and its total into the
 * draft and prepares that draft before the flow moves to the next step.
 */
import { useEffect } from 'react';
import { fetchAnswer, useAnswer } from '@/core/query';
import { Money } from '@/core/text';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { ChoiceButton } from '@/journeys/asking/ChoiceButton';
import { useChosen } from '@/journeys/asking/useChosen';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { run } from '@/journeys/task/run';
import { leavePayment } from '../../../shared/leave';
import { SCREEN_NAMES } from '../../../shared/tables';
import { decide } from '../../draft';
import { pixFlow } from '../../flow';
import { prepare } from '../../value/prepare';
import { costWanted } from './cards';
import { reportCard, reportVipPixCardError } from './events';
import { calculateCardCost, listPixCards, type PixCard } from './operations';

/** Choice of the card that pays, with its costs. */
export default function PixCardSelection(props: FlowProps) {
  const { navigation, route } = props;
  const { draft, next } = useFlow(pixFlow, props);
  const query = useAnswer(listPixCards);
  // Empty while loading and after a failure too, which keeps the button in the footer away until
  // there is a card to choose.
  const cards = query.data?.listaCartao ?? [];
  // A card already in the draft is handed over as the earlier choice, compared by the same
  // identifier as the list.
  const [chosen, choose] = useChosen(cards, ({ identificadorCartao }) => identificadorCartao, { earlier: draft.card?.cardId });
  useEffect(() => reportCard('VISUALIZED_SCREEN', 'escolha do cartão'), []);
  useEffect(() => {
    // Without showAlert this only registers the event. Loaded gets the same query for the page
    // itself.
    if (query.error) reportVipPixCardError({ error: query.error });
  }, [query.error]);

  // The cost is calculated before the draft changes. If that or the preparation fails, the error
  // is reported and shown as an alert, and the payment keeps its previous card.
  async function goOn({ identificadorCartao, ...card }: PixCard) {
    reportCard('SELECTED_CARD_VIP', card.textoPlastico);
    const ready = await run(
      async () => {
        // The operation refuses an answer whose total is missing or zero, so the financing below
        // has a total. It comes in reais and is stored in cents: 104.37 becomes 10437, while the
        // financed amount stays at the 10000 of the Pix.
        const { valorFinanciado } = await fetchAnswer(calculateCardCost, costWanted(draft, identificadorCartao));
        const financing = {
          financed: draft.amount,
          cardId: identificadorCartao,
          name: card.textoPlastico,
          ending: card.textoFinalPlastico,
          monthlyRate: card.textoPercentualTaxaJuroMensal,
          total: Money.cents(valorFinanciado),
        };
        return prepare(decide(draft, { card: financing }));
      },
      (error) => reportVipPixCardError({ error, showAlert: true }),
    );
    // Nothing is ready after a failure, so the customer stays here and can choose again.
    if (ready) await next(ready);
  }
  function close() {
    reportCard('CLOSE_SCREEN', 'escolha do cartão');
    leavePayment(draft, navigation);
  }
  // The details screen needs both the flow's params, for the amount, and the identifier of the
  // card.
  const showCost = ({ identificadorCartao: card }: PixCard) =>
    navigation.navigate(SCREEN_NAMES.VIP_PIX_MORE_DETAILS, { ...route.params, card });

  return (
    <ScreenContainer
      header={<NavbarHeader title="Transferir com Pix" onClose={close} />}
      footer={cards.length > 0 && <ChoiceButton label="AVANÇAR" chosen={chosen} onPress={goOn} />}
    >
      <Title size="large">Qual cartão você gostaria de utilizar?</Title>
      <Loaded query={query}>
        {() =>
          cards.length > 0 ? (
            <>
              <RadioButtonGroup
                accessibilityLabel="Selecione um cartão."
                selectedId={chosen?.identificadorCartao}
                onSelect={choose}
                options={cards.map((card) => ({
                  id: card.identificadorCartao,
                  label: [card.textoPlastico, card.textoFinalPlastico].filter(Boolean).join(' · '),
                  description: card.textoPercentualTaxaJuroMensal && `Taxa ${card.textoPercentualTaxaJuroMensal}`,
                }))}
              />
              {chosen && <Button kind="transparent" label="Ver o custo total" onPress={() => showCost(chosen)} />}
              <Paragraph>Ao avançar, você poderá conferir o detalhamento da operação.</Paragraph>
            </>
          ) : (
            <Message title="Nenhum cartão paga este Pix" action={{ label: 'Escolher outra forma' }} />
          )
        }
      </Loaded>
    </ScreenContainer>
  );
}
