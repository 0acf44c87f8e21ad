import type { Navigation } from '@/core/navigation';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';

interface Props {
  navigation: Navigation;
  label: string;
  term?: string[];
}

/** Opens the contract that the bank has returned. */
export const TermLine = ({ navigation, label, term = [] }: Props) =>
  term.length > 0 && (
    <CardRows>
      <NavigationLine
        label={label}
        prefixIconProps={{ name: 'file-check-2' }}
        onPress={() => navigation.navigate('TermoAdesaoScreen', { comprovante: term })}
      />
    </CardRows>
  );
