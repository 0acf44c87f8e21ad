/*
 * Shows the full costs of a loan that is about to be signed, with links to its texts.
 * `loadDetails` joins the summary, which the confirmation page also uses, with additional texts
 * from the draft's back end. The summary is essential and the texts are not: without them the
 * figures still appear, with a notice. Tapping a text opens the reader that `readerOf` chooses for
 * it.
 */
import { withSlashes } from '@/core/date';
import { answerAtHand, optional, useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import type { FlowProps } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { NotLoaded } from '@/journeys/pages/NotLoaded';
import { CreditPage } from '../../shared/CreditPage';
import { describeDeadline, financedFigures, rateFigures } from '../../shared/figures';
import { dateTimeStamp } from '../../shared/format';
import { lineTexts } from '../../texts/lineTexts';
import { ofProposal } from '../back-end/once';
import type { Summary } from '../back-end/port';
import { useJourney } from '../useJourney';
import { loadSummary, readerOf } from './summary';

/**
 * Each `fact` gives a list, which is spread, so a row can be absent without leaving a gap.
 */
const paymentOf = (summary: Summary) => [
  ...fact('Parcelas', describeDeadline(summary)),
  ...fact('Primeiro vencimento', withSlashes(summary.dataVencimentoPrimeiroParcela)),
  ...fact('Último vencimento', withSlashes(summary.dataVencimentoUltimoParcela)),
  ...fact('Total a pagar', inReais(summary.valorTotalSomatorioParcela)),
];

const loadDetails = ofProposal(async (draft) => {
  // Both load at the same time. `optional` keeps missing texts from failing the page, while a
  // failed summary does fail it, as there would be no figures to show.
  const [{ summary }, more] = await Promise.all([answerAtHand(loadSummary, draft), optional(draft.backEnd.moreTexts(draft))]);
  // The cashback rules are left out of this page's links by their subject, not by their title.
  const texts = lineTexts(more).filter(({ subject }) => subject !== 'RegulamentoCashback');
  // The stamp is taken when the figures load and kept with them, so drawing the page again doesn't
  // make old figures look newer. `lacksTexts` is separate from `texts` because an empty list can
  // also mean that the bank has no more texts.
  return { summary, texts, lacksTexts: !more, stamp: dateTimeStamp() };
});

/** The costs of the loan in detail. */
export default function ConfirmationDetails(props: FlowProps<{ cpf?: string }>) {
  const { draft, page, show } = useJourney(props);
  // Optional: it is only shown as the receiver of the cashback and plays no part in loading.
  const { cpf } = props.route.params;
  const { insurance } = draft;
  const query = useAnswer(loadDetails, draft);

  return (
    <CreditPage {...page} heading="Detalhes e custos">
      <Loaded query={query} alert={{ leave: props.navigation.goBack }}>
        {({ summary, texts, lacksTexts, stamp }) => (
          <>
            <Details title="O que é financiado" details={financedFigures(summary)} />
            <Details title="O que você paga" details={paymentOf(summary)} />
            <Details title="Taxas" details={rateFigures(summary)} />
            <Details title="Cashback" details={fact('CPF de quem recebe', cpf)} />
            <Note>{`O custo efetivo total (CET) soma juros, IOF e seguro: use-o para comparar propostas. Valores de ${stamp}.`}</Note>
            {lacksTexts && <NotLoaded what="os textos deste crédito" />}
            <CardRows>
              {texts.map((text) => (
                <NavigationLine key={text.subject} label={text.title} onPress={() => show(...readerOf(text))} />
              ))}
              {insurance && (
                <NavigationLine
                  label="Sobre o seguro"
                  onPress={() => show('CentralCreditAccountHolderAboutInsurance', { insurance })}
                />
              )}
            </CardRows>
          </>
        )}
      </Loaded>
    </CreditPage>
  );
}
