import { AaiRestClient } from '../frame/AaiRestClient';

/** What the bank abroad writes to a customer. It may carry a document, and a question. */
export interface Notificacao {
  codigo: string;
  titulo: string;
  texto: string;
  /** "YYYY-MM-DD" */
  data: string;
  lida: boolean;
  /** Of its document. */
  nomeArquivo?: string;
  opcoes?: { codigo: string; texto: string }[];
  /** The option that the customer has answered with. */
  resposta?: string;
}

type Key = Pick<Notificacao, 'codigo'>;

export const getNotificacoes = AaiRestClient.get<{ siglaAgencia: string }, Notificacao[]>(
  'publicador/notificacoes/{siglaAgencia}',
);
/** The document of a notice, a PDF in Base64. */
export const getArquivo = AaiRestClient.get<Key, string>('publicador/arquivo/{codigo}');
export const marcarComoLida = AaiRestClient.put<Key, void>('notificacao/lida/{codigo}');
export const registraRespostaNotificacao = AaiRestClient.post<Key & { codigoOpcao: string }, void>('notificacao/resposta', {
  changes: true,
});
