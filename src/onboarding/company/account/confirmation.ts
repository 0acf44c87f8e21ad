/*
 * Gathers the account data, contact details and documents for the confirmation of a company
 * account, and sends the company's answer about the advance. `loadConfirmation` waits for the
 * account and the documents together and merges them into one object, from which the
 * `Confirmation` type is derived. Each request takes its protocol number from the client, directly
 * or through the helpers of `./account`.
 */
import { isYes } from '@/core/text';
import { formatPhone } from '@/core/text/phone-number';
import { fact } from '@/journeys/pages/fact';
import type { OpeningClient } from '../../core/client';
import type { OpeningTask } from '../../core/useTask';
import { accountDetails } from '../../ending/account';
import { ofCompany, withRepresentative } from './account';
import { consultProtocol, includeProductIntention, listRequestDevices, listRequestDocuments } from './operations';

async function getAccount(client: OpeningClient) {
  const data = await consultProtocol(withRepresentative(client));
  // Kept without check digits, while `written` adds them for display: branch '1234' with digit '5'
  // is shown as '1234-5'.
  const account = { agencia: data.codigoAgencia, conta: data.numeroConta };
  // The area code and the number arrive separately. Without a number the phone stays undefined
  // instead of being formatted from missing parts.
  const phone = data.numeroTelefone ? formatPhone(`${data.numeroDiscagemDiretaDistancia}${data.numeroTelefone}`) : undefined;
  const written = {
    agencia: `${account.agencia}-${data.digitoVerificadorAgencia}`,
    conta: `${account.conta}-${data.digitoVerificadorConta}`,
  };
  return {
    account,
    details: [...accountDetails(written), ...fact('Celular', phone)],
    hasWhatsapp: isYes(data.indicadorOptInWhatsapp),
  };
}

export const getPhoneListRme = ({ protocol }: OpeningClient) =>
  listRequestDevices({ numeroProtocoloSolicitacaoConta: protocol, codigoSistemaMovel: 8 });

export async function loadConfirmation({ client, jobCode }: OpeningTask) {
  // Neither request needs the other's answer, so they run in parallel. If one fails, the whole
  // load fails, and no half-filled confirmation is returned.
  const [account, agreements] = await Promise.all([
    getAccount(client),
    listRequestDocuments({ numeroProtocoloSolicitacao: client.protocol, codigoTarefa: jobCode }),
  ]);
  return { ...account, agreements };
}

export type Confirmation = Awaited<ReturnType<typeof loadConfirmation>>;

/** Tells the bank whether the company wants an advance for debits that exceed the balance. */
export const includeAdtIntention = (client: OpeningClient, switchAdt: boolean) =>
  includeProductIntention({
    ...ofCompany(client),
    quantidadeProduto: 1,
    listaProduto: [
      {
        codigoItemOfertadoConta: 37,
        codigoProduto: 2000,
        codigoModalidadeProduto: 2,
        codigoEstadoIntencao: switchAdt ? 1 : 2,
        diaDebitoProduto: '',
      },
    ],
  });
