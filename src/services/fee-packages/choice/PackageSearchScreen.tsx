import { useState } from 'react';
import { useAnswer } from '@/core/query';
import { NumberField } from '@/design-system/components/field/NumberField';
import { Button } from '@/design-system/components/press/Button';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { allowancesOf } from '../allowances';
import { packageFlow } from '../flow';
import { ownKind } from '../kinds';
import type { Allowance } from '../operations';
import { PackagePage } from '../PackagePage';
import { plainly } from '../queries';

const search = plainly((asked: { listaFranquias: Allowance[] }) => ownKind().bank.search(asked));
const listAllGroups = plainly(() => ownKind().bank.listAllGroups());

/** Finds packages by what the customer needs each month. */
export default function PackageSearchScreen(props: FlowProps) {
  const { draft, show } = useFlow(packageFlow, props);
  const query = useAnswer(listAllGroups);
  const allowances = allowancesOf(query.data ?? [], draft.packages.codigoPackageAtual);
  const [wanted, setWanted] = useState<Record<number, number>>({});
  const listaFranquias = allowances
    .map((each) => ({ ...each, quantidadeLimiteGrupo: wanted[each.codigoGrupo] ?? 0 }))
    .filter(({ quantidadeLimiteGrupo }) => quantidadeLimiteGrupo > 0);

  async function find() {
    const listaPacotes = await run(() => search({ listaFranquias }));
    if (listaPacotes) show('PackageSearchResultScreen', { listaPacotes });
  }

  return (
    <PackagePage
      title="O que você usa por mês?"
      text="Deixe em branco o que não usa."
      footer={<Button label="Buscar pacotes" disabled={listaFranquias.length === 0} onPress={() => void find()} />}
    >
      <Loaded query={query} empty={{ title: 'Nenhum serviço para buscar agora', action: { label: 'Ver as sugestões' } }}>
        {() =>
          allowances.map(({ codigoGrupo, nomeGrupo }) => (
            <NumberField
              key={codigoGrupo}
              label={nomeGrupo}
              maxValue={999}
              value={wanted[codigoGrupo]}
              onChange={({ value }) => setWanted((former) => ({ ...former, [codigoGrupo]: value }))}
            />
          ))
        }
      </Loaded>
    </PackagePage>
  );
}
