import { useEffect, useRef, useState } from 'react';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '../pages/CardRows';

export interface DocumentToRead {
  /** Must change with every version of the document, so that customers read the new one. */
  id: string;
  name: string;
  /** Opens the document, usually with `showDocument`. It only counts as read if the result is true. */
  open(): boolean | Promise<boolean>;
  /** Opens the document automatically when it has been loaded. */
  opensAtOnce?: boolean;
}

/** Returns the rows of documents to sign, and the number of documents that haven't been opened yet. */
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
