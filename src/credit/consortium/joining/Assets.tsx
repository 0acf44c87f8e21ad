/*
 * Fetches the assets on sale for the chosen segment's group type and shows each as a line with its
 * name and value in reais, as step two of joining. The segment and the prefix arrive in the
 * route's customParam. A press passes both on unchanged, with the pressed asset added, so
 * ConsortiumPlans needs no lookup of its own.
 */
import { useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { LoadedRows } from '@/journeys/lists/LoadedRows';
import { buildNavigatorParams, type ConsortiumProps } from '../navigation';
import { listAssets } from '../operations';
import { assetName } from '../quotas/quota';
import type { Segment } from '../records';
import { JoiningPage } from './JoiningPage';

export default function Assets({ navigation, route }: ConsortiumProps<{ segment: Segment; prefix: string }>) {
  const { segment, prefix } = route.params.customParam;
  const { codigoTipoGrupoConsorcio } = segment;
  // A response without listaBem counts as an empty list, so the empty message covers both cases.
  const query = useAnswer(listAssets, { codigoTipoGrupoConsorcio }, { select: ({ listaBem = [] }) => listaBem });
  return (
    <JoiningPage step={2} title="De quanto crédito você precisa?">
      <LoadedRows
        query={query}
        empty={{ iconName: 'ui-search', title: 'Nada por aqui agora', action: { label: 'Escolher outro tipo de bem' } }}
      >
        {(asset) => (
          <NavigationLine
            key={asset.codigoBem}
            label={assetName(asset)}
            value={inReais(asset.valorBem)}
            onPress={() => navigation.navigate('ConsortiumPlans', buildNavigatorParams({ segment, asset, prefix }))}
          />
        )}
      </LoadedRows>
    </JoiningPage>
  );
}
