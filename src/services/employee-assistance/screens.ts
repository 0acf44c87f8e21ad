import { screensFor } from '@/core/bundles';
import { moduleEntry } from '@/journeys/flow/useModuleEntry';
import { forEmployees } from '../employee-access/forEmployees';

const MODULE = 'EmployeeAssistanceRequests';

export const assistanceRequestModules = {
  [MODULE]: forEmployees(
    screensFor(['person', 'account in reais', 'adult'], {
      Home: () => import('./Home'),
      RequestSelection: () => import('./request/RequestSelection'),
      SetRequestValue: () => import('./request/SetRequestValue'),
      SetParcels: () => import('./request/SetParcels'),
      SetBeneficiary: () => import('./request/SetBeneficiary'),
      SetRequestDates: () => import('./request/SetRequestDates'),
      SetServiceProviderInfo: () => import('./request/SetServiceProviderInfo'),
      SetFirstDocument: () => import('./request/SetFirstDocument'),
      SetDocumentDate: () => import('./request/SetDocumentDate'),
      SetDocumentValue: () => import('./request/SetDocumentValue'),
      SendPaymentReceipt: () => import('./request/SendPaymentReceipt'),
      RequestReview: () => import('./request/RequestReview'),
      Summary: () => import('./request/Summary'),
      Details: () => import('./following/Details'),
      DocumentDetail: () => import('./following/DocumentDetail'),
      PayOffRequest: () => import('./following/PayOffRequest'),
      CancelRequest: () => import('./following/CancelRequest'),
    }),
  ),
};

export const assistanceRequestEntry = { EmployeeAssistance: moduleEntry(MODULE, assistanceRequestModules[MODULE].Home) };
