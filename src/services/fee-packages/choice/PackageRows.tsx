import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { Message } from '@/journeys/pages/Message';
import { monthly } from '../fees';
import type { OfferedPackage } from '../operations';

interface Props {
  packages: OfferedPackage[];
  /** What is said when there are none. */
  empty: { title: string; text?: string };
  onChoose(pacote: OfferedPackage): void;
}

export const PackageRows = ({ packages, empty, onChoose }: Props) =>
  packages.length === 0 ? (
    <Message iconName="fin-services" {...empty} />
  ) : (
    <CardRows>
      {packages.map((pacote) => (
        <NavigationLine
          key={pacote.codigoPackage}
          chevron
          label={pacote.nomePackage}
          value={monthly(pacote.valorMensal)}
          onPress={() => onChoose(pacote)}
        />
      ))}
    </CardRows>
  );
