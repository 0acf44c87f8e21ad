/*
 * Loads a contract by the number in the route and shows its figures under a header with a close
 * button. Customers without an account first see the name and CPF that the contract carries. The
 * figures are drawn by OperationFigures, which the page for tax refund advances uses too.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { KovUser } from '@/core/user';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { getOperationDetails } from '../../contracts/operations';
import { OperationFigures } from './OperationFigures';

export default function LoanOperationDetails({ navigation, route }: ScreenProps<{ numberOperation: string }>) {
  // The caller may pass many more parameters, but only the operation number matters for the
  // request.
  const key = { numeroContratoOperacao: route.params.numberOperation };
  const query = useAnswer(getOperationDetails, key);
  return (
    <ScreenContainer header={<NavbarHeader title="Taxas e condições" showCloseButtonOnly onClose={() => navigation.goBack()} />}>
      <Loaded query={query}>
        {(operation) => (
          <>
            {KovUser.isNaoCorrentista() && (
              <Details
                title="Identificação"
                details={[...fact('Nome', operation.nomeCliente), ...fact('CPF', operation.textoCpf)]}
              />
            )}
            <OperationFigures operation={operation} />
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}
