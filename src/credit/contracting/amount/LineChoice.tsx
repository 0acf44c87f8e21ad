/*
 * Lets the customer pick one of the candidates that the amount step stored in the draft. The route
 * name decides the layout: a single list for advances, or the cheapest offer set apart from the
 * others. Both layouts build their rows with the same helper.
 */
import { writeMoney } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import type { FlowProps } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details } from '@/journeys/pages/Details';
import { type CreditLine, isSameLine } from '../../lines/line';
import { CreditPage } from '../../shared/CreditPage';
import { withLine } from '../draft';
import { useJourney } from '../useJourney';
import { describeAnticipation, describeOffer, sourceAmong, splitOffers } from './offers';

/** The lines that can lend this amount: cheapest first for loans, equal for advances on future income. */
export default function LineChoice(props: FlowProps) {
  const { draft, next, page } = useJourney(props);
  const { candidates = [] } = draft;

  // Keys are positions among all candidates, because payroll lines can share a code. Pressing the
  // line already in the draft passes an empty change instead of applying `withLine` again.
  const section = (title: string | undefined, lines: CreditLine[], describe: (line: CreditLine) => string) => (
    <CardRows title={title}>
      {lines.map((line) => (
        <NavigationLine
          key={candidates.indexOf(line)}
          label={line.nomeLinhaCredito}
          description={`${describe(line).trimEnd()}\n${sourceAmong(candidates, line)}`.trimEnd()}
          prefixIconProps={{ name: 'money-note' }}
          onPress={() => void next(isSameLine(line, draft.line) ? {} : withLine(line))}
        />
      ))}
    </CardRows>
  );

  // A tie keeps the earlier line: with lowest rates of 1.9, 1.5 and 1.5, the second is the best
  // offer.
  const { bestOffer, others } = splitOffers(candidates);
  return (
    <CreditPage {...page} progress={40} title="Escolha o seu crédito">
      <Details details={[{ label: 'Valor solicitado', value: writeMoney(draft.amount) }]} />
      {props.route.name === 'CentralCreditAccountHolderLineChoice' ? (
        section(undefined, candidates, describeAnticipation)
      ) : (
        <>
          {section('MELHOR OPÇÃO', [bestOffer], describeOffer)}
          {section('OUTRAS OPÇÕES', others, describeOffer)}
        </>
      )}
    </CreditPage>
  );
}
