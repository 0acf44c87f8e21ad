/*
 * Lists the credit lines that `useModalities` loads, and leads from each to its next screen. The
 * look of a row, its text and icon, is derived from the line by `lookOf`, while the name comes
 * from the loaded data.
 */
import type { ScreenProps } from '@/core/navigation';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { LoadedRows } from '@/journeys/lists/LoadedRows';
import type { CreditLine } from '../lines/line';
import { isRenewable } from '../lines/registry';
import { CreditPage } from '../shared/CreditPage';
import { trackingOf } from '../shared/events';
import { lookOf, NO_LINE, useModalities } from './lines';

export default function CdcModalities({ navigation }: ScreenProps) {
  const query = useModalities();
  // Renewable energy has its own start screen. Both targets receive just the tracking parameters
  // made from the code, not the line itself.
  const open = (line: CreditLine) =>
    navigation.navigate(isRenewable(line) ? 'RenewableEnergyHome' : 'CdcModalitiesLine', trackingOf(line.codigoLinhaCredito));
  return (
    <CreditPage title="O que você quer financiar?">
      <LoadedRows query={query} empty={{ ...NO_LINE }}>
        {(line) => (
          <NavigationLine
            key={line.codigoLinhaCredito}
            label={line.nomeLinhaCredito}
            description={lookOf(line).text}
            prefixIconProps={{ name: lookOf(line).icon }}
            onPress={() => open(line)}
          />
        )}
      </LoadedRows>
    </CreditPage>
  );
}
