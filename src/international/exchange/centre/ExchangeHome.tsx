/*
 * Shows the entry points of the exchange area and today's dollar rates, each of which also leads
 * to its screen. One query brings the rates of the currencies. From it the dollar is picked, and
 * `rateOf` turns one of its fields into text. Loading, updating and failure are all reflected in
 * these texts, so the rows stay usable without a rate.
 */
import { useState } from 'react';
import { DateUtil } from '@/core/date';
import { isAction, KovRenderer, type ScreenProps, unchecked } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { KovUser } from '@/core/user';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { Caption } from '@/design-system/components/text/Caption';
import { CardRows } from '@/journeys/pages/CardRows';
import { Message } from '@/journeys/pages/Message';
import { retry } from '@/journeys/task/retry';
import { ClosedNote } from '../availability';
import { DOLAR_DOS_ESTADOS_UNIDOS, findKnownName, RateStatusText } from '../codes';
import { writeRate } from '../conversion';
import { ExchangePage } from '../ExchangePage';
import { type ExchangeRate, fetchExchangeRates } from '../operations';

const BUY_CURRENCY = 'tela/VendaMoedaEstrangeira/entrada';

/**
 * `tela` is also the React key of the rows, so it must be unique within each list.
 */
const CARDS_FLUXOS_PRINCIPAIS = [
  { subtitulo: 'Enviar remessas', icone: 'money-note', tela: 'CentralVenda' },
  { subtitulo: 'Receber remessas', icone: 'banking-money-receive-2', tela: 'CentralCompra' },
  { subtitulo: 'Comprar moedas', icone: 'banking-spendings', tela: BUY_CURRENCY },
  { subtitulo: 'Conta Kov EUA', icone: 'kov-international', tela: 'InfoAberturaConta' },
];

/** The rates of the US dollar. `taxa` is the field of the exchange rate to show. */
const CARDS_TAXAS_DE_CAMBIO_USD: { descricao: string; tela: string; taxa: keyof ExchangeRate }[] = [
  { descricao: 'Enviar remessa', tela: 'CentralVenda', taxa: 'vlTaxVnd' },
  { descricao: 'Receber remessa', tela: 'CentralCompra', taxa: 'vlTaxCmpr' },
  { descricao: 'Comprar moeda', tela: BUY_CURRENCY, taxa: 'vlTaxEspc' },
];

/**
 * The description only has to contain the currency's name, in upper or lower case. A missing one
 * yields an empty name, which doesn't match. Without a match the result is undefined.
 */
const dollarIn = (rates?: ExchangeRate[]) => rates?.find(({ txDcrMoe }) => findKnownName(txDcrMoe) === DOLAR_DOS_ESTADOS_UNIDOS);

/** First screen of the currency exchange area. */
export default function ExchangeHome({ navigation }: ScreenProps) {
  const { data: rates, error: failure, reloadError, isLoading, refetch } = useAnswer(fetchExchangeRates);
  // An old rate isn't shown, because nobody gets that price any more.
  const error = failure ?? reloadError;
  // Covers refreshes the customer asks for, while `isLoading` covers the first load. Without it
  // the old rates would stay visible during an update.
  const [isUpdating, setUpdating] = useState(false);
  // After a failure the dollar is dropped altogether, so the rows say "Indisponível" and the time
  // of the quotation disappears with them.
  const dollar = error ? undefined : dollarIn(rates);
  // A target is either an action for the renderer or the name of a screen. The names are plain
  // strings here, hence the unchecked navigation.
  const go = (tela: string) => (isAction(tela) ? KovRenderer.render(tela) : unchecked(navigation).navigate(tela));

  // `finally` ends the update after a failure too. Otherwise the rows would say "Carregando..."
  // for good and the error message would stay hidden.
  function update() {
    setUpdating(true);
    void refetch().finally(() => setUpdating(false));
  }

  // A missing dollar or field counts as 0, and text that isn't a number becomes NaN. Neither is
  // above 0, so both give "Indisponível" instead of a price. A rate of 5.4213 is written "R$
  // 5,4213".
  function rateOf(taxa: keyof ExchangeRate): string {
    if (isLoading || isUpdating) return RateStatusText.CARREGANDO;
    const rate = Number(dollar?.[taxa] ?? 0);
    return rate > 0 ? writeRate(rate) : RateStatusText.INDISPONIVEL;
  }

  return (
    <ExchangePage title={KovUser.account?.nickname} text={`Agência ${KovUser.agencia}, conta ${KovUser.conta}`}>
      <ClosedNote />
      <CardRows>
        {CARDS_FLUXOS_PRINCIPAIS.map(({ subtitulo, icone, tela }) => (
          <NavigationLine key={tela} label={subtitulo} prefixIconProps={{ name: icone }} onPress={() => go(tela)} />
        ))}
      </CardRows>
      <CardRows title="Dólar americano hoje">
        {CARDS_TAXAS_DE_CAMBIO_USD.map(({ descricao, tela, taxa }) => (
          <NavigationLine key={tela} label={descricao} description="$ USD" value={rateOf(taxa)} onPress={() => go(tela)} />
        ))}
      </CardRows>
      {error && !isUpdating ? (
        <Message
          isPart
          iconName="ui-warning"
          title="Não foi possível buscar as taxas de câmbio. Tente novamente."
          action={retry(error, update)}
        />
      ) : (
        <>
          {dollar && (
            <Caption>{`Cotação de ${DateUtil.format(dollar.tsCtc)} às ${DateUtil.format(dollar.tsCtc, 'HH:mm')}. A que vale é a da confirmação, com imposto e tarifa.`}</Caption>
          )}
          <Button label="Atualizar cotações" kind="transparent" size="small" onPress={update} />
        </>
      )}
    </ExchangePage>
  );
}
