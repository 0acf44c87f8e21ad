import { fetchAnswer, lasting } from '@/core/query';
import { KovUser } from '@/core/user';
import { getClientTaxNumber } from '@/insurance';

/** For questions that the pension company only answers about a person, and not by the number of a plan alone. */
export interface OfPerson {
  cpf: string;
}

const findCpf = lasting(() => getClientTaxNumber({ key: KovUser.personMci }));

/** Adds the customer's CPF: `withCpf({ matricula }).then(listMovements)`. */
export const withCpf = async <Q extends object>(question: Q): Promise<Q & OfPerson> => ({
  ...question,
  cpf: await fetchAnswer(findCpf),
});
