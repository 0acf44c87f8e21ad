import { ANY, answerAnyone, openings, refuse } from '@/sandbox';
import { TASKS } from '../../core/tasks';
import {
  calculateBenefits,
  consultProtocol,
  excludeOptInWhatsapp,
  includeAccount,
  includeBenefits,
  includeProductIntention,
  listPackages,
  listRequestDevices,
  NO_PACKAGE,
} from './operations';

const PACKAGES = [
  {
    codigoPackage: 2101,
    nomePackage: 'Empresa Essencial',
    valorMensalidade: 29.9,
    includedBenefitList: ['Pix sem tarifa', '10 boletos', '2 transferências'],
    oneByOne: 56.4,
  },
  {
    codigoPackage: 2102,
    nomePackage: 'Empresa Completo',
    valorMensalidade: 79.9,
    includedBenefitList: ['Pix sem tarifa', '50 boletos', '10 transferências', '4 saques'],
    oneByOne: 248,
  },
];

function packageBy(code: number) {
  const found = PACKAGES.find(({ codigoPackage }) => codigoPackage === code);
  if (!found) throw refuse(422, 'Pacote indisponível');
  return found;
}

const OF_COMPANY = { numeroProtocoloSolicitacaoConta: ANY, codigoCliente: ANY };

export const answers = [
  answerAnyone(
    includeAccount,
    (visit) => {
      const request = openings.requestOf(visit);
      if (request.states.has(TASKS.COMPANY_ACCOUNT.code)) throw refuse(422, 'A conta deste pedido já foi incluída');
      openings.finishTask(request, TASKS.COMPANY_ACCOUNT.code);
    },
    { fields: { ...OF_COMPANY, numeroTarefaSolicitacaoConta: ANY } },
  ),
  answerAnyone(
    consultProtocol,
    (visit) => {
      const { account, applicant } = openings.requestOf(visit);
      const [codigoAgencia, digitoVerificadorAgencia] = account.branch.split('-');
      const [numeroConta, digitoVerificadorConta] = account.number.split('-');
      const phone = { numeroDiscagemDiretaDistancia: applicant.phone?.slice(0, 2), numeroTelefone: applicant.phone?.slice(2) };
      return { codigoAgencia, digitoVerificadorAgencia, numeroConta, digitoVerificadorConta, ...phone };
    },
    { fields: { ...OF_COMPANY, codigoClienteRepresentante: ANY } },
  ),
  answerAnyone(listPackages, () => ({ listaPackage: PACKAGES.map(({ oneByOne, ...offered }) => offered) }), { fields: OF_COMPANY }),
  answerAnyone(calculateBenefits, ({ body }) => ({ valorFranquiaTotalLiquido: packageBy(body.codigoPackageServico).oneByOne }), {
    fields: { numeroProximoPosicaoOcorrenciaPesquisa: 0 },
  }),
  answerAnyone(
    includeBenefits,
    (visit) => {
      const request = openings.requestOf(visit);
      const { codigoPackage } = visit.body;
      const wantsNone = codigoPackage === NO_PACKAGE.codigoPackage;
      openings.companyFileOf(request).servicePackage = wantsNone ? codigoPackage : packageBy(codigoPackage).codigoPackage;
      if (wantsNone) openings.finishTask(request, TASKS.COMPANY_PACKAGE.code);
    },
    { fields: { ...OF_COMPANY, diaDebito: ANY } },
  ),
  answerAnyone(
    listRequestDevices,
    (visit) => {
      const phone = openings.requestOf(visit).known?.phone;
      return { listaDado: phone ? [{ numeroTelefone: phone }] : [] };
    },
    { fields: { codigoSistemaMovel: 8 } },
  ),
  answerAnyone(excludeOptInWhatsapp, (visit) => {
    openings.fileOf(openings.requestOf(visit)).whatsapp = undefined;
  }),
  answerAnyone(
    includeProductIntention,
    (visit) => {
      openings.companyFileOf(openings.requestOf(visit)).wantsAdvance = visit.body.listaProduto[0].codigoEstadoIntencao === 1;
    },
    { fields: { ...OF_COMPANY, quantidadeProduto: 1 } },
  ),
];
