/**
 * A sample article under the title that fetchNews requests, encoded twice because fetchNews parses
 * it twice.
 */
const information = {
  title: 'Seu limite pode crescer',
  text: 'Com o histórico dos seus cartões, a análise do limite fica mais completa. Compartilhar não garante um aumento.',
};

export const published = { infoLimitesCartaoOPB: [{ resumo: JSON.stringify(JSON.stringify(information)) }] };
