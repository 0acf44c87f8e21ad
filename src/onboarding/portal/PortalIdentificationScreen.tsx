import { useEffect } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { run } from '@/journeys/task/run';
import { CompanyForm } from '../company/entry/CompanyForm';
import { type Company, validateCompany } from '../company/entry/operations';
import { createClient } from '../company/entry/request';
import { KovClientManager } from '../core/client';
import { findPortalRequest } from './operations';

export default function PortalIdentificationScreen({ navigation }: ScreenProps) {
  // This screen stays below all others of the request. When it closes, the customer has left the request.
  useEffect(() => KovClientManager.clear, []);

  async function identify(company: Company) {
    KovClientManager.begin({ variant: 'portal', initialRoute: 'PortalIdentificationScreen', ...company });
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
