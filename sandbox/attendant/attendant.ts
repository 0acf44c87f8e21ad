// Ana, the attendant who answers every chat in the sandbox.
import { CHAT_HANDLED } from '@/engagement/session/chat-catalogue';
import { type ChatMessage, type Indicator, PROTOCOL_STATUS } from '@/engagement/session/chat-records';
import { drawPdf } from '../documents/draw';
import { ANA, BOT, type Desk, isGoingOn, type SampleAttendance, SERVICE } from './attendances';

const TYPING_TAKES = 700;
/**
 * Ties the bot's greeting to its entry in `indicatorsParams`. Both must use the same id for the
 * buttons and the replacement of `#BANCO#` to belong to that message.
 */
const OFFER = 1;

export const indicatorsParams: Indicator[] = [
  {
    indicatorID: OFFER,
    indicatorReplacements: [{ replaceFrom: '#BANCO#', replaceTo: 'Kov' }],
    indicatorActions: [
      { type: 'send_message', label: 'Pedir meu contrato', action: "{'content':'Preciso de uma cópia do meu contrato.'}" },
      { type: 'navigation', label: 'Ver telefones', action: "{'type':1,'target':'Phones'}" },
    ],
  },
  { indicatorID: 9999, indicatorActions: [{ type: 'link', label: 'Contar mais no site', action: '' }] },
];

/**
 * Resolves only after the 700 milliseconds, with typing switched off again, so a message sent
 * after it follows the indicator.
 */
async function type({ bank, customer }: Desk, { ticket }: SampleAttendance) {
  const tell = (typing: boolean) => bank.broker.tell(customer, CHAT_HANDLED.typingStatus, { ticket, typing, user: ANA.sender });
  tell(true);
  await new Promise((done) => setTimeout(done, TYPING_TAKES));
  tell(false);
}

export async function greet(desk: Desk, attendance: SampleAttendance) {
  desk.say(attendance, BOT, {
    content: 'Este é o atendimento do #BANCO#. Já chamei alguém para falar com você.',
    indicatorID: OFFER,
  });
  await type(desk, attendance);
  desk.say(attendance, ANA, { content: 'Olá! Sou a Ana. Como posso ajudar? &#x263A;' });
}

/**
 * The message counts as read once the typing is over, even if the chat has ended meanwhile. An
 * answer is given only while the chat goes on.
 */
export async function reply(desk: Desk, attendance: SampleAttendance, message: ChatMessage) {
  const { bank, customer } = desk;
  const { messageID, content = '', file } = message;
  await type(desk, attendance);
  // Changes the stored message itself, so later readers of the chat see it as read. The phone has
  // its own copy of the state and is told separately.
  message.status = 'read';
  bank.broker.tell(customer, CHAT_HANDLED.messageStatus, { payload: { messageID, status: 'read' } });
  // Checked after the wait, because another message may have closed the chat during it.
  if (!isGoingOn(attendance)) return;
  const answer = (text: string) => desk.say(attendance, ANA, { content: text, parentMessageID: messageID });
  // The first match decides. A file is acknowledged whatever the text says, and "obrigada, e o
  // contrato?" brings the contract instead of ending the chat.
  if (file) answer('Recebi o seu arquivo, obrigada.');
  else if (/contrato|arquivo|documento/i.test(content)) await sendContract(desk, attendance);
  else if (/obrigad|tchau|encerrar/i.test(content)) close(desk, attendance);
  else answer('Anotei. Se precisar do seu <b>contrato</b>, é só pedir; para terminar, escreva <b>encerrar</b>.');
}

async function sendContract(desk: Desk, attendance: SampleAttendance) {
  const { bank, customer } = desk;
  const facts = [
    { label: 'Cliente', value: customer.mainHolder.name },
    { label: 'Protocolo', value: attendance.protocolNumber },
  ];
  const pdf = await drawPdf({ title: 'Contrato de conta', blocks: [{ facts }], issuedAt: bank.clock.now() });
  const file = desk.keepFile('contrato.pdf', 'application/pdf', pdf);
  // The file is stored and announced as available before the message that refers to it.
  bank.broker.tell(customer, CHAT_HANDLED.fileAvailable, { fileID: file.fileID, status: 'AVAILABLE' });
  desk.say(attendance, ANA, { file, content: 'Confira, por favor:<ul><li>seus dados</li><li>as tarifas</li></ul>' });
}

/**
 * The status changes last, so the farewell and the survey still belong to an open chat.
 * `digestLine` recognises the link by its `senderMessageID`, so the two texts must stay equal.
 */
function close(desk: Desk, attendance: SampleAttendance) {
  desk.say(attendance, ANA, { content: 'Foi um prazer. Até a próxima!' });
  desk.say(attendance, SERVICE, { senderMessageID: 'SATISFACTION_MESSAGE', content: 'Sua opinião nos ajuda a melhorar.' });
  const content = `https://www.kovara.com.br/pesquisa/${attendance.protocolNumber}`;
  desk.say(attendance, SERVICE, { senderMessageID: 'SATISFACTION_LINK_MESSAGE', content });
  desk.setStatus(attendance, PROTOCOL_STATUS.CLOSED);
}
