import type { ComponentProps } from 'react';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { CardRows } from '@/journeys/pages/CardRows';
import type { Message } from '@/journeys/pages/Message';
import { monthly } from '../fees';
import type { OfferedPackage } from '../operations';

interface Props {
  packages: OfferedPackage[];
  /** The code of the current package, which can't be chosen again. */
  current: number;
  /** Shown if the list is empty. */
  empty: ComponentProps<typeof Message>;
  onChoose(pacote: OfferedPackage): void;
}

export const PackageRows = ({ packages, current, empty, onChoose }: Props) => (
  <CardRows empty={{ iconName: 'fin-services', ...empty }}>
    {packages.map((pacote) => {
      const { codigoPackage, nomePackage, valorMensalidadePackage } = pacote;
      const facts = { label: nomePackage, value: monthly(valorMensalidadePackage) };
      return codigoPackage === current ? (
        <SimpleLine key={codigoPackage} {...facts} description="É o que você tem hoje" />
      ) : (
        <NavigationLine key={codigoPackage} {...facts} onPress={() => onChoose(pacote)} />
      );
    })}
  </CardRows>
);
