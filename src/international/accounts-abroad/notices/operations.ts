import { AaiRestClient } from '../frame/AaiRestClient';

/** A message from the bank abroad. It can have a document and a question. */
export interface Notificacao {
  codigo: string;
  titulo: string;
  texto: string;
  /** "YYYY-MM-DD" */
  data: string;
  lida: boolean;
  /** The name of its document. */
  nomeArquivo?: string;
  opcoes?: { codigo: string; texto: string }[];
  /** The customer's answer. */
  resposta?: string;
}

type Key = Pick<Notificacao, 'codigo'>;

export const getNotificacoes = AaiRestClient.getList<{ siglaAgencia: string }, Notificacao>(
  'publicador/notificacoes/{siglaAgencia}',
);
/** A message's document. */
export const getArquivo = AaiRestClient.getFile<Key>('publicador/arquivo/{codigo}');
export const marcarComoLida = AaiRestClient.put<Key, void>('notificacao/lida/{codigo}');
export const registraRespostaNotificacao = AaiRestClient.post<Key & { codigoOpcao: string }, void>('notificacao/resposta', {
  changes: true,
});
