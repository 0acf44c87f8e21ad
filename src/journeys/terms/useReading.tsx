import { useEffect, useRef, useState } from 'react';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '../pages/CardRows';

export interface DocumentToRead {
  /** Another version of a document has another id, and must be read anew. */
  id: string;
  name: string;
  /** Shows it, mostly by `showDocument`. It counts as read only when this gives true. */
  open(): boolean | Promise<boolean>;
  /** It is shown as soon as it has come. */
  opensAtOnce?: boolean;
}

/** The rows of the documents that are to be signed, and how many of them haven't been opened yet. */
export function useReading(documents: DocumentToRead[]) {
  const [opened, setOpened] = useState<string[]>([]);

  async function read({ id, open }: DocumentToRead) {
    if (await open()) setOpened((before) => [...before, id]);
  }

  const first = documents.find(({ opensAtOnce }) => opensAtOnce)?.id;
  const latest = useRef({ documents, read });
  latest.current = { documents, read };
  useEffect(() => {
    const { documents, read } = latest.current;
    const document = documents.find(({ id }) => id === first);
    if (document) void read(document);
  }, [first]);

  const rows = (
    <CardRows title="Documentos para ler">
      {documents.map((document) => (
        <NavigationLine
          key={document.id}
          chevron
          label={document.name}
          description={opened.includes(document.id) ? 'Lido' : 'Toque para ler'}
          prefixIconProps={{ name: opened.includes(document.id) ? 'file-check' : 'file-document' }}
          onPress={() => void read(document)}
        />
      ))}
    </CardRows>
  );
  return { rows, unread: documents.filter(({ id }) => !opened.includes(id)).length };
}
