// Sample texts for bills, as the bank's editors would publish them.

export const published = {
  aviso_pagamento_titulo_convenios: [{ resumo: 'Contas de consumo e impostos pagos até as 22h valem no mesmo dia.' }],
  aviso_pagamento_pontara: [{ resumo: 'Cada ponto Pontara vale R$ 0,02 no pagamento de contas.' }],
  aviso_pagamento_parcelado_cartao: [{ resumo: 'A partir de duas parcelas há juros de 2,99% ao mês, já incluídos no valor.' }],
  texto_oferta_debito_automatico_convenio: [{ resumo: 'As próximas contas são pagas no vencimento, sem você precisar lembrar.' }],
};
