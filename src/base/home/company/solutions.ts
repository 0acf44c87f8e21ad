/*
 * Lists the shortcuts that a company's home shows as its solutions. They share one partner and
 * service of the template server and differ in the entry point, and each brings its own tracking
 * event.
 */
import { journeyRecord } from '@/core/records';
import type { Entry } from '@/journeys/entries';

/** A journey of the template server. */
const journey = (entryPoint: string) => journeyRecord({ partnerName: 'empresas', serviceName: 'solucoes-empresas', entryPoint });

const event = (name: string) => ({ category: 'HOMEPJ', action: 'CLICK', name });

/**
 * A changed label needs the same change of the screen's title in sandbox.ts, as solutions.test.ts
 * expects both to be equal.
 */
export const PJSolutionsList: Entry[] = [
  {
    id: 'tornel-pj',
    label: 'Tornel PJ',
    description: 'Acesse educação empreendedora.',
    iconName: 'cf-education',
    target: journey('tornel-pj'),
    event: event('HOMEPJ||SOLUCOES_EMPRESAS_TORNELPJ'),
  },
  {
    id: 'beneficios-Kov',
    label: 'Benefícios Kov',
    description: 'Use serviços e garanta benefícios exclusivos.',
    iconName: 'fin-benefits',
    target: journey(''),
    event: event('HOMEPJ||SOLUCOES_EMPRESAS_BENEFICIOS'),
  },
  {
    id: 'acesso-a-credito',
    label: 'Acesso a crédito',
    description: 'Organize as contas ou amplie sua empresa.',
    iconName: 'money-note-coin',
    target: journey('credito-para-empresas'),
    event: event('HOMEPJ||SOLUCOES_EMPRESAS_CREDITO'),
  },
];
