/*
 * Shows one line for each kind of contact that the product needs, with the current choice or a
 * hint that it is missing. The lines come from `useContacts`, and a tap opens the source's own
 * screen, which writes its choice into the draft. Going on hands all choices to `quote.next`,
 * while `tellMissing` explains what is lacking. Products can put their own content below the lines
 * and replace the message for incomplete contacts.
 */
import type { ReactNode } from 'react';
import { tell } from '@/journeys/asking/ask';
import { ChoiceLine } from '@/journeys/asking/ChoiceLine';
import type { FlowProps } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { alertError } from '@/journeys/task/run';
import { sendAdjustEvent } from '../../kit/tags';
import { QuoteScreen } from '../QuoteScreen';
import { useQuote } from '../quote';
import { CONTACT_WORDS, useContacts } from './contacts';

const ALL_FIELDS = 'Para prosseguir, vamos precisar do preenchimento de todos os campos.';
export const tellIncomplete = (title = ALL_FIELDS) => tell({ lead: 'Preenchimento incompleto', title, yes: 'VOLTAR' });

interface Props extends FlowProps {
  title?: string;
  onIncomplete?(): void;
  /** Shown below the contacts. */
  children?: ReactNode;
}

export default function ContactsStep({
  title = 'Como a seguradora fala com você?',
  onIncomplete = tellIncomplete,
  children,
  ...props
}: Props) {
  const quote = useQuote(props);
  const { query, kinds } = useContacts(quote);

  // Includes the preselected contacts, so a preferred phone gets into the draft even if the
  // customer never opened its list. An optional kind without a choice is passed as undefined.
  const goOn = () => void quote.next({ contacts: Object.fromEntries(kinds.map(({ kind, chosen }) => [kind, chosen])) });
  function tellMissing() {
    // Only the first lacking kind in the product's order is reported. If phone and address both
    // lack a choice, the customer reads about the phone first, and an optional landline is
    // skipped.
    const lacking = kinds.find(({ chosen, source }) => !chosen && !source.isOptional)?.source;
    if (lacking?.missing) alertError(lacking.missing);
    else onIncomplete();
  }

  return (
    <QuoteScreen quote={quote} title={title} next={query.data && {}} onSubmit={goOn} onError={tellMissing}>
      <Loaded query={query}>
        {() => (
          <CardRows>
            {kinds.map(({ kind, source, lacksList, chosen }) => (
              <ChoiceLine
                key={kind}
                prefixIconProps={{ name: CONTACT_WORDS[kind].icon }}
                label={source.name ?? CONTACT_WORDS[kind].name}
                chosen={chosen && [chosen.label, chosen.description].filter(Boolean).join('\n')}
                missing={[lacksList && 'Não foi possível consultar.', source.isOptional ? 'Opcional' : 'Toque para informar']
                  .filter(Boolean)
                  .join('\n')}
                isOptional={source.isOptional}
                onPress={() => {
                  sendAdjustEvent(source.tag);
                  // `kind` becomes the route parameter by which the list screen finds its source
                  // and entries.
                  quote.show(source.screen, { kind });
                }}
              />
            ))}
          </CardRows>
        )}
      </Loaded>
      {children}
    </QuoteScreen>
  );
}
