import { useEffect, useState } from 'react';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/CardRows';
import { alertError } from '@/journeys/run';
import { countDisplay } from './highlight';

/** Points out that the payment can be paid back in instalments. */
export function InstalmentHighlight({ onPress }: { onPress(): void }) {
  const [explains, setExplains] = useState(false);
  useEffect(() => void countDisplay().then(setExplains, alertError), []);
  return (
    <CardRows>
      <NavigationLine
        chevron
        label="Parcelar este Pix"
        description={explains ? 'Quem recebe ganha o valor na hora, e você paga em parcelas.' : undefined}
        prefixIconProps={{ name: 'banking-spendings' }}
        onPress={onPress}
      />
    </CardRows>
  );
}
