/*
 * Flattens subcontracts, their instalments and the destinations of those into one list of rows
 * under a single title. The key therefore joins the contract, the instalment and the destination's
 * control code, so that equal codes under different instalments don't clash.
 */
import { inReais } from '@/core/text';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { bankIcon } from '@/design-system/icons/bankIcon';
import { CardRows } from '@/journeys/pages/CardRows';
import { describeAccount, formatBranchAccountDisplay } from '../accounts';
import type { CreditDestination, Subcontract } from '../records';
import { destinationsOf, instalmentsOf } from '../request/place';

/**
 * The formatted account needs both the branch and the number. If either is missing or empty,
 * `describeAccount` words the destination instead, so a branch without an account number is never
 * shown half filled.
 */
function accountOf(destination: CreditDestination) {
  const { codigoAgenciaCreditoComDv: branch, numeroContaCreditoComDv: account } = destination;
  return branch && account ? formatBranchAccountDisplay(branch, account) : describeAccount(destination);
}

/** The recipients and their amounts. */
export const DestinationRows = ({ title, subcontracts }: { title: string; subcontracts: Subcontract[] }) => (
  <CardRows title={title}>
    {subcontracts.flatMap((subcontract) =>
      instalmentsOf(subcontract).flatMap((instalment) =>
        destinationsOf(instalment).map((destination) => (
          <SimpleLine
            key={`${subcontract.numeroSubcontratoOperacao} ${instalment.numeroParcelaLiberacao} ${destination.codigoControleDestinacaoCredito}`}
            prefixIconProps={{ name: bankIcon(destination.nomeIconeExibicao, 'user') }}
            label={destination.nomeBeneficiarioCredito}
            description={`${accountOf(destination)}\n${inReais(destination.valorDestinacaoCredito)}`}
          />
        )),
      ),
    )}
  </CardRows>
);
