/*
 * Shows bank accounts as one card for each bank, with a line for each account. `balanceText` also
 * serves the statement screen, so that both word a balance alike.
 */
import { Platform } from 'react-native';
import { writeMoney } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { type BankAccount, byBank } from './account';
import { accountText, getFormatedBalanceDate } from './texts';

/**
 * Both placeholder states are handled first, so `writeMoney` only gets cents. A balance of 0 is
 * written as money, not as "--".
 */
export const balanceText = ({ balance }: BankAccount) =>
  balance === 'loading' ? 'Carregando...' : balance === 'unknown' ? '--' : writeMoney(balance);

interface Props {
  accounts: BankAccount[];
  /**
   * An account for which this returns false is still listed, but without a press handler.
   */
  opens?(account: BankAccount): boolean;
  onPress(account: BankAccount): void;
}

/** Accounts with their balances, grouped by bank. */
export const AccountList = ({ accounts, opens = () => true, onPress }: Props) =>
  byBank(accounts).map((ofBank) => (
    <CardRows key={ofBank[0].bank.brand} title={ofBank[0].bank.name}>
      {ofBank.map((account) => {
        const { text, spoken } = accountText(account);
        // `Number` turns "loading" and "unknown" into NaN, which isn't below 0, so placeholders
        // never look negative.
        return (
          <NavigationLine
            key={text}
            label={text.replaceAll(' ', '\u00a0')}
            value={{ data: balanceText(account), status: Number(account.balance) < 0 ? 'negative' : 'default' }}
            description={account.updated && getFormatedBalanceDate(account.updated)}
            accessible
            // In a browser, voice control works with the visible text, so keep that as the label.
            accessibilityLabel={Platform.OS === 'web' ? undefined : `${spoken}. Saldo: ${balanceText(account)}`}
            onPress={opens(account) ? () => onPress(account) : undefined}
          />
        );
      })}
    </CardRows>
  ));
