/*
 * Plays the bank's side of the phones abroad: listing, blocking, reactivating, codes for transfers
 * and the release of a device. The requests share one record for each customer, which holds the
 * phones, the last release and the unopened links, and they change it in place. A code is sent and
 * checked under a purpose text, so both sides have to build the same text. A release request
 * stores a device and a code, and the later release has to bring both.
 */
import { type Answer, type Bank, type Customer, checkCode, refuse, SMS_LINKS_PATH, sendCode } from '@/sandbox';
import { answerAbroad, fileOf, say } from '../frame/sandbox';
import {
  bloquearTelefone,
  carregarNumerosCadastrados,
  enviarChaveTelefone,
  enviarSMSLiberacaoDispositivo,
  gerarChaveLiberacaoTransferenciaRequest,
  liberarDispositivoATOD,
  reativarTelefone,
  type Telefone,
  type TelefoneKey,
} from './operations';

interface Phones {
  list: Telefone[];
  /** The content of the last SMS with an authorisation link. */
  release?: { idh: string; code: string };
  /** Links that have been sent but not opened. */
  links: string[];
}

export const phonesOf = ({ records }: Customer): Phones =>
  records('phones abroad', () => ({
    list: [
      { value: 1, label: '(305) ***-0142', situacao: 'ATIVO' },
      { value: 2, label: '(212) ***-0187', situacao: 'ATIVO' },
    ],
    links: [],
  }));

function phoneOf(customer: Customer, { codigoTelefoneHabilitadoCliente }: TelefoneKey) {
  // For `bloquearTelefone` the key is part of the path and may arrive as text, so `Number` makes
  // "2" match the phone 2.
  const phone = phonesOf(customer).list.find(({ value }) => value === Number(codigoTelefoneHabilitadoCliente));
  if (!phone) throw refuse(404, say(customer, 'Celular não encontrado', 'Phone not found'));
  return phone;
}

function activePhoneOf(customer: Customer, key: TelefoneKey) {
  const phone = phoneOf(customer, key);
  if (phone.situacao !== 'ATIVO') throw refuse(422, say(customer, 'Este celular está bloqueado', 'This phone is blocked'));
  return phone;
}

const transfersOf = ({ mainHolder: { mci } }: Customer) => `the transfers of ${mci}`;
/**
 * The typed code is checked under the same purpose that `gerarChaveLiberacaoTransferenciaRequest`
 * sends it for.
 */
export const checkTransferKey = (bank: Bank, customer: Customer, typed: string) => checkCode(bank, transfersOf(customer), typed);

/** This code goes to a phone that is blocked, and somebody else may have. So it isn't good for anything else. */
const reactivationOf = ({ mainHolder: { mci } }: Customer, { value }: Telefone) => `the phone ${value} of ${mci}`;

export const answers: Answer[] = [
  answerAbroad(carregarNumerosCadastrados, ({ customer }) => phonesOf(customer).list),
  answerAbroad(bloquearTelefone, ({ body, customer }) => {
    const phone = activePhoneOf(customer, body);
    // Comparing objects works because `phoneOf` returns the one from this list. With phones 1 and
    // 2 active, blocking 1 leaves 2 here. Blocking 2 after that finds no other and is refused.
    const others = phonesOf(customer).list.filter((each) => each !== phone && each.situacao === 'ATIVO');
    if (others.length === 0) {
      throw refuse(422, say(customer, 'Um celular precisa ficar ativo', 'One phone has to stay active'));
    }
    phone.situacao = 'BLOQUEADO';
  }),
  answerAbroad(enviarChaveTelefone, ({ body, bank, customer }) =>
    sendCode(bank, reactivationOf(customer, phoneOf(customer, body))),
  ),
  answerAbroad(reativarTelefone, ({ body, bank, customer }) => {
    const phone = phoneOf(customer, body);
    // Has to come before the change, so that a refused code leaves the phone blocked.
    checkCode(bank, reactivationOf(customer, phone), body.chaveSMSRecebidoInformado);
    phone.situacao = 'ATIVO';
  }),
  answerAbroad(gerarChaveLiberacaoTransferenciaRequest, ({ body, bank, customer }) => {
    // Called for its refusals: an unknown phone gives 404 and a blocked one 422, before any code
    // is sent.
    activePhoneOf(customer, body);
    sendCode(bank, transfersOf(customer));
  }),
  answerAbroad(enviarSMSLiberacaoDispositivo, ({ body, customer }) => {
    activePhoneOf(customer, body);
    const phones = phonesOf(customer);
    // Replaces the earlier release, so the code of an older link no longer matches. The next line
    // drops that link too if it wasn't opened.
    phones.release = { idh: body.idh, code: crypto.randomUUID() };
    phones.links = [`https://www.kovara.com.br/exterior/liberacao?c=${phones.release.code}`];
  }),
  answerAbroad(liberarDispositivoATOD, ({ body, customer }) => {
    const { release } = phonesOf(customer);
    if (!release || release.idh !== body.idh || release.code !== body.codigoTokenLiberacao) {
      throw refuse(422, say(customer, 'Este link não vale mais', 'This link is no longer valid'));
    }
    fileOf(customer).autorizado = 'S';
  }),
  {
    // The simulated phone opens the links on behalf of the customer.
    operation: { method: 'GET', path: SMS_LINKS_PATH },
    forAnyone: true,
    // `splice(0)` returns the links and empties the list in one go, so each link is handed out
    // once.
    give: ({ session: { customer } }) => (customer ? phonesOf(customer).links.splice(0) : []),
  },
];
