import type { Navigation } from '@/core/navigation';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import type { CreditLine } from '../lines/line';
import { isRenewable } from '../lines/registry';
import { CreditPage } from '../shared/CreditPage';
import { trackingOf } from '../shared/events';
import { lookOf, NO_LINE, useModalities } from './lines';

export default function CdcModalities({ navigation }: { navigation: Navigation }) {
  const query = useModalities();
  const open = (line: CreditLine) =>
    navigation.navigate(isRenewable(line) ? 'RenewableEnergyHome' : 'CdcModalitiesLine', trackingOf(line.codigoLinhaCredito));
  return (
    <CreditPage title="O que você quer financiar?">
      <Loaded query={query}>
        {(lines) =>
          lines.length === 0 ? (
            <Message {...NO_LINE} />
          ) : (
            <CardRows>
              {lines.map((line) => (
                <NavigationLine
                  key={line.codigoLinhaCredito}
                  chevron
                  label={line.nomeLinhaCredito}
                  description={lookOf(line).text}
                  prefixIconProps={{ name: lookOf(line).icon }}
                  onPress={() => open(line)}
                />
              ))}
            </CardRows>
          )
        }
      </Loaded>
    </CreditPage>
  );
}
