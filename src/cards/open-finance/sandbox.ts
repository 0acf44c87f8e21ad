/*
 * Plays the bank and the other institution for the consent screens, with everything kept in the
 * sandbox's records. Confirming only stores the consent under a random id and returns the address
 * of a page. Opening that page puts the consent into the customer's list, which getConsents then
 * describes by the bank's clock.
 */
import { DateUtil } from '@/core/date';
import {
  type Answer,
  answer,
  type Bank,
  type Customer,
  endOfConsent,
  INSTITUTION_PAGES,
  type MenuEntry,
  Page,
  refuse,
} from '@/sandbox';
import { type Consent, confirmConsent, differentCpfError, getConsents, getDataGroups, getInitialData } from './operations';

/**
 * Numbers start at 1, so Banco Serrano is 1 and Cooperativa Três Rios is 2.
 */
const institutions = ['Banco Serrano', 'Cooperativa Três Rios'].map((name, index) => ({
  numeroMarcaParticipanteOpenbanking: index + 1,
  nomeMarcaParticipanteOpenbanking: name,
}));

/**
 * The position in this list is the code of the group: 0 for Cadastro, 1 for Cartões de crédito.
 * getDataGroups hands these codes out and confirmConsent filters by them, so both depend on the
 * same order.
 */
const groups = [
  { name: 'Cadastro', scopes: ['Nome, CPF e contatos'] },
  { name: 'Cartões de crédito', scopes: ['Limites', 'Faturas', 'Compras dos últimos 12 meses'] },
];

/**
 * Keeps the end as a date instead of the two texts, because the state depends on when the customer
 * asks.
 */
interface Kept extends Omit<Consent, 'dataValidade' | 'textoSituacao'> {
  until: Date;
}

const consentsOf = (customer: Customer) => customer.records<Kept[]>('card consents', () => []);

/**
 * The comparison is strict: at the very moment of `until`, the consent already counts as
 * Encerrado.
 */
const describe = ({ until, ...consent }: Kept, now: Date): Consent => ({
  ...consent,
  textoSituacao: until > now ? 'Ativo' : 'Encerrado',
  dataValidade: DateUtil.format(until),
});

/** What customers still have to authorise, by its page, with the consents that they have given. */
const askedIn = (bank: Bank) =>
  bank.records('card consents by their page', () => new Map<string, { asked: Kept; given: Kept[] }>());

/** Stands in for the other institution, where opening the page is enough to authorise. */
const authorise: Answer = {
  operation: { method: 'GET', path: '/autorizar/{id}' },
  forAnyone: true,
  give({ bank, body }) {
    const found = askedIn(bank).get(body.id);
    if (!found) throw refuse(404, 'Consentimento não localizado');
    const { asked, given } = found;
    const { numeroMarcaParticipanteOpenbanking: institution, nomeMarcaParticipanteOpenbanking: name } = asked;
    // A new consent replaces the institution's former one, which may have ended.
    const others = given.filter(({ numeroMarcaParticipanteOpenbanking }) => numeroMarcaParticipanteOpenbanking !== institution);
    // Changes the array in place, because `given` is the list that confirmConsent took from the
    // customer's records, and a new array wouldn't reach them. With consents for 1 and 2, a new
    // one for 1 leaves 2 followed by the new one. Opening the same page twice doesn't add a
    // duplicate.
    given.splice(0, given.length, ...others, asked);
    return new Page(`<!doctype html><html lang="pt-BR"><meta charset="utf-8"><title>Consentimento</title>
      <meta name="viewport" content="width=device-width, initial-scale=1"><link rel="icon" href="data:,">
      <body style="font: 16px system-ui; padding: 24px"><h1>${name}</h1>
      <p>Consentimento autorizado no banco de testes. Feche esta página para voltar ao Kov.</p>`);
  },
};

export const answers = [
  answer(getConsents, ({ customer, bank }) => ({
    listaConsentimento: consentsOf(customer).map((consent) => describe(consent, bank.clock.now())),
    listaParticipante: institutions,
  })),
  // The code of a sample consent is the CPF that it was requested for.
  answer(getInitialData, ({ asker, body }) => {
    if (body.codigoConsentimento !== asker.document) throw refuse(422, differentCpfError);
    return institutions[0];
  }),
  // The sample consent is only about the cards.
  answer(getDataGroups, ({ body: { codigoConsentimento: asked } }) => ({
    textoFinalidade: 'Para analisar limites e oferecer cartões, por 12 meses',
    listaAgrupamento: groups
      .map(({ name, scopes }, codigoAgrupamentoDado) => ({
        codigoAgrupamentoDado,
        textoUsuarioAgrupamentoDado: name,
        listaEscoposAgrupamentoClienteOPB: scopes.map((textoEscopo) => ({ textoEscopo })),
      }))
      .slice(asked ? 1 : 0),
  })),
  answer(confirmConsent, ({ customer, bank, body }) => {
    const institution = institutions.find(
      ({ numeroMarcaParticipanteOpenbanking }) => numeroMarcaParticipanteOpenbanking === body.numeroMarcaParticipanteOpenbanking,
    );
    if (!institution) throw refuse(422, 'Instituição não encontrada');
    const id = crypto.randomUUID();
    // Entries aren't removed from the map, so its size plus one gives a fresh number: 1, then 2.
    // The list uses it as a key. Choosing only group 1 gives three permissions, one for each
    // scope, all named Cartões de crédito.
    const asked = {
      ...institution,
      numeroConsentimento: askedIn(bank).size + 1,
      until: endOfConsent(bank.clock.now()),
      listaPermissao: groups
        .filter((_, index) => body.listaAgrupamento.includes(index))
        .flatMap(({ name, scopes }) =>
          scopes.map((text) => ({ nomeAgrupamento: name, textoDescricaoPermissaoCompartilhado: text })),
        ),
    };
    // The consent isn't in the customer's list yet. The list itself is stored with it, so that the
    // page can add it later without knowing the customer.
    askedIn(bank).set(id, { asked, given: consentsOf(customer) });
    return { urlAutorizacao: `${INSTITUTION_PAGES}autorizar/${id}` };
  }),
  authorise,
];

export const menu: MenuEntry[] = [
  {
    group: 'Cartões',
    text: 'Open Finance dos cartões',
    screen: 'CardConsents',
    description: 'Com quem você compartilha',
    kinds: ['PF', 'NC'],
  },
];
