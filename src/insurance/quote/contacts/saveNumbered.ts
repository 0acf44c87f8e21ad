import { KovError } from '@/core/errors';
import { createOnce } from '@/journeys/task/createOnce';

interface Saving<A> {
  save(): Promise<Partial<A>>;
  /** The customer's addresses. */
  list(): Promise<A[]>;
  numberOf(address: Partial<A>): number | undefined;
}

/** Proposals name an address by its number. If the insurer's answer doesn't tell that of a new one, its list does. */
export const saveNumbered = <A extends object>(typed: Partial<A>, { save, list, numberOf }: Saving<A>) =>
  createOnce<A, A>({
    key: ['address', typed],
    async send() {
      const saved = { ...typed, ...(await save()) };
      if (!numberOf(saved)) throw new KovError('Não foi possível guardar este endereço. Escolha outro.');
      return saved as A;
    },
    list,
    idOf: (address) => numberOf(address) ?? '',
    read: (listed) => listed,
  });
