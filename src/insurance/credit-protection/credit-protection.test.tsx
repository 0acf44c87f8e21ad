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

test('the questions become one text, and codes lose the blanks around them', () => {
  const page = readBeneficiaryPage({
    listaQuestao: [{ textoNomeQuestao: 'A' }, { textoNomeQuestao: 'B' }],
    listaDominio: [{ textoItemDominio: 'Cônjuge', codigoItemDominio: ' 7 ' }],
  });
  expect([page.subtitle, page.questions[0].options]).toEqual(['A B ', [{ id: '7', label: 'Cônjuge' }]]);
  expect(['2', 1, 0].map(writeMonths)).toEqual(['2 meses', '1 mês', '0 mês']);
});

test('a loan is protected once, its contract can be read, and the account pays, also when the help text fails', async () => {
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
  await see('Nenhum empréstimo para proteger');
});

test('an unreleased phone is sent to be authorised, and asks the insurer nothing', async () => {
  const render = vi.spyOn(KovRenderer, 'render').mockImplementation(() => {});
  await enterInsurance('otavio', 'CreditProtectionQuote');
  await vi.waitFor(() => expect(render).toHaveBeenCalledWith('tela/AutorizacaoParaTransacoesFinanceiras/entrada'));
});
