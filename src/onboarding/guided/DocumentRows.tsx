import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';

interface Props<T> {
  documents: T[];
  nameOf(document: T): string;
  onPress(document: T): unknown;
}

export const DocumentRows = <T,>({ documents, nameOf, onPress }: Props<T>) => (
  <CardRows>
    {documents.map((document, place) => (
      <NavigationLine
        // biome-ignore lint/suspicious/noArrayIndexKey: documents can have the same name, and their order never changes
        key={place}
        label={nameOf(document)}
        prefixIconProps={{ name: 'arq-pdf' }}
        onPress={() => void onPress(document)}
      />
    ))}
  </CardRows>
);
