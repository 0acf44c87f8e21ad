/*
 * Builds drafts with the three editing functions and checks the request that comes out for each
 * kind of change. A step returns only the fields it changes, and the loop merges them into the
 * draft before the next step runs, so later steps see what earlier ones stored. A second test
 * covers a plan that offers no bonus.
 */
import { expect, test } from 'vitest';
import { type ClubDraft, requestOf, type TypeChange, withDebitDay, withPhone, withReward } from './request';

const plan = { codigoClubeBeneficio: 2, nomeClubeBeneficio: 'Clube Essencial', valorMensalidade: 19.9 };
const current = {
  codigoClubeBeneficio: 1,
  diaDebitoMensalidade: 5,
  dataInicioCobrancaMensalidade: '05/01/2024',
  codigoPonto: 1,
  numeroDiscagemDiretaDistanciaBonificacao: 11,
  numeroTelefoneBonificacao: 988887777,
};
const rewards = [{ codigoPonto: 7, textoDetalhadoTipoPremio: ' Créditos ' }];
const day = { diaDebitoMensalidade: 10, dataInicioCobrancaMensalidade: '10/06/2024' };
const phone = { numeroDiscagemDiretaDistanciaBonificacao: 61, numeroTelefoneBonificacao: 999990000 };

type Step = (draft: ClubDraft) => Partial<ClubDraft>;
const chooseDay: Step = (draft) => withDebitDay(draft, 10, '10062024');
const chooseReward: Step = (draft) => withReward(draft, rewards, '7');
const typePhone: Step = (draft) => withPhone(draft, '(61) 99999-0000');

test.each<[TypeChange, Step[], object]>([
  ['Adesao', [chooseDay, chooseReward, typePhone], { codigoClubeBeneficio: 2, ...day, codigoPonto: 7, ...phone }],
  ['Plano', [chooseDay], { ...current, codigoClubeBeneficio: 2, ...day }],
  ['DataDebito', [chooseDay], { codigoClubeBeneficio: 1, ...day }],
  ['Telefone', [typePhone], { codigoClubeBeneficio: 1, ...phone }],
  ['Beneficio', [chooseReward, typePhone], { codigoClubeBeneficio: 1, codigoPonto: 7, ...phone }],
])('%s only sends its own data', (typeChange, steps, request) => {
  // A change of plan starts from the whole current membership, because requestOf sends joinRequest
  // alone for it. The bonus and phone in the expected request come from there.
  const joinRequest = typeChange === 'Plano' ? current : {};
  let draft: ClubDraft = { typeChange, plan, current, joinRequest, clubChange: {}, changeData: {} };
  for (const step of steps) draft = { ...draft, ...step(draft) };
  expect(requestOf(draft)).toEqual(request);
  // A phone number one digit short and a code that isn't among the rewards both give an empty
  // patch, so merging it would leave the draft as it was.
  expect(withPhone(draft, '(61) 99999-000')).toEqual({});
  expect(withReward(draft, rewards, '8')).toEqual({});
});

test('a plan without a bonus to choose from drops the one chosen for another plan', () => {
  const draft: ClubDraft = { typeChange: 'Plano', plan, current, joinRequest: current, clubChange: {}, changeData: {} };
  const chosen = { ...draft, ...chooseReward(draft) };
  // The patch must set both keys to undefined. If it left them out, the spread would keep code 7.
  const { reward, joinRequest } = { ...chosen, ...withReward(chosen, []) };
  expect([reward, joinRequest.codigoPonto]).toEqual([undefined, undefined]);
});
