import { KovError } from '@/core/errors';
import { createOnce } from '@/journeys/task/createOnce';

interface Saving<A> {
  save(): Promise<Partial<A>>;
  /** The customer's addresses. */
  list(): Promise<A[]>;
  numberOf(address: Partial<A>): number | undefined;
  /** What customers read if the new address doesn't get a number. */
  unnumbered?: string;
}

const CHOOSE_ANOTHER = 'Não foi possível guardar este endereço. Escolha outro.';

/** Proposals name an address by its number. If the insurer's answer doesn't tell that of a new one, its list does. */
export const saveNumbered = <A extends object>(
  typed: Partial<A>,
  { save, list, numberOf, unnumbered = CHOOSE_ANOTHER }: Saving<A>,
) =>
  createOnce<A, A>({
    key: ['address', typed],
    async send() {
      const saved = { ...typed, ...(await save()) };
      if (!numberOf(saved)) throw new KovError(unnumbered);
      return saved as A;
    },
    list,
    idOf: (address) => numberOf(address) ?? '',
    read: (listed) => listed,
  });
