// Sample texts for the statement, as the bank's editors would publish them.

export const published = {
  titulo_oferta_extrato_multibanco: [{ resumo: 'Seus bancos em um só extrato' }],
  texto_oferta_extrato_multibanco: [{ resumo: 'Veja aqui também o saldo e os lançamentos das suas contas em outros bancos.' }],
};
