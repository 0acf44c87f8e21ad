import { KovAccountType } from '@/core/accounts';
import type { Bank } from './bank';
import type { Customer } from './customers';
import { notify } from './messages';
import { CATEGORIES } from './notices';

/** On the 18th birthday, a youth account becomes a current account like all others, and nobody is responsible for it any more. */
export function endYouth(bank: Bank, customer: Customer): void {
  customer.hadYouthAccount = true;
  const [day, month, year] = (customer.users[0].birthDate ?? '').split('.').map(Number);
  bank.clock.at(new Date(year + 18, month - 1, day), () => {
    customer.guardians = [];
    for (const account of customer.accounts) {
      if (account.type === KovAccountType.BROTAL) account.type = KovAccountType.PADRAO;
    }
    notify(bank, customer, {
      ...CATEGORIES.notice,
      titulo: 'Você fez 18 anos',
      mensagem: 'Sua Conta Brotal agora é uma conta corrente, com o mesmo número. Saia e entre de novo para ver o que mudou.',
      opens: { opr: 'saldos' },
    });
  });
}
