/*
 * Lets the customer buy the shares of one Radar suggestion at its recommended price. The offer is
 * put together from the Radar list and the suggestion's details, and the typed quantity times the
 * price gives the total that the heading, the button and the balance check use. Submitting the
 * form goes through whenMarketOpen, then mayBuy, then the signature, and ends with the result
 * page. Until the offer has loaded there is no button, so nothing can be ordered at a price of
 * zero.
 */
import { useState } from 'react';
import { withSlashes } from '@/core/date';
import { KovError } from '@/core/errors';
import { routeTo, type ScreenProps } from '@/core/navigation';
import { answerAtHand, useAnswer } from '@/core/query';
import { inReais, Money, writeMoney } from '@/core/text';
import { TextField } from '@/design-system/components/field/TextField';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { tell } from '@/journeys/asking/ask';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { actionOf, headOf, type Movement } from '@/journeys/movement/movement';
import { sign } from '@/journeys/order/sign';
import { totalChange } from '@/journeys/order/totalChange';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { CURRENT_ACCOUNT } from '@/journeys/source/source';
import { amountProblem, useAvailableBalance } from '../../order/amount';
import { mayBuy } from '../shared/mayBuy';
import type { Lot } from '../shared/operations';
import { leaveOrderFor, showSent } from '../shared/StockOrderResult';
import { nameOf, writeShares } from '../shared/StockRows';
import { StocksHeader } from '../shared/StocksHeader';
import { whenMarketOpen } from '../shared/sheets';
import { buySuggestion, getRadar, recomendationRequest } from './operations';
import { type BuyDataRequest, hasStops, totalOf } from './suggestions';

/**
 * Joins two answers: the suggestion comes from the list, and its validity date is needed to ask
 * for the details. The requests therefore have to run one after the other.
 */
async function readOffer({ codigoTitulo, dataRecomendacao, numeroIdentificacao }: BuyDataRequest) {
  // Only the list says how long a suggestion is valid.
  const { listaRecomendacoes = [] } = await answerAtHand(getRadar);
  // Matches by the recommendation's number and not by the share's code, since the order refers to
  // that same number.
  const suggestion = listaRecomendacoes.find(({ numeroRecomendacao }) => numeroRecomendacao === numeroIdentificacao);
  // The suggestion has left the list, so there is no validity date to ask with. The error tells
  // that nothing was done.
  if (!suggestion) throw new KovError('Esta sugestão não vale mais.', { nothingDone: true });
  const details = await recomendationRequest({
    dataRecomendacaoCompra: dataRecomendacao,
    codigoTitulo,
    vigenciaTitulo: suggestion.vigenciaTitulo,
    numeroIdentificador: numeroIdentificacao,
  });
  // The suggestion is kept whole beside the details, because the screen also needs its name, its
  // validity and whether it has stops.
  return { ...details, suggestion };
}

/**
 * Adds up all positions in the same share. For example, rows of 100 and 50 give 150, and rows of
 * other shares add 0. Without positions the result is 0.
 */
async function countShares(codigoTitulo: string) {
  // Calls getRadar itself and not answerAtHand as readOffer does, because a count from before the
  // order would not show the new shares.
  const { listaPosicoes = [] } = await getRadar();
  return listaPosicoes.reduce((sum, each) => sum + (each.codigoTitulo === codigoTitulo ? each.quantidade : 0), 0);
}

const WITH_STOPS = {
  title: 'O que são sugestões com stops?',
  text: 'A compra vai junto com duas ordens de venda: uma realiza o ganho, a outra limita a perda. Vale a que for atingida primeiro.',
};
const NO_STOPS = {
  title: 'O que são sugestões sem stops?',
  text: 'As ações ficam com você até que decida vender. Avisamos quando houver uma sugestão de venda.',
};

export default function BuyScreen({ navigation, route }: ScreenProps<{ buyDataRequest: BuyDataRequest }>) {
  const { buyDataRequest } = route.params;
  const query = useAnswer(readOffer, buyDataRequest);
  // Stays undefined until the balance is known, and is passed on like that to amountProblem.
  const available = useAvailableBalance().data?.available;
  const [typed, setTyped] = useState('');
  const offer = query.data;
  // An empty field gives 0, so the button then keeps its neutral label.
  const quantidade = Number(typed);
  const valorLimite = offer?.valorRecomendacaoCompra ?? 0;
  // Worked out on each render from the text and the price, so that the heading, the button and the
  // signature show the same amount.
  const total = totalOf(quantidade, valorLimite);
  const { codigoTitulo, numeroIdentificacao: numeroIdentificador } = buyDataRequest;
  // The price is a limit, which is why the movement is marked with isLimit.
  const movement: Movement = { does: 'buy', amount: total, isLimit: true, payee: codigoTitulo, source: CURRENT_ACCOUNT };
  const label = quantidade > 0 ? actionOf(movement) : 'Comprar ações';

  async function buy() {
    // Runs before the signature, so that a customer who may not buy isn't asked for the password
    // first.
    if (!(await mayBuy(navigation))) return;
    // The order carries the recommended price as valorLimite and the number of the suggestion, so
    // the bank can tell which suggestion it follows.
    const done = await sign({
      title: movement,
      text: `${writeShares(quantidade)} de ${codigoTitulo}`,
      // Tab 1 of that screen is "Acompanhar", where the positions are. The link on the result page
      // opens the same tab.
      leave: () => leaveOrderFor(routeTo('RadarFollowUpScreen', { tab: 1 }), navigation),
      send: (password) => buySuggestion({ numeroIdentificador, codigoTitulo, quantidade, valorLimite }, password),
      ...totalChange<Partial<Lot>>(() => countShares(codigoTitulo), quantidade, {}),
    });
    // Without a completed order the form stays, with the quantity still in it.
    if (!done) return;
    // The answer's fields are optional here, so the amount falls back to the total from this
    // screen if the bank's own is absent.
    showSent(navigation, {
      title: 'Ordem de compra enviada',
      amount: writeMoney(Money.cents(done.answer.valorTotal) ?? total),
      text: `${writeShares(quantidade)} de ${codigoTitulo}`,
      follow: { label: 'Acompanhar', screen: 'RadarFollowUpScreen', params: { tab: 1 } },
    });
  }

  // Undefined until the offer is there, because the explanation depends on whether the suggestion
  // has stops.
  const explain = offer && (() => tell(hasStops(offer.suggestion) ? WITH_STOPS : NO_STOPS));
  return (
    <ScreenContainer
      header={<StocksHeader navigation={navigation} title="Comprar" onInfo={explain} />}
      footer={offer && <Button label={label} debounceTime={500} onPressFormBehavior="submit" />}
    >
      <Loaded shape="amount" query={query}>
        {({ suggestion, valorStopGanho, valorStopPerda }) => (
          <ScreenForm onSubmit={() => void whenMarketOpen(buy)}>
            <AmountHead {...headOf(movement)} text={nameOf(suggestion)} />
            <TextField
              name="quantidade"
              label="Quantidade de ações"
              type="digits"
              required
              maxLength={9}
              value={typed}
              onChangeText={setTyped}
              customValidation={(text) => amountProblem(totalOf(Number(text), valorLimite), { available })}
            />
            <Details
              details={[
                { label: 'Preço por ação', value: inReais(valorLimite) },
                ...fact('Stop de ganho', !!valorStopGanho && inReais(valorStopGanho)),
                ...fact('Stop de perda', !!valorStopPerda && inReais(valorStopPerda)),
                ...fact('Sugestão válida até', withSlashes(suggestion.vigenciaTitulo)),
              ]}
            />
          </ScreenForm>
        )}
      </Loaded>
    </ScreenContainer>
  );
}
