/*
 * Confirms that the loan's insurance was hired and links to its contract. The contract number is
 * optional in the insurer's answer; without it the confirmation still appears, but the link is
 * left out, as the contract screen can't ask for a contract without its number.
 */
import type { ScreenProps } from '@/core/navigation';
import { CardRows } from '@/journeys/pages/CardRows';
import { LinkLine } from '../kit/LinkLine';
import { HiredScreen } from '../quote/hiring/HiredScreen';
import type { Paid } from '../quote/hiring/hire';

export default function CreditHiredScreen({ navigation, route }: ScreenProps<{ numeroContrato?: number } & Paid>) {
  const { numeroContrato, price } = route.params;
  return (
    <HiredScreen title="Seguro do empréstimo contratado" proposalId={numeroContrato} price={price} tab="credito">
      {numeroContrato !== undefined && (
        <CardRows>
          <LinkLine
            icon="file-document"
            label="Ver contrato"
            onPress={() => navigation.navigate('CreditContractScreen', { proposalId: numeroContrato })}
          />
        </CardRows>
      )}
    </HiredScreen>
  );
}
