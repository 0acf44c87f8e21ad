import { Button } from '@/design-system/components/press/Button';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { packageFlow } from '../flow';
import type { OfferedPackage } from '../operations';
import { PackagePage } from '../PackagePage';
import { PackageRows } from './PackageRows';

interface Props extends FlowProps {
  route: FlowProps['route'] & { params: { listaPacotes: OfferedPackage[] } };
}

export default function PackageSearchResultScreen(props: Props) {
  const { draft, next, show } = useFlow(packageFlow, props);
  return (
    <PackagePage
      title="Pacotes para você"
      footer={<Button label="CANCELAR PESQUISA" onPress={() => show('ListTdsPackageScreen')} />}
    >
      <PackageRows
        packages={props.route.params.listaPacotes}
        current={draft.packages.codigoPackageAtual}
        empty={{ title: 'Nenhum pacote inclui tudo isso', text: 'Busque com números menores, ou veja todos os pacotes.' }}
        onChoose={(pacote) => void next({ pacote })}
      />
    </PackagePage>
  );
}
