import { sharesProblem } from '../quote/beneficiaries/beneficiaries';
import { defineQuote } from '../quote/quote';
import { lifeContacts } from './contacts';
import type { LifeDraft } from './draft';
import { lifeHiring } from './hiring';
import { loadLifePayment, needsDebitDay } from './payment';
import { quotePlan } from './plans/plans';
import { calculate, calculatorPages } from './questions/calculator';
import {
  diseaseDetailPages,
  diseasePages,
  furtherHealthPages,
  hasDiseaseDetails,
  hasFurtherQuestions,
  sendDeclaration,
} from './questions/health';
import { professionPages } from './questions/profession';

const health = { heading: 'Declaração de saúde', number: 1 };
const namesSeveral = ({ beneficiaries = [] }: LifeDraft) => beneficiaries.length > 1;

export const lifeSale = defineQuote<LifeDraft>({
  title: 'Seguro de vida',
  steps: [
    { name: 'LifePlansScreen', heading: 'Planos', save: quotePlan },
    { name: 'LifeCoveragesScreen', heading: 'Coberturas e assistências' },
    { name: 'HealthDiseaseListScreen', ...health, questions: diseasePages },
    { name: 'HealthDiseaseDetailScreen', ...health, questions: diseaseDetailPages, applies: hasDiseaseDetails },
    { name: 'HealthQuestionsScreen', ...health, questions: furtherHealthPages, applies: hasFurtherQuestions },
    { name: 'HealthDeclarationClosingScreen', ...health, save: sendDeclaration },
    { name: 'ProfessionScreen', heading: 'Profissão', number: 2, questions: professionPages },
    { name: 'LifeBeneficiariesScreen', heading: 'Beneficiários', number: 3 },
    { name: 'LifeBeneficiaryChartScreen', heading: 'Beneficiários', number: 4, applies: namesSeveral, validate: sharesProblem },
    { name: 'LifeContactsScreen', heading: 'Contatos', number: 5 },
    { name: 'LifePaymentScreen', heading: 'Pagamento', number: 6 },
    { name: 'LifeDebitDayScreen', heading: 'Pagamento', number: 7, applies: needsDebitDay },
    { name: 'LifeConfirmationScreen', heading: 'Confirmação', number: 8 },
    // Not part of the usual order. The plans screen opens the calculator, and its result leads back there.
    {
      name: 'LifeCalculatorScreen',
      heading: 'Contratar Seguro',
      overtitle: 'Calculadora',
      questions: calculatorPages,
      save: calculate,
    },
    { name: 'CalculatorResultScreen', heading: 'Contratar Seguro', overtitle: 'Calculadora' },
  ],
  contacts: lifeContacts,
  payment: loadLifePayment,
  hiring: lifeHiring,
});
