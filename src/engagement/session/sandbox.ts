/*
 * Answers `requestAccess` in the sandbox with an access from the bank's broker, the settings and
 * the default room. A request that claims a login is refused if the session has no customer.
 */
import { ANY, answerAnyone, type Bank, refuse, TOKEN_ISSUER } from '@/sandbox';
import { PLAIN_PARAMS } from './constants';
import { type Room, requestAccess } from './operations';

export const DEFAULT_ROOM: Room = { monit: 'aplicativo', cell: 'atendimento', team: 'geral' };
export const FRAUD_ROOM: Room = { ...DEFAULT_ROOM, cell: 'fraude' };

/**
 * Values are texts, even numbers and rooms. `startNewProtocol` parses `OPEN_SESSION` and uses its
 * `default` room for keys it doesn't find.
 */
const SETTINGS = {
  HEARTBEAT_INTERVAL: '30000',
  SESSION_TIME_INTERVAL: '15000',
  SEND_STATUS: 'true',
  SEND_MONIT_ERROR: 'erroAplicativo',
  OPEN_SESSION: JSON.stringify({ default: { room: DEFAULT_ROOM }, fraude: { room: FRAUD_ROOM } }),
  OPEN_SESSION_TYPE: 'orvikCoordinator',
  DEFAULT_ROOM_NAME: 'Atendimento geral',
  ANSWER_MESSAGE: 'true',
  FILE_SIZE: '5120',
  PART_SIZE: '65536',
};

/** Settings for every session. A test can change them before the session starts. */
export const settingsOf = (bank: Bank) => bank.records<Record<string, unknown>>('engagement settings', () => ({ ...SETTINGS }));

export const answers = [
  answerAnyone(
    requestAccess,
    ({ body, bank, session }) => {
      if (body.usuarioLogado && !session.customer) throw refuse(401, '');
      const params = Object.entries(settingsOf(bank)).map(([name, value]) => ({
        name: name in PLAIN_PARAMS ? name : `${TOKEN_ISSUER}_${name}`.toUpperCase(),
        value,
      }));
      // Without a login no customer is passed on, even if the session has one.
      const access = bank.broker.admit(body.usuarioLogado ? session.customer : undefined, body.wireID);
      return { ...access, channel: 'mobile', configs: { params, defaultRoom: DEFAULT_ROOM } };
    },
    { fields: { versao: ANY } },
  ),
];
