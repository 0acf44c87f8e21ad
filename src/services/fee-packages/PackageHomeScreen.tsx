/*
 * Shows the account's current package, what it includes and any package that is due to replace it.
 * One `loadHome` query supplies both the page and `actionsOn`, which turns its data into the
 * handlers for joining, changing the day and cancelling. The wording and the code of the free
 * package come from `ownKind`. A scheduled change gets its own row, which opens the screen for the
 * scheduled package.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { KovSimpleItem } from '@/ui-kit/row/KovSimpleItem';
import { actionsOn } from './actions';
import { currentFacts, currentName, scheduledFee, startOf } from './fees';
import { Included } from './Included';
import { ownKind } from './kinds';
import { PackagePage } from './PackagePage';
import { isComing, loadHome } from './queries';

/** The account's current package, and the one that will replace it. */
export default function PackageHomeScreen({ navigation }: ScreenProps) {
  const query = useAnswer(loadHome);
  const kind = ownKind();
  // Undefined until the query has data, so the footer button is missing while loading. With no
  // third argument the actions apply to the current package.
  const actions = query.data && actionsOn(query.data, navigation);
  return (
    <PackagePage footer={actions && <Button label={kind.change} onPress={() => void actions.join()} />}>
      <Loaded query={query}>
        {({ packages, included }) => {
          // The free package offers neither a change of debit day nor a cancellation, so both
          // lines are hidden for it.
          const isFree = packages.codigoPackageAtual === kind.free;
          return (
            <>
              {isComing(packages) && (
                <CardRows>
                  <KovSimpleItem
                    enabledChevron
                    title={kind.scheduled}
                    subtitle={`Começará a valer a partir do dia ${startOf(packages)}`}
                    value={scheduledFee(packages)}
                    onPress={() => navigation.navigate('PackageScheduledScreen')}
                  />
                </CardRows>
              )}
              <Details title={currentName(packages)} details={currentFacts(packages)} />
              <Included groups={included} />
              {!isFree && (
                <CardRows>
                  <NavigationLine label="Mudar o dia do débito" onPress={() => actions?.changeDay()} />
                  <NavigationLine label={kind.cancel} onPress={() => actions?.cancel()} />
                </CardRows>
              )}
              {packages.codigoPackageAgendado === kind.free && isComing(packages) && (
                <Note>{`Você pediu o cancelamento. Até ${startOf(packages)} tudo continua como está.`}</Note>
              )}
            </>
          );
        }}
      </Loaded>
    </PackagePage>
  );
}
