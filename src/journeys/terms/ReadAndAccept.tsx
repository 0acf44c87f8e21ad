import { type ReactNode, useState } from 'react';
import { countOf } from '@/core/text';
import { CheckboxGroup } from '@/design-system/components/choice/CheckboxGroup';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Caption } from '@/design-system/components/text/Caption';
import { Loaded } from '../pages/Loaded';
import { type DocumentToRead, useReading } from './useReading';

export type { DocumentToRead };

interface Props<T> {
  header: ReactNode;
  /** The result of `useAnswer`. It has to load everything that is needed before signing. */
  query: { data: T | undefined; error: Error | null; refetch(): unknown };
  documentsOf(data: T): DocumentToRead[];
  /** The text next to the checkbox. */
  agreement?: string;
  signLabel?: string;
  /** Should continue with `sign` or `order`. */
  onSign(data: T): void;
  /** Above the documents, for example what is being signed. */
  children?(data: T): ReactNode;
}

const AGREED = 'agreed';

/** The screen before a signature. The checkbox is locked until every document has been loaded and opened. */
export function ReadAndAccept<T>({ header, query, documentsOf, onSign, children, ...texts }: Props<T>) {
  const { agreement = 'Li os documentos e concordo com eles', signLabel = 'Assinar' } = texts;
  const [agreedTo, setAgreedTo] = useState<string>();

  const { data } = query;
  const documents = data === undefined ? [] : documentsOf(data);
  const { rows, unread } = useReading(documents);
  const isLocked = documents.length === 0 || unread > 0;
  // If the documents change, the customer has to agree again.
  const subject = JSON.stringify(documents.map(({ id }) => id));
  const isAgreed = !isLocked && agreedTo === subject;

  return (
    <ScreenContainer
      header={header}
      footer={
        data !== undefined && (
          <>
            {/* Next to the button, because on small phones the documents may be out of sight. */}
            {isLocked && <Caption style={{ textAlign: 'center' }}>{whyLocked(unread)}</Caption>}
            <Button label={signLabel} disabled={!isAgreed} onPress={() => onSign(data)} />
          </>
        )
      }
    >
      <Loaded<unknown> query={query}>
        {(loaded) => (
          <>
            {children?.(loaded as T)}
            {rows}
            <CheckboxGroup
              options={[{ id: AGREED, label: agreement }]}
              disabled={isLocked}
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
  return `Falta abrir ${countOf(unread, 'documento')} para continuar.`;
}
