import { type ReactNode, useState } from 'react';
import { CheckboxGroup } from '@/design-system/components/choice/CheckboxGroup';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { CardRows } from '../pages/CardRows';
import { Loaded } from '../pages/Loaded';

export interface DocumentToRead {
  /** Another version of a document has another id, and must be read anew. */
  id: string;
  name: string;
  /** Shows it, mostly by `showDocument`. It counts as read only when this gives true. */
  open(): boolean | Promise<boolean>;
}

interface Props<T> {
  header: ReactNode;
  /** What `useQuery` gives, for all that must be there before anybody signs. */
  query: { data: T | undefined; error: Error | null; refetch(): unknown };
  documentsOf(data: T): DocumentToRead[];
  /** What the customer declares. */
  agreement?: string;
  signLabel?: string;
  /** Goes on to `sign` or `order`. */
  onSign(data: T): void;
  /** Stands above the documents: what is being signed. */
  children?(data: T): ReactNode;
}

const AGREED = 'agreed';

/** The screen before a signature. The agreement is locked until all documents have come and each has been opened. */
export function ReadAndAccept<T>({ header, query, documentsOf, onSign, children, ...texts }: Props<T>) {
  const { agreement = 'Li os documentos e concordo com eles', signLabel = 'Assinar' } = texts;
  const [opened, setOpened] = useState<string[]>([]);
  const [agreedTo, setAgreedTo] = useState<string>();

  const { data } = query;
  const documents = data === undefined ? [] : documentsOf(data);
  const unread = documents.filter(({ id }) => !opened.includes(id)).length;
  const isLocked = documents.length === 0 || unread > 0;
  // An agreement holds for the documents that were there when it was given.
  const subject = JSON.stringify(documents.map(({ id }) => id));
  const isAgreed = !isLocked && agreedTo === subject;

  async function read({ id, open }: DocumentToRead) {
    if (await open()) setOpened((before) => [...before, id]);
  }

  return (
    <ScreenContainer
      header={header}
      footer={data !== undefined && <Button label={signLabel} width="auto" disabled={!isAgreed} onPress={() => onSign(data)} />}
    >
      <Loaded query={query}>
        {(loaded) => (
          <>
            {children?.(loaded)}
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
            <CheckboxGroup
              options={[{ id: AGREED, label: agreement }]}
              disabled={isLocked}
              hint={isLocked ? whyLocked(unread) : undefined}
              checkedIds={new Set(isAgreed ? [AGREED] : [])}
              onCheck={(ids) => setAgreedTo(ids.has(AGREED) ? subject : undefined)}
            />
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}

function whyLocked(unread: number): string {
  if (unread === 0) return 'Os documentos ainda não estão disponíveis. Volte mais tarde para assinar.';
  return unread === 1 ? 'Falta abrir 1 documento para continuar.' : `Falta abrir ${unread} documentos para continuar.`;
}
