/*
 * Describes the sale of life insurance as one ordered list of steps, plus the loaders for
 * contacts, payment and hiring. A step can bring its question pages, a condition for being shown,
 * a check and a save function that returns additions to the shared draft. Steps under the same
 * heading share a number, so the progress shown doesn't move between them.
 */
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

/** The password and the contract are the last two steps. What isn't asked of everybody has no number of its own, so none is skipped. */
const STEPS = 8;
/**
 * For example, at(2, 'Profissão') gives "Passo 2 de 8" and a progress of 25 percent.
 */
const at = (number: number, heading: string) => ({
  heading,
  overtitle: `Passo ${number} de ${STEPS}`,
  progress: (number * 100) / STEPS,
});

/**
 * All health screens spread this one object, so the progress stays at 12.5 through the whole
 * declaration.
 */
const health = at(1, 'Declaração de saúde');
/**
 * False for none or one, also when the draft has no list yet: there is nothing to divide then.
 */
const namesSeveral = ({ beneficiaries = [] }: LifeDraft) => beneficiaries.length > 1;

/**
 * The disease list has to come before the other health steps. Its pages load the questionnaire,
 * which the conditions hasDiseaseDetails and hasFurtherQuestions read without loading it
 * themselves.
 */
export const lifeSale = defineQuote<LifeDraft>({
  title: 'Seguro de vida',
  steps: [
    { name: 'LifePlansScreen', heading: 'Planos', save: quotePlan },
    { name: 'LifeCoveragesScreen', heading: 'Coberturas e assistências' },
    { name: 'HealthDiseaseListScreen', ...health, questions: diseasePages },
    { name: 'HealthDiseaseDetailScreen', ...health, questions: diseaseDetailPages, applies: hasDiseaseDetails },
    { name: 'HealthQuestionsScreen', ...health, questions: furtherHealthPages, applies: hasFurtherQuestions },
    { name: 'HealthDeclarationClosingScreen', ...health, save: sendDeclaration },
    { name: 'ProfessionScreen', ...at(2, 'Profissão'), questions: professionPages },
    { name: 'LifeBeneficiariesScreen', ...at(3, 'Beneficiários') },
    { name: 'LifeBeneficiaryChartScreen', ...at(3, 'Beneficiários'), applies: namesSeveral, validate: sharesProblem },
    { name: 'LifeContactsScreen', ...at(4, 'Contatos') },
    { name: 'LifePaymentScreen', ...at(5, 'Pagamento') },
    { name: 'LifeDebitDayScreen', ...at(5, 'Pagamento'), applies: needsDebitDay },
    { name: 'LifeConfirmationScreen', ...at(6, 'Confirmação') },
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
