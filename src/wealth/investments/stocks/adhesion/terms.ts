/**
 * Holds the legal texts for the adhesion and chooses which of them apply to a type of
 * notification. The adhesion terms and the risks apply to everyone. Types listed in DECLARATIONS
 * add a declaration of awareness, and both functions look there, so the link's text and the tabs
 * behind it agree.
 */
const ADHESION = {
  tab: 'Adesão',
  title: 'TERMO UNIFICADO DE ADESÃO E CONDIÇÕES DE USO DO SERVIÇO DO CORVANE NO KOVARA',
  text: [
    '1. O Corvane recomenda ações por meio de carteiras sugeridas e da estratégia Radar. As recomendações são gerais e não consideram a situação de cada cliente.',
    '2. Nenhuma ordem é enviada sem a sua confirmação. As ordens só são negociadas no horário do mercado e podem ser executadas em parte, ou não ser executadas.',
    '3. O valor das compras é debitado da sua conta. O das vendas é creditado em dois dias úteis.',
    '4. A apuração e o pagamento dos tributos sobre os ganhos cabem a você.',
  ].join('\n\n'),
};

/**
 * Exported because the entry page for stocks shows the same text as a note.
 */
export const INVOLVED_RISK =
  'Ações são renda variável: o preço sobe e desce, e você pode perder parte ou todo o valor investido. A rentabilidade passada não garante a futura, e não há cobertura do Fundo Garantidor de Créditos.';

const RISK = { tab: 'Riscos', title: 'Riscos envolvidos', text: INVOLVED_RISK };

const SCIENCE = {
  tab: 'Ciência',
  title: 'Termo de ciência',
  text: 'Declaro que fui avisado de que investir em ações não é adequado ao meu perfil de investidor, ou de que não tenho perfil informado, e que a decisão de investir é minha.',
};

/** What the customer also declares, by the type of message. */
const DECLARATIONS: Record<number, string | undefined> = {
  7: 'recusa de perfil',
  2: 'ciência de manutenção da inadequação',
  5: 'ciência de inadequação',
};

/**
 * Type 5 gives "Termos de adesão, riscos envolvidos e ciência de inadequação". Types that aren't
 * listed, such as 0 or 1, give the short text.
 */
export const linkTextOf = (type = 0) =>
  DECLARATIONS[type] ? `Termos de adesão, riscos envolvidos e ${DECLARATIONS[type]}` : 'Termos de adesão e riscos envolvidos';

/**
 * The three listed types share one text for the third tab; just the link's wording differs between
 * them.
 */
export const termsOf = (type = 0) => (DECLARATIONS[type] ? [ADHESION, RISK, SCIENCE] : [ADHESION, RISK]);
