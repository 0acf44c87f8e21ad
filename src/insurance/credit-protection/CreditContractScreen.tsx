import { withSlashes } from '@/core/date';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { StringUtil, writeMonths } from '@/core/text';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { getContractDetail } from './operations';

const { formatMoneyInReal } = StringUtil;

export default function CreditContractScreen({ route }: ScreenProps<{ proposalId: number }>) {
  const numeroContrato = route.params.proposalId;
  const query = useAnswer(getContractDetail, { numeroContrato });
  return (
    <ScreenContainer header={<NavbarHeader title="Crédito protegido" />}>
      <Loaded query={query}>
        {(contract) => (
          <>
            <Details
              title="Seguro"
              details={[
                { label: 'Contrato', value: String(numeroContrato) },
                { label: 'Cobertura', value: formatMoneyInReal(contract.valorCobertura) },
                { label: 'Valor mensal', value: formatMoneyInReal(contract.valorPremio) },
                { label: 'Duração', value: writeMonths(Number(contract.quantidadeMeses)) },
                { label: 'Início', value: withSlashes(contract.dataInicioVigencia) },
                { label: 'Fim', value: withSlashes(contract.dataFimVigencia) },
                { label: 'Beneficiário', value: contract.textoBeneficiario },
              ]}
            />
            <Details
              title="Empréstimo protegido"
              details={[
                { label: 'Linha', value: contract.textoLinhaCredito },
                { label: 'Operação', value: String(contract.numeroOperacao) },
                { label: 'Saldo devedor', value: formatMoneyInReal(contract.valorSaldoDevedor) },
              ]}
            />
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}
