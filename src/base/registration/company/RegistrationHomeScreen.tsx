/*
 * Shows the menu of the company's registration, with alerts on the rows that need attention. Two
 * queries count refused proofs of address and documents due for renewal. The rows don't wait for
 * them: they can be pressed at once, and an alert joins its row when its count arrives.
 */
import type { ScreenFor, ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { countOf } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { CardRows } from '@/journeys/pages/CardRows';
import { isRefused } from '../addresses/company/status';
import { loadAddresses } from '../addresses/query';
import { getArticleList, isDue } from './operations';

/** If the data for an alert can't be loaded, the alert is missing. The screen behind it shows the error. */
export default function RegistrationHomeScreen({ navigation }: ScreenProps) {
  // Undefined until the documents have loaded, then a count that may be 0.
  const due = useAnswer(getArticleList).data?.filter(isDue).length;
  const refused = useAnswer(loadAddresses).data?.filter(isRefused).length;
  // With "&&", an alert is undefined while loading, 0 if there's nothing to report, and a text
  // otherwise, hence the 0 in the type. The rows below turn 0 into undefined, so that it isn't
  // passed on as an error message.
  const rows: { label: string; icon: string; screen: ScreenFor; alert?: string | 0 }[] = [
    { label: 'Faturamento', icon: 'dollar-rising', screen: 'IncomeUpdateScreen' },
    {
      label: 'Endereços',
      icon: 'ui-location',
      screen: 'RegistrationAddresses',
      alert: refused && countOf(refused, 'comprovante recusado', 'comprovantes recusados'),
    },
    { label: 'Telefones', icon: 'ui-phone', screen: 'RegistrationPhones' },
    {
      label: 'Documentos de poderes',
      icon: 'file-document',
      screen: 'PowerDocumentsScreen',
      alert: due && `${due} para renovar`,
    },
    { label: 'Sócios e dirigentes', icon: 'user-information', screen: 'PartnersListScreen' },
  ];
  return (
    <ScreenContainer header="Cadastro da empresa">
      <CardRows>
        {rows.map(({ label, icon, screen, alert }) => (
          <NavigationLine
            key={screen}
            label={label}
            errorMessage={alert || undefined}
            prefixIconProps={{ name: icon }}
            onPress={() => navigation.push(screen)}
          />
        ))}
      </CardRows>
    </ScreenContainer>
  );
}
