/*
 * Ties the route names of vehicle credit to the modules with their screens and passes the table to
 * screensFor together with three conditions. Each entry wraps a dynamic import in a function, so
 * listing a screen here doesn't load it. Callers navigate by these exact keys, so renaming one
 * breaks them.
 */
import { screensFor } from '@/core/bundles';

export const vehicleScreens = screensFor(['person', 'account in reais', 'adult'], {
  VehicleFinancing: () => import('./VehicleFinancing'),
  VehicleCreditChooseVehicle: () => import('./proposal/VehicleStep'),
  VehicleCreditValues: () => import('./proposal/ValuesStep'),
  VehicleCreditInstallments: () => import('./proposal/InstallmentsStep'),
  VehicleCreditDebitAuthorization: () => import('./proposal/DebitStep'),
  VehicleCreditSummary: () => import('./proposal/SummaryStep'),
  VehicleCreditResult: () => import('./follow-up/VehicleResult'),
  VehicleCreditAccompanyProposal: () => import('./follow-up/LoanTabs'),
  VehicleCreditProposal: () => import('./follow-up/ProposalScreen'),
  VehicleCreditMoreDetails: () => import('./follow-up/MoreDetails'),
  VehicleCreditParcels: () => import('./follow-up/Parcels'),
  VehicleCreditHistory: () => import('./follow-up/History'),
  VehicleCreditContract: () => import('./follow-up/Contract'),
  // The preview comes from a module outside this folder; the approval letter of a proposal opens
  // on this route.
  VehicleCreditDownloadDocuments: () => import('@/journeys/documents/DocumentPreviewScreen'),
  VehicleCreditSeller: () => import('./papers/SellerScreen'),
  VehicleCreditInvoiceReading: () => import('./papers/InvoiceReadingScreen'),
  VehicleCreditSendDocuments: () => import('./papers/SendDocumentsScreen'),
  VehicleCreditHelp: () => import('./help/HelpScreen'),
});
