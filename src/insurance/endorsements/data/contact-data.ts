import { optional } from '@/core/query';
import { formatPhone, onlyDigits } from '@/core/text';
import type { Values } from '@/design-system/form';
import { writePlace } from '../../kit/texts';
import type { ContactKind } from '../../quote/contacts/contacts';
import type { PolicyKey } from '../operations';
import { dataVersionOf } from '../versions';
import {
  fetchRegistrationData,
  type ListType,
  type PolicyContact,
  type RegistrationData,
  TypeList,
  updateEndorsementAddress,
  updateEndorsementEmail,
  updateEndorsementPhone,
  updateRegistrationData,
} from './operations';

interface ListRules {
  kind: ContactKind;
  /** The name of the field in the path of the request. */
  field: string;
  write(contact: PolicyContact): { label: string; description?: string };
  /** The initial values of the form. */
  initial(contact: PolicyContact): Partial<Values>;
  /** Converts the form's values to the insurer's format. */
  read(values: Values): Partial<PolicyContact>;
  /** The operation for life insurance, which has a separate one for each type. */
  changeLife: typeof updateEndorsementEmail;
}

export const LISTS: Record<ListType, ListRules> = {
  [TypeList.listEmail]: {
    kind: 'email',
    field: 'email',
    write: ({ email = '' }) => ({ label: email }),
    initial: ({ email }) => ({ email }),
    read: ({ email }) => ({ email }),
    changeLife: updateEndorsementEmail,
  },
  [TypeList.listPhone]: {
    kind: 'phone',
    field: 'telefone',
    write: ({ telefone = '' }) => ({ label: formatPhone(telefone) }),
    initial: ({ telefone }) => ({ phone: telefone }),
    read: ({ phone }) => ({ telefone: onlyDigits(phone) }),
    changeLife: updateEndorsementPhone,
  },
  [TypeList.listAddress]: {
    kind: 'address',
    field: 'endereco',
    write: ({ logradouro, numero, complemento, bairro, cidade, uf, cep }) => ({
      label: [logradouro, numero, complemento].filter(Boolean).join(', '),
      description: writePlace({ district: bairro, city: cidade, state: uf, cep }),
    }),
    initial: ({ cep, logradouro, numero, complemento, bairro }) => ({
      cep,
      nomeLogradouro: logradouro,
      numero,
      complemento,
      bairro,
    }),
    read: ({ cep, nomeLogradouro, numero, complemento, bairro, cidade, uf, codigoMunicipio }) => ({
      cep: onlyDigits(cep),
      logradouro: nomeLogradouro,
      numero,
      complemento,
      bairro,
      cidade,
      uf,
      codMunicipio: codigoMunicipio as unknown as number,
    }),
    changeLife: updateEndorsementAddress,
  },
};

/** The insurer's lists that have contacts. */
export const listsIn = (lists: RegistrationData['listas'] = []) =>
  lists.flatMap(({ tipo, titulo, itens = [] }) => {
    const contacts = itens.flatMap((contact) => {
      const written = LISTS[tipo].write(contact);
      return written.label ? { contact, written } : [];
    });
    return contacts.length > 0 ? { tipo, titulo, contacts } : [];
  });

/** The contacts that a policy only has once. They have no id, so they can be changed even if the current ones aren't known. */
const onlyOnes = (product: string): ListType[] =>
  product === 'vida' ? Object.values(TypeList) : product === 'residencial' ? [TypeList.listEmail] : [];

/** `missing` are the contacts that the insurer hasn't sent, but that customers can give. */
export async function loadPolicyData({ proposalId, product }: PolicyKey) {
  const wanted = onlyOnes(product);
  const asked = fetchRegistrationData({ proposalId, product, version: dataVersionOf(product) });
  const data = await (wanted.length > 0 ? optional(asked) : asked);
  const lists = listsIn(data?.listas);
  const missing = wanted.filter((type) => !lists.some(({ tipo }) => tipo === type));
  return { isKnown: data !== undefined, lists, missing, payment: data?.pagamento };
}

/** Changes a contact of a policy. The operation depends on the product. */
export function changeContact({ product, proposalId }: PolicyKey, type: ListType, id: number, values: Values, password: string) {
  const { read, changeLife, field } = LISTS[type];
  if (product === 'vida') return changeLife({ proposalId, ...read(values) }, password);
  const policy = { version: dataVersionOf(product), product, proposalId };
  return updateRegistrationData(
    { ...policy, field, ...(!onlyOnes(product).includes(type) && { id }), ...read(values) },
    password,
  );
}
