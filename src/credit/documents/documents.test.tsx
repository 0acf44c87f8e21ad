/*
 * Follows a tax refund advance from the typed amount to the release of the money. The customer
 * states more than the bank knows, so signing yields only a proposal and the balance must not
 * change before the receipt is sent.
 */
import { expect, test } from 'vitest';
import { press, routes, see, type } from '@/journeys/flow/testing';
import { answering, gateway } from '@/journeys/testing';
import { askFor, authorise, enterCredit, preparePersonalCredit, signContract } from '../testing';
import { complementProposal, sendDocument } from './operations';

preparePersonalCredit();

test('if a tax refund is higher than the bank knows, it stays a proposal until the receipt has arrived', async () => {
  const marina = await enterCredit('marina');
  const [account] = marina.accounts;
  const before = account.balance;
  await press('Antecipar');
  await press('Restituição do IRPF');
  await press('Sim, informar o valor do recibo');
  await see('PASSO 1 DE 2 - VALOR DA RESTITUIÇÃO');
  await type('Valor da restituição', '5.000,00');
  await press(/^Avançar$/i);
  await askFor('5.000,00');
  await see('1 parcela');
  await press('Continuar');
  await authorise();
  await signContract();
  await see('Proposta enviada');
  // The only document listed is marked "N", so nothing is left for the customer to send and a
  // message appears instead of the sending screen.
  const entry = { nomeEspecieDocumento: 'Proposta', codigoTipoDocumentoImagem: 20, indicadorEnvioCliente: 'N' };
  gateway.at(complementProposal, answering(200, { listaOcorrenciaDossie: [entry] }));
  await press('Enviar documentos');
  await see(/já tem todos os documentos/);
  await press(/^OK$/i);
  gateway.at(complementProposal);
  await press('Enviar documentos');
  await see('Recibo da declaração do IRPF');
  // A single route shows that the contracting steps can no longer be reached by going back.
  expect([routes().map(({ name }) => name), account.balance]).toEqual([['SendDocumentsNEW'], before]);

  const { proposal, codigoIdentificacaoEntrega, numeroProtocoloVinculador } = routes()[0].params;
  // Type 31 is the only document the sandbox expects for a refund, so this one file completes the
  // proposal.
  const file = { codigoTipoDocumentoImagem: 31, base64: 'JVBERi', mimetype: 'application/pdf' };
  await sendDocument({ ...proposal, codigoIdentificacaoEntrega, numeroProtocoloVinculador, ...file });
  // In cents: the 5.000,00 typed above.
  expect(account.balance - before).toBe(500_000);
});
