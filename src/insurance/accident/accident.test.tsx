/*
 * Follows accident insurance from the quote to the cancellation, mostly by pressing and reading
 * what the screens show, and compares the result with the sandbox's policies. The sale runs once
 * undisturbed and once with lost answers. For the failures, `gateway.at` replaces the answer of a
 * single operation.
 */
import { expect, test } from 'vitest';
import { pressBack } from '@/core/navigation';
import { press, see } from '@/journeys/flow/testing';
import { answering, gateway, lostAfter, sandbox } from '@/journeys/testing';
import { openAccount } from '@/sandbox';
import { policiesOf } from '../policies/sandbox';
import { enterInsurance, prepareInsurance, signInsurance } from '../testing';
import { accidentQuotes, adaptInfoItems } from './operations';

prepareInsurance();

test("values missing in the insurer's response are shown empty", () => {
  expect(adaptInfoItems([undefined, { titulo: 'A' }])).toEqual([
    { lead: '', title: '', description: '' },
    { lead: '', title: 'A', description: '' },
  ]);
  // A missing list stays undefined, while a missing entry in a list still gives an item with empty
  // texts.
  expect(adaptInfoItems()).toBeUndefined();
});

test('accident insurance is bought on screens described by the insurer, and cancelled after a confirmation', async () => {
  const marina = await enterInsurance('marina', 'PersonalAccidentQuote');
  const accidents = () => policiesOf(sandbox.bank, marina).filter(({ group }) => group === 'acidentesPessoais');
  // Taken before the accounts change. It's no longer the first one when the policy is bought, and
  // the policy must still be paid from it.
  const [account] = marina.accounts;
  openAccount({ owner: marina, branch: '1234-5', number: '90001-1' });
  marina.accounts.reverse(); // the new account is now the first one
  await press(/^Completo/);
  await press('Continuar');
  await see('R$ 120.000,00');
  await press(/^Contratar por/);
  await signInsurance();
  await press('Ver meus seguros');
  const payments = { payer: { account: { number: account.number } } };
  // Twelve monthly premiums of 1490 cents, the sandbox's price for `Completo`.
  expect(accidents()).toMatchObject([{ plan: 'Completo', premiums: Array(12).fill(1490), payments }]);

  await press(/^Seguro acidentes pessoais/);
  // The same label is pressed three times: to start, after giving the reason and to confirm. The
  // policy is gone only after the signature that follows.
  await press('Cancelar seguro');
  await press('Outro motivo');
  await press('Cancelar seguro');
  await see('Quer mesmo cancelar?');
  await press('Cancelar seguro');
  await signInsurance();
  await see(/^Seguro cancelado/);
  expect(accidents()).toEqual([]);
});

test('after a lost answer, the new policy is in the list; if it is not, customers are asked before they sign again', async () => {
  const marina = await enterInsurance('marina', 'PersonalAccidentQuote');
  await press(/^Completo/);
  await press('Continuar');
  await see('R$ 120.000,00');
  // A 504 doesn't tell whether the policy was hired. Here it wasn't, so the list that the customer
  // is sent to is empty.
  gateway.at(accidentQuotes.hire, answering(504));
  await press(/^Contratar por/);
  await signInsurance();
  await see(/^Ainda não sabemos se “Contratar por .* para Acidentes pessoais” deu certo. Confira aqui/);
  await press(/^ok$/i);
  await see('Você ainda não tem seguro acidentes pessoais');
  pressBack();

  // This time the policy is hired although its answer gets lost, so the list shows it. The count
  // at the end proves that the first attempt left no second policy.
  gateway.at(accidentQuotes.hire, lostAfter);
  await press(/^Contratar por/);
  await press(/mesmo assim$/);
  await signInsurance();
  await see('Seguro contratado');
  await press(/^Seguro acidentes pessoais Completo/);
  expect(policiesOf(sandbox.bank, marina).filter(({ group }) => group === 'acidentesPessoais')).toHaveLength(1);
});

test('nobody signs a contract whose summary the insurer leaves out, but customers may ask for it again', async () => {
  // The status is a success and only the footer is there, which must still be rejected. No screen
  // is involved, so the operation is called directly.
  gateway.at(accidentQuotes.summarize, answering(200, { rodape: {} }));
  const failure = { message: 'A seguradora não enviou o resumo. Tente de novo em instantes.', nothingDone: false };
  await expect(accidentQuotes.summarize({} as never)).rejects.toMatchObject(failure);
});
