/*
 * Loads the statement of one quota and lists its entries in sections by year. `listIn` tells
 * `Loaded` which list to look at, so that a statement without entries can show the empty state.
 * The list may be absent from the answer, hence the default of an empty one.
 */
import { DateUtil, withSlashes } from '@/core/date';
import { useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { RecordRow } from '@/journeys/lists/RecordRow';
import { SectionCards } from '@/journeys/lists/SectionCards';
import { sectionsOf } from '@/journeys/lists/sections';
import { Loaded } from '@/journeys/pages/Loaded';
import type { ConsortiumProps } from '../navigation';
import { listStatement } from '../operations';
import type { QuotaKey, StatementEntry } from '../records';

/**
 * Serves as both key and title, so entries of one year share a heading such as "2024".
 */
const yearOf = ({ data }: StatementEntry) => DateUtil.format(data, 'YYYY');

/** The customer's payments for a quota. */
export default function ConsortiumStatement({ route }: ConsortiumProps<QuotaKey>) {
  const { codigoGrupo, codigoCota } = route.params.customParam;
  // Only the two parts of the key go on, which keeps a `prefix` or other parameter out of the
  // request.
  const query = useAnswer(listStatement, { codigoGrupo, codigoCota });
  return (
    <ListScreen header="Extrato da cota">
      <Loaded
        query={query}
        listIn={({ listaLancamento }) => listaLancamento}
        empty={{
          iconName: 'ui-calendar',
          title: 'Nenhum pagamento ainda',
          text: 'Suas parcelas e seus lances pagos aparecem aqui.',
        }}
      >
        {({ listaLancamento = [] }) => (
          <SectionCards
            sections={sectionsOf(listaLancamento, { keyOf: yearOf, titleOf: yearOf })}
            keyExtractor={({ numeroLancamento }) => String(numeroLancamento)}
            renderRow={({ texto, data, valor }) => (
              <RecordRow title={texto} amount={inReais(valor)} lines={[[withSlashes(data)]]} />
            )}
          />
        )}
      </Loaded>
    </ListScreen>
  );
}
