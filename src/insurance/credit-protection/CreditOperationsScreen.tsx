/*
 * First step of the quote: customers choose which of their uninsured loans to protect. Once the
 * authorization gate is passed, the loans and a help text are asked for separately. Pressing a
 * loan hands it to `quote.next` as the draft's `operation`, from which the step's `save` in
 * `creditSale` simulates the offer. The link to the insurer's channels stands outside `Loaded`, so
 * it doesn't depend on the list.
 */
import { useAskedOnce } from '@/core/query';
import { inReais } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import type { FlowProps } from '@/journeys/flow/flow';
import { useBack } from '@/journeys/flow/useBack';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { insuranceAuthorizationGate, useGate } from '../kit/gates';
import { LinkLine } from '../kit/LinkLine';
import { QuoteScreen } from '../quote/QuoteScreen';
import { useQuote } from '../quote/quote';
import { getHelpText, HELP_TEXTS, listUnprotectedOperations } from './operations';
import { creditSale } from './product';

/**
 * Fixes the request, because `useAskedOnce` is given only the function to call.
 */
const getHelp = () => getHelpText({ codigoIdentificadorAjuda: HELP_TEXTS.OPERATIONS });

export default function CreditOperationsScreen(props: FlowProps) {
  const quote = useQuote(props, { sale: creditSale });
  // Both queries below are disabled until this is true, so the insurer isn't contacted from a
  // phone that hasn't been released yet.
  const isAuthorized = useGate(insuranceAuthorizationGate);
  const query = useAskedOnce(listUnprotectedOperations, { enabled: isAuthorized });
  // Kept apart from the list of loans: if the help text fails, only the note is missing and a loan
  // can still be chosen.
  const help = useAskedOnce(getHelp, { enabled: isAuthorized });
  // This is the first step, so going back closes the quote.
  useBack(quote.close);
  return (
    <QuoteScreen quote={quote} leavesAtOnce title="Qual empréstimo você quer proteger?">
      <Loaded
        query={query}
        empty={{
          iconName: 'ui-success',
          title: 'Nenhum empréstimo para proteger',
          text: 'Aqui aparecem os empréstimos com parcelas a pagar que ainda não têm seguro.',
        }}
      >
        {(operations) => (
          <>
            <CardRows>
              {operations.map((operation) => (
                <NavigationLine
                  key={operation.numeroOperacao}
                  label={operation.textoLinhaCredito}
                  description={`Operação ${operation.numeroOperacao}`}
                  value={inReais(operation.valorSaldoDevedor)}
                  onPress={() => quote.next({ operation })}
                />
              ))}
            </CardRows>
            {help.data && <Note>{help.data}</Note>}
          </>
        )}
      </Loaded>
      <CardRows>
        <LinkLine
          icon="ui-phone"
          label="Fale com a seguradora"
          onPress={() => props.navigation.navigate('CreditChannelsScreen')}
        />
      </CardRows>
    </QuoteScreen>
  );
}
