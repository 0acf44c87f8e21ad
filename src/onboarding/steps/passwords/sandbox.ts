import {
  ANY,
  answerAnyone,
  checkNewPassword,
  checkPassword,
  newPasswords,
  type OpeningRequest,
  openings,
  refuse,
} from '@/sandbox';
import { listRequestAccounts, listYouthAccounts } from '../../core/operations';
import { includePassword, SERVICE } from './operations';

/** A card alone has no account. */
const hasAccount = ({ company, product }: OpeningRequest) => Boolean(company || product.accountType);
export const numbersOf = ({ account }: OpeningRequest) =>
  [account.branch, account.number].map((text) => Number(text.split('-')[0]));
export const digitsOf = ({ account }: OpeningRequest) => ({
  codigoDigitoVerificadorUnidadeOrganizacional: account.branch.split('-')[1],
  codigoDigitoVerificadorConta: account.number.split('-')[1],
});

/** Counts wrong passwords, like the bank does for existing accounts. */
const triesOf = (request: OpeningRequest) =>
  (openings.keepsPasswords(request) && openings.userOf(request)?.passwords) ||
  request.records('password tries', () => newPasswords('', '', ''));

const fields = { numeroProtocoloSolicitacao: ANY, codigoTarefa: ANY };

export const answers = [
  answerAnyone(
    listRequestAccounts,
    (visit) => {
      const request = openings.requestOf(visit);
      if (!hasAccount(request)) return { listaConta: [] };
      const [codigoUnidadeOrganizacional, numeroConta] = numbersOf(request);
      return { listaConta: [{ codigoUnidadeOrganizacional, numeroConta, ...digitsOf(request) }] };
    },
    { fields: { ...fields, codigoCliente: ANY } },
  ),
  answerAnyone(
    listYouthAccounts,
    (visit) => {
      const request = openings.requestOf(visit);
      const [codigoDependencia, numeroConta] = numbersOf(request);
      return { listaConta: [{ codigoDependencia, numeroConta, ...digitsOf(request) }] };
    },
    { fields },
  ),
  answerAnyone(
    includePassword,
    (visit) => {
      const request = openings.requestOf(visit);
      const { senha, servico, agencia, conta } = visit.body;
      const account = hasAccount(request) ? numbersOf(request) : ['', ''];
      const isNamed = 'mci' in visit.body || servico !== SERVICE.SIGN;
      if (isNamed && String([agencia, conta]) !== String(account)) throw refuse(422, 'Conta não encontrada');
      if (servico === SERVICE.SIGN) {
        checkPassword(triesOf(request), senha);
        openings.signatureOf(request).isGiven = true;
        return;
      }
      // The password of a company's key may contain letters.
      const allowed = request.company ? /^(\d{6}|[a-z\d]{8})$/i : /^(\d{6}|\d{8})$/;
      if (!allowed.test(senha)) throw refuse(422, 'A senha deve ter 6 ou 8 dígitos');
      checkNewPassword(senha);
      request.passwords[senha.length as 6] = senha;
      triesOf(request)[senha.length as 6] = { text: senha, wrong: 0 };
    },
    { fields: { senha: ANY, servico: ANY } },
  ),
];
