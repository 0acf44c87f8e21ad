import { expect, test } from 'vitest';
import { objectOf } from '@/credit/rural/insurance/sandbox';
import { press, see, type } from '@/journeys/flow/testing';
import { answering, gateway, sandbox } from '@/journeys/testing';
import { issuePolicy } from '../policies/sandbox';
import { requestsOf, stateOf } from '../requests/sandbox';
import { enterInsurance, goOn, passMinutes, prepareInsurance } from '../testing';
import { filesOf, sendDocuments } from './documents';
import { listClaimDocuments, listClaimEvents, updateClaimDocument } from './operations';

prepareInsurance();

test('a lost crop is reported, its documents are sent again after a failure, and the insurer pays', async () => {
  const sebastiao = await enterInsurance('sebastiao', 'InsuranceClaim', { proposalId: 409_997, product: 'rural' });
  await press('Granizo e geada');
  await goOn();
  await press(/^Dia do ocorrido/);
  await press('14');
  await press('Confirmar');
  await type('Como aconteceu', 'Granizo à noite');
  await goOn();
  await see('O dia do ocorrido não pode estar no futuro.');
  await press('OK');
  await press(/^Dia do ocorrido/);
  await press('11');
  await press('Confirmar');
  await goOn();
  await press(/^Tipo de bem/);
  await press('Lavoura');
  await press(/^Tipo de dano/);
  await press('Perda total');
  await type(/^Valor estimado/, '20000000');
  await goOn();
  await press('Milho verão');
  await goOn();
  await press('Sacas');
  await type('Sacas', '90001');
  await goOn();
  await press('Vento');
  await goOn();
  await press(/^Manhã/);
  await goOn();
  await see('Como a seguradora fala com você?');
  await goOn();
  await see('9.000 Sacas');
  await press('Avisar sinistro');
  await press('Acompanhar pedido');
  await see('Faltam documentos');

  const [{ protocol, id: requestId }] = requestsOf(sebastiao);
  const request = { protocol, requestId, proposalId: 409_997 };
  const list = async () => filesOf(await listClaimDocuments({ numProtocolo: protocol, sinistroId: requestId }));
  const picture = { base64: 'iVBORw0KGgo=', type: 'image', mimetype: 'image/png' };
  const wanted = { 1: picture, 2: picture };
  let count = 0;
  gateway.at(updateClaimDocument, (pass) => (++count === 2 ? answering(200, { resultado: 'ERRO' })(pass) : pass()));
  await expect(sendDocuments(request, await list(), wanted)).rejects.toThrow('Envie de novo');
  await sendDocuments(request, await list(), wanted);
  expect([count, (await list())[2]]).toEqual([3, picture]);

  const [account] = sebastiao.accounts;
  const before = account.balance;
  passMinutes(2);
  expect([stateOf(requestsOf(sebastiao)[0]), account.balance - before]).toEqual(['PAGO', 12_000_000]);
});

test('only the insurance of a crop asks about the crop, not that of machines or of the farmer', async () => {
  const sebastiao = await enterInsurance('sebastiao', 'InsuranceCentral', {});
  const terms = { assistances: [], premiums: [1_000], payer: { account: sebastiao.accounts[0] }, plan: 'Produtor' };
  const [cropInsurance, machineInsurance, lifeInsurance] = [51, 41, 61];
  const asked = [cropInsurance, machineInsurance, lifeInsurance].map(async (code) => {
    const coverages = [{ name: 'Cobertura', amount: 100_000 }];
    const policy = issuePolicy(sandbox.bank, sebastiao, { ...terms, ...objectOf({ code }), coverages });
    const [event] = await listClaimEvents({ propostaId: policy.id });
    return [event.envolveBem, event.envolveSafra];
  });
  expect(await Promise.all(asked)).toEqual([
    [true, true],
    [true, false],
    [false, false],
  ]);
});
