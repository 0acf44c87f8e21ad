import { screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { KovRenderer } from '@/core/navigation';
import { press, see } from '@/journeys/flow/testing';
import { answering, gateway, sandbox } from '@/journeys/testing';
import { policiesOf } from '../policies/sandbox';
import { enterInsurance, prepareInsurance, signInsurance } from '../testing';
import { readBeneficiaryPage } from './beneficiary';
import { getHelpText } from './operations';
import { writeMonths } from './texts';

prepareInsurance();

test('the questions are combined into one text, and codes lose the spaces around them', () => {
  const page = readBeneficiaryPage({
    listaQuestao: [{ textoNomeQuestao: 'A' }, { textoNomeQuestao: 'B' }],
    listaDominio: [{ textoItemDominio: 'Cônjuge', codigoItemDominio: ' 7 ' }],
  });
  expect([page.subtitle, page.questions[0].options]).toEqual(['A B ', [{ id: '7', label: 'Cônjuge' }]]);
  expect(['2', 1, 0].map(writeMonths)).toEqual(['2 meses', '1 mês', '0 mês']);
});

test('a loan is insured once, its contract can be read, and the premium is debited, even if the help text fails', async () => {
  const enter = () => enterInsurance('marina', 'CreditProtectionQuote');
  gateway.at(getHelpText, answering(500));
  const marina = await enter();
  await press('Crédito para reforma');
  await press('Meus herdeiros legais');
  await press(/^Avançar$/i);
  await press(/^Contratar por/);
  await signInsurance();
  await press('Ver contrato');
  await see('Meus herdeiros legais');
  const [loan] = marina.loans;
  await see(loan.contract);

  const policy = policiesOf(sandbox.bank, marina).at(-1);
  expect(policy).toMatchObject({ group: 'credito', months: policy?.premiums.length });
  expect(marina.accounts[0].entries.some(({ description }) => description === 'Seguro crédito protegido')).toBe(true);
  await enter();
  await see('Crédito Veículo Usado');
  expect(screen.queryByText('Crédito para reforma')).toBeNull();
});

test("a phone that hasn't been released must be released before the insurer is contacted", async () => {
  const render = vi.spyOn(KovRenderer, 'render').mockImplementation(() => {});
  await enterInsurance('otavio', 'CreditProtectionQuote');
  await vi.waitFor(() => expect(render).toHaveBeenCalledWith('tela/AutorizacaoParaTransacoesFinanceiras/entrada'));
});
