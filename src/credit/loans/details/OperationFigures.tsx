/*
 * Lays out a loaded contract in three blocks: the contract itself, its amounts and its rates. It
 * requests nothing, so the page around it must have the details first. Formatting is left to the
 * shared helpers.
 */
import { withSlashes } from '@/core/date';
import { inReais } from '@/core/text';
import { Details, fact } from '@/journeys/pages/Details';
import type { OperationDetails } from '../../contracts/operations';
import { describeDeadline, financedFigures, rateFigures } from '../../shared/figures';
import { convertNumberOperation } from '../../shared/format';

/** The figures of the signed contract. */
export function OperationFigures({ operation }: { operation: OperationDetails }) {
  // Only undefined leaves the row without a value. A total of 0 is still written as money, which a
  // plain truth test would prevent.
  const total = operation.valorTotalSomatorioParcela;
  return (
    <>
      <Details
        title={operation.textoLinhaCredito}
        details={[
          ...fact('Contrato', convertNumberOperation(operation.numeroContratoOperacao)),
          ...fact('Data', withSlashes(operation.dataContratacao)),
          ...fact('Parcelas', describeDeadline(operation)),
          ...fact('Primeira parcela', withSlashes(operation.dataVencimentoPrimeiroParcela)),
          ...fact('Última parcela', withSlashes(operation.dataVencimentoUltimoParcela)),
          ...fact('Total a pagar', total !== undefined && inReais(total)),
        ]}
      />
      <Details title="Valores" details={financedFigures(operation)} />
      <Details title="Taxas" details={rateFigures(operation)} />
    </>
  );
}
