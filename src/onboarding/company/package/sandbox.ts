import { ANY, answerAnyone, type FeePackage, feePackages, openings, priceWithout, reais, refuse, WITHOUT_LIMIT } from '@/sandbox';
import { TASKS } from '../../core/tasks';
import { calculateBenefit, includeBenefits, loadPackageList, NO_PACKAGE } from './operations';

const offered = feePackages.PJ.filter(({ code }) => code !== NO_PACKAGE.codigoPackage);

const describe = ({ code, name, price, includes }: FeePackage) => ({
  codigoPackage: code,
  nomePackage: name,
  valorMensalidadePackage: reais(price),
  includedBenefitList: Object.entries(includes).map(([group, limit]) =>
    limit === WITHOUT_LIMIT ? group : `${limit} ${group.toLowerCase()} por mês`,
  ),
});

function packageOf(code: number) {
  const found = offered.find((each) => each.code === code);
  if (!found) throw refuse(422, 'Este pacote não está disponível');
  return found;
}

export const answers = [
  answerAnyone(loadPackageList, () => ({ listaPackage: offered.map(describe) }), { fields: { agencia: ANY, conta: ANY } }),
  answerAnyone(
    calculateBenefit,
    ({ body }) => ({ valorFranquiaTotalLiquido: reais(priceWithout(packageOf(body.codigoPackageServico))) }),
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
