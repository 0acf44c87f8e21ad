import { useAnswer } from '@/core/query';
import { KovUser } from '@/core/user';
import { Button } from '@/design-system/components/press/Button';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { includedIn } from '../allowances';
import { currentFacts, currentName, scheduledFacts } from '../fees';
import { packageFlow } from '../flow';
import { ownKind } from '../kinds';
import { PackagePage } from '../PackagePage';
import { plainly } from '../queries';
import { TermsFooter } from '../terms/TermsFooter';

/** Shows what remains free for the customer after cancelling. */
export default function CancelPackageScreen(props: FlowProps) {
  const { draft, next } = useFlow(packageFlow, props);
  const { packages, isScheduled } = draft;
  return (
    <PackagePage
      header="Confirmação"
      footer={
        <>
          <TermsFooter navigation={props.navigation} />
          <Button label="CONFIRMAR" onPress={() => void next()} />
        </>
      }
    >
      {isScheduled ? (
        <>
          <Details title={`Sai: ${packages.nomePackageAgendado}`} details={scheduledFacts(packages)} />
          <Details title={`Fica: ${currentName(packages)}`} details={currentFacts(packages)} />
        </>
      ) : (
        <FreePackage />
      )}
    </PackagePage>
  );
}

const loadFree = plainly(async () => {
  const { bank, free } = ownKind();
  await bank.queryCancellation({ codigoPackage: 0, diaDebito: 5 });
  return bank.listGroups({ codigoPackageServico: free });
});

/** For companies, it also lists services that won't be free at all. */
function FreePackage() {
  const query = useAnswer(loadFree);
  return (
    <Loaded query={query}>
      {(groups) => <Details title="O que você terá de graça por mês" details={includedIn(groups, KovUser.isPJ())} />}
    </Loaded>
  );
}
