/*
 * Plays the bank's side of the investor profile for the sandbox, with one record per customer that
 * holds a code, a date and whether they refused. Reading turns that record into the bank's wire
 * format, while saving answers or a refusal changes it in place, so the next read shows the
 * result. `toleranceOf` goes through the same wire format to decide how much risk a customer may
 * take.
 */
import { DateUtil } from '@/core/date';
import { shift } from '@/core/date/shift';
import { ANY, answer, type Bank, type Customer, refuse } from '@/sandbox';
import { getClientApi, getProfile, type InvestorProfile, saveAnswers, saveRefusal } from './operations';
import { highestRiskOf } from './risk';

/** In the order of their codes, which start at 1. */
const PROFILES = [
  { name: 'Conservador', text: 'Você põe a segurança em primeiro lugar e prefere investimentos que oscilam pouco.' },
  { name: 'Moderado', text: 'Você valoriza a segurança, mas aceita alguma oscilação para ganhar mais com o tempo.' },
  { name: 'Arrojado', text: 'Você aceita perdas no curto prazo em troca de ganhos maiores no longo prazo.' },
  { name: 'Agressivo', text: 'Você conhece o mercado e assume riscos altos em busca dos maiores ganhos.' },
];

/** From the most careful answer to the boldest. */
// biome-ignore format: a table
const QUESTIONS = [
  ['Por quanto tempo você pretende deixar o dinheiro investido?', 'Até 1 ano', 'De 1 a 3 anos', 'De 3 a 5 anos', 'Mais de 5 anos'],
  ['O que você mais busca ao investir?', 'Proteger o que tenho', 'Ganhar um pouco acima da inflação', 'Aumentar meu patrimônio', 'O maior ganho possível'],
  ['O que você faria se seu investimento caísse 10% em um mês?', 'Resgataria tudo', 'Resgataria uma parte', 'Esperaria a recuperação', 'Investiria mais'],
  ['Com quais investimentos você já tem experiência?', 'Só poupança, ou nenhum', 'Renda fixa', 'Fundos multimercado', 'Ações e derivativos'],
  ['Quanto do que você investe pode fazer falta nos próximos 12 meses?', 'Quase tudo', 'Cerca de metade', 'Uma pequena parte', 'Nada'],
];

/**
 * Customers who start with a profile got it 14 months ago, so theirs is valid for another 10
 * months.
 */
const MONTHS_VALID = 24;

/** Customers who already had investments have answered the questionnaire, and so has the bakery. */
const answered = (customer: Customer, { clock }: Bank) =>
  customer.records('investor profile', () => ({
    code: customer.isNewcomer ? 0 : customer.investments.length > 0 ? 2 : Number(customer.mode === 'PJ'),
    date: shift(clock.now(), -14, 'M'),
    hasRefused: false,
  }));

/** Gives a customer a profile without the questionnaire, for tests and sample data. */
export const giveProfile = (customer: Customer, bank: Bank, code: number, date = bank.clock.now()) =>
  void Object.assign(answered(customer, bank), { code, date, hasRefused: false });

/**
 * Nothing here is stored apart from the record: state and expiry date are worked out against the
 * bank's clock on each call, so a profile expires simply because that clock moves on.
 */
export function profileOf(customer: Customer, bank: Bank): InvestorProfile {
  const { code, date, hasRefused } = answered(customer, bank);
  const until = shift(date, MONTHS_VALID, 'M');
  // Codes start at 1 and the array at 0, so code 2 finds "Moderado". Code 0 looks at index -1 and
  // gets undefined, which leads to the texts for a missing profile and leaves out the expiry date.
  const known = PROFILES[code - 1];
  return {
    codigoPerfilInvestidor: code,
    codigoPerfil: code,
    codigoTipoPerfil: customer.mode === 'PJ' ? 2 : 1,
    textoDescricaoPerfil: known?.name ?? 'SEM QUESTIONARIO',
    textoExplicacaoPerfil: known?.text,
    textoEstadoQuestionarioCliente: !known ? 'NAO CADSTRADO' : until < bank.clock.now() ? 'VENCIDO' : 'VIGENTE',
    indicadorRecusaRespostaQuestionario: hasRefused ? 'S' : 'N',
    dataValidadePerfil: known && DateUtil.format(until, 'DD.MM.YYYY'),
  };
}

/**
 * The highest risk that suits the customer. If they have refused to answer, no product suits them. If they haven't answered yet,
 * they can't invest.
 */
export function toleranceOf(customer: Customer, bank: Bank): number {
  // The order matters: a valid profile decides first, for example code 2 gives a risk of 30. The
  // refusal only counts once the profile is missing or expired, and gives 0. Whoever is left gets
  // the error.
  const profile = profileOf(customer, bank);
  if (profile.textoEstadoQuestionarioCliente === 'VIGENTE') return highestRiskOf(profile);
  if (profile.indicadorRecusaRespostaQuestionario === 'S') return 0;
  throw refuse(422, 'Responda ao questionário de perfil de investidor antes de investir');
}

export const answers = [
  answer(getProfile, ({ customer, bank }) => ({ perfilInvestidor: profileOf(customer, bank) })),
  answer(getClientApi, () => ({
    perguntas: QUESTIONS.map(([textoPergunta, ...replies], place) => ({
      codigoPergunta: place + 1,
      textoPergunta,
      listaResposta: replies.map((textoResposta, boldness) => ({ codigoResposta: boldness + 1, textoResposta })),
    })),
  })),
  answer(
    saveAnswers,
    ({ body, customer, bank }) => {
      // Goes by the questions rather than by the replies: a missing reply becomes 0, the first of
      // two replies to one question counts, and replies to unknown questions are ignored.
      const given = QUESTIONS.map(
        (_, place) => body.listaResposta.find((each) => each.codigoPergunta === place + 1)?.codigoResposta ?? 0,
      );
      // Each question has as many replies as there are profiles, so a reply's code is valid
      // exactly if a profile has it. Both 0 and 5 are refused.
      if (given.some((code) => !PROFILES[code - 1])) throw refuse(422, 'Responda a todas as perguntas');
      // The rounded average of the replies is the new profile: 2, 3, 3, 2 and 4 add up to 14, and
      // 14 / 5 = 2.8 becomes 3, "Arrojado". This also renews the date and withdraws an earlier
      // refusal.
      giveProfile(customer, bank, Math.round(given.reduce((sum, code) => sum + code) / given.length));
    },
    { fields: { listaResposta: ANY } },
  ),
  answer(saveRefusal, ({ customer, bank }) => {
    // Code and date stay as they are, so a profile that is still valid isn't lost.
    answered(customer, bank).hasRefused = true;
  }),
];
