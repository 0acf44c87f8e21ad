/*
 * Obtains the customer's permission to ask their payer about the payroll margin or benefit.
 * `consultPayer` first looks for an earlier authorisation, which lets `goOn` continue at once.
 * Otherwise the customer must consent, and `authorise` registers the request and checks the
 * payer's answer. While that answer is outstanding, `waitingFor` holds the registration and the
 * button checks again.
 */
import { useState } from 'react';
import { withSlashes } from '@/core/date';
import { optional, useAnswer } from '@/core/query';
import { isYes } from '@/core/text';
import { Switch } from '@/design-system/components/choice/Switch';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { tell } from '@/journeys/asking/ask';
import type { FlowProps } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { run } from '@/journeys/task/run';
import { lineOf } from '../contracting/draft';
import { useJourney } from '../contracting/useJourney';
import type { CreditLine } from '../lines/line';
import { CreditPage } from '../shared/CreditPage';
import { type Authorization, getAuthorizationTerm, type Registration } from './operations';
import { hasAgreed, payerOf } from './payers';

const TERM = 'Termo de autorização';

/** Without `earlier`, nobody knows whether the customer has already given their authorisation. They can give it again. */
async function consultPayer(line: CreditLine) {
  // A payer without `consult` gives an empty object, while a failed request gives undefined. Only
  // the latter brings up the note that the check didn't work.
  const { consult } = payerOf(line);
  return { earlier: consult ? await optional(consult()) : {} };
}

const writeAuthorised = ({ dataValidadeAutorizacao: until }: Authorization = {}) =>
  `Você já autorizou a consulta${until ? `, até ${withSlashes(until)}` : ''}.`;

/** The customer allows the bank to ask the payer of their salary or benefit. A payroll loan can't be simulated without it. */
export default function PayerAuthorization(props: FlowProps) {
  const { draft, next, page, show } = useJourney(props);
  const line = lineOf(draft);
  const payer = payerOf(line);
  const query = useAnswer(consultPayer, line);
  const [consents, setConsents] = useState(false);
  const [waitingFor, setWaitingFor] = useState<Registration>();
  const isAuthorised = isYes(query.data?.earlier?.indicadorAutorizacao);

  async function authorise() {
    // A registration that is still waiting is used again, so "Verificar de novo" asks for the
    // answer without sending the payer a second request.
    const registration = waitingFor?.timestampInclusaoRegistro ? waitingFor : await payer.register();
    // "authorised" has to be tested first, because it's a plain string and `hasAgreed` expects a
    // registration to look up.
    const isAgreed = registration === 'authorised' || (await hasAgreed(registration));
    setWaitingFor(isAgreed ? undefined : registration);
    // False keeps the customer on this page, where the waiting note now shows.
    return isAgreed;
  }
  async function goOn() {
    // Without consent, nothing is sent to the payer. An earlier authorisation makes the switch
    // unnecessary, which is why it's hidden then.
    if (!isAuthorised && !consents) return tell({ ...payer.reminder, yes: 'OK' });
    if (isAuthorised || (await run(authorise))) await next();
  }
  async function readTerm(codigoTipoClausula: number) {
    const term = await run(() => getAuthorizationTerm({ codigoTipoClausula }));
    // The terms open only if they could be loaded.
    if (term) show('CheckSimulationInfo', { title: TERM, textList: term.listaTextoTermo });
  }

  // Payers without a term of their own, such as those registered through
  // `registerSCCAuthorization`, get no line to open it.
  const { term } = payer;
  return (
    <CreditPage
      {...page}
      heading="Autorizar consulta"
      progress={45}
      title={payer.title}
      text={payer.text}
      footer={
        query.data && (
          <Button label={waitingFor ? 'Verificar de novo' : 'Continuar'} debounceTime={500} onPress={() => void goOn()} />
        )
      }
    >
      <Loaded query={query}>
        {({ earlier }) => (
          <>
            {!earlier && <Note>Não conseguimos verificar se você já autorizou. Na dúvida, autorize de novo.</Note>}
            {isAuthorised && <Note>{writeAuthorised(earlier)}</Note>}
            {waitingFor && <Note>Ainda não temos a confirmação da sua fonte pagadora. Verifique de novo em instantes.</Note>}
            <CardRows>
              {!isAuthorised && <Switch label={payer.consent} value={consents} onValueChange={setConsents} />}
              {term ? (
                <NavigationLine label={TERM} prefixIconProps={{ name: 'file-document' }} onPress={() => void readTerm(term)} />
              ) : null}
            </CardRows>
          </>
        )}
      </Loaded>
    </CreditPage>
  );
}
