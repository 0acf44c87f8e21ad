/*
 * Shows the package that is due to replace the current one, with its facts and what it will
 * include. It uses the same `loadHome` query as the home screen, but reads the scheduled fields
 * and `includedLater`.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { actionsOn } from './actions';
import { scheduledFacts } from './fees';
import { Included } from './Included';
import { ownKind } from './kinds';
import { PackagePage } from './PackagePage';
import { loadHome } from './queries';

export default function PackageScheduledScreen({ navigation }: ScreenProps) {
  const query = useAnswer(loadHome);
  const kind = ownKind();
  return (
    <PackagePage header={kind.scheduled}>
      <Loaded query={query}>
        {(home) => {
          // The last argument marks the actions as being for the scheduled package. Cancelling
          // then starts the flow directly, without the message about a cancellation that is
          // already scheduled.
          const actions = actionsOn(home, navigation, true);
          // If the scheduled package is the free one, there is no debit day to change, but the
          // schedule itself can still be cancelled.
          return (
            <>
              <Details title={home.packages.nomePackageAgendado} details={scheduledFacts(home.packages)} />
              <Included groups={home.includedLater} />
              <CardRows>
                {home.packages.codigoPackageAgendado !== kind.free && (
                  <NavigationLine label="Mudar o dia do débito" onPress={actions.changeDay} />
                )}
                <NavigationLine label="Cancelar agendamento" onPress={actions.cancel} />
              </CardRows>
            </>
          );
        }}
      </Loaded>
    </PackagePage>
  );
}
