/*
 * Lists the terms that the full simulation returns for the draft and lets the customer take one.
 * The answer is sorted by number of instalments and shown as one row per term. Pressing a row
 * writes that term into the draft, which the term step reads too, and then leaves the screen.
 */
import { useAnswer } from '@/core/query';
import { countOf, inReais } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import type { FlowProps } from '@/journeys/flow/flow';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { SectionCards } from '@/journeys/lists/SectionCards';
import { Loaded } from '@/journeys/pages/Loaded';
import { type Deadline, monthly } from '../../shared/figures';
import { useJourney } from '../useJourney';
import { simulateAllTerms } from './simulation';

/**
 * Sorts a copy, because sort works in place and the list belongs to the query's answer. Terms of
 * 24, 6 and 12 instalments come out as 6, 12, 24.
 */
const shortestFirst = (terms: Deadline[]) => [...terms].sort((one, other) => one.quantidadeParcela - other.quantidadeParcela);

/** All terms of the line. The chosen one is passed back to the term step. */
export default function AllTerms(props: FlowProps) {
  const { draft, change } = useJourney(props);
  const query = useAnswer(simulateAllTerms, draft);

  function choose(deadline: Deadline) {
    // Sets the term alone. The simulation's token, the amount and the insurance plans are added by
    // withTerm when the term step is submitted.
    change({ deadline });
    props.navigation.goBack();
  }
  return (
    <ListScreen header="Todos os prazos">
      <Loaded query={query}>
        {({ listaPrazo = [] }) => (
          <SectionCards
            empty={{ title: 'Não há prazos para este valor' }}
            sections={[{ key: 'terms', data: shortestFirst(listaPrazo) }]}
            keyExtractor={(term) => String(term.quantidadeParcela)}
            renderRow={(term) => (
              <NavigationLine
                label={`${countOf(term.quantidadeParcela, 'parcela')} de`}
                description={monthly(term.percentualJuroMensal)}
                value={inReais(term.valorParcela)}
                onPress={() => choose(term)}
              />
            )}
          />
        )}
      </Loaded>
    </ListScreen>
  );
}
