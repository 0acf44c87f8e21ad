/*
 * Plays the bank's side of the profile journey in memory, with a handler for each server operation
 * it answers. Identification finds or creates a guest by CPF and begins a stay, and the later
 * handlers reach the same guest through that stay. Each finished step goes into the guest's done
 * set. The list of pending routes and the final status are both worked out from that set, so a
 * step that isn't added there is asked for again and blocks approval.
 */
import { addressAt } from '@/journeys/address/sandbox';
import { ANY, type Answer, answerAnyone, type Bank, type MenuEntry, type Needs, openings, refuse } from '@/sandbox';
import { beginStay, type Guest, prove, provenGuest, type Stay, sendProof, stayOf } from '../guided/sandbox';
import { addressesOnFile } from '../steps/address/sandbox';
import { professionOf } from '../steps/occupation/sandbox';
import { MARITAL } from '../steps/personal/sandbox';
import {
  CODIGO_IDENTIFICACAO_ENTREGA,
  CODIGO_PRODUTO,
  CODIGO_TIPO_CADASTRAMENTO,
  CODIGO_TIPO_DOCUMENTO,
  FEATURES,
  indicadorOcorrenciaType,
  JourneyStatus,
  moduloDeValidacaoType,
} from './journey/constants';
import * as server from './journey/operations';

/**
 * Shared by the first phone release and by the confirmation on return, which differ only in the
 * page that comes before these two.
 */
const CODE = ['eperWhatsappCode', 'eperPhoneReleased'];

/** The steps that the bank can ask for, and their routes. */
export const STEPS: Record<string, string[]> = {
  address: ['eperCep', 'eperAddress'],
  phone: ['eperContacts', 'eperPhoneRelease', ...CODE],
  person: ['eperPersonalData'],
  occupation: ['eperOccupation'],
  document: ['eperIdentityDocument'],
  FRENTE: ['eperDocumentFront'],
  VERSO: ['eperDocumentBack'],
  selfie: ['eperSelfie'],
  location: ['eperLocation'],
};

/**
 * The order of the keys in STEPS is the order in which applicants see the missing steps.
 */
const missing = ({ done }: Guest) => Object.keys(STEPS).filter((step) => !done.has(step));

/**
 * A guest whose phone is confirmed, but who hasn't proved it in this stay, gets only the
 * confirmation pages. The other pending steps appear when the list is asked for again after the
 * proof.
 */
function pendingRoutes({ guest, isProven }: Stay) {
  if (guest.done.has('phone') && !isProven) return ['eperReingressPhoneValidation', ...CODE];
  // With only person and selfie missing, this gives eperPersonalData, eperSelfie and
  // eperProcessing. With nothing missing, only eperProcessing is left.
  return [...missing(guest).flatMap((step) => STEPS[step]), 'eperProcessing'];
}

/**
 * Finds the guest for a CPF, or creates one from what the bank already knows of the customer.
 */
export function guestBy(bank: Bank, cpf: string): Guest {
  const guests = bank.records('profile journeys', () => new Map<string, Guest>());
  const name = openings.applicantName(bank, cpf);
  const customer = bank.findCustomer(cpf);
  const { phone, registration } = customer ?? {};
  // The bank only asks for what it doesn't know yet.
  const known = {
    address: registration?.home,
    phone,
    person: registration?.maritalStatus,
    occupation: registration?.profession,
  };
  // An empty array disappears in flatMap, so only steps with a known value count as done. A
  // customer with a phone and a home address starts with phone and address done, and so has to
  // confirm the phone first.
  const done = new Set(Object.entries(known).flatMap(([step, value]) => (value ? step : [])));
  const file = customer && { home: addressesOnFile(bank, customer.mainHolder.mci)[0] };
  // A stored guest wins over the fresh values, so progress survives when the same CPF is
  // identified again.
  const guest = guests.get(cpf) ?? { cpf, name, phone, done, file };
  guests.set(cpf, guest);
  return guest;
}

/** Once a phone has been confirmed, only its owner can change anything. */
function guestOf(visit: Parameters<typeof stayOf>[0]): Guest {
  const { guest } = stayOf(visit);
  return guest.done.has('phone') ? provenGuest(visit) : guest;
}

/**
 * Builds the answer for a step that is finished by a single request. The optional note turns the
 * request body into facts for the guest's file.
 */
const takes = (operation: any, step: string, fields: Needs['fields'], note?: (body: any) => Guest['file']): Answer =>
  answerAnyone<any, any, any>(
    operation,
    (visit) => {
      const guest = guestOf(visit);
      guest.done.add(step);
      // Merging keeps what earlier steps have noted. Without a note, only the step is marked.
      guest.file = { ...guest.file, ...note?.(visit.body) };
    },
    { fields },
  );

/**
 * The typed street and neighbourhood come last, so they replace those found by postcode. Number 12
 * with complement "ap 3" becomes "12 ap 3", and trim removes the space left by an empty
 * complement.
 */
function homeOf({ cep, logradouro, numero, complemento, bairro }: server.HomeAddress) {
  const house = { textoLogradouro: logradouro, textoComplemento: `${numero} ${complemento}`.trim(), textoBairro: bairro };
  return { home: { ...addressAt(cep), numeroCep: cep, ...house } };
}

/**
 * The app sends the codes as padded text, so "007" becomes 7 here before the profession is looked
 * up.
 */
function occupationOf(body: { codigoOcupacao: string; codigoNaturezaOcupacao: string; valorRenda: number }) {
  const occupation = {
    codigoOcupacao: Number(body.codigoOcupacao),
    codigoNaturezaOcupacao: Number(body.codigoNaturezaOcupacao),
    valorRenda: body.valorRenda,
  };
  return { occupation, profession: professionOf(occupation) };
}

export const answers = [
  answerAnyone(
    server.identify,
    ({ bank, session, body: { cpf } }) => {
      // Customers who already have an account get no token, and the app takes its absence as a
      // refusal. Customers without accounts go on as guests.
      if (bank.findCustomer(cpf)?.accounts.length) {
        const indicadorOcorrencia = indicadorOcorrenciaType.CORRENTISTA_COM_CREDENCIAIS;
        return { indicadorOcorrencia, moduloDeValidacao: moduloDeValidacaoType.VALIDACAO_CORRENTISTA };
      }
      const guest = guestBy(bank, cpf);
      // The first name goes only to the visitor recorded on the guest. Others who type the same
      // CPF get a token but no name.
      const primeiroNome = guest.visitor === session.visitor() ? guest.name.split(' ')[0] : undefined;
      return { token: beginStay(bank, guest), primeiroNome };
    },
    { fields: { cpf: ANY, codigoProduto: CODIGO_PRODUTO, codigoTipoEquipamento: ANY } },
  ),
  answerAnyone(server.listPendencies, (visit) => ({ urls: pendingRoutes(stayOf(visit)).map((route) => `/perfil/${route}`) }), {
    fields: { codigoProduto: CODIGO_PRODUTO, codigoTipoCadastramento: CODIGO_TIPO_CADASTRAMENTO },
  }),
  takes(server.saveAddress, 'address', { cep: ANY, bairro: ANY, logradouro: ANY, numero: ANY }, homeOf),
  answerAnyone(server.saveContacts, (visit) => {
    // Saving the contacts doesn't finish the phone step. Only a checked code does.
    Object.assign(guestOf(visit), { email: visit.body.email, phone: visit.body.celular });
  }),
  answerAnyone(server.sendWhatsappCode, (visit) => {
    // Uses stayOf and not guestOf, because a returning guest asks for this code in order to become
    // proven.
    const { guest } = stayOf(visit);
    if (!guest.phone) throw refuse(422, 'Informe seu celular antes de pedir o código');
    sendProof(visit.bank, guest);
  }),
  answerAnyone(server.checkWhatsappCode, (visit) => {
    const stay = stayOf(visit);
    prove(visit, stay, visit.body.codigo, 4);
    // Comes after the proof, so an error thrown there leaves the phone step open.
    stay.guest.done.add('phone');
  }),
  takes(server.savePersonalData, 'person', { codigoSexo: ANY, codigoEscolaridade: ANY, codigoEstadoCivil: ANY }, (body) => ({
    maritalStatus: MARITAL[body.codigoEstadoCivil - 1],
  })),
  takes(server.saveProfession, 'occupation', { codigoOcupacao: ANY, codigoNaturezaOcupacao: ANY }, occupationOf),
  takes(server.saveIdentityDocument, 'document', { numeroDocumentoIdentificacao: ANY, dataEmissaoDocumentoIdentificacao: ANY }),
  answerAnyone(server.sendDocumentPhoto, (visit) => void guestOf(visit).done.add(visit.body.lado), {
    fields: { codigoTipoDocumento: CODIGO_TIPO_DOCUMENTO, codigoIdentificacaoEntrega: CODIGO_IDENTIFICACAO_ENTREGA, imagem: ANY },
  }),
  takes(server.sendSelfie, 'selfie', { imagem: ANY }),
  takes(server.sendFacetecCapture, 'selfie', { imagem: ANY, video: ANY }),
  takes(server.saveLocation, 'location', { latitude: ANY, longitude: ANY }),
  answerAnyone(server.findJourneyStatus, (visit) => {
    const guest = provenGuest(visit);
    // The refused CPF is answered before the steps are counted, so it is refused even with steps
    // missing.
    if (guest.cpf === openings.REFUSED_CPF) return { status: JourneyStatus.OXU_RECUSA };
    guest.isApproved = missing(guest).length === 0 && guest.cpf !== openings.ANALYSED_CPF;
    // Without a status the app keeps asking, which is how the analysed CPF or an incomplete guest
    // ends up waiting.
    return { status: guest.isApproved ? JourneyStatus.TOMBAMENTO_MCI : undefined };
  }),
];

export const parameters = {
  [FEATURES.EKOV_SELFIE_FACETEC]: 50,
  [FEATURES.URL_BUSCA_CEP_CORREIOS]: 'https://buscacep.exemplo.com.br',
};

export const menu: MenuEntry[] = [
  {
    group: 'Serviços',
    text: 'Abrir conta digital',
    description: 'Pelo celular, com seu CPF',
    screen: 'eperUserIdentification',
    kinds: ['NC'],
  },
];
