import { DateUtil } from '@/core/date';
import { type Answer, type Customer, drawPdf, refuse } from '@/sandbox';
import { answerAbroad, say } from '../frame/sandbox';
import { getArquivo, getNotificacoes, marcarComoLida, type Notificacao, registraRespostaNotificacao } from './operations';

interface Notice {
  codigo: string;
  /** How many days before the sandbox's start it was written. */
  age: number;
  titulo: [portuguese: string, english: string];
  texto: [portuguese: string, english: string];
  nomeArquivo?: string;
  opcoes?: [codigo: string, portuguese: string, english: string][];
}

const NOTICES: Notice[] = [
  {
    codigo: '1',
    age: 1,
    titulo: ['Como você quer receber seus extratos?', 'How do you want to get your statements?'],
    texto: [
      'A partir do próximo mês, seus extratos podem chegar só pelo aplicativo.',
      'From next month on, your statements can come in the app only.',
    ],
    opcoes: [
      ['APP', 'Só pelo aplicativo', 'In the app only'],
      ['PAPEL', 'Também pelo correio', 'By mail as well'],
    ],
  },
  {
    codigo: '2',
    age: 12,
    titulo: ['Seu informe de juros está pronto', 'Your interest statement is ready'],
    texto: ['Guarde o documento para a sua declaração de impostos.', 'Keep the document for your tax return.'],
    nomeArquivo: 'Form 1099-INT.pdf',
  },
];

interface Mark {
  lida?: boolean;
  resposta?: string;
}

/** Whether the customer has read and answered a message. */
const markOf = (customer: Customer, { codigo }: { codigo: string }): Mark => {
  if (!NOTICES.some((notice) => notice.codigo === codigo)) {
    throw refuse(404, say(customer, 'Notificação não encontrada', 'Notification not found'));
  }
  return customer.records(`notice abroad ${codigo}`, (): Mark => ({}));
};

export const answers: Answer[] = [
  answerAbroad(getNotificacoes, ({ customer, bank }) =>
    NOTICES.map(({ codigo, age, titulo, texto, nomeArquivo, opcoes }): Notificacao => {
      const { lida = false, resposta } = markOf(customer, { codigo });
      return {
        codigo,
        titulo: say(customer, ...titulo),
        texto: say(customer, ...texto),
        data: DateUtil.format(DateUtil.addDays(bank.startedOn, -age), 'YYYY-MM-DD'),
        lida,
        nomeArquivo,
        opcoes: opcoes?.map(([option, ...texts]) => ({ codigo: option, texto: say(customer, ...texts) })),
        resposta,
      };
    }),
  ),
  answerAbroad(getArquivo, ({ asker, customer, bank }) =>
    drawPdf({
      title: 'Form 1099-INT',
      issuedAt: bank.clock.now(),
      blocks: [
        {
          facts: [
            { label: say(customer, 'Titular', 'Recipient'), value: asker.name },
            { label: say(customer, 'Juros recebidos', 'Interest income'), value: 'US$ 38.20' },
          ],
        },
      ],
    }),
  ),
  answerAbroad(marcarComoLida, ({ body, customer }) => {
    markOf(customer, body).lida = true;
  }),
  answerAbroad(registraRespostaNotificacao, ({ body, customer }) => {
    markOf(customer, body).resposta = body.codigoOpcao;
  }),
];
