import { addressesOf } from '@/base/registration/addresses/sandbox';
import { addressAt } from '@/journeys/address/sandbox';
import { writeReais } from '@/journeys/amounts/writeReais';
import { isOwnBank } from '@/journeys/bank-account/banks';
import { ANY, type Answer, answer, type Bank, type Customer, reais, refuse } from '@/sandbox';
import { cancelPolicy, findPolicy, type Policy, planPremium, productOf, writePolicyDay } from '../policies/sandbox';
import type { WireItem } from '../quote/served/template';
import {
  fetchInsuredParties,
  fetchKinshipDegrees,
  fetchLifeBeneficiaries,
  updateLifeBeneficiaries,
} from './beneficiaries/operations';
import {
  cancelInsurance,
  fetchCancellationReasons,
  fetchContractChassis,
  fetchEndorsementTexts,
  includeEndorsement,
  validateEndorsement,
} from './cancellation/operations';
import {
  fetchAddressByZipCode,
  fetchRegistrationData,
  type PolicyContact,
  TypeList,
  updateEndorsementAddress,
  updateEndorsementEmail,
  updateEndorsementPhone,
  updateRegistrationData,
} from './data/operations';
import { PaymentMethodCode } from './data/payment-methods';
import { fetchEndorsementMenu, listPeriodicities, updatePaymentPeriodicity } from './operations';

const changesOf = (customer: Customer) => customer.records('policy changes', () => ({ last: 7_000_000 }));

const done = (customer: Customer, mensagem: string) => ({ mensagem, protocolo: ++changesOf(customer).last });

/** What the insurer wrote down at the hiring. */
const dataOf = (customer: Customer, policy: Policy) =>
  customer.records(`policy data ${policy.id}`, () => {
    const [home] = addressesOf(customer);
    const address: PolicyContact = {
      id: 1,
      cep: String(home?.numeroCep ?? '70297410').padStart(8, '0'),
      logradouro: home?.textoLogradouro ?? '',
      numero: home?.textoComplemento ?? '',
      bairro: home?.textoBairro ?? '',
      cidade: home?.textoMunicipioEndereco ?? '',
      uf: home?.siglaUf ?? '',
      codMunicipio: home?.codigoMunicipioEndereco,
    };
    return {
      [TypeList.listAddress]: [address],
      [TypeList.listEmail]: [{ id: 1, email: customer.email }] as PolicyContact[],
      [TypeList.listPhone]: [{ id: 1, telefone: customer.phone }] as PolicyContact[],
    };
  });

const FIELDS = { email: TypeList.listEmail, telefone: TypeList.listPhone, endereco: TypeList.listAddress };

function change(bank: Bank, customer: Customer, field: string, given: PolicyContact & { proposalId: number }) {
  const { proposalId, id, ...changes } = given;
  const type = FIELDS[field as keyof typeof FIELDS];
  const contact = type && dataOf(customer, findPolicy(bank, customer, proposalId))[type].find((each) => each.id === Number(id));
  if (!contact) throw refuse(404, 'Dado cadastral não encontrado');
  Object.assign(contact, changes);
  return done(customer, 'Os dados da sua apólice foram alterados.');
}

const lifeChange = (operation: typeof updateEndorsementEmail, field: string) =>
  answer(operation, ({ body, bank, customer, password: _signed }) => change(bank, customer, field, { ...body, id: 1 }));

/** What the customer reads of each menu. The newer ones can end a life policy; without them a person does. */
function rowsOf({ id, group }: Policy, menu: string): WireItem[] {
  const to = (titulo: string, descricao: string, icone: string, destino: string, more = {}): WireItem => ({
    titulo,
    descricao,
    icone,
    acao: { tipo: 'navigation', destino, parametros: { proposalId: id, product: group, ...more } },
  });
  const data = to('Dados cadastrais', 'E-mail, telefone e endereço', 'ui-user', 'PolicyDataScreen');
  const parties = to('Beneficiários', 'Quem recebe em caso de sinistro', 'ui-fave', 'InsuredPartiesScreen');
  const help = to('Cancelar seguro', 'Fale com a seguradora', 'ui-phone', 'ContactUs');
  const cancel = (screen: string) => to('Cancelar seguro', 'A proteção acaba no mesmo dia', 'ui-delete', screen);
  const property = to('Dados do imóvel', 'Tipo, uso e proteção', 'ui-home', 'InsuranceWizardEntry', { journey: 'imovel' });
  if (group === 'residencial') return [data, property, parties, cancel('InsuranceCancellationScreen')];
  if (group !== 'vida') return [data, parties, cancel('InsuranceCancellationScreen')];
  return [
    data,
    to('Beneficiários', 'Quem recebe, e quanto', 'ui-fave', 'LifeBeneficiariesEndorsement'),
    to('Periodicidade do pagamento', 'À vista ou mês a mês', 'ui-calendar', 'PeriodicityScreen'),
    menu === 'vida' ? help : cancel('LifeCancellationScreen'),
  ];
}

const KINSHIPS = ['Cônjuge', 'Filho(a)', 'Pai ou mãe', 'Irmão ou irmã', 'Neto(a)'].map((descricao, place) => ({
  id: String(place + 1),
  descricao,
}));

const REASONS = ['Não preciso mais do seguro', 'Encontrei um preço melhor', 'Não gostei do atendimento', 'Outro motivo'];

const restOf = ({ premiums, due }: Policy) => premiums.slice(due).reduce((sum, each) => sum + each, 0);

/** The two ways to pay what is left. */
function periodicitiesOf(policy: Policy) {
  const rest = restOf(policy);
  const months = (policy.months ?? 12) - policy.due;
  const share = Math.floor(rest / months);
  return [
    { codigo: 1, descricao: 'Mês a mês', premiums: [rest - share * (months - 1), ...Array(months - 1).fill(share)] },
    { codigo: 2, descricao: 'De uma vez', premiums: [rest] },
  ];
}

/** What was paid for days that the policy no longer covers. */
function unusedOf({ premiums, due, starts, ends }: Policy, now: Date) {
  const [all, paid] = [premiums, premiums.slice(0, due)].map((list) => list.reduce((sum, each) => sum + each, 0));
  const used = (Number(now) - Number(starts)) / (Number(ends) - Number(starts));
  return Math.max(0, Math.round(paid - all * used));
}

export const answers: Answer[] = [
  answer(fetchEndorsementMenu, ({ body, bank, customer }) => {
    const policy = findPolicy(bank, customer, body.proposalId);
    return {
      tela: { titulo: productOf(policy), cabecalho: { titulo: 'O que você quer alterar?' } },
      itens: rowsOf(policy, body.menu),
    };
  }),

  answer(fetchRegistrationData, ({ body, bank, customer }) => {
    const policy = findPolicy(bank, customer, body.proposalId);
    const data = dataOf(customer, policy);
    const { card, account } = policy.payer;
    return {
      listas: [
        { tipo: TypeList.listAddress, titulo: 'Endereço', itens: data[TypeList.listAddress] },
        { tipo: TypeList.listEmail, titulo: 'E-mail', itens: data[TypeList.listEmail] },
        { tipo: TypeList.listPhone, titulo: 'Telefone', itens: data[TypeList.listPhone] },
      ],
      pagamento:
        policy.group === 'empresarial'
          ? {
              codigoFormaPagamento: card ? PaymentMethodCode.CREDITO : PaymentMethodCode.DEBITO,
              descricao: card ? `Final ${card.ending}` : `${account?.branch} / ${account?.number}`,
            }
          : undefined,
    };
  }),
  answer(updateRegistrationData, ({ body: { version, product, field, ...given }, bank, customer, password: _signed }) =>
    change(bank, customer, field, given as PolicyContact & { proposalId: number }),
  ),
  lifeChange(updateEndorsementEmail, 'email'),
  lifeChange(updateEndorsementPhone, 'telefone'),
  lifeChange(updateEndorsementAddress, 'endereco'),
  answer(fetchAddressByZipCode, ({ body }) => {
    const found = addressAt(body.cep);
    return {
      logradouro: found.textoLogradouro,
      bairro: found.textoBairro,
      cidade: found.textoMunicipioEndereco,
      uf: found.siglaUf,
      codMunicipio: found.codigoMunicipio,
    };
  }),

  answer(fetchLifeBeneficiaries, ({ body, bank, customer }) => ({
    beneficiarios: (findPolicy(bank, customer, body.proposalId).beneficiaries ?? [])
      .filter(({ codigoParentesco }) => codigoParentesco !== '99')
      .map((each, place) => ({
        id: place + 1,
        nome: each.nomeBeneficiarioContrato,
        parentesco: each.codigoNivelParentescoBeneficiarioContrato,
        codigoParentesco: each.codigoParentesco ?? '',
        porcentagem: each.percentualParticipacaoBeneficiarioContrato,
        documento: each.numeroCpfBeneficiario,
      })),
  })),
  answer(fetchKinshipDegrees, () => ({ parentescos: KINSHIPS })),
  answer(updateLifeBeneficiaries, ({ body, bank, customer, password: _signed }) => {
    const policy = findPolicy(bank, customer, body.proposalId);
    const total = body.beneficiarios.reduce((sum, { porcentagem }) => sum + Math.round(porcentagem * 100), 0);
    if (body.beneficiarios.length && total !== 10_000) throw refuse(422, 'Os percentuais não somam 100%');
    policy.beneficiaries = body.beneficiarios.map((each) => ({
      nomeBeneficiarioContrato: each.nome,
      numeroCpfBeneficiario: each.documento,
      codigoParentesco: each.codigoParentesco,
      codigoNivelParentescoBeneficiarioContrato: each.parentesco,
      percentualParticipacaoBeneficiarioContrato: each.porcentagem,
    }));
    return done(customer, 'Os novos beneficiários valem a partir de hoje.');
  }),
  answer(fetchInsuredParties, ({ body, bank, customer }) => {
    const policy = findPolicy(bank, customer, body.proposalId);
    const isCompany = policy.group === 'empresarial';
    const party = {
      numeroTipo: 1,
      tipo: 'Segurado',
      nome: customer.name,
      documento: customer.document,
      tipoDocumento: isCompany ? 'CNPJ' : 'CPF',
    };
    return isCompany
      ? { tela: 'Beneficiários do seguro', lsBeneficiarios: [{ ...party, indicadorProprietario: 'S' as const }] }
      : { beneficiarios: [party] };
  }),

  answer(listPeriodicities, ({ body, bank, customer }) => {
    const policy = findPolicy(bank, customer, body.proposalId);
    if (restOf(policy) === 0) return {};
    return {
      periodicidades: periodicitiesOf(policy).map(({ codigo, descricao, premiums }) => ({
        codigo,
        descricao,
        valor: reais(premiums.at(-1) ?? 0),
        quantidade: premiums.length,
        atual: premiums.length === policy.premiums.length - policy.due,
      })),
    };
  }),
  answer(updatePaymentPeriodicity, ({ body, bank, customer, password: _signed }) => {
    const policy = findPolicy(bank, customer, body.proposalId);
    const way = periodicitiesOf(policy).find(({ codigo }) => codigo === Number(body.codigoTipoPeriodicidadePagamentoNovo));
    if (!way || restOf(policy) === 0) throw refuse(422, 'Periodicidade inválida');
    policy.premiums = [...policy.premiums.slice(0, policy.due), ...way.premiums];
    planPremium(bank, policy);
    return done(customer, `Agora são ${way.premiums.length}x ${writeReais(way.premiums.at(-1) ?? 0)}.`);
  }),

  answer(fetchCancellationReasons, ({ body, bank, customer }) => {
    const isOfAccidents = findPolicy(bank, customer, body.proposalId).group === 'acidentesPessoais';
    const [title, list] = ['Por que você quer cancelar?', 'Escolha um motivo'];
    // From its third version on it is a described screen.
    return body.version === 'v3' || isOfAccidents
      ? {
          tela: { cabecalho: { titulo: title } },
          motivos: { etiqueta: list, itens: REASONS.map((etiqueta, place) => ({ id: place + 1, etiqueta })) },
          modal: isOfAccidents
            ? {
                titulo: 'Quer mesmo cancelar?',
                descricao: 'Você fica sem proteção no mesmo dia.',
                botaoConfirmar: 'Cancelar seguro',
                botaoCancelar: 'Manter seguro',
              }
            : undefined,
        }
      : { titulo: title, tituloListaMotivos: list, listaMotivos: REASONS.map((texto, place) => ({ id: place + 1, texto })) };
  }),
  answer(fetchContractChassis, ({ body, bank, customer }) => ({
    numeroContrato: String(findPolicy(bank, customer, body.proposalId).id),
    nomeIdentificadorChassi: 'RESIDENCIAL',
  })),
  answer(
    cancelInsurance,
    ({ body, bank, customer, password: _signed }) => {
      const policy = findPolicy(bank, customer, body.proposalId);
      const rest = unusedOf(policy, bank.clock.now());
      const account = body.banco
        ? customer.accounts.find(({ number }) => number === body.conta)
        : (policy.payer.account ?? customer.accounts[0]);
      if (body.banco && isOwnBank({ valor: body.banco, texto: '', codigoISPB: '' }) && !account) {
        throw refuse(422, 'Esta conta não é sua', { providencia: 'Confira a agência e a conta.' });
      }
      cancelPolicy(bank, customer, policy.id);
      if (rest > 0 && account) {
        bank.move({ to: account, amount: rest, description: `Devolução ${productOf(policy)}`, counterpart: 'Tervida' });
      }
      return done(customer, rest > 0 ? `Seguro cancelado. Você recebe ${writeReais(rest)} de volta.` : 'Seguro cancelado.');
    },
    { fields: { motivo: ANY } },
  ),

  answer(validateEndorsement, ({ body, bank, customer }) => {
    findPolicy(bank, customer, body.proposalId);
    return { endossoValido: true };
  }),
  answer(fetchEndorsementTexts, ({ body, bank, customer }) => {
    const { ends } = findPolicy(bank, customer, body.proposalId);
    return {
      textoTitulo: 'Antes de cancelar',
      textoConteudo:
        'Com o cancelamento, seus beneficiários deixam de receber a indenização, e as próximas parcelas não são cobradas.',
      textoComplemento: `Sem cancelar, você fica protegido até ${writePolicyDay(ends)}.`,
    };
  }),
  answer(includeEndorsement, ({ body, bank, customer }) => {
    if (body.code !== 'CANCELAMENTO') throw refuse(422, 'Alteração desconhecida');
    cancelPolicy(bank, customer, body.proposalId);
    return { textoMotivoEndossoResposta: `Seu seguro de vida foi cancelado. Protocolo ${++changesOf(customer).last}` };
  }),
];
