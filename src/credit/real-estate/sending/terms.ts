/**
 * Holds the fixed texts that the customer agrees to before a proposal is sent, with blank lines
 * between their paragraphs.
 */
export const TERMS_DECLARATIONS = `Declaro que as informações desta proposta são verdadeiras e estão completas.

Declaro que o imóvel será usado como informei, e que conheço o estado em que ele está.

Declaro que não há ação ou dívida que impeça a compra do imóvel ou a sua garantia.

Sei que uma informação falsa cancela a proposta, mesmo depois de aprovada.`;

/**
 * Ends in a blank line because `TERMS_RATES` is appended to it; otherwise the two would run
 * together.
 */
export const TERMS_AUTORIZATIONS = `Autorizo o banco a consultar meus dados no Sistema de Informações de Crédito do Banco Central e nos serviços de proteção ao crédito.

Autorizo o banco a avaliar o imóvel e a consultar sua matrícula no cartório.

`;

export const TERMS_RATES = `Sei que as tarifas de avaliação do imóvel e de registro do contrato são somadas ao valor financiado, como na minha simulação.`;
