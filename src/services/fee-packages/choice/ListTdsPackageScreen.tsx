import { useAnswer } from '@/core/query';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { talkToUs } from '@/journeys/pages/talkToUs';
import { packageFlow } from '../flow';
import { ownKind } from '../kinds';
import { PackagePage } from '../PackagePage';
import { plainly } from '../queries';
import { PackageRows } from './PackageRows';

const listAllOffers = plainly(() => ownKind().bank.listAllOffers());

/** All packages that this branch offers for the account. */
export default function ListTdsPackageScreen(props: FlowProps) {
  const { draft, next } = useFlow(packageFlow, props);
  const query = useAnswer(listAllOffers);
  return (
    <PackagePage>
      <Loaded query={query}>
        {(packages) => (
          <PackageRows
            packages={packages}
            current={draft.packages.codigoPackageAtual}
            empty={{ title: 'Nenhuma opção para a sua conta agora', action: talkToUs }}
            onChoose={(pacote) => void next({ pacote })}
          />
        )}
      </Loaded>
    </PackagePage>
  );
}
