/*
 * Follows a locksmith request through the screens, from the list of insurances to the protocol
 * number and back to the policy's requests. Its labels, question order and the count "0 de 3" come
 * from the sandbox's Chaveiro service, so changes to that service have to be repeated here.
 */
import { expect, test } from 'vitest';
import { accessibilityProblems } from '@/e2e/openBank';
import { enterInsurances } from '@/e2e/steps/insurances';

test('a customer calls a locksmith under a home policy, and sees who is on the way', async () => {
  const { page, button, radio, at, goOnTo } = await enterInsurances(/^Meus seguros/);
  await button(/^Seguro residencial Apartamento/).click();
  await button('Chaveiro').click();
  await page.getByText('0 de 3').waitFor();
  await button('Pedir assistência').click();
  await at('O que aconteceu?');
  await radio('Perdi a chave').click();
  expect(await accessibilityProblems(page)).toEqual([]);
  // Between these two questions lies "Local do atendimento", which is answered automatically and
  // so never appears.
  await goOnTo('Há uma criança ou um animal preso?');
  await radio('Não').click();
  await goOnTo('Algo que ajude a chegar até você?');
  await goOnTo('Quando você precisa?');
  await radio('Agora').click();
  await goOnTo('Como a seguradora fala com você?');
  await button(/^Telefone/).waitFor();
  await goOnTo('Confira antes de pedir');
  await button('Pedir assistência').click();
  await at('Já estamos chamando ajuda');
  await button('Acompanhar pedido').click();
  await page.getByText('Número do protocolo').waitFor();
  await page.getByText(/^Prestador: Davi Moura/).waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);

  await button(/^Voltar$/).click();
  await button('Pedidos e alterações').click();
  await button(/^Chaveiro/).waitFor();
});
