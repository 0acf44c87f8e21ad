import { DateUtil } from '@/core/date';
import { answer, type Customer, type MenuEntry, refuse } from '@/sandbox';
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

export const answers = [
  answer(getConsents, ({ customer }) => ({ listaConsentimento: consentsOf(customer), listaParticipante: institutions })),
  // A sample consent's code is the CPF that it was asked for.
  answer(getInitialData, ({ customer, body }) => {
    if (body.codigoConsentimento !== customer.document) throw refuse(422, differentCpfError);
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
    const numeroConsentimento = consents.length + 1;
    consents.push({
      ...institution,
      numeroConsentimento,
      textoSituacao: 'Aguardando autorização',
      dataValidade: DateUtil.format(DateUtil.addDays(bank.clock.now(), 365), 'DD/MM/YYYY'),
      listaPermissao: groups
        .filter((_, index) => body.listaAgrupamento.includes(index))
        .flatMap(({ name, scopes }) =>
          scopes.map((text) => ({ nomeAgrupamento: name, textoDescricaoPermissaoCompartilhado: text })),
        ),
    });
    return { urlAutorizacao: `https://instituicao.test/autorizar/${numeroConsentimento}` };
  }),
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
