import { type Answer, answer } from '@/sandbox';
import { fetchContacts } from './contacts';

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
    ],
  })),
];
