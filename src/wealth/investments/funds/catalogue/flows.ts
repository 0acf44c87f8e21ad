// The lists on the funds screen, in the order of its tabs. Any other value stands for all available funds.
export const FLOW_MY_FOUNDS = 0;
export const FLOW_INVEST = 1;

/** Customers who have funds always see these first. */
export const firstFlow = (holdsFunds: boolean, wantsToInvest: boolean) =>
  wantsToInvest && !holdsFunds ? FLOW_INVEST : FLOW_MY_FOUNDS;

/** "Acessou a lista de fundos sugeridos via link inteligente". There is no event for the customer's own funds. */
export function linkEventOf(verb: 'Acessou' | 'Desistiu de visualizar', flow: number | string): string | undefined {
  if (Number(flow) === FLOW_MY_FOUNDS) return undefined;
  return `${verb} a lista de ${Number(flow) === FLOW_INVEST ? 'fundos sugeridos' : 'fundos disponíveis'} via link inteligente`;
}
