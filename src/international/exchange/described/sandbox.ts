/*
 * Plays the bank's side of the screens that the exchange system describes. One answer describes a
 * question about a remittance and the other takes the customer's reply; both find the remittance
 * by the number in the request. A reply passes its checks before anything is changed, then goes to
 * `analyse`, and the customer gets another described screen.
 */
import { answer, type Bank, type Customer, dayText, refuse } from '@/sandbox';
import { analyse, remittancesOf } from '../register/sandbox';
import { PENDING } from '../remittances/states';
import { RecuperarTelaDinamicaService, responderTelaDinamica, type WireComponent } from './operations';

/**
 * Searches only what `remittancesOf` gives for this customer, and throws a 404 instead of
 * returning undefined, so callers can use the result unchecked.
 */
function find(bank: Bank, customer: Customer, wanted: number) {
  const found = remittancesOf(bank, customer).find(({ number }) => number === wanted);
  if (!found) throw refuse(404, 'Remessa não encontrada');
  return found;
}

const row = (rotulo: string, valor: string): WireComponent => ({
  tipoComponente: 'GdcSaidaTexto',
  rotulo,
  parametros: [{ nome: 'valor', valor }],
});

export const answers = [
  answer(RecuperarTelaDinamicaService, ({ bank, customer, body }) => {
    // `past` may be absent; the warning below then names the bank's current day as the deadline.
    const { party, number, past } = find(bank, customer, body.numeroIdentificadorDossieCambio);
    return {
      textoTituloTela: 'Precisamos saber mais',
      listaComponentes: [
        {
          tipoComponente: 'GdcAvisos',
          rotulo: `Sem esta informação a remessa volta para a sua conta em ${dayText(past?.until ?? bank.clock.now())}.`,
        },
        {
          tipoComponente: 'GdcGrupoInformacao',
          rotulo: 'Remessa',
          filhos: [row('Para', party), row('Número', String(number))],
        },
        {
          tipoComponente: 'GdcContainer',
          rotulo: 'Sua resposta',
          filhos: [
            {
              tipoComponente: 'GdcEntradaTexto',
              identificador: 'txtRelacao',
              rotulo: 'Qual é a sua relação com quem recebe?',
              parametros: [{ nome: 'tamanhoMaximo', valor: '60' }],
            },
            {
              tipoComponente: 'GdcTermosCondicoes',
              identificador: 'chkDeclaracao',
              rotulo: 'Declaro que a informação é verdadeira',
              parametros: [{ nome: 'valor', valor: 'O banco pode pedir comprovantes desta informação por até cinco anos.' }],
            },
          ],
        },
        { tipoComponente: 'GdcSenha', identificador: 'senha', rotulo: 'Enviar resposta' },
      ],
    };
  }),
  answer(responderTelaDinamica, ({ bank, customer, account, body }) => {
    const remittance = find(bank, customer, body.numeroIdentificadorDossieCambio);
    if (remittance.state !== PENDING) throw refuse(422, 'Esta remessa não espera mais uma resposta');
    // Blanks alone don't count as an answer, because `trim` turns them into an empty text, which
    // is falsy.
    if (!body.listaResposta.some(({ identificador, valor }) => identificador === 'txtRelacao' && valor.trim()))
      throw refuse(422, 'Conte qual é a sua relação com quem recebe');
    if (remittance.past) remittance.past.state = 'settled';
    // If the transfer is returned, the money goes back to where it came from.
    analyse(bank, remittance.from ?? account, remittance);
    // This screen has components, so `TelaDinamica` shows it instead of going back. It has no
    // `GdcSenha`, so no signing footer appears and nothing more can be sent.
    return {
      textoTituloTela: 'Resposta recebida',
      listaComponentes: [
        {
          tipoComponente: 'GdcContainer',
          rotulo: 'A remessa voltou para a análise do banco.',
          parametros: [{ nome: 'corFundo', valor: 'azul' }],
        },
        { tipoComponente: 'GdcBotao', identificador: 'btnNovaOprVnd', rotulo: 'Voltar ao câmbio' },
      ],
    };
  }),
];
