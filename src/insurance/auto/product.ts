/*
 * Defines the sale of car insurance as a list of steps for the shared quote flow, plus the
 * functions for payment and hiring. Each step names its screen and gets its heading and progress
 * from its number. Some steps also bring the questions they ask, a function that saves their data,
 * or a tag for their opening. The steps share one AutoDraft.
 */
import { defineQuote } from '../quote/quote';
import { type AutoDraft, tagsSegAuto } from './draft';
import { driverPages, quoteDriver } from './driver/driver';
import { autoHiring } from './hiring/hiring';
import { loadAutoPayment } from './payment';
import { includePapers } from './registration/papers';
import { includePrevious, previousInsurancePages } from './registration/previous';
import { beginQuote } from './start/contact';
import { includeVehicle } from './vehicle/vehicle';

/** The result also counts as a step. On the first screen, the progress bar has already started. */
const STEPS = 11;
/**
 * Step 1 gives 2 * 100 / 12, about 17 per cent, and step 10 gives 1100 / 12, about 92. Only number
 * 11, the result, would reach 100.
 */
const at = (number: number, subject: string) => ({
  overtitle: `PASSO ${number} de ${STEPS} - ${subject}`,
  progress: ((number + 1) * 100) / (STEPS + 1),
});

/** Each car has its own plate and chassis number. */
const carIn = ({ vehicle = {} }: AutoDraft) => [vehicle.codeBrandVehicle, vehicle.yearManufacturing, vehicle.yearModel];

/**
 * The numbers are written by hand and follow the order of the list. A new step means renumbering
 * those after it and raising STEPS.
 */
export const autoSale = defineQuote<AutoDraft>({
  title: 'Seguro Auto',
  steps: [
    { name: 'ContractTermScreen', ...at(1, 'AUTORIZAÇÃO') },
    { name: 'AutoContactScreen', ...at(2, 'CONTATO'), save: beginQuote },
    { name: 'AutoVehicleScreen', ...at(3, 'VEÍCULO'), save: includeVehicle },
    { name: 'DetailQuotationScene', ...at(4, 'CONFERÊNCIA') },
    {
      name: 'AutoDriverScreen',
      ...at(5, 'CONDUTOR'),
      openingTag: tagsSegAuto.KovSegAutoTelaCondutor,
      questions: driverPages,
      save: quoteDriver,
    },
    { name: 'AutoCoveragesScreen', ...at(6, 'PROTEÇÕES'), openingTag: tagsSegAuto.KovSegAutoTelaCoberturas },
    { name: 'AutoChassisScreen', ...at(7, 'DOCUMENTO'), dependsOn: carIn, save: includePapers },
    {
      name: 'AutoPreviousInsuranceScreen',
      ...at(8, 'SEGURO ANTERIOR'),
      openingTag: tagsSegAuto.KovSegAutoTelaDadosSeguroAnterior,
      questions: previousInsurancePages,
      save: includePrevious,
    },
    { name: 'AutoPaymentScreen', ...at(9, 'PAGAMENTO') },
    { name: 'AutoConfirmationScreen', ...at(10, 'CONFIRMAÇÃO') },
  ],
  payment: loadAutoPayment,
  hiring: autoHiring,
});
