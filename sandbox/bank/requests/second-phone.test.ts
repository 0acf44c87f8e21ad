import { beforeAll, expect, test } from 'vitest';
import { clausesOf } from '@/credit/authorisation/sandbox';
import { inclusionOf } from '@/credit/contracting/back-end/classic';
import { type Inclusion, includeProposal } from '@/credit/contracting/back-end/operations';
import { CreditLineCodes } from '@/credit/lines/codes';
import { confirmAssistanceActivation } from '@/insurance/assistance/operations';
import { ASSISTANCE_PRIORITY_TYPE } from '@/insurance/assistance/records';
import { sendClaimNotice } from '@/insurance/claims/operations';
import { includeInsuranceContract } from '@/insurance/protection/operations';
import { dayText, startSandbox } from '@/sandbox';

const PASSWORD = '11223344';
const { bank, logIn } = startSandbox();
const { marina } = bank.customers;
const policy = { propostaId: 410_000 };

beforeAll(async () => {
  await logIn('marina');
  clausesOf(marina).areSigned = true;
});

test.each<[string, () => Promise<unknown>, string]>([
  [
    'a protection plan',
    () =>
      includeInsuranceContract(
        {
          codigoModalidade: 2101,
          codigoItemModalidade: 1,
          listaResposta: [2, 3].map((numeroQuestaoRegra) => ({ numeroQuestaoRegra, codigoItemDominio: 'S' })),
          codigoFormaPagamento: 2,
          numeroPlastico: marina.cards[0].number,
        },
        PASSWORD,
      ),
    'Você já tem este seguro',
  ],
  [
    'a loan',
    () => {
      const wish: Partial<Inclusion> = {
        token: 'S1',
        codigoLinhaCredito: CreditLineCodes.CREDITO_AUTOMATICO,
        valorSolicitado: 8_000,
        quantidadeParcela: 2,
        codigoFormaCobranca: 1,
        codigoFormaLiberacao: 1,
        diaVencimento: 15,
      };
      return includeProposal(inclusionOf(wish as Inclusion), PASSWORD);
    },
    'Esta simulação já foi contratada',
  ],
  [
    'a claim',
    () =>
      sendClaimNotice({
        ...policy,
        idEvento: 1,
        ocorrencia: { data: dayText(bank.clock.now()), relato: 'Foi assim' },
        bem: { idTipoBem: 1, idModeloBem: 1, idTipoDano: 1, valorPrejuizo: 900 },
        respostas: [],
        melhorHorario: 'Manhã',
        contato: { telefone: '61999990000' },
        conta: {},
        possuiToken: false,
      }),
    'Este sinistro já foi avisado',
  ],
  [
    'a locksmith',
    () =>
      confirmAssistanceActivation({
        ...policy,
        apoliceId: 410_000,
        numeroContrato: '410000',
        codObjetoSegurado: 'OBJ410000',
        servicoId: 1,
        nome: '',
        cpfCnpj: '',
        endereco: '',
        razao: '',
        respostas: [],
        contato: {},
        tipoAtendimento: ASSISTANCE_PRIORITY_TYPE,
      }),
    'Este serviço já foi pedido',
  ],
])('if a second phone orders %s again, the customer reads what has happened', async (_, act, words) => {
  await act();
  await expect(act()).rejects.toThrow(words);
});
