/*
 * Supplies a made-up reply to `fetchContacts`, in the wire format that `adaptContactUsTemplate`
 * reads. The channels come from `INSURER`, and two more rows lead on within the app: one to a
 * named screen, one to a description that it carries itself.
 */
import { type Answer, answer } from '@/sandbox';
import { INSURER } from '../../channels/sandbox';
import { fetchContacts } from './contacts';
import type { WireScreen } from './template';

/**
 * Stays in the wire format, because `InsuranceServedScreen` runs `readTemplate` on it when it
 * opens.
 */
const commonQuestions: WireScreen = {
  tela: { titulo: 'Perguntas frequentes', cabecalho: { titulo: 'O que mais perguntam' } },
  itens: [
    { titulo: 'Posso cancelar quando quiser?', descricao: 'Sim. O que sobra do prêmio pago volta para você.' },
    { titulo: 'Quando uma alteração vale?', descricao: 'No mesmo dia, com o protocolo que você recebe.' },
    { tipo: 'aviso', titulo: 'Em caso de sinistro, ligue antes de consertar ou repor algo.' },
  ],
};

/**
 * The last row must not have a `destino`: `ServedPage` opens a row's `template` only if its action
 * names no target.
 */
export const answers: Answer[] = [
  answer(fetchContacts, () => ({
    tela: {
      titulo: 'Fale com a seguradora',
      cabecalho: { titulo: 'Como você prefere falar?', descricao: `Atendemos ${INSURER.hours}.` },
    },
    listaContatos: [
      ...INSURER.contacts.map(({ titulo, icone, subtitulo: subTitulo, url: destino }) => ({
        titulo,
        subTitulo,
        icone,
        acao: { tipo: 'redirect', destino },
      })),
      {
        titulo: 'Agendar uma ligação',
        descricao: 'A seguradora liga no dia que você escolher.',
        icone: 'ui-calendar',
        acao: { tipo: 'navigation', destino: 'CallScheduleListScreen' },
      },
      {
        titulo: 'Perguntas frequentes',
        icone: 'ui-information',
        acao: { tipo: 'navigation' },
        template: commonQuestions,
      },
    ],
  })),
];
