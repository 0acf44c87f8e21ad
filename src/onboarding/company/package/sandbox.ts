import { ANY, answerAnyone, openings, refuse } from '@/sandbox';
import { TASKS } from '../../core/tasks';
import { calculateBenefit, includeBenefits, loadPackageList, NO_PACKAGE } from './operations';

const PACKAGES = [
  {
    codigoPackage: 1001,
    nomePackage: 'Essencial',
    valorMensal: 29.9,
    includedBenefitList: ['5 transferências por mês', '10 boletos por mês'],
  },
  {
    codigoPackage: 1002,
    nomePackage: 'Completo',
    valorMensal: 79.9,
    includedBenefitList: ['20 transferências por mês', '50 boletos por mês', 'Folha de pagamento'],
  },
];

function packageOf(code: number) {
  const found = PACKAGES.find(({ codigoPackage }) => codigoPackage === code);
  if (!found) throw refuse(422, 'Este pacote não está disponível');
  return found;
}

export const answers = [
  answerAnyone(loadPackageList, () => ({ listaPackage: PACKAGES }), { fields: { agencia: ANY, conta: ANY } }),
  answerAnyone(
    calculateBenefit,
    ({ body }) => ({ valorFranquiaTotalLiquido: Math.round(packageOf(body.codigoPackageServico).valorMensal * 2.5) }),
    {
      fields: { numeroProximoPosicaoOcorrenciaPesquisa: 0 },
    },
  ),
  answerAnyone(
    includeBenefits,
    (visit) => {
      const request = openings.requestOf(visit);
      const { codigoPackage: code, diaDebito: debitDay } = visit.body;
      if (code !== NO_PACKAGE.codigoPackage) packageOf(code);
      Object.assign(openings.packageOf(request), { code, debitDay });
      openings.finishTask(request, TASKS.BENEFIT_PACKAGE.code);
    },
    { fields: { codigoCliente: ANY, codigoPackage: ANY, diaDebito: ANY } },
  ),
];
