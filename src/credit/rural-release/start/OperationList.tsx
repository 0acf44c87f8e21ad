import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { useRuralQuery } from '../../rural/queries';
import { formatNumberToCurrency as money } from '../../shared/format';
import { NothingToRelease } from '../NothingToRelease';
import { listarOperacoesCreditoPassiveisLiberacaoCliente } from '../operations';
import { ReleasePage } from '../ReleasePage';
import { definirRedirecionamentoPaginaSolicitacaoLiberacao, type Opening } from './route';

interface Props {
  /** `codigoTipoParticularidade` of those to show. */
  kind?: number;
  onOpen(opening: Opening): void;
}

/** The operations whose credit can be released. */
export function OperationList({ kind, onOpen }: Props) {
  const query = useRuralQuery(['releasable', kind], () =>
    listarOperacoesCreditoPassiveisLiberacaoCliente({ codigoTipoParticularidade: kind }),
  );

  async function choose(numeroUnicoOperacao: number) {
    const opening = await run(() => definirRedirecionamentoPaginaSolicitacaoLiberacao(numeroUnicoOperacao));
    if (opening) onOpen(opening);
  }

  return (
    <ReleasePage title="Qual crédito você quer liberar?">
      <Loaded query={query}>
        {({ operacoesPassiveisLiberacao: operations = [] }) =>
          operations.length === 0 ? (
            <NothingToRelease />
          ) : (
            <CardRows>
              {operations.map((operation) => (
                <NavigationLine
                  key={operation.numeroUnicoOperacao}
                  chevron
                  prefixIconProps={{ name: 'agro' }}
                  label={operation.textoDescricaoOperacao}
                  description={`Operação ${operation.numeroUnicoOperacao}\nDisponível: ${money(operation.valorDisponivelLiberacao)}`}
                  onPress={() => void choose(operation.numeroUnicoOperacao)}
                />
              ))}
            </CardRows>
          )
        }
      </Loaded>
    </ReleasePage>
  );
}
