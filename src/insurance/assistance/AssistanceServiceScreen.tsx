/*
 * Loads one of a policy's services and decides from the insurer's description how the customer
 * gets it: by a request in the app, by a redirect or by talking to the insurer. The loaded data
 * goes to the quote's draft for the steps that follow, and the service also goes to the query that
 * this screen shows. Refusals with a known reason get a message of their own, and other errors are
 * left to `Loaded`.
 */
import { useAskedOnce } from '@/core/query';
import type { FlowProps } from '@/journeys/flow/flow';
import { useBack } from '@/journeys/flow/useBack';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import type { PolicyKey } from '../endorsements/operations';
import { QuoteScreen } from '../quote/QuoteScreen';
import { useQuote } from '../quote/quote';
import { onPressAction } from '../quote/served/actions';
import { isAskedHere, isRedirected, isUnlimited } from './models';
import { assistance, loadService } from './product';
import { FORA_PERIODO_PERMITIDO, type ServiceDetails } from './records';

/** Messages for the insurer's reasons why a service can't be requested. Trying again at once wouldn't help in these cases. */
const REFUSALS = new Map([
  [
    'Saldo insuficiente',
    {
      title: 'Você já usou este serviço',
      text: 'Não há mais usos neste período do seguro. A seguradora pode ajudar de outro jeito.',
    },
  ],
  [
    'O serviço terceiro retornou um valor negativo para quantidade utilizada',
    { title: 'Não conseguimos contar os seus usos', text: 'A seguradora confere e chama a assistência para você.' },
  ],
  [
    FORA_PERIODO_PERMITIDO,
    {
      title: 'Este serviço não atende neste horário',
      text: 'Volte mais tarde, ou veja com a seguradora o que dá para fazer agora.',
    },
  ],
]);

/**
 * The text counts the uses already made: 1 of 3 gives `1 de 3`. Without a balance there's no text
 * to show.
 */
function usesLeft(service: ServiceDetails) {
  if (isUnlimited(service)) return 'Sem limite';
  const uses = service.saldoAssistenciaOutput;
  return uses && `${uses.quantidadeUtilizada} de ${uses.quantidadeTotal}`;
}

interface Params extends PolicyKey {
  /** In links, numbers may be texts. */
  serviceId?: number | string;
  source?: string;
}

/** Describes one of a policy's services, and lets the customer request it. */
export default function AssistanceServiceScreen(props: FlowProps<Params>) {
  const quote = useQuote(props, {
    sale: assistance,
    // A text from a link becomes a number, so `'12'` gives 12; a missing id gives 0.
    draftOf: ({ proposalId, product, serviceId, source }) => ({ proposalId, product, serviceId: Number(serviceId || 0), source }),
  });
  const { draft } = quote;
  // The draft is changed before the service is returned, so it's already filled when the button
  // for the next step appears.
  const query = useAskedOnce(async () => {
    const loaded = await loadService(draft);
    quote.change(loaded);
    return loaded.service;
  });
  useBack(quote.close);
  const callUs = () => props.navigation.navigate('ContactUs', { produto: draft.product });

  // The order decides: a service that can be requested here is never redirected, and the insurer
  // is the way out when neither applies.
  function goOn(service: ServiceDetails) {
    if (isAskedHere(service)) return { label: 'Pedir assistência', onPress: () => void quote.next() };
    if (isRedirected(service))
      return { label: 'Continuar', onPress: () => void onPressAction(service.redirect, props.navigation) };
    return { label: 'Falar com a seguradora', onPress: callUs };
  }

  // Found by the exact text of the error, so a reason worded differently is shown as an ordinary
  // error.
  const refusal = REFUSALS.get(query.error?.message ?? '');
  // Until the service has loaded there's no title and no button to go on, so after a refusal the
  // message's own action is the one offered.
  return (
    <QuoteScreen
      quote={quote}
      leavesAtOnce
      title={query.data?.fluxo.nome}
      subtitle={query.data?.fluxo.descricao}
      next={query.data && goOn(query.data)}
    >
      {refusal ? (
        <Message iconName="ui-information" {...refusal} action={{ label: 'Falar com a seguradora', onPress: callUs }} />
      ) : (
        <Loaded query={query}>
          {(service) => (
            <Details
              details={[
                ...fact('Usos neste seguro', usesLeft(service)),
                ...fact('Segurado', service.nome),
                ...fact('Endereço', service.endereco),
              ]}
            />
          )}
        </Loaded>
      )}
    </QuoteScreen>
  );
}
