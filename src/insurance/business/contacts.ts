/*
 * Connects the company's contacts with the insurer's records, and decides if a proposal can go
 * ahead. When the contacts step is completed, saveProponent registers the phones, gives the
 * insured address a number, saves the e-mail and postal address, and finally asks for alerts.
 * Later corrections go through the take function of each contact instead. Both ways share the
 * draft, which remembers what the insurer has already stored.
 */
import { tell } from '@/journeys/asking/ask';
import { phoneSource, proponentContacts, saveAddress, saveContacts } from '../property/contacts';
import { locatorOf, type PropertyDraft, quotationOf } from '../property/draft';
import type { Contact } from '../quote/contacts/contacts';
import { mustHave, type QuoteProduct } from '../quote/quote';
import { businessOperations, getAlertInspection, handleAddPhone, type InspectionAlert, updateEmail } from './operations';
import { TagNames } from './tags';

type PhoneSlot = 'phone' | 'landline';

export interface BusinessDraft extends PropertyDraft {
  /** The phone numbers stored by the insurer, with its id and the contact that they belong to. */
  phones?: Partial<Record<PhoneSlot, { id: string; contact: string }>>;
}

/**
 * Sends a phone number unless the slot is empty or the insurer already has this very contact. The
 * id stored earlier goes along, so that a correction refers to the same record. The result holds
 * the changes to the draft, which are none if nothing was sent.
 */
async function registerPhone(draft: BusinessDraft, slot: PhoneSlot, contact?: Contact): Promise<Partial<BusinessDraft>> {
  const known = draft.phones?.[slot];
  if (!contact || known?.contact === contact.id) return {};
  const { dados } = await handleAddPhone({
    textoLocalizadoCotacao: quotationOf(draft).textLocationQuotation,
    textoIdentificadorTelefone: known?.id ?? '',
    numeroIdentificadorPrincipal: slot === 'phone' ? 1 : 0,
    textoDiscagemDiretaDistanciaTelefone: contact.item.ddd,
    numeroTelefone: Number(contact.item.phone),
    textoTipoTelefone: 'M',
  });
  // Copies the other slot too, because the result replaces the whole phones object. The contact is
  // remembered even if the answer has no id, so the same number isn't sent twice.
  return { phones: { ...draft.phones, [slot]: { id: dados?.textoIdentificadorTelefone ?? '', contact: contact.id } } };
}

/**
 * The contacts are first saved together with their step. After that, each change is sent right away. The address is saved last, so its
 * number shows that the insurer already has the contacts.
 */
const onceOnRecord =
  (tell: (contact: Contact, draft: BusinessDraft) => Promise<Partial<BusinessDraft>>) =>
  async (contact: Contact, draft: BusinessDraft) =>
    draft.registered?.addressNumber ? tell(contact, draft) : undefined;

const { email, address } = proponentContacts(businessOperations, {
  phone: 'SelectPhoneScreen',
  email: 'SelectEmailScreen',
  address: 'SelectAddressScreen',
});

export const businessContacts: QuoteProduct<BusinessDraft>['contacts'] = {
  landline: {
    ...phoneSource(businessOperations, false),
    screen: 'SelectPhoneScreen',
    tag: TagNames.kovSegEmpresarialBTMTelefoneFixo,
    isOptional: true,
    take: onceOnRecord((contact, draft) => registerPhone(draft, 'landline', contact)),
  },
  phone: {
    ...phoneSource(businessOperations),
    screen: 'SelectPhoneScreen',
    name: 'Telefone celular',
    tag: TagNames.kovSegEmpresarialBTMTelefoneCelular,
    missing: 'Informe o número do telefone celular',
    take: onceOnRecord((contact, draft) => registerPhone(draft, 'phone', contact)),
  },
  email: {
    ...email,
    missing: 'Informe o e-mail',
    take: onceOnRecord(async (contact, draft) => {
      const nomeIdentificadorEmail = draft.registered?.email ?? '';
      const nomeEmail: string = contact.item.email;
      await updateEmail({ ...locatorOf(draft), nomeIdentificadorEmail, numeroIdentificadorPrincipal: 1, nomeEmail });
      return {};
    }),
  },
  address: {
    ...address,
    take: onceOnRecord(async (contact, draft) => {
      // The shared function reports its changes through a callback, whereas take has to return
      // them. Passing the address as the sole contact keeps the e-mail from being saved again.
      let changes: Partial<BusinessDraft> = {};
      await saveContacts(businessOperations, { ...draft, contacts: { address: contact } }, (kept) => {
        changes = kept;
      });
      return changes;
    }),
  },
};

const NEEDS_INSPECTION = 'R0033';

/** Finds a reason why the insurer won't accept a proposal. If there is an impediment, other messages aren't shown. */
export function findObstacle(alerts: InspectionAlert[]) {
  // The number may arrive as text, hence the conversion. An absent one becomes NaN, which never
  // equals 1.
  const impediment = alerts.find(({ numeroIdentificadorImpedimento }) => Number(numeroIdentificadorImpedimento) === 1);
  if (impediment) {
    return {
      icon: 'ui-warning',
      title: 'Não é possível contratar este seguro',
      text: impediment.nomeMotivoRecusa ?? 'A seguradora não aceita este imóvel.',
    };
  }
  if (!alerts.some(({ codigoRegra }) => codigoRegra === NEEDS_INSPECTION)) return undefined;
  return {
    icon: 'ui-search',
    title: 'O imóvel precisa de uma vistoria',
    text: 'A seguradora entra em contato para marcar a visita. Depois dela, a contratação continua com o seu gerente.',
  };
}

/** The order names the insured address by its number. An address that the customer has typed only gets one by being saved. */
async function withNumberedPlace(draft: BusinessDraft): Promise<BusinessDraft> {
  // An address with an id already has its number, and the draft is returned untouched. Otherwise
  // the saved address yields two values with different uses: its id goes to registered, to be
  // passed along if it is saved again, and its number becomes the place's id, which the order
  // sends later. The given draft isn't modified, so the caller has to keep the result.
  const place = mustHave(draft.insuredAddress, 'the insured address');
  if (place.id) return draft;
  const { id, number } = await saveAddress(businessOperations, draft, place, {
    id: draft.registered?.address,
    unnumbered: 'O endereço segurado não está no cadastro da empresa. Cadastre-o, e escolha-o em uma nova cotação.',
  });
  return { ...draft, registered: { ...draft.registered, address: id }, insuredAddress: { ...place, id: number } };
}

/** Saves the contacts, and checks if the insurer would accept the proposal. */
export async function saveProponent(
  draft: BusinessDraft,
  keep: (changes: Partial<BusinessDraft>) => void,
): Promise<Partial<BusinessDraft> | false> {
  const { phone, landline, email: chosen, address: postal } = draft.contacts ?? {};
  // Carries the registrations from one turn of the loop to the next. Reading them from the
  // unchanged draft would make the landline's result drop the id just received for the mobile
  // phone.
  let phones = draft.phones;
  for (const [slot, contact] of [
    ['phone', phone],
    ['landline', landline],
  ] as const) {
    const registered = await registerPhone({ ...draft, phones }, slot, contact);
    phones = registered.phones ?? phones;
    // Kept after each phone, so that a failure in a later request doesn't lose what the insurer
    // has already stored.
    keep({ phones });
  }
  const numbered = await withNumberedPlace(draft);
  keep({ registered: numbered.registered, insuredAddress: numbered.insuredAddress });
  // Starts from the numbered draft, since the original doesn't know the address registered just
  // before. The phones are left out because the loop has dealt with them.
  await saveContacts(businessOperations, { ...numbered, contacts: { email: chosen, address: postal } }, keep);
  // Asked last, once the insurer has all the data. An obstacle returns false, but what was saved
  // until then has already been kept. An empty object means that nothing else changes.
  const obstacle = findObstacle(await getAlertInspection({ locator: quotationOf(draft).textLocationQuotation }));
  if (obstacle) tell(obstacle);
  return obstacle ? false : {};
}
