/*
 * Finds the request that a company has begun elsewhere and opens its task list. The steps depend
 * on their order: the portal variant is set up first, the company is validated, and the request
 * that was found becomes the client before the list opens.
 */
import type { ScreenProps } from '@/core/navigation';
import { run } from '@/journeys/task/run';
import { CompanyForm } from '../company/entry/CompanyForm';
import { type Company, validateCompany } from '../company/entry/operations';
import { createClient } from '../company/entry/request';
import { useFirstScreen } from '../core/client';
import { findPortalRequest } from './operations';

export default function PortalIdentificationScreen({ navigation, route }: ScreenProps) {
  const begin = useFirstScreen(route.name);

  async function identify(company: Company) {
    begin({ variant: 'portal', ...company });
    // A rejection here ends identify, so no request is looked up and the form stays open.
    await validateCompany(company);
    createClient(await findPortalRequest(company));
    navigation.navigate('PortalTaskListScreen');
  }

  return (
    <CompanyForm
      title="Continue o pedido da empresa"
      text="Para quem começou a abrir a conta na agência ou no site."
      onSubmit={(company) => run(() => identify(company))}
    />
  );
}
