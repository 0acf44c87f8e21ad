/*
 * Checks the path from the insurer's wire format to what the customer sees and can press. Some
 * tests call `onPressAction` or `adaptContactUsTemplate` directly, the others render `ServedPage`
 * with a template that is already loaded. Navigation is faked, and `pretendKit` records the
 * messages shown to the customer in `saw`.
 */
import { render } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import '@/ui-kit/register';
import { KovLinking } from '@/core/files';
import { KovRenderer } from '@/core/navigation';
import { prepareStage, press, see, type } from '@/journeys/flow/testing';
import { pretendKit } from '@/journeys/testing';
import * as exits from '../../kit/exits';
import { onPressAction } from './actions';
import { adaptContactUsTemplate } from './contacts';
import { ServedPage } from './ServedPage';
import { readTemplate } from './template';

prepareStage();
// The spies replace members of shared modules, so without this they would stay in place for the
// tests that follow.
afterEach(() => vi.restoreAllMocks());

const navigation = () => ({ navigate: vi.fn(), goBack: vi.fn(), getState: () => ({ index: 0, routes: [] }) }) as any;

test('an action does what its type says, with parameters in any of the three formats', async () => {
  const customer = pretendKit();
  const close = vi.spyOn(exits, 'closeInsuranceFlow').mockImplementation(() => {});
  const dial = vi.spyOn(KovLinking, 'openURL').mockResolvedValue(undefined as never);
  const native = vi.spyOn(KovRenderer, 'render').mockImplementation(vi.fn());
  const stack = navigation();
  // A record is used as it is, JSON text is parsed, and other text is read like a web query. All
  // three must end as the same `id`.
  for (const parametros of [{ id: '7' }, '{"id":"7"}', 'id=7']) {
    await onPressAction({ tipo: 'navigation', destino: 'ContactUs', parametros }, stack);
    expect(stack.navigate).toHaveBeenLastCalledWith('ContactUs', expect.objectContaining({ id: '7' }));
  }
  await onPressAction({ tipo: 'closeModule' }, stack);
  await onPressAction({ tipo: 'moduleClose' }, stack);
  await onPressAction({ tipo: 'render', destino: 'tela/SeguroResidencial/entrada' }, stack);
  await onPressAction({ tipo: 'redirect', destino: 'tel:0800' }, stack);
  // Both spellings of the closing action count here, hence 2. `render` goes to the native side
  // once, and only `redirect` reaches `openURL`.
  expect([close.mock.calls.length, native.mock.calls.length, dial.mock.calls]).toEqual([2, 1, [['tel:0800']]]);

  // Three ways to fail, each with the same single message: an address that must not be opened, a
  // type that isn't in the table, and parameters without a value. `constructor` is chosen because
  // plain objects inherit a member of that name, so a bare lookup in the table would find a
  // function.
  await onPressAction({ tipo: 'redirect', destino: 'javascript:alert(1)' }, stack);
  await onPressAction({ tipo: 'constructor' }, stack);
  await onPressAction({ tipo: 'navigation', destino: 'ContactUs', parametros: 'id' }, stack);
  expect(customer.saw).toEqual(Array(3).fill('Não foi possível apresentar esta tela...'));
  // Still the one call for `tel:0800` from above.
  expect(dial).toHaveBeenCalledTimes(1);
});

test("a described screen leaves out what it can't draw, and sends nothing until everything is answered", async () => {
  // No component is registered for `video` or `novo`. The items with `novo` still have to appear
  // through their content: a section with a row, and a question.
  const template = readTemplate({
    tela: {
      cabecalho: { titulo: 'Por que cancelar?' },
      rodape: { botoes: [{ titulo: 'Continuar', acao: { tipo: 'submit' } }] },
    },
    itens: [
      { tipo: 'video' },
      { tipo: 'novo', titulo: 'Custos', itens: [{ tipo: 'novo', titulo: 'Prêmio', tituloDireita: 'R$ 10,00' }] },
      {
        tipo: 'pergunta',
        pergunta: { id: 'motivo', title: 'Motivo', kind: 'choice', options: [{ id: '3', label: 'Vendi o imóvel' }] },
      },
      { tipo: 'novo', pergunta: { id: 'ano', title: 'Ano da venda', kind: 'number' } },
    ],
  });
  const submit = vi.fn();
  render(
    <ServedPage
      navigation={navigation()}
      query={{ data: template, error: null, refetch() {} }}
      onSubmit={submit}
      heading="Seguro"
    />,
  );
  await see('R$ 10,00');
  // Nothing is answered yet, so the form's `submit()` stops `press` before it gets to `onSubmit`,
  // and both questions show their message at once.
  await press('Continuar');
  await see('Responda “Motivo” para continuar.');
  await see('Responda “Ano da venda” para continuar.');
  expect(submit).not.toHaveBeenCalled();
  await press('Vendi o imóvel');
  await type('Ano da venda', '2019');
  await press('Continuar');
  // Answers are lists of text, even for a number, and a choice is given by the option's id `3`,
  // not by its label.
  expect(submit).toHaveBeenCalledWith({ motivo: ['3'], ano: ['2019'] }, { tipo: 'submit' }, 'Continuar');
});

test('answers are kept at once, and a screen without anything to submit to says so', async () => {
  const customer = pretendKit();
  const options = [{ id: 'a', label: 'Casa' }];
  const template = readTemplate({
    tela: { rodape: { botoes: [{ titulo: 'Enviar', acao: { tipo: 'submit' } }] } },
    itens: [{ tipo: 'pergunta', pergunta: { id: 'onde', title: 'Onde?', kind: 'choice', options } }],
  });
  const keep = vi.fn();
  const query = { data: template, error: null, refetch() {} };
  // `gone` isn't among the options, and `outra` has no question on this screen. Answering `onde`
  // replaces the former and must leave the latter alone, because `onAnswer` receives all answers.
  // `onSubmit` is left out on purpose, so that "submit" falls through to `onPressAction`, which
  // doesn't know it.
  render(<ServedPage navigation={navigation()} query={query} initial={{ onde: ['gone'], outra: ['x'] }} onAnswer={keep} />);
  await press('Casa');
  expect(keep).toHaveBeenCalledExactlyOnceWith({ onde: ['a'], outra: ['x'] });
  await press('Enviar');
  expect(customer.saw).toEqual(['Não foi possível apresentar esta tela...']);
});

test('a screen may have a text without a title, and a row may contain the next screen without an action', async () => {
  const stack = navigation();
  const next = { tela: { titulo: 'Perguntas' } };
  const data = readTemplate({
    tela: { cabecalho: { descricao: 'Das 8h às 20h' } },
    itens: [{ titulo: 'Dúvidas', template: next }],
  });
  render(<ServedPage navigation={stack} query={{ data, error: null, refetch() {} }} />);
  await see('Das 8h às 20h');
  await press('Dúvidas');
  // The description is handed on unread, exactly as it came, since the next screen reads it.
  expect(stack.navigate).toHaveBeenCalledWith('InsuranceServedScreen', { template: next });
});

test("contacts are found despite their own spelling, and a screen doesn't need buttons", () => {
  const { items, screen } = adaptContactUsTemplate({
    tela: { rodape: {} },
    listaContatos: [{ titulo: 'Central', subTitulo: '0800' }],
  });
  // The buttons must be an empty list rather than undefined, because `ServedResult` maps over them
  // without a default.
  expect([items, screen.footer.buttons]).toEqual([[expect.objectContaining({ title: 'Central', subtitle: '0800' })], []]);
});
