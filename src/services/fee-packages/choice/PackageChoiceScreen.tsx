import { useAnswer } from '@/core/query';
import { KovUser } from '@/core/user';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { packageFlow } from '../flow';
import { ownKind } from '../kinds';
import { PackagePage } from '../PackagePage';
import { plainly } from '../queries';
import { PackageRows } from './PackageRows';

const listOffers = plainly(() => ownKind().bank.listOffers());

export default function PackageChoiceScreen(props: FlowProps) {
  const { draft, next, show } = useFlow(packageFlow, props);
  const kind = ownKind();
  const query = useAnswer(listOffers);
  // Companies don't see the package that they have already chosen.
  const isOffered = (code: number) => !KovUser.isPJ() || code !== draft.packages.codigoPackageAgendado;
  return (
    <PackagePage title="Vamos escolher uma opção?" text={kind.offer}>
      <Loaded query={query}>
        {(offers) => (
          <PackageRows
            packages={offers.filter(({ codigoPackage }) => isOffered(codigoPackage))}
            current={draft.packages.codigoPackageAtual}
            empty={{ title: 'Nenhuma sugestão para você agora' }}
            onChoose={(pacote) => void next({ pacote })}
          />
        )}
      </Loaded>
      <CardRows title="Outras opções">
        <NavigationLine label={kind.all} onPress={() => show('ListTdsPackageScreen')} />
        {!KovUser.isPJ() && <NavigationLine label="Buscar pelo que você usa" onPress={() => show('PackageSearchScreen')} />}
      </CardRows>
    </PackagePage>
  );
}
