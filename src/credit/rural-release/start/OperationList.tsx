/*
 * Lists the loans with credit to release and finds out where the tapped one should continue. Each
 * row hands its loan number to `choose`, which asks the bank for the state of the release and
 * passes the resulting `Opening` to the parent. Navigation is left to `onOpen`.
 */
import { useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { LoadedRows } from '@/journeys/lists/LoadedRows';
import { run } from '@/journeys/task/run';
import { nothingToRelease } from '../nothing-to-release';
import { listarOperacoesCreditoPassiveisLiberacaoCliente } from '../operations';
import { ReleasePage } from '../ReleasePage';
import { definirRedirecionamentoPaginaSolicitacaoLiberacao, type Opening } from './route';

interface Props {
  /** The `codigoTipoParticularidade` to show. */
  kind?: number;
  onOpen(opening: Opening): void;
}

/** The loans with credit to release. */
export function OperationList({ kind, onOpen }: Props) {
  // A missing list counts as an empty one, so the page shows its empty message.
  const query = useAnswer(
    listarOperacoesCreditoPassiveisLiberacaoCliente,
    { codigoTipoParticularidade: kind },
    { select: ({ operacoesPassiveisLiberacao = [] }) => operacoesPassiveisLiberacao },
  );

  async function choose(numeroUnicoOperacao: number) {
    const opening = await run(() => definirRedirecionamentoPaginaSolicitacaoLiberacao(numeroUnicoOperacao));
    // Without an opening, the customer stays on the list.
    if (opening) onOpen(opening);
  }

  // The title disappears only once an empty list has arrived. While loading, the length is
  // undefined and the title stays.
  return (
    <ReleasePage title={query.data?.length === 0 ? undefined : 'Qual crédito você quer liberar?'}>
      <LoadedRows query={query} empty={nothingToRelease}>
        {(operation) => (
          <NavigationLine
            key={operation.numeroUnicoOperacao}
            prefixIconProps={{ name: 'agro' }}
            label={operation.textoDescricaoOperacao}
            description={`Operação ${operation.numeroUnicoOperacao}\nDisponível: ${inReais(operation.valorDisponivelLiberacao)}`}
            onPress={() => void choose(operation.numeroUnicoOperacao)}
          />
        )}
      </LoadedRows>
    </ReleasePage>
  );
}
