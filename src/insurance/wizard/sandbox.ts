/*
 * Plays the insurer for one wizard, about an insured home. The customer gets the whole
 * questionnaire at once and goes from 'tipo' through 'uso' and 'protecao' to 'resumo'. Leaving
 * 'protecao' sends the answers as a stage, whose reply fills the empty rows of the summary, and
 * the button there sends the order that changes the policy. The ids in the questionnaire are also
 * the keys of the answers read below, so the two must change together.
 */
import { type Answer, answer, refuse } from '@/sandbox';
import { done } from '../endorsements/sandbox';
import { findPolicy } from '../policies/sandbox';
import type { Questionnaire, WizardComponent } from './description';
import { fetchWizard, sendStage, sendWizard } from './operations';

const items = (...titles: string[]) => titles.map((title) => ({ title }));
/**
 * Without `sends`, the route only names the next screen. The step from 'protecao' to 'resumo'
 * passes 'stage', because the summary needs the insurer's reply. The id 'next' can repeat, as each
 * screen has just one such button.
 */
const next = (screenId: string, sends?: 'stage'): WizardComponent => ({
  id: 'next',
  type: 'button',
  title: 'AVANÇAR',
  route: { type: 'navigation', screenId, sends },
});

/** The insurer's questions about an insured home. */
const property: Questionnaire = {
  id: 'imovel',
  screens: [
    {
      id: 'tipo',
      title: 'Dados do imóvel',
      type: 'single',
      components: [
        { id: 'question', type: 'sectionHeader', title: 'Como é o imóvel hoje?' },
        { id: 'about', type: 'text', title: 'O preço do seguro não muda até a renovação.' },
        { id: 'tipo', type: 'radio', title: 'Tipo do imóvel', required: true, items: items('Apartamento', 'Casa') },
        next('uso'),
      ],
    },
    {
      id: 'uso',
      title: 'Dados do imóvel',
      components: [
        { id: 'obAtividadeComercial', type: 'toggle', title: 'Há atividade comercial no imóvel' },
        {
          id: 'help',
          type: 'simpleItem',
          title: 'O que conta como atividade comercial?',
          enabledChevron: true,
          evalOnPressExp: "openBottomSheet('activity')",
        },
        {
          id: 'activity',
          type: 'bottomSheet',
          title: 'Atividade comercial',
          description: 'Loja, oficina ou atendimento a clientes no imóvel. Trabalhar de casa pelo computador não conta.',
        },
        next('protecao'),
      ],
    },
    {
      id: 'protecao',
      title: 'Dados do imóvel',
      components: [
        { id: 'protecoes', type: 'checkbox', title: 'O que protege o imóvel?', items: items('Alarme', 'Câmeras', 'Portaria') },
        {
          id: 'construcao',
          type: 'select',
          title: 'Idade da construção',
          required: true,
          items: items('Até 10 anos', 'Mais de 10 anos'),
        },
        {
          id: 'area',
          type: 'input',
          title: 'Área do imóvel',
          required: true,
          props: { kind: 'number', maxLength: 4, suffix: 'm²' },
        },
        {
          id: 'reconstrucao',
          type: 'input',
          title: 'Custo estimado para reconstruir',
          disabled: true,
          evalValue: "values.area ? formatMoney(Number(values.area) * 2500) : '-'",
        },
        next('resumo', 'stage'),
      ],
    },
    {
      id: 'resumo',
      title: 'Dados do imóvel',
      confirmMergeComponents: true,
      components: [
        { id: 'title', type: 'sectionHeader', title: 'Confira antes de enviar' },
        { id: 'summary', type: 'text', title: '{tipo} de {area} m²' },
        { id: 'rows', type: 'listSimpleItem', items: [] },
        { id: 'space', type: 'space', props: { height: 16 } },
        { id: 'send', type: 'button', title: 'Atualizar dados', route: { type: 'closeModule', sends: 'order' } },
      ],
    },
  ],
};

/**
 * Joins the chosen protections, for example "Alarme, Portaria". An unanswered question has no list
 * at all, and both that and an empty list give "Nenhuma".
 */
const protectionsOf = ({ protecoes }: Record<string, unknown>) =>
  Array.isArray(protecoes) && protecoes.length ? protecoes.join(', ') : 'Nenhuma';

export const answers: Answer[] = [
  answer(fetchWizard, ({ body, bank, customer }) => {
    const { group } = findPolicy(bank, customer, body.proposalId);
    // Only home policies have this questionnaire, and only under the journey 'imovel'. Any other
    // combination is answered as not found.
    if (group !== 'residencial' || body.journey !== 'imovel') throw refuse(404, 'Questionário não encontrado');
    return { questionnaires: [property] };
  }),
  answer(sendStage, ({ body: { respostas } }) => {
    // `Number` gives NaN for a missing or non-numeric area and 0 for an empty text, and all of
    // these are refused. An area of '80' passes.
    if (!Number(respostas.area)) throw refuse(422, 'Informe a área do imóvel em metros quadrados.');
    const rows = [
      { title: 'Construção', value: String(respostas.construcao) },
      { title: 'Proteção', value: protectionsOf(respostas) },
      { title: 'Atividade comercial', value: respostas.obAtividadeComercial ? 'Sim' : 'Não' },
    ];
    // Holds just the component that changes. The client merges it by id into 'resumo', which
    // allows this through `confirmMergeComponents`, so the heading, text and button there stay. A
    // different id for the questionnaire, screen or component would leave the rows empty.
    const summary = { id: 'resumo', components: [{ id: 'rows', type: 'listSimpleItem', items: rows }] };
    // An untouched toggle has no value and counts as no commercial activity, so there is no
    // message.
    const message = respostas.obAtividadeComercial ? 'A parte comercial do imóvel não é coberta por este seguro.' : undefined;
    return { questionnaires: [{ id: 'imovel', screens: [summary] }], message };
  }),
  answer(sendWizard, ({ body: { proposalId, respostas }, bank, customer }) => {
    const policy = findPolicy(bank, customer, proposalId);
    // Overwrites the description on the policy object itself, for example with "Apartamento, 80
    // m²", before `done` receives that policy.
    policy.property = `${respostas.tipo}, ${respostas.area} m²`;
    return done({ bank, customer }, policy, 'Dados do imóvel', 'Os dados do imóvel foram atualizados.');
  }),
];
