import type { ScreenProps } from '@/core/navigation';
import { Details, fact } from '@/journeys/pages/Details';
import { CreditPage } from '../../shared/CreditPage';
import type { CetData } from './operations';

export default function CETComposition({ route }: ScreenProps<{ cetData: CetData }>) {
  const { cetData } = route.params;
  const { listaDespesa = [] } = cetData;
  return (
    <CreditPage heading="Composição do CET">
      <Details
        title="O que é financiado"
        details={[
          ...fact(`Valor liberado (${cetData.percValorLiberado})`, cetData.valorLiberado),
          ...fact('Seguros', cetData.valorSeguro),
          ...fact('IOF', cetData.iof),
          ...fact('IOF dos seguros', cetData.iofSeguros),
          ...fact(`Despesas vinculadas (${cetData.percDespesasVinculadas})`, cetData.despesasVinculadas),
          ...fact(`Total do empréstimo (${cetData.percTotalEmprestimo})`, cetData.valorTotalEmprestimo),
        ]}
      />
      <Details
        title="Despesas vinculadas"
        details={listaDespesa.flatMap(({ nomeDespesa, valorDespesa }) => fact(nomeDespesa, valorDespesa))}
      />
      <Details
        title="O que você paga"
        details={[
          ...fact('Taxa de juros', cetData.taxaJuros),
          ...fact('Parcelas', `${cetData.prazo}, a primeira de ${cetData.valorParcela}`),
          ...fact('Soma das parcelas', cetData.somatorioParcelasCet),
        ]}
      />
    </CreditPage>
  );
}
