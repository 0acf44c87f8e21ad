import { DateUtil } from '@/core/date';
import { type Answer, answer, type Bank, type Customer, INSTITUTION_PAGES, type MenuEntry, Page, refuse } from '@/sandbox';
import { type Consent, confirmConsent, differentCpfError, getConsents, getDataGroups, getInitialData } from './operations';

const institutions = ['Banco Serrano', 'Cooperativa Três Rios'].map((name, index) => ({
  codigoParticipanteOpenbanking: index + 1,
  nomeMarcaParticipanteOpenbanking: name,
}));

const groups = [
  { name: 'Cadastro', scopes: ['Nome, CPF e contatos'] },
  { name: 'Cartões de crédito', scopes: ['Limites', 'Faturas', 'Compras dos últimos 12 meses'] },
];

const consentsOf = (customer: Customer) => customer.records<Consent[]>('card consents', () => []);

const waitingIn = (bank: Bank) => bank.records('card consents by their link', () => new Map<string, Consent>());

/** Stands in for the other institution, where opening the page is enough to authorise. */
const authorise: Answer = {
  operation: { method: 'GET', path: '/autorizar/{id}' },
  forAnyone: true,
  give({ bank, body }) {
    const consent = waitingIn(bank).get(body.id);
    if (!consent) throw refuse(404, 'Consentimento não localizado');
    consent.textoSituacao = 'Ativo';
    return new Page(`<!doctype html><html lang="pt-BR"><meta charset="utf-8"><title>Consentimento</title>
      <meta name="viewport" content="width=device-width, initial-scale=1"><link rel="icon" href="data:,">
      <body style="font: 16px system-ui; padding: 24px"><h1>${consent.nomeMarcaParticipanteOpenbanking}</h1>
      <p>Consentimento autorizado no banco de testes. Feche esta página para voltar ao Kov.</p>`);
  },
};

export const answers = [
  answer(getConsents, ({ customer }) => ({ listaConsentimento: consentsOf(customer), listaParticipante: institutions })),
  // The code of a sample consent is the CPF that it was requested for.
  answer(getInitialData, ({ asker, body }) => {
    if (body.codigoConsentimento !== asker.document) throw refuse(422, differentCpfError);
    return institutions[0];
  }),
  answer(getDataGroups, () => ({
    textoFinalidade: 'Para analisar limites e oferecer cartões, por 12 meses',
    listaAgrupamento: groups.map(({ name, scopes }, codigoAgrupamentoDado) => ({
      codigoAgrupamentoDado,
      textoUsuarioAgrupamentoDado: name,
      listaEscoposAgrupamentoClienteOPB: scopes.map((textoEscopo) => ({ textoEscopo })),
    })),
  })),
  answer(confirmConsent, ({ customer, bank, body }) => {
    const consents = consentsOf(customer);
    const isAsked = (each: (typeof institutions)[number]) =>
      each.codigoParticipanteOpenbanking === body.codigoParticipanteOpenbanking;
    const institution = institutions.find(isAsked);
    if (!institution) throw refuse(422, 'Instituição não encontrada');
    if (consents.some(isAsked)) throw refuse(422, 'Você já tem um consentimento com esta instituição');
    const consent = {
      ...institution,
      numeroConsentimento: consents.length + 1,
      textoSituacao: 'Aguardando autorização',
      dataValidade: DateUtil.format(DateUtil.addDays(bank.clock.now(), 365), 'DD/MM/YYYY'),
      listaPermissao: groups
        .filter((_, index) => body.listaAgrupamento.includes(index))
        .flatMap(({ name, scopes }) =>
          scopes.map((text) => ({ nomeAgrupamento: name, textoDescricaoPermissaoCompartilhado: text })),
        ),
    };
    consents.push(consent);
    const id = crypto.randomUUID();
    waitingIn(bank).set(id, consent);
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
