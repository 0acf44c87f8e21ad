import { KovError } from '@/core/errors';
import { optional } from '@/core/query';
import { isNo } from '@/core/text';
import { KovUser } from '@/core/user';
import { PayrollCovenants } from '../lines/codes';
import { type CreditLine, identifiersOf } from '../lines/line';
import { traitsOf } from '../lines/registry';
import {
  type Authorization,
  ClauseType,
  consultCovenantAuthorization,
  consultINSSAuthorization,
  consultINSSAuthorizationNC,
  type Registration,
  registerINSSAuthorization,
  registerINSSAuthorizationNC,
  registerMPDGAuthorization,
  registerSCCAuthorization,
} from './operations';

/** Pays the customer's salary or benefit, and has to tell the bank how much of it is available for instalments. */
export interface Payer {
  title: string;
  text: string;
  consent: string;
  /** Shown to customers who continue without giving their consent. */
  reminder: { title: string; text: string };
  /** The `ClauseType` of the payer's terms. */
  term?: number;
  /** Loads an earlier authorisation. Only for payers who store them. */
  consult?(): Promise<Authorization>;
  /** Returns a registration if the payer will only answer later. */
  register(): Promise<Registration | 'authorised'>;
}

function inss(line: CreditLine): Payer {
  const [consult, register] = traitsOf(line).isForNonHolders
    ? [consultINSSAuthorizationNC, registerINSSAuthorizationNC]
    : [consultINSSAuthorization, registerINSSAuthorization];
  return {
    title: 'Você autoriza a consulta dos seus dados no INSS?',
    text: 'Para ter acesso às condições especiais do Crédito Consignado INSS, você precisa autorizar a consulta dos seus dados. A autorização é válida por 30 dias.',
    consent: 'Autorizo o Kov a consultar os dados no INSS.',
    reminder: {
      title: 'Precisamos acessar suas informações do INSS.',
      text: 'Para que possamos simular o seu empréstimo consignado, é necessário que você nos autorize a consultar as suas informações no INSS.',
    },
    term: ClauseType.AUTO_INSS,
    consult: () =>
      consult({
        codigoClienteBeneficiarioInstNacSeguridadeSocial: KovUser.personMci,
        codigoLinhaCredito: line.codigoLinhaCredito,
        numeroConvenio: PayrollCovenants.CREDITO_CONSIGNADO_INSS,
      }),
    async register() {
      const answer = await register({ codigoClienteBeneficiarioInss: KovUser.personMci });
      if (!isNo(answer.indicadorSolicitacaoRegistradoInstNacSeguridadeSocial)) return 'authorised';
      throw new KovError('Não foi possível gerar o seu termo. Não permitida a contratação para essa espécie de benefício.');
    },
  };
}

const EMPLOYER = {
  title: 'Você autoriza a consulta da sua margem?',
  text: 'A margem é a parte do seu pagamento que pode ser usada para as parcelas. Quem informa é a sua fonte pagadora.',
  consent: 'Autorizo o Kov a consultar e reservar a minha margem.',
  reminder: {
    title: 'Precisamos consultar a sua margem.',
    text: 'Para simular o seu empréstimo consignado, é necessário que você autorize a consulta.',
  },
};

export function payerOf(line: CreditLine): Payer {
  const { CREDITO_CONSIGNADO_INSS, CREDITO_CONSIGNADO_MPDG } = PayrollCovenants;
  if (line.numeroConvenio === CREDITO_CONSIGNADO_INSS || traitsOf(line).isForNonHolders) return inss(line);
  if (line.numeroConvenio === CREDITO_CONSIGNADO_MPDG) {
    return { ...EMPLOYER, term: ClauseType.AUTO_MPDG, register: registerMPDGAuthorization };
  }
  return { ...EMPLOYER, register: () => registerSCCAuthorization(identifiersOf(line)) };
}

/**
 * Whether the payer has agreed, which any answer but a clear no means. If the payer can't be reached, the customer has to wait.
 * Without a number for the request there is nothing to wait for, and the simulation shows whether there is a margin.
 */
export async function hasAgreed({ timestampInclusaoRegistro }: Registration): Promise<boolean> {
  if (!timestampInclusaoRegistro) return true;
  const answer = await optional(consultCovenantAuthorization({ timestampInclusaoRegistro }));
  return answer !== undefined && !isNo(answer.indicadorAutorizacao);
}
