/** What customers call an entry, besides its own name and description. */
export const OTHER_WORDS: Record<string, string> = {
  // Trouble and help
  'Golpe, fraude ou roubo':
    'med roubado roubaram furto clonado hackeado invadido assalto enganado contestar estorno não reconheço devolução errado cobrança indevida perdi bloquear cartão',
  'Conversar agora':
    'atendente atendimento falar chat reclamar ajuda suporte whatsapp sac encerrar fechar conta acessibilidade libras reembolso cancelar',
  Telefones: 'ligar 0800 ouvidoria reclamar',
  'Encontre o Kov': 'sacar dinheiro saque caixa endereço',
  'Visitar uma agência': 'gerente encerrar fechar conta',

  // Companies
  'Liberar remessa': 'folha de pagamento pagar funcionários salários pró-labore fornecedores lote',
  'Controle de lotes': 'folha funcionários fornecedores remessa',
  'Contratar convênios': 'folha funcionários',
  'Cadastro da empresa': 'usuários permissões operador procurador contador mudar alterar cnpj',
  'Limite empresarial': 'funcionários',
  'Agenda de recebíveis': 'antecipar duplicatas desconto de títulos receber maquininha',
  'Custódia digital': 'antecipar duplicatas desconto de títulos',
  'Capital de giro': 'empréstimo financiamento juros preciso de dinheiro',
  'Boletos de cobrança': 'nota fiscal cobrar clientes receber',

  // Farmers
  'Custeio agropecuário': 'safra plantar lavoura colheita sementes adubo insumos gado pronaf rural fazenda',
  'Simulação de crédito rural': 'trator colheitadeira irrigação pronaf fazenda',
  'Prorrogação de operação': 'prorrogar alongar dívida atrasada',
  'Cédula de produto rural': 'cpr',

  // Account
  Extrato: 'comprovante recibo lançamentos agendamentos agendados salário caiu OFX contador',
  Saldos: 'minha poupança quanto tenho',
  Pendências: 'assinar aprovar autorizar',
  'Pacote de serviços': 'tarifas taxas mensalidade',
  'Cesta de benefícios': 'tarifas taxas mensalidade',
  Contracheque: 'holerite salário',
  'Pedir dinheiro': 'mesada',
  'Conta Brotal': 'filho filha criança mesada',
  'Abra sua conta': 'abertura',
  'Conta para sua empresa': 'pj cnpj mei',
  'Este telefone': 'celular liberar trocar',
  'Meus dados': 'mudar alterar trocar nome email telefone cadastro',

  // Paying and receiving
  'Pagar ou transferir': 'fazer mandar enviar pix',
  Transferir: 'mandar enviar ted doc depósito poupança',
  'Agenda de boletos': 'dda débito automático segunda 2a via',
  'Kov Pay': 'link de pagamento vender receber',
  Cobrar: 'receber vender',
  'Pagar boleto':
    'pagamento luz água aluguel condomínio guia gps darf das iptu ipva fgts simples nacional multa imposto linha digitável escola',
  'Extrato Pix': 'cancelar agendado comprovante devolver devolução errado',
  'Pix periódicos': 'cancelar série',
  'Pix Saque': 'sacar',

  // Cards
  'Meus cartões': 'perdi meu cartão bloquear desbloquear cancelar anuidade',
  'Ajustar limite': 'aumentar limite do cartão',
  'Solicitar segunda via': '2a via do cartão',
  Faturas: 'compras parcelar não reconheço contestar anuidade',
  'Acompanhar entrega': 'chegou rastrear meu cartão',

  // Loans
  'Contratar empréstimo':
    'crédito financiamento consignado juros preciso de dinheiro fgts saque aniversário 13o décimo terceiro adiantar portabilidade',
  'Meus empréstimos': 'dívida renegociar quitar atrasado antecipar parcelas',
  'Crédito imobiliário': 'casa imóvel apartamento',
  'Financiar veículo': 'carro moto',
  'Cheque especial': 'conta garantida',

  // Savings, taxes, insurance, abroad
  'Central de Investimentos': 'aplicar investir renda fixa cdb lci lca',
  'Minha carteira': 'resgatar investimentos',
  'Meus investimentos': 'resgatar',
  Previdência: 'aposentadoria pgbl vgbl resgatar',
  Ações: 'bolsa comprar vender',
  'Informe de rendimentos': 'irpf imposto de renda',
  'Ajuda com IRPF': 'imposto de renda informe de rendimentos ir',
  'Restituição do IR': 'imposto de renda',
  'Meus seguros': 'sinistro guincho bati o carro cancelar',
  'Itens pessoais': 'seguro do celular',
  'Seguro auto': 'carro moto veículo',
  'Plano dental': 'dentista',
  'Central de câmbio': 'dólar euro moeda viagem remessa fora do brasil enviar receber',
  'Minha conta no exterior': 'dólar fora do brasil',
  'Pontos Pontara': 'milhas',
  Vantagens: 'cupom desconto',
};
