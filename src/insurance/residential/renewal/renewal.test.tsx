import { screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { BASE_BUNDLE, BUNDLES } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { field, prepareStage, press, see, type } from '@/journeys/flow/testing';
import { enterBundle } from '@/journeys/flow/testing-bundles';
import { answering, standBefore } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import { policiesOf } from '../../policies/sandbox';
import { quotationsOf } from '../../quotation/register/sandbox';
import { goOnTo } from '../../testing';
import { homeQuotation } from '../operations';
import { consultRefusals } from './operations';
import '@/bundles/qel-react-native-tervida';
import '@/ui-kit/register';

defineBundle({ name: BASE_BUNDLE, scenes: { HomeTabContainer: { screen: () => <p>Início</p> } } });
prepareStage(new Date(2027, 0, 12, 11));

test('a policy is renewed with other covers, whose price is tried again, once nothing speaks against it', async () => {
  const sandbox = startSandbox();
  const gateway = standBefore(sandbox.bank);
  const { marina } = sandbox.bank.customers;
  const [current] = policiesOf(sandbox.bank, marina);
  await enterBundle(BUNDLES.SEGUROS, () => sandbox.logIn('marina'), 'HomeInsuranceRenewal', { proposalId: current.id });

  await see('Apartamento');
  await goOnTo(/^Conforto: /);
  await press('Ver e ajustar coberturas');
  await see('Total do seguro');
  gateway.at(homeQuotation.setCustomizeCovers, answering(503));
  await press('Quebra de vidros');
  await see('Indisponível');
  await press('Confirmar coberturas');
  await see('Não foi possível continuar');
  await press(/^Entendi$/i);
  gateway.at(homeQuotation.setCustomizeCovers);
  await press('Confirmar coberturas');
  await waitFor(() => expect(screen.queryByText('Confirmar coberturas')).toBeNull());

  await goOnTo('Parcelamento');
  await goOnTo('Celular');
  await goOnTo('Quebra de vidros');
  (await field('Voltar')).click();
  await press('E-mail');
  await press('Adicionar e-mail');
  await type('E-mail', 'casa@exemplo.com.br');
  await press('Salvar');
  await goOnTo('Quebra de vidros');
  await goOnTo('Confirme a renovação');

  current.missed = 1;
  await press(/^Renovar por/);
  await see('Há parcelas em aberto na apólice atual.');
  await press(/^(OK|Fechar)$/i);
  current.missed = 0;
  await press(/^Renovar por/);
  await type(/^Senha de 8 dígitos/, '11223344');
  await press(/^Confirmar$/i);
  await see('Seguro residencial renovado');

  const [, renewed] = policiesOf(sandbox.bank, marina);
  expect(renewed.starts).toEqual(current.ends);
  expect(renewed.coverages.map(({ name }) => name)).toContain('Quebra de vidros');
  expect(quotationsOf(marina)[0].email).toBe('casa@exemplo.com.br');
});

test.each([200, 422])(
  'a refusal with status %i is told in the words of the insurer, also where a list was asked for',
  async (status) => {
    const sandbox = startSandbox();
    await sandbox.logIn('marina');
    const text = 'CEP sem aceitação';
    const refusal = { quantidadeErro: 1, listaErro: [{ textoMensagemErro: text }] };
    const gateway = standBefore(sandbox.bank);
    for (const operation of [homeQuotation.consultUnifiedPlans, homeQuotation.includePaymentPlan, consultRefusals]) {
      gateway.at(operation, answering(status, refusal));
      const asked = operation({ textoLocalizarCotacao: 'L', nomeIdentificadorPlanoPagamento: 'P' });
      await expect(asked).rejects.toMatchObject({ message: text, bankText: text });
    }
  },
);
