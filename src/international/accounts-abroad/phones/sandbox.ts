import { type Answer, type Customer, refuse, SMS_LINKS_PATH } from '@/sandbox';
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
} from './operations';

/** All SMS contain the same code. */
export const SMS_KEY = '112233';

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

function phoneOf(customer: Customer, { codigoTelefoneHabilitadoCliente }: { codigoTelefoneHabilitadoCliente: number }) {
  const phone = phonesOf(customer).list.find(({ value }) => value === Number(codigoTelefoneHabilitadoCliente));
  if (!phone) throw refuse(404, say(customer, 'Celular não encontrado', 'Phone not found'));
  return phone;
}

function activePhoneOf(customer: Customer, key: { codigoTelefoneHabilitadoCliente: number }) {
  const phone = phoneOf(customer, key);
  if (phone.situacao !== 'ATIVO') throw refuse(422, say(customer, 'Este celular está bloqueado', 'This phone is blocked'));
  return phone;
}

export function checkKey(customer: Customer, typed: string) {
  if (typed !== SMS_KEY) throw refuse(422, say(customer, 'Código incorreto', 'Wrong code'));
}

export const answers: Answer[] = [
  answerAbroad(carregarNumerosCadastrados, ({ customer }) => phonesOf(customer).list),
  answerAbroad(bloquearTelefone, ({ body, customer }) => {
    const phone = activePhoneOf(customer, body);
    const others = phonesOf(customer).list.filter((each) => each !== phone && each.situacao === 'ATIVO');
    if (others.length === 0) {
      throw refuse(422, say(customer, 'Um celular precisa ficar ativo', 'One phone has to stay active'));
    }
    phone.situacao = 'BLOQUEADO';
  }),
  answerAbroad(enviarChaveTelefone, ({ body, customer }) => void phoneOf(customer, body)),
  answerAbroad(reativarTelefone, ({ body, customer }) => {
    checkKey(customer, body.chaveSMSRecebidoInformado);
    phoneOf(customer, body).situacao = 'ATIVO';
  }),
  answerAbroad(gerarChaveLiberacaoTransferenciaRequest, ({ body, customer }) => void activePhoneOf(customer, body)),
  answerAbroad(enviarSMSLiberacaoDispositivo, ({ body, customer }) => {
    activePhoneOf(customer, body);
    const phones = phonesOf(customer);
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
    give: ({ session: { customer } }) => (customer ? phonesOf(customer).links.splice(0) : []),
  },
];
