import { beforeEach, expect, test } from 'vitest';
import { enterBundle } from '@/journeys/flow/testing-bundles';
import { adaptInfoItems } from '../accident/operations';
import { readReasons } from '../endorsements/cancellation/operations';
import { cardIdOf } from '../personal-items/quote/product';
import { policiesOf } from '../policies/sandbox';
import { adaptSuccessTemplate, adaptSummaryTemplate } from './templates';
import '@/bundles/qel-react-native-tervida';
import { BASE_BUNDLE, BUNDLES } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { prepareStage, press, see, type } from '@/journeys/flow/testing';
import { startSandbox } from '@/sandbox';
import '@/ui-kit/register';

defineBundle({ name: BASE_BUNDLE, scenes: { HomeTabContainer: { screen: () => <p>Início</p> } } });
prepareStage();

let sandbox: ReturnType<typeof startSandbox>;
beforeEach(() => {
  sandbox = startSandbox();
});

test('a summary ends in its declaration and a button that hires, a result in the two buttons that it may have', () => {
  const acao = { tipo: 'download' };
  const summary = adaptSummaryTemplate({
    tela: { titulo: 'Resumo', cabecalho: { titulo: 'Confira' } },
    itens: [{ titulo: 'Plano', itens: [{ titulo: 'Roubo', tituloDireita: 'R$ 10,00' }] }],
    rodape: { tituloLinha1: 'Leia as', link: 'condições', acao },
    metadata: { versao: 2 },
  });
  expect(summary).toMatchObject({
    metadata: { versao: 2 },
    items: [{ type: 'section', title: 'Plano', items: [{ title: 'Roubo', rightTitle: 'R$ 10,00' }] }],
    screen: {
      footer: { terms: { before: 'Leia as', link: 'condições', action: acao }, buttons: [{ action: { tipo: 'submit' } }] },
    },
  });

  const tela = { cabecalho: { titulo: 'Pronto' }, segundoBotao: { titulo: 'Ver', acao: 'navigation', link: 'Lista' } };
  const { screen, items } = adaptSuccessTemplate({ tela, informacao: { titulo: 'Proposta', descricao: '7' } });
  expect(screen.footer.buttons).toMatchObject([{ title: 'Ver', action: { tipo: 'navigation', destino: 'Lista' } }]);
  expect(items).toMatchObject([{ title: 'Proposta', description: '7' }]);
});

test('what the insurer leaves out becomes empty, and a hiring names a card only where one pays', () => {
  expect(adaptInfoItems([undefined, { titulo: 'A' }])).toEqual([
    { lead: '', title: '', description: '' },
    { lead: '', title: 'A', description: '' },
  ]);
  expect(adaptInfoItems()).toBeUndefined();
  const pay = (code: number) =>
    cardIdOf({ method: { code }, source: { label: '', item: { id: 'C9' } } } as Parameters<typeof cardIdOf>[0]);
  expect([pay(1), pay(2), cardIdOf()]).toEqual(['', 'C9', '']);
});

test('reasons stay numbers, but for the insurance that asks once more', () => {
  const motivos = { etiqueta: 'Motivo', itens: [{ id: 3, etiqueta: 'Outro' }] };
  const modal = { titulo: 'Certeza?', descricao: '', botaoConfirmar: 'Sim', botaoCancelar: 'Não' };
  const tela = { cabecalho: { titulo: 'Cancelar' } };
  expect(readReasons({ tela, motivos }).reasonList).toEqual([{ value: 3, label: 'Outro' }]);
  expect(readReasons({ tela, motivos, modal })).toMatchObject({ reasonList: [{ value: '3' }], modal: { yes: 'Sim', no: 'Não' } });
});

test('accident insurance is hired on described screens, and cancelled after one more question', async () => {
  const marina = await enterBundle(BUNDLES.SEGUROS, () => sandbox.logIn('marina'), 'PersonalAccidentQuote');
  const accidents = () => policiesOf(sandbox.bank, marina).filter(({ group }) => group === 'acidentesPessoais');
  const sign = async () => {
    await type(/^Senha de 8 dígitos/, '11223344');
    await press(/^Confirmar$/i);
  };
  await press(/^Completo/);
  await press('Continuar');
  await see('R$ 120.000,00');
  await press('Contratar');
  await sign();
  await press('Ver meus seguros');
  expect(accidents()).toMatchObject([{ plan: 'Completo', premiums: Array(12).fill(1490) }]);

  await press(/^Seguro acidentes pessoais/);
  await press('Cancelar seguro');
  await press('Outro motivo');
  await press('Cancelar seguro');
  await see('Quer mesmo cancelar?');
  await press('Cancelar seguro');
  await sign();
  await see(/^Seguro cancelado/);
  expect(accidents()).toEqual([]);
});
