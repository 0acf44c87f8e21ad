/** What customers call an entry, besides its own name and description. */
export const OTHER_WORDS: Record<string, string> = {
  // Trouble and help
  'Golpe, fraude ou roubo':
    'med roubado roubaram furto clonado hackeado invadido assalto enganado contestar estorno não reconheço devolução errado cobrança indevida perdi bloquear cartão pix pessoa errada celular',
  'Conversar agora':
    'atendente atendimento falar chat reclamar ajuda suporte whatsapp sac encerrar fechar conta acessibilidade libras reembolso cancelar reclamação',
  Telefones: 'ligar 0800 ouvidoria reclamar contato número do banco',
  'Encontre o Kov': 'sacar dinheiro saque caixa endereço mais perto eletrônico sem cartão',
  'Visitar uma agência': 'gerente encerrar fechar conta',
  'Agendar atendimento': 'agendar marcar horário hora agência',

  // Companies
  'Liberar remessa': 'folha de pagamento pagar funcionários salários pró-labore fornecedores lote cnab arquivo décimo terceiro',
  'Controle de lotes': 'folha funcionários fornecedores remessa',
  'Contratar convênios': 'folha funcionários',
  'Cadastro da empresa': 'usuários permissões operador procurador contador mudar alterar cnpj',
  'Limite empresarial': 'funcionários',
  'Agenda de recebíveis': 'antecipar duplicatas desconto de títulos receber maquininha',
  'Custódia digital': 'antecipar duplicatas descontar desconto de títulos',
  'Capital de giro': 'empréstimo financiamento juros preciso de dinheiro pronampe décimo terceiro',
  'Boletos de cobrança': 'nota fiscal cobrar clientes receber cnab emitir boleto',

  // Farmers
  'Custeio agropecuário':
    'safra plantar lavoura colheita sementes adubo insumos gado pronaf rural fazenda crédito agrícola empréstimo financiamento',
  'Simulação de crédito rural':
    'trator colheitadeira irrigação pronaf fazenda crédito agrícola empréstimo financiamento gado comprar',
  'Prorrogação de operação': 'prorrogar alongar dívida atrasada adiar parcela custeio seca chuva perdi lavoura não consigo pagar',
  'Cédula de produto rural': 'cpr vender soja milho safra colheita',
  'Liberação de crédito': 'liberar dinheiro safra custeio',

  // Account
  Extrato: 'comprovante recibo lançamentos agendamentos agendados salário caiu OFX contador contabilidade',
  Saldos: 'minha poupança quanto tenho',
  Pendências: 'assinar aprovar autorizar',
  'Pacote de serviços': 'tarifas da conta taxas mensalidade',
  'Cesta de benefícios': 'tarifas da conta taxas mensalidade',
  Contracheque: 'holerite salário',
  'Pedir dinheiro': 'mesada',
  'Conta Brotal': 'filho filha criança mesada',
  'Abra sua conta': 'abertura',
  'Conta para sua empresa': 'pj cnpj mei',
  'Este telefone': 'celular liberar trocar novo',
  'Kov Code': 'token',
  Notificações: 'propaganda',
  'Ajustes do aplicativo': 'modo escuro tema',
  'Meus dados': 'mudar alterar trocar nome email telefone cadastro',

  // Paying and receiving
  'Pagar ou transferir': 'fazer mandar enviar pix amigo pessoa',
  Transferir: 'mandar enviar ted doc depósito poupança',
  'Agenda de boletos': 'dda segunda 2a via',
  'Kov Pay': 'link de pagamento vender receber',
  'Ler QR Code': 'qrcode',
  Cobrar: 'receber vender rachar dividir conta',
  'Minhas cobranças': 'cliente pagou',
  'Pagar boleto':
    'pagamento luz água aluguel condomínio guia gps darf das iptu ipva esocial simples nacional multa imposto linha digitável escola tributos impostos itr mei',
  'Extrato Pix': 'cancelar agendado comprovante devolver devolução errado',
  'Pix periódicos': 'cancelar série todo mês mensal',
  'Central de pagamentos': 'débito automático em conta',
  'Pix Saque': 'sacar dinheiro',
  'Recarga de celular': 'crédito chip',

  // Cards
  'Meus cartões': 'perdi meu cartão bloquear desbloquear cancelar anuidade viagem exterior',
  'Ajustar limite': 'aumentar cartão',
  'Solicitar segunda via': 'pedir 2a via do cartão',
  Faturas: 'cartão compras parcelar não reconheço contestar anuidade',
  'Acompanhar entrega': 'chegou rastrear meu cartão',
  'Cartões adicionais': 'cartão adicional esposa marido filho filha',

  // Loans
  'Contratar empréstimo':
    'crédito financiamento consignado juros preciso de dinheiro fgts saque aniversário 13o décimo terceiro adiantar fgts portabilidade',
  'Meus empréstimos':
    'empréstimo não consigo dívida renegociar quitar atrasado antecipar parcelas devo nome sujo serasa financiamento trator parcela',
  'Boletos de financiamento': 'carnê carro',
  'Crédito imobiliário': 'aluguel casa imóvel apartamento amortizar amortização financiamento fgts',
  'Financiar veículo': 'carro moto',
  Consórcio: 'moto',
  'Cheque especial': 'conta garantida',

  // Savings, taxes, insurance, abroad
  'Central de Investimentos': 'aplicar investir renda fixa cdb lci lca cdi tesouro guardar dinheiro render',
  'Minha carteira': 'resgatar investimentos',
  'Meus investimentos': 'resgatar guardar dinheiro poupar',
  Objetivos: 'cofrinho caixinha juntar',
  Planejamento: 'orçamento',
  'Meus gastos': 'onde foi grana',
  Previdência: 'aposentadoria pgbl vgbl resgatar',
  'Previdência para crianças': 'filho filha',
  'Prova de vida': 'pensionista inss aposentado aposentadoria',
  Ações: 'ação bolsa dividendos comprar vender',
  'Informe de rendimentos': 'irpf imposto de renda',
  'Ajuda com IRPF': 'imposto de renda informe de rendimentos ir',
  'Restituição do IR': 'imposto de renda',
  'Meus seguros': 'sinistro guincho bati o carro cancelar viagem renovar indenização',
  'Plano de proteção': 'encanador chaveiro eletricista assistência',
  Capitalização: 'sorteio título prêmio loteria',
  'Itens pessoais': 'seguro do celular',
  'Seguro auto': 'carro moto veículo',
  'Seguro de vida': 'morte família',
  'Seguro residencial': 'apartamento',
  'Plano dental': 'dentista',
  'Central de câmbio':
    'dólar euro moeda viagem remessa internacional fora do brasil enviar receber pagar importação exportação estados unidos exterior eua iof viajar',
  'Minha conta no exterior': 'dólar fora do brasil conta exterior',
  'Pontos Pontara': 'milhas',
  Vantagens: 'cupom desconto',
  Shopping: 'gift card presente jogo',
};
