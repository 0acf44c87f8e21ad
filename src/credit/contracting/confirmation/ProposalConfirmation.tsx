/*
 * Shows the summary of a loan and has the customer sign it with the password or an SMS code. Once
 * the summary has loaded, the draft is kept as unsigned so that the customer can resume it later.
 * Both ways of signing go through `hire`, which first makes sure that the general clauses were
 * read. After a contract, or when the customer leaves the signing for their loans, the kept draft
 * is forgotten, so that it isn't offered again.
 */
import { useEffect } from 'react';
import { useAnswer } from '@/core/query';
import { inReais, Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { tell } from '@/journeys/asking/ask';
import type { FlowProps } from '@/journeys/flow/flow';
import { actionOf, headOf } from '@/journeys/movement/movement';
import type { Done } from '@/journeys/order/ending';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { NotLoaded } from '@/journeys/pages/NotLoaded';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { showClauses } from '../../authorisation/clauses';
import { resetToMyLoans } from '../../contracts/queries';
import { CreditPage } from '../../shared/CreditPage';
import { describeDeadline, mainFigures } from '../../shared/figures';
import type { LineText } from '../../texts/lineTexts';
import { borrowingOf, type Contract, lineOf } from '../draft';
import { resultOf } from '../steps';
import { useJourney } from '../useJourney';
import { showDetails } from './details';
import { hireWithCode, hireWithPassword } from './hire';
import { forgetUnsigned, keepUnsigned, resumedDraft, simulateAgain } from './resume';
import { CLAUSES_TITLE, conditionsOf, loadSummary, readerOf } from './summary';
import type { HeldProposal } from './unsigned';

const adviseCare = () =>
  tell({
    title: 'Contrate com calma',
    text: 'Veja se a parcela cabe no seu mês, e nunca pegue um empréstimo a pedido de outra pessoa. Se tiver dúvida, fale com a gente antes de assinar.',
  });

/** Summary of the loan, and the signature. */
export default function ProposalConfirmation(props: FlowProps<HeldProposal>) {
  // `resumedDraft` lets the page start from a held proposal in the route's parameters as well as
  // from the running journey.
  const { draft, change, finish, page, show } = useJourney(props, resumedDraft);
  const line = lineOf(draft);
  const { insurance } = draft;
  const query = useAnswer(loadSummary, draft);
  const isVulnerable = query.data?.isVulnerable;
  // Runs when the loaded answer marks the customer as vulnerable, not on each render. `void` keeps
  // the effect from returning a value that React would take for a cleanup function.
  useEffect(() => void (isVulnerable && adviseCare()), [isVulnerable]);
  // The amount according to the bank's summary, in reais, and undefined until that has loaded. The
  // title, the amount in the result and a new simulation use it instead of the draft's.
  const asked = query.data?.summary.valorSolicitado;
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once, when the summary has loaded
  useEffect(() => void (asked && keepUnsigned(draft)), [asked]);

  // Found by title among the loaded texts. Without a match, the clauses are opened through
  // `showClauses`, and a separate row offers them.
  const clauses = query.data?.texts.find(({ title }) => title === CLAUSES_TITLE);
  // Compares by identity, which works because `clauses` is an element of the same list. Reading
  // any other text doesn't count as having read the clauses.
  function read(text: LineText) {
    if (text === clauses) change({ hasReadClauses: true });
    show(...readerOf(text));
  }
  async function readClauses() {
    // The draft is marked only if `showClauses` reports success, so clauses that failed to open
    // still have to be read.
    if (clauses) read(clauses);
    else if (await showClauses(props.navigation, line.codigoLinhaCredito)) change({ hasReadClauses: true });
  }
  async function hire(signature: () => Promise<Done<Contract> | undefined>) {
    // Reading is required if the clauses are among the texts, or if the back end is the older one.
    // A cloud draft without that text can be signed directly. Closing the alert opens the clauses,
    // and the customer then has to press the button again.
    if ((clauses || !draft.backEnd.isCloud) && !draft.hasReadClauses) {
      return KovAlert.alert('É necessário ler as Cláusulas Gerais.', 'INFO', undefined, () => void readClauses());
    }
    const done = await signature();
    // Without a result there is no contract to show: the page stays, and the draft is still kept
    // for resuming.
    if (!done) return;
    // Forgotten before the result page opens, so that a signed loan can't be resumed from there.
    forgetUnsigned();
    finish(resultOf(draft), { contract: done.answer, amount: Money.cents(asked) });
  }
  /** What may have become a contract, or isn't wanted any more, isn't offered for signing again. */
  function leave() {
    forgetUnsigned();
    resetToMyLoans(props.navigation);
  }

  // Uses the summary's amount in place of the draft's, so the heading, the button and the
  // signature all name the same sum.
  const movement = borrowingOf({ ...draft, amount: Money.cents(asked) });
  const figures = query.data?.summary;
  const text = figures && `${describeDeadline(figures)} · total de ${inReais(figures.valorTotalSomatorioParcela)}`;
  // Both ways of signing get the same title, text and way out.
  const hiring = { title: movement, text, leave };
  const byCode = () => void hire(() => hireWithCode(draft, hiring));
  const byPassword = () => void hire(() => hireWithPassword(draft, hiring));
  // The back end decides: `smsParams` exists only where a code can replace the password.
  const hasCode = draft.backEnd.smsParams !== undefined;
  // Customers without an account have no account password.
  const isCodeOnly = hasCode && KovUser.isNaoCorrentista();
  const row = (text: string, icon: string, onPress: () => void) => (
    <NavigationLine key={text} label={text} prefixIconProps={{ name: icon }} onPress={onPress} />
  );

  // The footer waits for the summary, so nothing can be signed before its figures are on the
  // screen.
  return (
    <CreditPage
      {...page}
      heading="Confira e contrate"
      footer={
        query.data && (
          <>
            <Button label={actionOf(movement)} onPress={isCodeOnly ? byCode : byPassword} />
            {hasCode && !isCodeOnly && <Button label="Confirmar por SMS" kind="transparent" onPress={byCode} />}
            {draft.isResumed && (
              <Button
                label="Simular de novo"
                kind="transparent"
                onPress={() => simulateAgain(draft, asked ?? 0, props.navigation)}
              />
            )}
          </>
        )
      }
    >
      <Loaded shape="amount" query={query} alert={{ leave: props.navigation.goBack }}>
        {({ summary, texts, lacksTexts }) => (
          <>
            <AmountHead {...headOf(movement)} />
            <Details details={[...mainFigures(summary), ...conditionsOf(draft, summary)]} />
            {lacksTexts && <NotLoaded what="os textos deste crédito" />}
            <CardRows>
              {row('Detalhes e custos', 'percent-box', () => void showDetails(draft, show))}
              {texts.map((text) => row(text.title, 'file-document', () => read(text)))}
              {insurance &&
                row('Sobre o seguro', 'file-document', () => show('CentralCreditAccountHolderAboutInsurance', { insurance }))}
              {!clauses && row('Cláusulas gerais', 'arq-pdf', () => void readClauses())}
              {row('Telefones de atendimento', 'ui-phone', () => show('CentralCreditPhones'))}
            </CardRows>
          </>
        )}
      </Loaded>
    </CreditPage>
  );
}
