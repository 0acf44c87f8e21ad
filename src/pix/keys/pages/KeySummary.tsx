/*
 * Presents a key as a card of rows, optionally below a head that describes its state. KeySummary
 * takes the head's texts and icon for itself and passes the remaining props to KeyCard, which can
 * also be used alone. The card derives its key and account rows from the record, while the
 * institution and the deadline come from the caller.
 */
import type { ReactNode } from 'react';
import type { NewsKind } from '@/design-system/components/icon/NewsMark';
import { CardRows } from '@/journeys/pages/CardRows';
import { ResultHead } from '@/journeys/pages/ResultScreen';
import { mountAccountAndAgencyAccessibilityLabel, mountAccountAndAgencyLabel, setAccountData } from '../accounts';
import { getKeyAccessibilityText, kindOf, showKeyInRow, textOf } from '../kinds';
import type { KeyRecord } from '../operations';
import { clientCopyKey } from '../passOn';
import { KeyRow } from './KeyRow';

/** Texts and icon that describe a key's state. */
export interface Summary {
  /**
   * Only for the head; the icon in the card's key row comes from the kind of the record.
   */
  iconName: string;
  /**
   * The head falls back to 'notice' if this is undefined.
   */
  news?: NewsKind;
  title: string;
  text: string;
  /** The other institution in a claim. */
  institution?: string;
  /**
   * Shown unchanged as a row's label, so it has to be finished text and not a raw timestamp.
   */
  deadline?: string;
}

interface CardProps extends Pick<Summary, 'institution' | 'deadline'> {
  record: KeyRecord;
  canCopy?: boolean;
  /**
   * Without this handler the account row has no edit icon and can't be pressed.
   */
  onChangeAccount?(): void;
  /** Additional rows. */
  children?: ReactNode;
}

/** A key with its state, its account and the other institution. */
export const KeySummary = ({ iconName, news = 'notice', title, text, ...card }: Summary & CardProps) => (
  <>
    <ResultHead isSoft kind={news} iconName={iconName} title={title} text={text} />
    <KeyCard {...card} />
  </>
);

export function KeyCard({ record, canCopy, institution, deadline, onChangeAccount, children }: CardProps) {
  const kind = kindOf(record);
  const account = setAccountData(record);
  // An undefined or empty deadline or institution gives no row. Copying uses `textOf(record)` and
  // not the row's label, because the label may be a display name that stands in for the key.
  // Additional rows from `children` come last, after the account.
  return (
    <CardRows>
      <KeyRow
        iconName={kind.iconName}
        label={showKeyInRow(record)}
        description={kind.label}
        spoken={getKeyAccessibilityText(record)}
        action={
          canCopy
            ? { iconName: 'ui-copy', hint: 'Clique para copiar a chave.', onPress: () => clientCopyKey(textOf(record)) }
            : undefined
        }
      />
      {deadline ? <KeyRow iconName="ui-clock" label={deadline} /> : null}
      {institution ? <KeyRow iconName="bank-2" label={institution} description="Outra instituição" /> : null}
      <KeyRow
        iconName={account.accountIcon}
        label={account.accountName}
        description={mountAccountAndAgencyLabel(account)}
        spoken={mountAccountAndAgencyAccessibilityLabel(account)}
        action={onChangeAccount && { iconName: 'ui-edit', hint: 'Alterar a conta.', onPress: onChangeAccount }}
      />
      {children}
    </CardRows>
  );
}
