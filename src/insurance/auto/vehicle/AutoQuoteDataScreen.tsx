/*
 * Shows the car that the insurer has stored for this quote and asks the customer to confirm it. It
 * must come after the vehicle screen, which supplies the years. Confirming puts the questions
 * about the driver, which arrive in the same reply, into the draft for a later step.
 */
import { useAskedOnce } from '@/core/query';
import { inReais } from '@/core/text';
import type { FlowProps } from '@/journeys/flow/flow';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { QuoteScreen } from '../../quote/QuoteScreen';
import { useQuote } from '../../quote/quote';
import { type AutoDraft, quoteKeyOf } from '../draft';
import { quoteDataSearchVehicle } from '../operations';
import { THE_CAR } from '../records';

/** The car as found by the insurer, so that the customer can check it before the price is calculated. */
export default function AutoQuoteDataScreen(props: FlowProps) {
  const quote = useQuote<AutoDraft>(props);
  const query = useAskedOnce(() => quoteDataSearchVehicle({ ...quoteKeyOf(quote.draft), ...THE_CAR }));
  const { data } = query;
  // The years come from the draft and not from the reply. The empty default only keeps the screen
  // from failing if no vehicle is there.
  const { yearManufacturing, yearModel } = quote.draft.vehicle ?? {};
  // There is no way on until the reply has arrived, because the questions for the driver step are
  // taken from it.
  return (
    <QuoteScreen
      quote={quote}
      title="É este o carro?"
      subtitle="Se algo não estiver certo, volte e corrija."
      next={data && { onPress: () => quote.next({ driverQuestions: data.listaQuestao }) }}
    >
      <Loaded query={query}>
        {({ textoVeiculo, textoCombustivel, valorVeiculo }) => (
          <Details
            details={[
              { label: 'Veículo', value: textoVeiculo },
              { label: 'Fabricação e modelo', value: `${yearManufacturing}/${yearModel}` },
              { label: 'Combustível', value: textoCombustivel },
              { label: 'Valor de mercado', value: inReais(valorVeiculo) },
            ]}
          />
        )}
      </Loaded>
    </QuoteScreen>
  );
}
