import { beforeEach, expect, test, vi } from 'vitest';
import { enterBundle } from '@/journeys/flow/testing-bundles';
import { policiesOf } from '../policies/sandbox';
import { readBeneficiaryPage } from './beneficiary';
import { getHelpText } from './operations';
import { writeMonths } from './texts';
import '@/bundles/qel-react-native-tervida';
import { BASE_BUNDLE, BUNDLES } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { KovRenderer } from '@/core/navigation';
import { prepareStage, press, see, type } from '@/journeys/flow/testing';
import { answering, standBefore } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import '@/ui-kit/register';

defineBundle({ name: BASE_BUNDLE, scenes: { HomeTabContainer: { screen: () => <p>Início</p> } } });
prepareStage();

let sandbox: ReturnType<typeof startSandbox>;
beforeEach(() => {
  sandbox = startSandbox();
});

test('the questions become one text, and codes lose the blanks around them', () => {
  const page = readBeneficiaryPage({
    listaQuestao: [{ textoNomeQuestao: 'A' }, { textoNomeQuestao: 'B' }],
    listaDominio: [{ textoItemDominio: 'Cônjuge', codigoItemDominio: ' 7 ' }],
  });
  expect([page.subtitle, page.questions[0].options]).toEqual(['A B ', [{ id: '7', label: 'Cônjuge' }]]);
  expect(['2', 1, 0].map(writeMonths)).toEqual(['2 meses', '1 mês', '0 mês']);
});

test('a loan is protected once, its contract can be read, and the account pays, also when the help text fails', async () => {
  const enter = () => enterBundle(BUNDLES.SEGUROS, () => sandbox.logIn('marina'), 'CreditProtectionQuote');
  standBefore(sandbox.bank).at(getHelpText, answering(500));
  const marina = await enter();
  await press('Crédito para reforma');
  await press('Meus herdeiros legais');
  await press(/^Avançar$/i);
  await press(/^Contratar por/);
  await type(/^Senha de 8 dígitos/, '11223344');
  await press(/^Confirmar$/i);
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
  await enterBundle(BUNDLES.SEGUROS, () => sandbox.logIn('otavio'), 'CreditProtectionQuote');
  await vi.waitFor(() => expect(render).toHaveBeenCalledWith('tela/AutorizacaoParaTransacoesFinanceiras/entrada'));
});
