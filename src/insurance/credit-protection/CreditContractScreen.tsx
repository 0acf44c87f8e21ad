/*
 * Shows one credit protection contract, with the insurance in one block and the protected loan in
 * another. The contract's number comes from the route and is the only thing sent to
 * `getContractDetail`; `Loaded` gets the query and renders the two blocks from its answer. Most
 * fields of that answer are optional, so they are turned into rows through `fact`.
 */
import { withSlashes } from '@/core/date';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { inReais, writeMonths } from '@/core/text';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { getContractDetail } from './operations';

/**
 * Tests for undefined and not for a falsy value, so an amount of 0 is still written. A missing
 * amount gives false instead of a text.
 */
const writeAmount = (reais?: number) => reais !== undefined && inReais(reais);

export default function CreditContractScreen({ route }: ScreenProps<{ proposalId: number }>) {
  // The route calls it `proposalId`, but it holds the contract number that `confirmProposal`
  // returned.
  const numeroContrato = route.params.proposalId;
  const query = useAnswer(getContractDetail, { numeroContrato });
  return (
    <ScreenContainer header="Crédito protegido">
      <Loaded query={query}>
        {(contract) => (
          <>
            <Details
              title="Seguro"
              details={[
                { label: 'Contrato', value: String(numeroContrato) },
                ...fact('Cobertura', writeAmount(contract.valorCobertura)),
                ...fact('Valor mensal', writeAmount(contract.valorPremio)),
                ...fact('Duração', contract.quantidadeMeses !== undefined && writeMonths(contract.quantidadeMeses)),
                ...fact('Início', withSlashes(contract.dataInicioVigencia)),
                ...fact('Fim', withSlashes(contract.dataFimVigencia)),
                ...fact('Beneficiário', contract.textoBeneficiario),
              ]}
            />
            <Details
              title="Empréstimo protegido"
              details={[
                ...fact('Linha', contract.textoLinhaCredito),
                ...fact('Operação', String(contract.numeroOperacao ?? '')),
                ...fact('Saldo devedor', writeAmount(contract.valorSaldoDevedor)),
              ]}
            />
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}
