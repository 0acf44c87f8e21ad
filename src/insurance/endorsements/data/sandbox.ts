/*
 * Plays the insurer for a policy's contact details. The data is put together on each request: what
 * the bank knows about the customer is the base, and changes made for this policy are laid over
 * it. Both the general operation and the three for life insurance end in the same function, which
 * checks that the contact exists, stores the new fields and reports the change. The insured place
 * itself is never altered.
 */
import { addressAt } from '@/journeys/address/sandbox';
import { type Answer, accountName, answer, type Bank, type Customer, mainAddressOf, type Policy, refuse } from '@/sandbox';
import { PaymentMethodCode } from '../../kit/payment-methods';
import { findPaidPolicy, writeHome } from '../../policies/sandbox';
import { done } from '../sandbox';
import {
  fetchAddressByZipCode,
  fetchRegistrationData,
  type ListType,
  type PolicyContact,
  TypeList,
  updateEndorsementAddress,
  updateEndorsementEmail,
  updateEndorsementPhone,
  updateRegistrationData,
} from './operations';

/**
 * The postcode needs eight digits, and leading zeros are lost if it is kept as a number: 1234567
 * becomes "01234567". Without a home, a fixed postcode is used and the other fields are empty.
 */
const addressOf = (home?: Policy['place']): PolicyContact => ({
  id: 1,
  cep: String(home?.numeroCep ?? '70297410').padStart(8, '0'),
  logradouro: home?.textoLogradouro ?? '',
  numero: home?.textoComplemento ?? '',
  bairro: home?.textoBairro ?? '',
  cidade: home?.textoMunicipioEndereco ?? '',
  uf: home?.siglaUf ?? '',
});

/** What the customer has changed only for this policy. */
const changesOf = (customer: Customer, policy: Policy) =>
  customer.records(`policy data ${policy.id}`, (): { [type in ListType]?: Partial<PolicyContact> } => ({}));

/** The insurer learns from the bank when customers move, or have a new phone or e-mail address. */
export function dataOf(customer: Customer, policy: Policy) {
  const { contact } = policy;
  const home = mainAddressOf(customer);
  // Fields changed for this policy win over the bank's data, and the rest keep following it. After
  // a new e-mail address for this policy, for example, a new phone number at the bank still shows
  // up here, unless the policy has its own.
  const changes = changesOf(customer, policy);
  const list = (type: ListType, known: PolicyContact): PolicyContact[] => [{ ...known, ...changes[type] }];
  return {
    listAddress: list('listAddress', { ...addressOf(home), codMunicipio: home?.codigoMunicipioEndereco }),
    listEmails: list('listEmails', { id: 1, email: contact?.email ?? customer.email ?? '' }),
    listPhone: list('listPhone', { id: 1, telefone: contact?.phone ?? customer.phone }),
  };
}

/** Where somebody comes because of this policy: to the insured home or shop or, if it insures something else, to the customer. */
export const visitedPlace = (customer: Customer, policy: Policy): PolicyContact =>
  policy.place ? addressOf(policy.place) : dataOf(customer, policy).listAddress[0];

/**
 * The keys are the names that requests use for the field, so they have to match `field` in LISTS.
 */
const FIELDS: Record<string, { type: ListType; name: string }> = {
  email: { type: TypeList.listEmail, name: 'E-mail' },
  telefone: { type: TypeList.listPhone, name: 'Telefone' },
  endereco: { type: TypeList.listAddress, name: 'Endereço' },
};

function change(
  visit: { bank: Bank; customer: Customer },
  field: string,
  given: Partial<PolicyContact> & { proposalId: number },
) {
  // Each list has one contact with the number 1, which is the default because requests for
  // contacts that a policy only has once don't send an id. Taking out both ids leaves just the
  // contact's own fields to be stored.
  const { proposalId, id = 1, ...changes } = given;
  const policy = findPaidPolicy(visit.bank, visit.customer, proposalId);
  // An unknown field has no type, so it ends in the same refusal as an unknown contact.
  const { type, name } = FIELDS[field] ?? {};
  if (!type || !dataOf(visit.customer, policy)[type].some((each) => each.id === Number(id)))
    throw refuse(404, 'Dado cadastral não encontrado');
  const former = changesOf(visit.customer, policy);
  // Only the given fields are replaced. Assigning to the object from changesOf is what keeps the
  // change, since dataOf reads the same record again.
  former[type] = { ...former[type], ...changes };
  // A new address only applies to letters if the policy insures a place. The customer is told so,
  // because policy.place stays the same and visitedPlace still uses it.
  const insured = policy.place && type === TypeList.listAddress ? ` O endereço segurado ainda é ${writeHome(policy.place)}.` : '';
  return done(visit, policy, name, `Os dados da sua apólice foram alterados.${insured}`);
}

const SLIP = 12;

/** How the premium is paid. */
function paymentOf({ card, account, elsewhere = '' }: Policy['payments']['payer']) {
  // A card takes precedence over an account. If there is neither, the text in `elsewhere` is all
  // that describes the payment.
  if (card) return { codigoFormaPagamento: PaymentMethodCode.CREDITO, descricao: `Final ${card.ending}` };
  if (account)
    return { codigoFormaPagamento: PaymentMethodCode.DEBITO, descricao: `${account.branch} / ${accountName(account)}` };
  return { codigoFormaPagamento: SLIP, descricao: elsewhere };
}

/**
 * Requests for life insurance have the field in their fixed path and not among their values, so it
 * is given here.
 */
const lifeChange = (operation: typeof updateEndorsementEmail, field: string) =>
  answer(operation, ({ body, bank, customer }) => change({ bank, customer }, field, body));

export const answers: Answer[] = [
  answer(fetchRegistrationData, ({ body, bank, customer }) => {
    // Unlike the bank's data, the payment method is only sent for business insurance; for other
    // groups it is undefined and the app shows no payment card.
    const policy = findPaidPolicy(bank, customer, body.proposalId);
    const data = dataOf(customer, policy);
    return {
      listas: [
        {
          tipo: TypeList.listAddress,
          // Whoever moves must not believe that this insures the new home.
          titulo: policy.place ? 'Endereço de correspondência' : 'Endereço',
          itens: data[TypeList.listAddress],
        },
        { tipo: TypeList.listEmail, titulo: 'E-mail', itens: data[TypeList.listEmail] },
        { tipo: TypeList.listPhone, titulo: 'Telefone', itens: data[TypeList.listPhone] },
      ],
      pagamento: policy.group === 'empresarial' ? paymentOf(policy.payments.payer) : undefined,
    };
  }),
  answer(updateRegistrationData, ({ body: { version, product, field, ...given }, bank, customer }) =>
    change({ bank, customer }, field, given),
  ),
  lifeChange(updateEndorsementEmail, 'email'),
  lifeChange(updateEndorsementPhone, 'telefone'),
  lifeChange(updateEndorsementAddress, 'endereco'),
  answer(fetchAddressByZipCode, ({ body }) => {
    // Answers with the insurer's field names, which fetchAddressByZipCode converts back to those
    // of the address form.
    const found = addressAt(body.cep);
    return {
      logradouro: found.textoLogradouro,
      bairro: found.textoBairro,
      cidade: found.textoMunicipioEndereco,
      uf: found.siglaUf,
      codMunicipio: found.codigoMunicipio,
    };
  }),
];
