import { useQuery } from '@tanstack/react-query';
import { queryClient } from '@/core/query';
import { StringUtil } from '@/core/text';
import type { FlowProps } from '@/journeys/flow/flow';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { QuoteScreen } from '../../quote/QuoteScreen';
import { stepQuery, useQuote } from '../../quote/quote';
import { type AutoDraft, quoteKeyOf } from '../draft';
import { quoteDataSearchVehicle } from '../operations';
import { THE_CAR } from '../records';

/** The car as found by the insurer, so that the customer can check it before the price is calculated. */
export default function AutoQuoteDataScreen(props: FlowProps) {
  const quote = useQuote<AutoDraft>(props);
  const query = useQuery(
    stepQuery(quote, 'vehicle data', () => quoteDataSearchVehicle({ ...quoteKeyOf(quote.draft), ...THE_CAR })),
    queryClient,
  );
  return (
    <QuoteScreen
      quote={quote}
      title="É este o carro?"
      subtitle="Se algo não estiver certo, volte e corrija."
      next={query.data && { onPress: () => quote.next({ driverQuestions: query.data.listaQuestao }) }}
    >
      <Loaded query={query}>
        {({ textoVeiculo, anoProdutor, anoModelo, textoCombustivel, valorVeiculo }) => (
          <Details
            details={[
              { label: 'Veículo', value: textoVeiculo },
              { label: 'Fabricação e modelo', value: `${anoProdutor}/${anoModelo}` },
              { label: 'Combustível', value: textoCombustivel },
              { label: 'Valor de mercado', value: StringUtil.formatMoneyInReal(valorVeiculo) },
            ]}
          />
        )}
      </Loaded>
    </QuoteScreen>
  );
}
