import { type Answer, answer } from '@/sandbox';
import { fetchContacts } from './contacts';
import type { WireScreen } from './template';

const commonQuestions: WireScreen = {
  tela: { titulo: 'Perguntas frequentes', cabecalho: { titulo: 'O que mais perguntam' } },
  itens: [
    { titulo: 'Posso cancelar quando quiser?', descricao: 'Sim. O que sobra do prêmio pago volta para você.' },
    { titulo: 'Quando uma alteração vale?', descricao: 'No mesmo dia, com o protocolo que você recebe.' },
    { tipo: 'aviso', titulo: 'Em caso de sinistro, ligue antes de consertar ou repor algo.' },
  ],
};

export const answers: Answer[] = [
  answer(fetchContacts, () => ({
    tela: {
      titulo: 'Fale com a seguradora',
      cabecalho: { titulo: 'Como você prefere falar?', descricao: 'De segunda a sexta, das 8h às 20h.' },
    },
    listaContatos: [
      {
        titulo: 'Central de atendimento',
        subTitulo: '0800 000 0237',
        icone: 'ui-phone',
        acao: { tipo: 'redirect', destino: 'tel:08000000237' },
      },
      {
        titulo: 'E-mail',
        subTitulo: 'ola@tervida.example',
        icone: 'ui-mail',
        acao: { tipo: 'redirect', destino: 'mailto:ola@tervida.example' },
      },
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
