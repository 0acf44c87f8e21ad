/*
 * Lists a company's cheques in custody, split into rejected and accepted ones. One query feeds
 * both sections, and pulling to refresh repeats that same query. Pressing a row opens CheckImages
 * and hands over the whole cheque, so that screen needs no list request of its own.
 */
import { withSlashes } from '@/core/date';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { SectionCards } from '@/journeys/lists/SectionCards';
import { Loaded } from '@/journeys/pages/Loaded';
import { type Check, isRejected, listChecks } from './operations';

/**
 * The two filters are opposites, so each cheque lands in exactly one section, with the rejected
 * ones first. A section may be empty: three cheques with one rejected give one row and two rows,
 * while three accepted ones leave the first section without rows.
 */
const sectionsOf = (checks: Check[]) => [
  { key: 'rejected', title: 'Rejeitados', data: checks.filter(isRejected) },
  { key: 'kept', title: 'Em custódia', data: checks.filter((check) => !isRejected(check)) },
];

/** The cheques that the customer has deposited for later payment. */
export default function CustodyChecks({ navigation }: ScreenProps) {
  // The whole query is kept, not just its data, because Loaded needs its state and the list needs
  // its refetch.
  const query = useAnswer(listChecks);
  return (
    <ListScreen header={<NavbarHeader title="Cheques em custódia" />}>
      <Loaded
        query={query}
        empty={{ iconName: 'file-dollar', title: 'Nenhum cheque', text: 'Os cheques que você entregar ao banco aparecem aqui.' }}
      >
        {(checks) => (
          <SectionCards
            empty="never"
            sections={sectionsOf(checks)}
            keyExtractor={({ numeroProtocolo }) => String(numeroProtocolo)}
            onRefresh={query.refetch}
            renderRow={(check) => (
              <NavigationLine
                chevron
                label={check.nomeEmitente}
                description={`Para ${withSlashes(check.dataApresentacao)}`}
                value={inReais(check.valorCheque)}
                onPress={() => navigation.navigate('CheckImages', { check })}
              />
            )}
          />
        )}
      </Loaded>
    </ListScreen>
  );
}
