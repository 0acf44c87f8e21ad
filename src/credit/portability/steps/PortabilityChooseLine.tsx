/*
 * Offers the credit lines that can take over a loan from the chosen bank. The pick is stored as a
 * whole line, since later steps read its listaConvenio and codigoLinhaCredito from the draft.
 */
import { useAnswer } from '@/core/query';
import { Illustration } from '@/design-system/components/icon/Illustration';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import type { FlowProps } from '@/journeys/flow/flow';
import { LoadedRows } from '@/journeys/lists/LoadedRows';
import { CreditPage } from '../../shared/CreditPage';
import { usePorting } from '../flow';
import { listPortableLines } from '../operations';

export default function PortabilityChooseLine(props: FlowProps) {
  const { draft, next, page } = usePorting(props);
  // The draft may have no bank yet, and the fallback object keeps the destructuring from throwing
  // then.
  const { codigoInstituicao = '' } = draft.bank ?? {};
  // An answer without listaLinha becomes an empty list, so the rows show the message about no
  // available line instead of failing on undefined.
  const query = useAnswer(listPortableLines, { codigoInstituicao }, { select: ({ listaLinha = [] }) => listaLinha });
  return (
    <CreditPage {...page} title="Qual é o tipo do empréstimo?" text={draft.bank?.nomeInstituicao}>
      <LoadedRows
        query={query}
        isPart
        empty={{
          picture: <Illustration illustration="PortabilityChooseLine_noLine" />,
          title: 'Nenhuma linha disponível',
          text: 'Por enquanto não temos uma oferta para empréstimos deste banco.',
          action: { label: 'Escolher outro banco' },
        }}
      >
        {(line) => (
          <NavigationLine
            key={line.codigoLinhaCredito}
            label={line.nomeLinhaCredito}
            description={line.textoDescricao}
            onPress={() => void next({ line })}
          />
        )}
      </LoadedRows>
    </CreditPage>
  );
}
