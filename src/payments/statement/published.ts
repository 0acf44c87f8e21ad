// What the editors of the sandbox bank have published for the statement.

export const published = {
  titulo_oferta_extrato_multibanco: [{ resumo: 'Seus bancos em um só extrato' }],
  texto_oferta_extrato_multibanco: [{ resumo: 'Veja aqui também o saldo e os lançamentos das suas contas em outros bancos.' }],
};
