/*
 * Opens the sale of car insurance, with the consent text and two ways forward. The button checks
 * the phone's authorisation and then starts a new quote. A line in the list of started quotes
 * skips that and opens the proposal screen, with the chosen quote as its parameters.
 */
import { passGate } from '@/core/authorisation';
import { KovNavigation } from '@/core/navigation';
import { useAskedOnce } from '@/core/query';
import type { FlowProps } from '@/journeys/flow/flow';
import { useBack } from '@/journeys/flow/useBack';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { LinkLine } from '../../kit/LinkLine';
import { QuoteScreen } from '../../quote/QuoteScreen';
import { useQuote } from '../../quote/quote';
import { listStartedQuotes } from '../operations';
import { autoSale } from '../product';

/** Leaves out quotes that the customer left before choosing a car, because they can't be continued. */
const loadStarted = async () => (await listStartedQuotes()).filter(({ dadosVeiculo }) => dadosVeiculo);

/**
 * The new quote doesn't depend on the list: the button is there while the list loads, and stays if
 * loading it fails.
 */
export default function ContractTermScreen(props: FlowProps) {
  // The sale is handed over here, while the contact and vehicle screens call useQuote without it.
  const quote = useQuote(props, { sale: autoSale });
  const query = useAskedOnce(loadStarted);
  // Going back from this first screen closes the quote.
  useBack(quote.close);
  // Checks at the start if the phone is authorised to sign, because otherwise ten steps would be in vain.
  const goOn = async () => (await passGate(KovNavigation.navigation?.navigate)) && quote.next();
  // While the list is loading, nothing is shown in its place. A car without a name, or with an
  // empty one, is listed as 'Seguro auto', and the quote number tells such lines apart.
  return (
    <QuoteScreen
      quote={quote}
      leavesAtOnce
      title="Vamos cotar o seguro do seu carro"
      subtitle="Leva uns cinco minutos. Tenha o documento do carro à mão."
      next={{ onPress: goOn }}
    >
      <Note>
        Ao avançar, você autoriza o banco a enviar seus dados e os do carro à Tervida. A seguradora calcula o preço e pode
        consultar o seu histórico de seguros.
      </Note>
      {!query.isLoading && (
        <Loaded query={query} what="suas cotações">
          {(quotes) => (
            <CardRows title="Continue de onde parou">
              {quotes.map((started) => (
                <LinkLine
                  key={started.numeroSequencialCotacaoLista}
                  icon="car"
                  label={started.dadosVeiculo?.textoVeiculo || 'Seguro auto'}
                  description={`Cotação ${started.numeroSequencialCotacaoLista}`}
                  onPress={() => props.navigation.navigate('AutoProposalDetailScreen', started)}
                />
              ))}
            </CardRows>
          )}
        </Loaded>
      )}
    </QuoteScreen>
  );
}
