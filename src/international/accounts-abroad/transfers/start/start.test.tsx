import { test } from 'vitest';
import '@/bundles/qel-contas-exterior-qelapp';
import { BUNDLES } from '@/core/bundles';
import { press, see, type } from '@/journeys/flow/testing';
import { enterBundle, prepareHome } from '@/journeys/flow/testing-bundles';
import { answering, gateway, sandbox } from '@/journeys/testing';

prepareHome(new Date(2026, 4, 15, 12));

test("a transfer from the bank's menu needs an authorised phone too", async () => {
  const objetoRetorno = [{ texto: 'Nova remessa', acao: 'TransferenciaEUAInicio' }];
  await enterBundle(BUNDLES.EXTERIOR, () => sandbox.logIn('helena'));
  gateway.at({ path: '/aai/menu/MII' }, answering(200, { mensagemSucesso: true, objetoRetorno }));
  await press('Menu');
  await press('Nova remessa');
  await type('Valor', '100000');
  await press('Continuar');
  await see('Enviar link');
});
