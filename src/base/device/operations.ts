import { gateway, service } from '@/core/request';

const ato = gateway('ato');

interface ReleasePhone {
  /** Country code, area code and number: "5561999990000". */
  codigoTelefone: string;
}

/** The customer's phones that can receive the release code. */
export const findReleasePhones = ato.post<void, ReleasePhone[], { listaTelefone?: ReleasePhone[] }>('v1/liberacao/telefones', {
  read: ({ listaTelefone = [] }) => listaTelefone,
});
/** Tells the bank that the release is still in progress. */
export const requestSendPing = ato.post('v1/liberacao/ping');
export const requestSendSMS = ato.post<{ telefone: string; ddd: string }>('v1/liberacao/enviar-sms', { changes: true });
export const checkReleaseCode = ato.post<{ codigoLiberacao: string }>('v1/liberacao/validar-sms', { changes: true });

export interface SelfieAnswer {
  /** How the call itself went. */
  codigoResposta: string;
  /** What the check has found. */
  response?: { codigoResposta?: string | number };
}
export const checkSelfie = ato.post<{ imagem: string; protocolo?: string; dadoAmbiente?: string }, SelfieAnswer>(
  'v1/liberacao/selfie',
);
/** Registers a new phone number. The bank sends a code to it. */
export const registerPhone = ato.post<{ telefone: string; ddd: string; protocolo?: string }>('v1/liberacao/cadastrar-telefone', {
  changes: true,
});

export const releaseByAddress = ato.post<{ siglaUf: string; codigoMunicipio: number; nomeBairro: string }>(
  'v1/liberacao/endereco',
  { signed: true, mayBeEmpty: true },
);
/** Returns a code that the customer has to type at a computer which the bank already knows. A new one replaces it. */
export const startComputerRelease = ato.post<void, { codigoConfirmacao: string }>('v1/liberacao/computador', {
  changes: 'draft',
});

/** The paragraphs of the emergency release's term. */
export const requestEmergencyContract = ato.post<void, string[], { listaParagrafo: string[] }>('v1/termoemergencial/consultar', {
  read: ({ listaParagrafo }) => listaParagrafo,
});

export const blockDevice = ato.post<{ idDispositivo: string }>('v1/dispositivo/bloquear', { changes: true });

/** What the bank knows about a device of this customer. */
export const findLinkedEquipment = ato.get<{ codigoCliente: number; idDispositivo: string }>(
  'v1/equipamentovinculado/{codigoCliente}/{idDispositivo}',
  { signed: true, mayBeEmpty: true },
);

/**
 * Tells the bank whether the customer recognises an access from another device. It repeats everything that the push message has said,
 * because only the bank knows what identifies the access.
 */
export const answerReversePush = ato.post<{ indicadorReconhecido: 'S' | 'N'; [told: string]: unknown }>(
  'v1/pushreverso/responder',
  { mayBeEmpty: true },
);

/** Stops push messages about these accounts on this device. */
export const unregisterFromPush = service('ServicoNotificacao').post<{ contas: object[] }>('descadastrar', { changes: true });
