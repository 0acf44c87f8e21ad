/**
 * Situations in which customers need an entry, in their own words. For a new entry, write down a dozen, as somebody would tell them who has
 * never seen the app. The search takes the words from here, and those that are said more often count more. What has happened (“cano
 * estourou”) belongs to the entry that helps, and what may happen (“medo de incendio”) to the offer: after a loss, nobody wants to be sold
 * something. There are no accents, because with them the texts would take twice as much space on phones.
 */
export const SITUATIONS: Record<string, string> = {
  // Pix
  'Área Pix': `
    pix, onde fica o pix, tudo de pix, menu do pix, nao acho o pix, configurar meu pix, nunca usei pix, opcoes do pix, cadastrar
    no pix, comecar no pix, usar o pix`,
  'Pagar ou transferir': `
    fazer um pix, mandar pix, enviar pix, passar um pix, pagar com pix, pix copia e cola, colar o codigo pix, pix pra diarista,
    pix pro pedreiro, pix pro motoboy, pix pro taxista, pix pro meu irmao, pix por chave, pix pelo cpf da pessoa, agendar pix pra
    amanha, devo 50 conto pro meu amigo, mandar dinheiro pra minha mae, pagar alguem, pagar o sacolao, so aceita pix, o motorista
    nao tem troco e quer pix, pix do almoco, pix da barbearia, emprestar pra um amigo, enviar na hora, mandar grana, pagar
    entregador, dar dinheiro pra minha irma, pagar faxineira, pagar manicure, pagar o encanador, pagar barbeiro, devolver dinheiro
    pro colega, pix agora, pix pro moco do gas`,
  'Ler QR Code': `
    qrcode, escanear o codigo do mercado, apontar a camera pra pagar, ler aquele quadradinho, qr do restaurante, pagar o
    estacionamento, codigo quadrado, me mostraram um qr, pagar no totem, pagar na feira com o celular, foto do codigo, abrir a
    camera, pagar na loja pelo qr, ler o codigo do cardapio, quadradinho preto e branco`,
  Cobrar: `
    receber pix, gerar qr code pra receber, meu qr code, cliente quer me pagar no pix, fazer uma cobranca, vendi um bolo e quero
    receber, receber com valor certo, cobrar o inquilino, cobrar a aluna, me pagar via pix, plaquinha de pix pro balcao, amigo me
    deve dinheiro, dividir a conta, dividir a conta do restaurante, rachar a conta, pedir pagamento, receber de cliente, vender e
    receber na hora, codigo pra me pagarem, me devem dinheiro, pensao atrasada, vender brigadeiro, mostrar meu codigo, cobrar
    corrida`,
  'Minhas cobranças': `
    o cliente ja pagou o que cobrei, cobrancas que eu mandei, quem ainda nao me pagou, cancelar a cobranca que fiz, fulano me
    pagou, reenviar cobranca, tao me devendo, lista de quem me deve, cobrei o valor errado, caloteiros, cobranca em aberto que
    criei, acompanhar cobranca, cliente nao pagou, mudar valor da cobranca, arquivar cobranca`,
  'Cobranças recebidas': `
    alguem me cobrou no pix, pedido de pagamento que chegou pra mim, recusar cobranca, quem ta me cobrando, cobranca que nao
    conheco, a escola mandou cobranca, aceitar pedido de pix, me mandaram uma cobranca, nao vou pagar essa cobranca, cobraram
    errado de mim, pedido de dinheiro que recebi, fulano pediu dinheiro, rejeitar pedido`,
  'Extrato Pix': `
    comprovante do pix, pix que recebi hoje, o pix caiu, o pix entrou, devolver o que veio por engano, quem me mandou pix,
    historico, pix que mandei mes passado, recibo pro vendedor, ele diz que fez o pix e nao chegou, enviado, recebido, reembolsar
    cliente, cancelar pix agendado, desmarcar agendado, cancelar o pix que ia sair amanha, estornar, desfazer pix errado, recebi
    de desconhecido, devolucao, pix voltou, ver pix antigo, data do pix, recebi um pix a mais`,
  'Pix periódicos': `
    pix todo mes, pix automatico, recorrente, repetir pix, pix que vai sozinho, mandar mesada toda semana, pensao das criancas
    todo dia 5, programar o aluguel, aluguel todo mes sozinho, cancelar pix que se repete, cancelar pix mensal, dizimo mensal,
    pagar a academia, pagar a faxina toda sexta, serie, parar de mandar todo mes, semanal, mensalidade automatica`,
  'Minhas chaves': `
    chave pix, cadastrar cpf no pix, qual e o meu pix, cadastrar telefone como chave, chave aleatoria, apagar email do pix, mudei
    de numero e o pix e o antigo, registrar celular pra receber pix, minha chave ta em outro banco, trazer minha chave,
    portabilidade de chave, criar chave, descobrir minha chave, excluir chave, trocar de chave, chave cnpj, me pediram minha chave`,
  'Limites Pix': `
    limite do pix, aumentar limite do pix, pix nao vai de noite, diminuir pix por seguranca, pix de valor alto, nao deixa mandar
    mais de mil, so posso mandar 500 por vez, quanto posso mandar por dia, pix noturno, contato de confianca, medo de sequestro,
    pix bloqueado pelo valor, liberar pix de 20 mil, nao consigo fazer pix a noite, valor maximo, transferir valor maior, limite
    diario, de madrugada, horario do pix, depois das 20h, pix recusado, valor do pix muito baixo`,
  'Maquininha de exemplo': `
    testar pagamento por aproximacao, maquininha de mentira pra treinar, simular uma compra, demonstracao, ensaiar antes de pagar
    no mercado, pagar encostando o celular, medo de errar na maquininha, praticar, experimentar, aprender a pagar na maquina,
    fingir que to comprando, nfc`,
  'Pix Troco': `
    cliente quer troco em dinheiro, dar troco pra quem paga com pix, troco do pix, pagou a mais pra levar dinheiro, fregues
    comprou pao e quer 50 em notas, to sem moeda no caixa, devolver a diferenca em especie, troco pro cliente`,
  'Pix Saque': `
    cliente quer sacar na padaria, sacar dinheiro na loja, cliente quer dinheiro vivo, tenho muito dinheiro no caixa da loja,
    virar ponto de saque, saque no meu balcao, ganhar tarifa dando dinheiro, trocar notas do caixa por pix, loja fazer papel de
    caixa eletronico, sacaram no meu balcao, dar dinheiro vivo pro cliente`,
  'Pedir dinheiro': `
    pedir dinheiro pro meu pai, pai manda 20 reais, pedir pix pra minha mae, to sem grana, to sem dinheiro pro lanche, pedir
    mesada, acabou minha mesada, mesada, minha vo vai me dar dinheiro, dinheiro pro cinema, pedir pro meu tio, meu irmao me deve,
    minha mesada nao chegou, pedir pros meus pais, dinheiro pra sair com amigos, dinheiro pro onibus, comprar um jogo`,

  // Pagamentos
  'Central de pagamentos': `
    debito automatico, colocar a luz em debito automatico, conta de energia no automatico, tirar do debito automatico, cancelar
    debito automatico, pagar contas, todas as contas, onde pago as coisas, pagar imposto, ipva, darf, iptu, guia do inss, gps da
    domestica, carne do mei, contribuicao do mei, multa de transito, licenciamento, detran, tributos, taxas do governo, boletos
    agendados, contas cadastradas, agua luz gas telefone, suspender o proximo debito, esqueci de pagar imposto, pagar tudo num
    lugar so`,
  'Pagar boleto': `
    codigo de barras, pagar a conta de luz, pagar a conta de agua, gas, internet, telefone, digitar os numeros do boleto, linha
    digitavel, carne da loja, conta atrasada, boleto vencido, mensalidade da faculdade, escola das criancas, academia, plano de
    saude, condominio, aluguel, fatura de outro banco, pagar prefeitura, imposto da minha casa, tributos, impostos, iptu, ipva,
    itr, darf, das, gps, mei, esocial, simples nacional, multa, guia, pagamento de conta, pagar conta de energia, escanear boleto,
    cortaram minha luz, prestacao da loja, colegio, creche, inscricao de concurso, taxa de prova, segunda via da luz, cursinho`,
  'Agenda de boletos': `
    boletos no meu cpf, boletos no meu nome, dda, 2ª via do boleto, segunda via do boleto, boleto que nao chegou pelo correio,
    boletos a vencer, que boleto tenho essa semana, o que tem pra pagar no meu nome, boleto que apareceu sozinho, perdi o boleto,
    tem boleto pra mim, boleto eletronico, a loja ja registrou meu boleto, boletos do mes, contas que vencem, nao recebi o boleto,
    quais contas tenho pra pagar, conta no meu nome, boletos que vao vencer, boletos atrasados`,
  'Pagar ou receber': `
    rachar a pizza, churrasco, rateio, vaquinha da galera, acertar as contas com os amigos, presente coletivo da professora, cada
    um paga sua parte, eu pago e depois me devolvem, conta do bar com a turma, racha do futebol, corrida dividida por tres, viagem
    da turma, rifa, arrecadar dinheiro, pedir dinheiro pros amigos, amigo me deve, juntar dinheiro da turma, link pra galera
    pagar, racha da gasolina, bolao, conta da pizzaria, festa da firma, colegas, cha de bebe, formatura`,
  'Kov Pay': `
    link de pagamento, cobrar por link, vender pela internet, vender nas redes sociais, receber no cartao sem maquininha, cliente
    quer pagar no credito pelo whatsapp, cliente quer parcelar, parcelar pro meu cliente, vendo marmita e quero aceitar cartao,
    faco unha e quero receber no cartao, celular virar maquininha, mandar link pra freguesa, minhas vendas por link, cobrar de
    quem ta longe, venda online, sou autonoma e preciso cobrar, receber vendas, loja virtual, vender doce no cartao, freela,
    prestar servico, mandar cobranca por mensagem`,
  'Pagar a cesta da padaria': `
    padaria, encomenda do padeiro, comprei pao e falta pagar, cesta de cafe da manha, a padaria me mandou a conta, pagar os paes
    no cartao, devo na padaria, pedido de paes e bolo`,
  'Pagar a cesta com Pix': `
    pix da padaria, pagar o paozinho no pix, pix pro padeiro, cesta de paes, cafe da manha por pix, encomenda de pao, pagar o bolo`,
  'Liberar remessa': `
    pagar funcionarios, pagar os funcionarios da loja, pagar salarios, pagar o pessoal da loja, folha de pagamento, aprovar a
    folha, autorizar pagamento dos fornecedores, aprovar pagamentos da firma, pagar fornecedores, arquivo cnab, o financeiro
    mandou e falta minha assinatura, contador enviou o arquivo, segunda assinatura, recusar pagamento que o financeiro incluiu,
    decimo terceiro dos funcionarios, pro-labore, pagamento em lote, motoboys, equipe, dia de pagamento, pagar o 13º da equipe,
    pagar empregados, pagar todo mundo de uma vez, varios pagamentos, quinzena, comissao dos vendedores`,
  'Controle de lotes': `
    o lote foi processado, a folha foi processada, pagamentos rejeitados, arquivo de pagamento deu erro, arquivo retorno, status
    dos pagamentos, lote de salarios deu certo, cancelar um lote, qual funcionario nao recebeu, salario nao caiu pro funcionario,
    comprovante dos fornecedores, lote travado, salario voltou, remessa recusada, conferir se os salarios cairam`,

  // Transferências
  Transferir: `
    ted, doc, fazer transferencia, transferir dinheiro, mandar dinheiro pra outra conta, transferencia entre contas, conta de
    outro banco, depositar na conta do meu irmao, deposito pra minha sobrinha, depositar pro advogado, passar pra poupanca, tirar
    da poupanca, agencia e conta da pessoa, mandar grana pra faculdade do filho, transferir pra mim mesmo, enviar dinheiro,
    agendar transferencia, quanto demora uma transferencia, transferencia nao chegou, mandar pra conta da minha mae, conta
    poupanca de alguem, errei a conta na transferencia`,
  'Trazer dinheiro': `
    puxar saldo do outro banco, meu dinheiro ta em outro banco, colocar dinheiro nessa conta, passar de la pra ca, depositar na
    minha conta, encher a conta, receber salario aqui, mudar meu salario de banco, portabilidade de salario, juntar meu dinheiro
    aqui, por dinheiro na conta, puxar dinheiro de outra conta minha, trazer meu saldo pra ca, mover de outra instituicao,
    adicionar saldo, pegar dinheiro do outro banco, esvaziar a outra conta, migrar salario`,
  'Transferir com Pix': `
    transferencia no domingo, mandar na hora sem taxa, ted demora muito, transferir so com o cpf, transferencia imediata, nao sei
    a conta dela so o celular, mandar de graca pra outro banco, transferir no feriado, no fim de semana, transferencia que cai na
    hora, transferir por email, ted ja fechou hoje`,
  'Pix e cobranças': `
    pagar e cobrar por pix, mandar pix e pedir pix, fazer e cobrar no mesmo lugar, enviar ou cobrar, pix mais cobranca, chaves e
    limites do pix`,

  // Conta e extrato
  Extrato: `
    extrato da conta, movimentacao da conta, cade meu dinheiro, meu salario caiu, caiu meu pagamento, o patrao depositou, sumiu
    dinheiro da conta, o que descontaram de mim, debitaram um valor que nao entendi, lancamento estranho, desconto que nao sei o
    que e, debito que nao conheco, o que saiu da conta, por que meu saldo diminuiu, extrato em pdf, imprimir extrato, extrato pro
    visto, comprovante de pagamento, prova de que paguei, recibo, comprovante da transferencia, comprovar renda, imobiliaria pediu
    extrato, deposito entrou, quanto entrou, agendamentos, ofx, contador, contabilidade, tarifa cobrada, entradas e saidas, o
    banco me descontou, aluguel caiu, conferir movimentos, cobranca que nao entendi na conta, quem me pagou, gastei e nao lembro,
    beneficio caiu, o que ta saindo da conta`,
  'Últimos 30 dias': `
    movimento do ultimo mes, o que entrou e saiu esse mes, lancamentos do mes, ultimas quatro semanas, tudo desde o mes passado,
    extrato mensal, um mes de movimentacao, mes inteiro, extrato de um mes`,
  'Extrato resumido': `
    mini extrato, so os totais, extrato curtinho, resumo da conta corrente, total que entrou e que saiu, extrato simples de ler,
    extrato muito comprido, resumo por mes, ultimos seis meses, extrato em poucas linhas`,
  Saldos: `
    saldo, quanto eu tenho, quanto tenho na conta, ainda tenho grana, da pra comprar hoje, quanto sobrou, quanto tem na poupanca,
    minha poupanca, saldo da poupanca, tem bufunfa, dinheiro disponivel, quantos pila, posso gastar quanto, to liso, to zerada, to
    duro, ver meu dinheiro, total que tenho, quanto resta, quanto dinheiro tem na conta, meu dinheiro acabou, consultar saldo, to
    rica, sobrou algum, ver se da pra pagar, sem um tostao, qto tenho, qnto tem`,
  Pendências: `
    falta eu aprovar alguma coisa, tem algo parado esperando eu, o que ta pendente, pendente, falta assinar algo, tem algo pra eu
    assinar, falta assinatura, algo em aberto, o que o banco quer de mim, esperando minha confirmacao, confirmar operacao,
    autorizar pagamento, autorizacao, aprovar, documento que falta entregar, conta travada, assinatura do meu socio, liberar
    operacao, tem alguma coisa pra resolver`,
  'Agenda de recebíveis': `
    quanto vou receber das vendas no cartao, quanto vou receber da maquininha, antecipar vendas, adiantar as vendas, antecipacao,
    adiantar dinheiro da maquininha, quando cai o que vendi no credito, vendi em 10x quando recebo, vendas parceladas a receber,
    grana presa no cartao dos clientes, previsao de entrada das vendas, antecipar duplicatas, recebiveis, receber antes as vendas,
    vendas de dezembro, quanto as vendas vao dar, quando a maquina me paga`,
  'Suas contas': `
    contas da empresa, conta da filial, conta da matriz, a firma tem duas contas, saldo da firma nos outros bancos, quanto a
    empresa tem somando tudo, ver a conta da outra loja, conta do outro negocio`,

  // Cartões
  'Meus cartões': `
    bloquear cartao, perdi meu cartao, cartao perdido, nao acho meu cartao, desbloquear o cartao que chegou, ver numero do cartao,
    cartao nao passa no mercado, cartao recusado, cartao deu negado, compra negada, pagamento recusado na maquininha, ligar a
    aproximacao, cvv, codigo de seguranca do cartao, validade, cancelar cartao, usar o cartao fora do pais, avisar viagem, achei o
    cartao e quero liberar, bloqueei sem querer, travar o cartao um tempinho, bloqueio temporario, cartao no relogio, colocar o
    cartao no celular, carteira digital, pulseira, tag de pedagio, anuidade, contestar compra, cartao de debito, cartao nao
    funciona, esqueci o cartao no restaurante, passei vergonha no caixa, cartao nao passou, deixei o cartao no bar, cartao sumiu,
    o que comprei no cartao, maquininha nao aceitou, deixei o cartao no onibus, bloquear tudo, cartao em portugal, pagar com o
    relogio, numero atras do cartao, adicionar o cartao na carteira do celular, desativar cartao, usar no exterior, nao quero mais
    esse cartao`,
  Faturas: `
    fatura do cartao, quanto deu o cartao esse mes, conta do cartao, fatura veio errada, parcelar a fatura, dividir a fatura,
    pagar o minimo, nao consigo pagar a fatura toda, mudar vencimento do cartao, dia que vence o cartao, quando fecha o cartao,
    fechamento, melhor dia pra comprar, antecipar parcelas do cartao, ver as compras do credito, compras do mes, compra que nao
    reconheco, contestar, anuidade, segunda via da fatura, fatura atrasada, juros do rotativo, pagar cartao de credito, codigo de
    barras da fatura, esqueci de pagar o cartao, quanto gastei no cartao, quantas parcelas faltam, estorno, boleto do cartao,
    pagar a fatura adiantado, gastei muito no cartao, extrato do cartao, ver gastos do cartao, to devendo o cartao, total do
    cartao`,
  'Cartão virtual': `
    comprar na internet sem medo, cartao pra site, cartao pra internet, compras online, cartao online, cartao que muda o codigo,
    assinatura de streaming, cartao temporario, site desconfiado, numero descartavel, comprar em site da china, cartao pra
    aplicativo, teste gratis, comprar online sem risco, cartao digital, cartao provisorio, cadastrar cartao no aplicativo de
    transporte, comprar passagem online, pagar assinatura, loja desconhecida`,
  'Ajustar limite': `
    limite do cartao, aumentar limite do cartao, aumento de limite, meu cartao so tem 500 de limite, mais credito no cartao,
    diminuir o limite, reduzir limite, limite baixo, limite ridiculo, estourei o cartao, subir limite pra viagem, liberar mais no
    cartao, mais limite pro natal, cartao recusado por limite, quanto posso gastar no credito, nao tenho limite, limite acabou,
    cartao nao passou por falta de limite, limite menor, gasto muito quero baixar, limite pra comprar passagem, dobrar limite`,
  'Pedir novo cartão': `
    quero um cartao de credito, pedir cartao, fazer um cartao, solicitar cartao, cartao novo, cartao sem anuidade, cartao com
    milhas, cartao com cashback, cartao black, cartao de outra bandeira, cartao melhor que o meu, cartao com mais vantagens,
    cartao internacional, nome sujo pode ter cartao, fui negado no cartao, nunca tive cartao, primeiro cartao, so tenho debito,
    trocar de cartao, cartao dourado, cartao pra viagem, quero outro cartao, cartao de loja, cartao com sala vip, cartao gratis`,
  'Cartões adicionais': `
    cartao adicional, cartao pra minha esposa, cartao pro meu marido, cartao pro meu filho, cartao pra minha filha, cartao pra
    minha mae, cartao pro namorado, dependente no cartao, cartao extra, segundo cartao pra familia, cartao no nome de outra
    pessoa, outra pessoa usar meu cartao, cancelar o cartao da ex, dividir o cartao, mesma fatura, cartao pra baba, cartao pra
    minha mulher, minha mulher quer um cartao, cartao pra empregada, cartao pro meu pai idoso, dar cartao pra outra pessoa,
    incluir dependente`,
  'Acompanhar entrega': `
    meu cartao nao chegou, cartao ainda nao chegou, quando chega meu cartao, cade o cartao que pedi, onde esta meu cartao,
    rastrear cartao, rastreamento, codigo de rastreio, correio nao entregou, carteiro nao me achou, entregador, transportadora,
    quantos dias demora o cartao, faz um mes que pedi o cartao e nada, cartao extraviado, entregaram no vizinho, prazo da entrega,
    cartao a caminho, falta o cartao chegar em casa, endereco da entrega, previsao de chegada, cartao nao veio, quando vem o
    cartao, entregaram errado, o motoboy do cartao`,
  'Solicitar segunda via': `
    segunda via do cartao, 2ª via do cartao, pedir outro cartao igual, cartao quebrou, cartao rachou, chip do cartao nao le,
    cachorro comeu meu cartao, cartao apagou o numero, repor cartao perdido, perdi o cartao e preciso de outro, cartao venceu,
    cartao vencendo, caixa engoliu meu cartao, tarja, cartao desmagnetizou, cartao estragou, cartao dobrou, cartao molhou,
    substituir cartao danificado, cartao velho, cartao preso na maquina, cartao arranhado, cartao gasto, cartao nao passa mais o
    chip, cartao partiu, nome apagado no cartao, refazer cartao, outra via, cartao veio com nome errado`,
  'Open Finance dos cartões': `
    compartilhar dados do cartao, historico dos meus cartoes, cartoes de outros bancos, ver fatura de outro banco, juntar todos os
    cartoes, conectar cartao de outro banco, parar de compartilhar, consentimento, mostrar meus outros cartoes pra ter limite`,
  'Limite empresarial': `
    limite do cartao da firma, cartao corporativo nao passou, cartao do funcionario, funcionaria precisa de mais limite, limite
    por funcionario, aumentar credito do cartao da empresa, quanto o comprador pode gastar, cartao da padaria estourou, baixar o
    limite do cartao do gerente, cartao pj com limite baixo, vendedor precisa do cartao`,

  // Empréstimos
  'Contratar empréstimo': `
    preciso de dinheiro urgente, dinheiro emprestado, pegar emprestimo, grana emprestada, levantar uma grana, quero pegar 5 mil,
    credito pessoal, consignado, aposentado quer emprestimo, fgts, antecipar fgts, saque aniversario, adiantar decimo terceiro,
    adiantar 13º, emprestimo pra negativado, juntar as dividas numa so, trocar de divida, dinheiro pra reforma, pagar cirurgia,
    pagar faculdade, juros do emprestimo, juros menores, financiamento, portabilidade de emprestimo, dinheiro pra quitar o cartao,
    quanto posso pegar, emprestimo com desconto no salario, dinheiro pra casamento, emprestimo com desconto na folha, servidor
    publico, viagem parcelada, tratamento, comprar material, pegar dinheiro com o banco, credito rapido, dinheiro na conta hoje`,
  'Meus empréstimos': `
    quitar emprestimo, quitacao, quitar com desconto, quanto falta pagar da divida, adiantar parcelas, antecipar parcelas,
    renegociar divida, acordo, parcela atrasada, pular uma parcela, nao consigo pagar o emprestimo, nao to conseguindo pagar a
    parcela, me enrolei com as prestacoes, to endividado, divida antiga, nome sujo, limpar meu nome, serasa, negativado, saldo
    devedor, quanto devo, ja paguei quantas prestacoes, contrato do emprestimo, levar minha divida pra outro banco, refinanciar,
    diminuir a parcela, juros do meu emprestimo, pagar o financiamento, financiamento do trator, pagar tudo que devo, cobranca de
    divida, to devendo, negociar o que devo, nome limpo, to afundado em divida, atrasei a parcela, sair do vermelho, feirao, mais
    prazo pra pagar, quando termina meu emprestimo, boleto do emprestimo, suspender parcelas, perdi o emprego, fui demitido, to
    desempregado, sufoco, corda no pescoco, emprestimo que nao quero mais, fui mandado embora, empresa no vermelho, a empresa me
    dispensou, descontaram o emprestimo duas vezes, desisti do financiamento`,
  'Boletos de financiamento': `
    carne do carro, boleto do carro, parcela do carro, prestacao do carro desse mes, prestacao da moto, boleto da moto, 2ª via da
    parcela do carro, nao recebi o carne, codigo de barras do financiamento, boleto pra quitar o carro, boleto atrasado do carro,
    prestacao do caminhao, pagar o carro, perdi o carne`,
  'Financiar veículo': `
    comprar carro, financiar carro, trocar de carro, carro novo, carro zero, carro usado, quero uma moto, comprar moto, financiar
    moto, carro parcelado, carro sem entrada, caminhao pra trabalhar, carro maior, carro eletrico, tirei a carteira agora quero
    carro, carro pra trabalhar de aplicativo, simular prestacao de carro, caminhonete, comprar carro da familia, van, picape,
    seminovo, scooter, carro do ano`,
  Consórcio: `
    consorcio de carro, consorcio de moto, consorcio de casa, fui contemplado, dar lance, comprar carro sem juros, grupo de moto
    sem juros, quando e a assembleia, minha cota, sair do grupo, quero casa mas sem pressa, lance embutido, sorteio do grupo,
    moto, quanto falta pra ser contemplado, caminhao sem juros`,
  'Vistoria de veículos': `
    tirar fotos do carro pro banco, fotos do carro que to comprando, laudo do carro usado, foto do chassi, foto da placa, inspecao
    do carro, ver se o carro foi batido, checar carro antes de comprar, perito, hodometro, fotos recusadas`,
  'Crédito imobiliário': `
    comprar casa, comprar apartamento, casa propria, sair do aluguel, casei e quero um ape, financiar casa, financiamento da casa,
    financiar imovel, fundo de garantia, usar fgts na casa, financiar terreno, comprar terreno, construir, minha casa minha vida,
    quanto de entrada pro apartamento, prestacao da casa, amortizar, amortizacao, abater a casa, imovel de garantia, imovel usado,
    escritura, morar no que e meu, casa maior, cansei de pagar aluguel, quitar o apartamento, morar sozinha, casa na praia,
    parcela do apartamento, dar entrada na casa, saldo do financiamento da casa, lote, reforma da casa propria, sair da casa dos
    meus pais, sobrado, um teto pra morar, apezinho`,
  'Cheque especial': `
    conta no vermelho, conta negativa, fiquei negativo, saldo negativo, juros por ficar sem saldo, limite da conta, limite da
    conta corrente, entrei no limite, usei mais do que tinha, tirar o limite da conta, cancelar cheque especial, cobriram meu
    debito sem saldo, conta estourada, aumentar o limite da conta, conta garantida, conta descoberta, devendo no limite, paguei
    juros da conta, saldo menor que zero, to devendo pro banco, paguei sem pegar emprestado, conta ficou devendo`,
  'Energia solar na Casa do Sol': `
    placa solar, energia solar, painel no telhado, luz ta cara, parar de pagar luz, gerar minha energia, placas no telhado,
    energia limpa, economizar na luz, sol gerando energia, fotovoltaico, baixar a conta de energia`,
  'Capital de giro': `
    emprestimo pra empresa, emprestimo pj, preciso de dinheiro pra loja, dinheiro pra estoque, comprar mercadoria, caixa da
    empresa apertado, loja vendeu pouco esse mes, reformar a loja, comprar forno novo, comprar equipamento, credito pra minha
    firma, financiamento, juros, juros menores, juros do emprestimo, pronampe, fornecedor quer a vista, segurar as contas ate o
    natal, nao vou fechar a folha, pagar o decimo terceiro, investir no negocio, abrir filial, folego no caixa, pagar o 13º dos
    funcionarios, falta dinheiro na empresa, contratar gente, comprar freezer, computadores pra firma, comprar maquina, obra na
    loja, mes fraco`,
  'Custódia digital': `
    antecipar ordem de compra, antecipar duplicatas, desconto de duplicatas, desconto de titulos, descontar titulos, vendi pra uma
    empresa grande e so recebo em 90 dias, receber antes do comprador pagar, nota fiscal a prazo, antecipar venda a prazo, empresa
    demora pra pagar`,
  'Cheques em custódia': `
    cheque, cheque pre-datado, cliente pagou com cheque pra 60 dias, cliente deixou cheque, guardar cheque, depositar cheque,
    quando compensa o cheque, cheque voltou, cheque sem fundo, cheque devolvido, bordero, proximos cheques a cair, lista dos pre
    que entreguei`,
  'Calculadora de parcelas': `
    quanto fica a parcela, 5 mil em 12 vezes fica quanto, quanto fica por mes um emprestimo, simular emprestimo, calcular
    prestacao, a parcela cabe no meu bolso, juros de 10 mil, em quantas vezes da pra fazer, quanto sai no total com juros, trazer
    emprestimo de outro banco, comparar juros, quanto custa pegar 2 mil em 6 vezes, quanto vou pagar de juros, vale a pena trocar
    de banco`,

  // Agronegócio
  'Custeio agropecuário': `
    safra, dinheiro pra plantar, vou plantar milho, plantio, comprar semente, comprar adubo, fertilizante, insumos, veneno pra
    lavoura, racao pro gado, remedio pras vacas, vacina do rebanho, custear a safra, pagar os peao da colheita, dinheiro pra roca,
    credito rural, credito agricola, emprestimo pra fazenda, pronaf, plano safra, soja, diesel pro trator, praga, feijao, cafe,
    comprar muda, leite, galinha, porco, horta, contratar gente pra colher, cana, arroz, preparar a terra, herbicida, pasto`,
  'Liberação de crédito': `
    quando cai o dinheiro do custeio, o dinheiro da roca nao caiu, ja aprovou e nao caiu, liberar dinheiro da safra, proxima
    parcela da safra, segunda parte do financiamento, mandar nota do adubo pra soltar o dinheiro, o pronaf ja saiu, desembolso,
    banco ta segurando o dinheiro da lavoura, fiscal veio e agora libera, comprovar que plantei`,
  'Simulação de crédito rural': `
    comprar trator, trator novo, quanto fica a parcela do trator, comprar gado, comprar umas vacas, comprar boi, colheitadeira,
    maquina agricola, irrigacao, curral, cerca, comprar terra, silo, investir na fazenda, quanto custa financiar, juros do pronaf,
    financiamento rural, emprestimo pra fazenda, financiar 50 hectares, quanto o banco me empresta pra soja, trocar o trator
    velho, comprar implemento, comprar sitio, galpao, ordenha, poco, estufa, caminhao pra fazenda, energia pro sitio, reformar o
    curral, cavalo, ovelha, plantadeira`,
  'Cédula de produto rural': `
    cpr, vender a safra antes de colher, vender soja, vender cafe, vender milho, vender boi, travar preco, pagar com saca,
    adiantar dinheiro da colheita, dar a producao de garantia, entregar grao depois e receber agora, barter, cedula da safra,
    vender algodao, contrato de venda da safra`,
  'Prorrogação de operação': `
    a seca matou a lavoura, nao choveu, a chuva estragou tudo, choveu demais, perdi a safra, perdi a lavoura, perdi tudo, geada
    queimou o cafe, praga comeu o milho, nao consigo pagar, nao vou conseguir pagar o custeio, nao consigo pagar a divida,
    prorrogar divida, divida atrasada, adiar parcela, mais prazo pra divida da roca, alongar divida, preco do leite caiu, colheita
    atrasou, gado morreu, nao vai dar pra pagar o banco esse ano, plantacao, colheita ruim, safra quebrou, enchente na roca, sem
    dinheiro pra pagar o banco, preco da soja caiu, doenca no gado, incendio no pasto, granizo, atrasar a divida rural, fogo`,

  // Investimentos
  'Central de Investimentos': `
    investir, investimento, quero comecar a investir, fazer meu dinheiro render, render mais, onde aplicar, aplicar dinheiro, cdb,
    lci, lca, cdi, selic, tesouro direto, renda fixa, poupanca rende pouco, melhor que a poupanca, dinheiro parado na conta,
    sobrou dinheiro, recebi heranca, vendi a casa onde ponho o dinheiro, aplicar o decimo terceiro, aplicacao segura, investir
    pouco, investir em cdb, sem risco, rescisao, primeiro investimento, tirar quando quiser, sem medo de perder, ganhei na
    loteria, indenizacao que recebi, investir 100 reais, liquidez, ficar rico, bonus do trabalho, render todo dia, guardar
    dinheiro`,
  'Minha carteira': `
    quanto rendeu minha aplicacao, resgatar investimento, resgatar aplicacao, tirar dinheiro da aplicacao, tirar dinheiro do cdb,
    meu cdb venceu, ver minhas aplicacoes, meus investimentos, perdi ou ganhei esse mes, onde ta meu dinheiro investido, lucro,
    sacar do tesouro, rentabilidade, preciso do dinheiro que investi, quanto tenho aplicado, quanto tenho investido, resgate,
    resgatar tudo, saldo da aplicacao, quanto tenho guardado, vender aplicacao, minha aplicacao caiu, preciso sacar o que apliquei`,
  Fundos: `
    fundo de investimento, multimercado, cotas, come-cotas, fundo di, taxa de administracao, gestor cuida do meu dinheiro, fundo
    cambial, fundo de renda fixa, fundo de acoes, fundo de ouro, lamina, investir junto com outros, o fundo caiu, resgatar fundo,
    fundo com pouca taxa`,
  Objetivos: `
    juntar dinheiro, guardar dinheiro, juntar pra viagem, juntar pra festa, cofrinho, caixinha, porquinho, cofre, reserva de
    emergencia, guardar pro casamento, guardar sem gastar, entrada do apartamento aos poucos, realizar um sonho, separar dinheiro
    pro ano que vem, guardar 50 por mes, guardar um pouquinho todo mes, economizar pra comprar, poupar, meta, trocar de carro em
    dois anos, dinheiro pra imprevisto, ferias, comprar presente de natal, lua de mel, juntar pra reformar o quarto, poupancinha,
    guardar pro ano novo, juntar pra casa, formatura, fazer pe de meia, guardar troco, enxoval`,
  'Simulador de investimentos': `
    quanto rende mil reais, quanto rende por mes, se eu guardar 200 por mes quanto da, quanto vou ter em 10 anos, calcular
    rendimento, viver de renda, poupanca ou cdb, juros compostos, se eu aplicar 10 mil, calculadora de rendimento, quando chego no
    milhao, comparar aplicacoes, simular investimento, quanto vou ganhar, rende mais que a poupanca, quanto da no fim do ano,
    quanto preciso juntar, em quanto tempo dobro meu dinheiro`,
  Previdência: `
    saldo da previdencia, meu pgbl, meu vgbl, quanto tenho pra aposentadoria, minha aposentadoria, aposentadoria privada, meu
    plano de aposentadoria, resgatar previdencia, tirar dinheiro da previdencia, trazer previdencia de outro banco, mudar
    beneficiario, tabela regressiva, parar de pagar a previdencia, quando comeco a receber do meu plano, previdencia privada,
    rendimento da previdencia, cancelar previdencia, complementar o inss, nao quero mais a previdencia`,
  'Aporte em previdência': `
    colocar mais dinheiro na previdencia, depositar na previdencia, deposito extra no pgbl, pagar menos imposto ate dezembro,
    reforcar minha aposentadoria, aumentar o valor mensal da previdencia, contribuicao avulsa, contribuir a mais, abater do ir,
    sobrou um bonus, completar o vgbl antes do fim do ano`,
  'Contratar previdência': `
    quero me aposentar, me aposentar cedo, aposentar bem, comecar previdencia privada, fazer um pgbl, abrir vgbl, inss nao vai
    dar, tenho 40 anos e nada guardado, plano de aposentadoria, sou autonomo e nao pago inss, pensar na velhice, garantir a
    velhice, parar de trabalhar um dia, renda quando eu for velho, deixar dinheiro sem inventario, pensar no futuro, complementar
    o inss, medo de ficar velho sem dinheiro, viver bem quando parar, nao quero depender do governo, to com 50 anos, renda
    vitalicia`,
  'Previdência para crianças': `
    guardar pro futuro do bebe, futuro dos meus filhos, faculdade do meu filho, estudos da minha filha, nasceu meu neto, tive
    nenem, investir pro meu filho, poupanca pro meu filho, poupar pra crianca, presente de batizado que rende, plano pro afilhado,
    dinheiro pra quando ela fizer 18, pe de meia da menina, pagar intercambio do filho, vou ser pai, gravida, vou ter um bebe,
    garantir o estudo, neta, herdeiro, comecar cedo pro filho`,
  'Cadastro de investidor': `
    sou conservador ou arrojado, perfil de investidor, perfil de risco, suitability, questionario de investimento, nao deixa eu
    aplicar por causa do cadastro, atualizar perfil pra investir, perfil vencido, informar renda e patrimonio, responder as
    perguntas pra investir, quem e meu empregador, pessoa politicamente exposta`,
  Ações: `
    comprar acoes, vender acoes, acao da bolsa, bolsa de valores, investir na bolsa, home broker, dividendos, que acao comprar,
    ibovespa, day trade, virar socio de empresa, a bolsa caiu, dica de acao, carteira recomendada, ser acionista, comprar papel da
    empresa, petroleo subiu, acoes que pagam bem`,
  'Cadastro da empresa': `
    mudou o endereco da firma, mudou o socio, entrou um socio novo, atualizar faturamento, quanto a firma fatura, quem pode
    assinar pela empresa, procuracao, procurador, contrato social, telefone da empresa, acesso pro contador, usuarios, permissoes,
    operador, administrador, dados do cnpj, alterar cadastro da firma, contador pediu o faturamento, mudei a firma de endereco,
    sair da sociedade, funcionario mexer na conta, dar acesso pra minha gerente, email da empresa`,
  'Meus investimentos': `
    quanto juntei, meu dinheirinho guardado, guardar dinheiro, guardar minha mesada, ta rendendo, meu dinheiro cresceu, to
    juntando pro videogame, juntar pra comprar um celular, cofrinho, tirar o que guardei, resgatar, investir, poupar, menor pode
    investir, comprar uma bicicleta, render, poupanca`,

  // Minhas finanças
  'Visão geral': `
    minha vida financeira, saude financeira, panorama das financas, resumo das financas, tudo que tenho e tudo que devo, to bem ou
    mal de grana, balanco do meu dinheiro, diagnostico do meu bolso, meu patrimonio, minha situacao financeira, controle
    financeiro, tudo num lugar so, como estao minhas financas, ver tudo junto, minhas contas e gastos`,
  'Extrato multibanco': `
    ver conta do outro banco aqui, saldo de outro banco, contas de outros bancos, movimentos de todos os bancos, tenho conta em 3
    bancos, somando todos os bancos, conectar outro banco, open finance, juntar minhas contas, minhas contas num lugar so, nao
    quero abrir varios apps, extrato de fora, outra instituicao, quanto tenho no outro banco, ver os dois bancos juntos, salario
    no outro banco`,
  'Agenda financeira': `
    contas a pagar, calendario das contas, contas que vou pagar mes que vem, sempre esqueco de pagar, lembrar de pagar, que dia
    vence, o que vence, quais contas caem dia 15, o que vai sair da conta semana que vem, lancamentos futuros, proximos debitos,
    cancelar agendamento, cancelar pagamento agendado, pagamentos programados, lembrete do aluguel, vai ter saldo ate o dia 5, o
    que vai debitar amanha, vai cair algum debito, compromissos do mes, contas futuras, quando pago o aluguel, tudo que vou pagar`,
  Planejamento: `
    fazer orcamento, orcamento da casa, quero gastar menos, gastar so 800 no mercado, teto pro mercado, sobra mes no fim do
    salario, nunca sobra nada, dinheiro acaba antes do mes, planilha, dividir o salario, economizar, organizar as contas,
    organizar meu dinheiro, controlar gastos, definir quanto posso gastar, meta de gasto, gasto mais do que ganho, cortar gastos,
    nao estourar o orcamento, dinheiro nao dura, salario some, parar de gastar, limite pra gastar com roupa, familia gasta muito,
    to sem dinheiro, sem dinheiro pra comer, to apertado esse mes, falta dinheiro pro fim do mes, to quebrado, nao tenho dinheiro`,
  'Meus gastos': `
    quanto gastei, onde estou gastando mais, pra onde vai meu salario, pra onde foi meu dinheiro, onde foi a grana, gasto por
    categoria, quanto torrei no mercado, gasto demais, gastando demais, gasto mais do que ganho, onde posso cortar, despesas do
    mes, quanto foi de gasolina, gastos com farmacia, gasto com comida, delivery, restaurante, comparar gasto com mes passado,
    grafico, gastos com transporte, gastei muito com bar, cade meu salario, gasto com lazer, supermercado, gastei com besteira,
    tanto dinheiro sumiu`,
  'Ajuda com IRPF': `
    imposto de renda, declarar imposto de renda, documentos do imposto de renda, papel pro leao, recibo pro leao, informe de
    rendimentos, informe pro contador, contador pediu documento do banco, quanto tinha na conta em dezembro, malha fina, primeira
    vez que declaro, declaracao, declaracao pre-preenchida, comprovante do banco pra declaracao, como declaro meus investimentos,
    receita federal, prestar contas pro governo, ir, bens e direitos, entregar declaracao, cai na malha fina, devo declarar`,
  'Como funciona': `
    me explica minhas financas, tutorial das financas, e seguro ligar meus outros bancos, nao entendi as categorias, de onde vem
    esses numeros, aprender a usar o controle de gastos, passo a passo das financas, o que da pra fazer em financas`,
  'Extrato da empresa': `
    o que entrou no caixa da padaria, movimento da conta pj, contador quer a movimentacao da firma, o cliente depositou na conta
    da loja, conciliar as entradas, entradas e saidas da firma, fechar o mes da loja, quanto a empresa gastou, quanto a loja
    faturou, contador pediu o faturamento, vendas do mes, lucro da loja, gastos da empresa`,

  // Seguros
  'Meus seguros': `
    meu seguro, cancelar seguro, nao quero mais esse seguro, tenho algum seguro, seguro que nao pedi, acionar o seguro, acionar a
    seguradora, chamar o seguro, sinistro, avisar sinistro, ate quando vale meu seguro, renovar seguro, renovacao, acompanhar
    indenizacao, o que meu seguro cobre, cobertura, seguro viagem, seguro que o gerente empurrou, desistir do seguro, boleto do
    seguro, pagar o seguro, segunda via da apolice, seguro venceu, seguro negou, dar entrada no seguro, corretor, bati numa moto,
    bateram em mim, batida, capotei, colisao, acidente de carro, acidente de transito, sofri um acidente, guincho, reboque,
    roubaram meu carro, furtaram a moto, quebrou na estrada, nao liga, bateria, furou o pneu, para-brisa trincou, retrovisor,
    riscaram, arranharam, perda total, motor fundiu, sem gasolina na estrada, cano estourou, vazamento, infiltracao, goteira,
    telhado, destelhou, arvore no telhado, temporal, vendaval, granizo, raio queimou a tv, enchente, alagou tudo, alagou a
    cozinha, entupiu, banheiro, pia, vaso, torneira pingando, arrombaram minha casa, pegou fogo, incendio, explodiu, botijao,
    curto-circuito, geladeira queimou, maquina de lavar pifou, janela quebrada, vidro quebrou, cachorro mordeu, vizinho reclamou,
    conserto, chaveiro, encanador, eletricista, tranquei a chave dentro de casa, chave quebrou na fechadura, fiquei trancado pra
    fora, acabou a luz so aqui, roubaram a loja, quebraram a vitrine, alagou o estoque, forno queimou, caiu o celular e quebrou a
    tela, quebrei o celular, caiu na agua, tela trincada, perdi meus oculos, mochila roubada, meu marido faleceu, minha mae
    faleceu, meu irmao faleceu, meu pai morreu, minha esposa morreu, minha mulher morreu, meu filho morreu, morreu alguem da
    familia, falecimento, luto, viuva, enterro, velorio, caixao, orfao, mudar beneficiario, doenca grave, cancer, to doente,
    internado no hospital, internacao, cirurgia, vou ser operado, invalidez, quebrei a perna, quebrei o braco, fratura, gesso,
    levei um tombo, escorreguei, me machuquei, atropelado, queimadura, cortei a mao, dor de dente, dente doendo, dente quebrado,
    afastado do trabalho, nao posso trabalhar, perdi o emprego, fui demitido, me mandaram embora, to desempregado, infarto,
    derrame, covid, pane no carro, perdi o notebook, roubaram meu notebook, acabou a energia, molhou, inundou, entrou ladrao em
    casa, tempestade, bati o carro, perdi o bebe, avc, minha vo morreu, deu pt, morte na familia, morte do meu pai,
    encanador urgente, chaveiro urgente`,
  'Seguro de vida': `
    se eu morrer quem recebe, quem fica com o dinheiro quando eu morrer, morte, familia amparada, minha familia se eu faltar,
    auxilio funeral, proteger minha esposa se eu partir, medo de faltar pros meus filhos, garantir o futuro dos filhos, quem
    sustenta meus filhos sem mim, heranca, se acontecer alguma coisa comigo, testamento, filhos pequenos e medo de morrer, vou ser
    pai, deixar uma grana pros filhos, seguro de vida, fazer seguro de vida, quanto custa um seguro de vida`,
  'Seguro auto': `
    seguro do carro, comprei um carro e quero proteger, seguro da moto, cotacao de seguro, veiculo, assegurar carro, fazer seguro
    do carro, quanto custa o seguro do carro, seguro pro carro novo, medo de roubo do carro, seguro mais barato pro carro, trocar
    o seguro do carro, seguro com carro reserva`,
  'Seguro residencial': `
    seguro da casa, seguro do apartamento, proteger o ape, assegurar apartamento, casa de praia, aluguei minha casa, fazer seguro
    da casa, quanto custa o seguro da casa, proteger minha casa, medo de ladrao em casa, medo de incendio em casa, seguro contra
    enchente, seguro pra casa alugada`,
  'Plano de proteção': `
    assistencia pra casa, assistencia pro carro, plano com chaveiro, plano com encanador, plano com eletricista, plano com guincho`,
  'Crédito protegido': `
    seguro do emprestimo, seguro do financiamento, seguro da divida, prestamista, invalidez quita o emprestimo, nao deixar divida
    pros filhos, proteger as parcelas, medo de nao conseguir pagar, se eu morrer quem paga o emprestimo, ficar sem renda,
    seguranca pro emprestimo, divida fica pra familia, quem paga a parcela se eu ficar sem trabalho`,
  Capitalização: `
    titulo com sorteio, sorteio, concorrer a premio, concorrer a dinheiro, ganhar um milhao, resgatar meu titulo, alugar sem
    fiador, numero da sorte, fui sorteado, ganhei no sorteio, o gerente me vendeu um titulo, loteria, bilhete, premio, concorrer a
    carro, sorte grande, apostar, ganhar dinheiro facil, rifa do banco`,
  'Plano dental': `
    dentista, dente, aparelho nos dentes, colocar aparelho, canal, limpeza nos dentes, arrancar dente, carie, obturacao, implante,
    clareamento, gengiva, convenio odontologico, carteirinha do dentista, dentadura, dentista pra crianca, dentista barato,
    ortodontista, bruxismo, extracao, sorriso bonito, boca, plano de dente, siso`,
  'Itens pessoais': `
    seguro do celular, seguro pro celular, proteger meu celular, proteger meu notebook, seguro da bolsa, seguro da bicicleta,
    oculos, relogio, tablet, camera, fone, seguro de eletronico, seguro portatil, garantia pro notebook, patinete, carteira e
    documentos, medo de roubo do celular, mochila, fazer seguro do celular`,
  'Acidentes pessoais': `
    seguro pra motoboy, invalidez, despesa medica de acidente, esporte, andar de bicicleta, futebol, seguro de acidentes, medo de
    me machucar, seguro pra quem anda de moto, seguro pra quem pratica esporte, proteger de acidente`,
  'Benefícios do segurado': `
    tenho seguro tenho direito a que, telemedicina, medico por video, consulta medica, remedio mais barato por ter seguro, remedio
    com desconto, desconto pra quem tem seguro, psicologo, nutricionista, extras do meu seguro, o que ganho por pagar seguro,
    check-up`,
  'Pix nos seguros': `
    pagar seguro com pix, parcela do seguro no pix, seguro atrasado, mensalidade do seguro por pix, trocar cartao por pix no
    seguro`,
  'Seguro empresarial': `
    seguro da loja, seguro da empresa, proteger meu comercio, seguro pro galpao, seguro do salao, responsabilidade, seguro contra
    incendio, seguro contra roubo, proteger o estoque, seguro do equipamento, fazer seguro da loja, seguro pra loja`,

  // Shopping Kov
  Bazarin: `
    comprar geladeira, comprar sofa, comprar fogao, comprar televisao, tv nova parcelada, celular novo em 12x, comprar computador,
    notebook pra faculdade, maquina de lavar, onde ta minha encomenda, trocar produto com defeito, minha compra nao chegou, berco
    pro bebe, ventilador, ar condicionado, micro-ondas, moveis, colchao, eletrodomestico, eletronicos, loja online, produtos,
    cama, brinquedo, devolver produto, guarda-roupa, comprar videogame, mesa, cadeira, panela, liquidificador, ferramenta,
    perfume, livro, tenis, rastrear minha compra, loja entregou errado`,
  Shopping: `
    ofertas do dia, promocao, black friday, fazer umas comprinhas, comprar roupa, tenis, presente pro dia das maes, presente de
    aniversario, dar um presente, natal, olhar as lojas, liquidacao, cartao-presente, gift card, vale-presente, jogo, credito pra
    joguinho, videogame, comprar pelo app, loja, brinquedo, roupa nova, sapato, maquiagem, perfume, presente de casamento,
    presente pro namorado, dia dos pais, assinatura de filmes`,
  'Cashback em lojas parceiras': `
    cashback, dinheiro de volta, dinheiro de volta nas compras, loja que devolve parte do dinheiro, comprar e receber uma parte,
    quanto ganhei de volta, porcentagem de volta, comprei e nao voltou nada, ganhar comprando em site, lojas parceiras, parte do
    que gastei, dinheiro que volta quando compro, cashback nao caiu, recompensa de compra`,
  'Loja Kov': `
    cashback, area gamer, jogos, credito pra joguinho, cartao-presente, dinheiro de volta, loja do banco, cupons da loja, extrato
    do cashback`,
  Vantagens: `
    cupom, cupom de desconto, desconto, o que ganho sendo cliente, meia no cinema, cinema, ingresso, show, teatro, desconto em
    restaurante, desconto na farmacia, desconto na academia, desconto em pizza, mimos pra cliente, regalias, brinde, o que meu
    cartao me da direito, beneficios do cartao, sala vip no aeroporto, promocoes, codigo de desconto, voucher, vantagem de ser
    cliente, comer fora barato, hamburguer, livraria, parque, jogo de futebol, ganhar alguma coisa, meia entrada`,
  'Pontos Pontara': `
    milhas, meus pontos, pontos do cartao, quantos pontos tenho, quantas milhas, trocar pontos por passagem, passagem aerea,
    aviao, hotel, meus pontos tao vencendo, pontos vao vencer, programa de fidelidade, transferir pontos, companhia aerea, viajar
    com pontos, juntar milha, trocar ponto por produto, pontos sumiram, trocar pontos por dinheiro, comprar pontos, voar de graca,
    pontos valem quanto, hospedagem, usar pontos, trocar pontos por presente, pontos nao cairam, resgatar pontos, pontos expirando`,
  'Clube de benefícios': `
    ser socio do clube, assinar clube, mensalidade do clube, cancelar o clube, clube de desconto, clube de vantagens, ganhar
    pontos todo mes, bonus mensal, assinar pra ter desconto, parcerias com desconto`,
  Trilhon: `
    missoes, missao, joguinho do banco, jogar, jogo, desafio da semana, ganhar recompensa, minhas medalhas, passar de fase, premio
    da missao nao veio, ranking, cumprir desafio, cumprir tarefa, gincana`,

  // Câmbio e exterior
  'Central de câmbio': `
    comprar dolar, dolar ta quanto, cotacao do euro, taxa do dolar, moeda estrangeira, trocar dinheiro pra viagem, vou viajar pra
    fora, viajar para o exterior, viagem internacional, dolar pra levar na viagem, mandar dinheiro pra fora do brasil, enviar
    dinheiro para o exterior, mandar pra filha que mora em outro pais, meu filho mora no canada, portugal, londres, paris, japao,
    argentina, europa, eua, estados unidos, receber do exterior, receber em euro, cliente gringo quer me pagar, vender dolar que
    sobrou, swift, iof, remessa internacional, importacao, exportacao, pagar importacao, intercambio, papel-moeda, hotel em outro
    pais, buenos aires, alemanha, italia, turismo, quanto custa um dolar, peso, mandar dinheiro pra minha mae no exterior,
    irlanda, chile, pagar curso fora, pagar faculdade fora, familiar no exterior, receber salario de fora, trabalho pra empresa de
    fora, mochilao, casa de cambio`,
  'Minha conta no exterior': `
    saldo em dolar, quanto tenho em dolar, moro fora, minha conta nos estados unidos, transferir dentro dos eua, mandar pro
    brasil, mandar dinheiro pra familia no brasil, pagar conta aqui fora, cartao em dolar, routing number, swift, passar meus
    dolares pra reais, extrato em ingles, imposto americano, apartamento em miami, pagar a luz em miami, pagar aluguel nos eua,
    cheque americano, zip code, social security`,

  // Serviços
  'Avaliar o último atendimento': `
    fui mal atendida, atendimento pessimo, me tratou mal, o gerente foi grosso, dar nota, dar estrelas, elogiar a moca do banco,
    elogio, atendimento otimo, agradecer quem me ajudou, pesquisa de satisfacao, opinar, avaliacao, nao resolveram meu problema,
    falar bem do rapaz que me atendeu, xingar, moca educada, feedback, grosseria, amei o atendimento, deixar comentario`,
  'Conta para sua empresa': `
    virei mei, abri um mei, conta pj, conta com cnpj, abrir empresa, abrir um negocio, abri um salao, abri uma lanchonete, montei
    uma loja, conta pra minha firma, conta pro meu negocio, separar meu dinheiro do negocio, comecei a vender marmita, autonomo
    abrindo empresa, conta juridica, microempreendedor, formalizar minha barraca, confeitaria, salao de beleza, virar empresario,
    minha confeitaria precisa de conta, barbearia, oficina, food truck, empreender, abri um restaurante, sou dentista e abri
    consultorio, sociedade`,
  'Pedido feito na agência': `
    terminar de abrir a conta da empresa, comecei a conta pj na agencia, falta concluir a conta da firma, a gerente comecou a
    abertura, acompanhar o que pedi no banco, meu pedido de la do banco andou, protocolo, terminar pelo app o que comecei no
    banco, junta comercial`,
  'Autorizar dependentes': `
    meu filho pediu pra eu liberar, dar ok pra conta da minha filha, autorizar meu filho, meu filho fez um pedido de conta,
    responsavel legal, filho menor precisa da minha autorizacao, assinar pelo menor, recusar a conta que minha filha pediu, tutor,
    guarda compartilhada, consentimento dos pais, aprovar pedido da crianca`,
  'Conta Brotal': `
    conta pra minha filha, conta pro meu filho, conta de crianca, conta pro meu neto, meu filho de 14 anos quer conta, mesada,
    cartao pra adolescente, conta pra menor de idade, ensinar meu filho a lidar com dinheiro, dinheiro do lanche da escola,
    controlar o que meu filho gasta, conta infantil, conta teen, primeira conta, sobrinho, dar mesada, conta pra estudante, cartao
    pro filho de 13 anos, poupanca da crianca`,
  'Senhas e visitas': `
    quantos na minha frente, meu numero na fila, numero que peguei na fila, quando vao me chamar, perdi minha vez, desistir da
    fila, cade a ficha que tirei, cancelar minha ida ao banco, que horas marquei, remarcar, desmarcar horario, remarcar minha
    visita, mudar o dia que marquei na agencia, meu agendamento, atendimento marcado, falta muito pra minha vez, cheguei atrasado
    no horario, consultar agendamento, confirmar horario`,
  'Visitar uma agência': `
    preciso ir no banco, ir na agencia, que horas o banco abre, banco abre no feriado, horario do banco, o que levar na agencia,
    resolver pessoalmente, atendimento presencial, levar minha mae idosa no banco, melhor hora pra ir ao banco, banco ta cheio,
    falar com meu gerente, conversar com a gerente, encerrar conta, fechar conta, marcar visita, o banco abre sabado, ir la
    assinar um papel, olho no olho com o gerente, levar documento na agencia, horario de funcionamento, procuracao pra minha mae`,
  'Pacote de serviços': `
    tarifa da conta, tarifa todo mes, tarifas do banco, taxa da conta, taxa de manutencao, cobraram taxa, conta sem tarifa, conta
    gratis, cesta da conta, mensalidade da conta, por que o banco me cobra mensalidade, parar de pagar 40 reais por mes pro banco,
    pagar menos taxa, cobranca mensal que nao sei o que e, quantos saques de graca, tarifa de saque, servicos essenciais, trocar o
    plano da conta, quanto custa a conta, o banco me descontou, isencao, pagando pro banco, tem taxa pra ter conta, tarifa errada,
    cancelar tarifa, transferencias gratis, pacote mais barato`,
  'Avisos por SMS': `
    sms, receber sms, parar de receber sms, torpedo, receber torpedo quando usar o cartao, mensagem de texto do banco, mensagem no
    celular a cada compra, nao tenho internet quero aviso, tao me cobrando por mensagem, mudar numero que recebe sms, cancelar
    mensagem paga, nao quero mais receber mensagem, receber mensagem quando passar o cartao, mensagem de saque`,
  'Maquininha Ternio': `
    maquininha, maquininha de cartao, maquina de cartao, maquina de passar cartao, passar cartao na minha loja, aceitar cartao na
    feira, aceitar debito, taxa da maquineta, bobina acabou, minha maquina nao liga, alugar maquininha, comprar maquininha, vender
    no credito no balcao, maquina sem sinal, abri uma barraca, quanto vendi na maquina, cliente quer pagar no cartao, pastel,
    coxinha, vender na praia, receber cartao dos clientes, feirante, taxista, maquininha quebrou, aluguel da maquina`,
  'Restituição do IR': `
    restituicao, restituicao do imposto, o leao vai me devolver quanto, dinheiro do leao, quando cai o dinheiro da receita, quando
    a receita vai me pagar, antecipar restituicao, receber imposto de volta, lote da receita, primeiro lote, indicar conta pra
    receita depositar, dinheiro do imposto ja saiu, a receita nao depositou, imposto devolvido, o governo vai me devolver
    dinheiro, consultar restituicao, restituicao nao caiu`,
  'Recarga de celular': `
    recarregar celular, por credito no celular, colocar credito, botar credito no chip, acabou meu credito, acabou a recarga, chip
    pre-pago, celular sem credito, sem internet no celular, sem sinal, credito pro celular do meu pai, to sem poder ligar, pacote
    de dados, recarregar o numero da minha filha, operadora, nao consigo ligar, comprar credito, recarga pra minha mae, colocar
    dinheiro no celular`,
  'Lojinha Kov': `
    comprar fone de ouvido, bateria portatil, caneca, produtos do banco, comprar pagando com o saldo da conta, comprar sem cartao
    de credito, meu pedido da lojinha, brinde do banco`,
  'Agendar atendimento': `
    marcar hora com o gerente, marcar horario no banco, hora marcada, agendar, agendar horario na agencia, reuniao com a gerente,
    falar com o gerente, videochamada com o banco, conversar com especialista, quero ser atendido amanha as 10, horario depois do
    trabalho, que dia tem vaga pra me atender, agendar ligacao, quero que me liguem, marcar pra nao esperar, meu gerente me ligar,
    falar com alguem do investimento, marcar visita, atendimento por video, atendimento por telefone`,
  'Meus convênios': `
    convenio, numero do convenio, codigo do convenio, contrato de folha que ja tenho, cancelar convenio, convenio de cobranca
    ativo, tarifa do nosso convenio, contratos da empresa com o banco, alterar convenio`,
  'Contratar convênios': `
    pagar funcionarios pelo banco, contratei gente e preciso pagar salario, contratar folha de pagamento, quero comecar a emitir
    boletos, debito automatico dos meus clientes, receber mensalidade dos alunos, ligar meu sistema com o banco, pagar
    fornecedores por arquivo, contratar cobranca, deposito identificado, novo funcionario, primeiro empregado, conta salario dos
    funcionarios, pagar a equipe pelo banco`,
  'Boletos de cobrança': `
    emitir boleto, fazer boleto, gerar boleto pro cliente, mandar boleto pro cliente, cliente perdeu o boleto, cliente nao pagou,
    cobrar clientes, cobrar meus alunos, quem pagou os boletos, dar baixa no boleto, protestar quem nao pagou, mudar vencimento do
    boleto do cliente, vendi fiado, boletos atrasados dos clientes, inadimplente, carne pro fregues, cancelar boleto que emiti,
    nota fiscal, receber de clientes, cnab, quem deve pra minha loja, devedores, mensalidade dos alunos, cobrar condominos,
    segunda via pro cliente, duplicata, juros do boleto do cliente`,
  'Cesta de benefícios': `
    tarifas da conta pj, tarifas da empresa, taxas do banco, mensalidade da conta da firma, pacote da empresa, trocar o plano da
    conta pj, o que ta incluso na conta, quantas ted de graca, to pagando caro pra ter conta pj, isencao de tarifa, diminuir custo
    do banco`,
  'Pontos da empresa': `
    milhas do cartao da firma, trocar pontos da padaria, quantos pontos a empresa juntou, pontos vencendo, viajar com os pontos da
    firma, resgatar pontos, premios pra empresa, fidelidade`,
  'Abrir conta digital': `
    abrir conta, abrir conta pelo celular, quero uma conta, criar conta, conta sem ir na agencia, conta gratis, so com cpf, conta
    sem papelada, fiz 18 e quero minha conta, conta pra receber meu pagamento, virar cliente, conta na hora, conta nova, ter conta
    no banco, abrir conta hoje, minha primeira conta`,
  'Poupança social': `
    bolsa familia, receber auxilio do governo, conta pra receber beneficio, beneficio social, cadastro unico, nao tenho renda,
    abono do pis, pe-de-meia do ensino medio, seguro-desemprego, poupanca do governo, bpc, baixa renda, abrir poupanca, dinheiro
    do governo, programa social`,

  // Para funcionários
  'Assistência financeira': `
    adiantamento pra funcionario, adiantamento de salario, ajuda do banco pra pagar tratamento, dentista descontado no salario,
    vou ter bebe, enxoval, oculos novos, aparelho auditivo, emergencia de saude na familia, pagar cirurgia, socorro financeiro do
    empregador, reembolso de consulta`,
  Contracheque: `
    holerite, salario, quanto vem de salario esse mes, desconto no meu salario, hora extra entrou, recibo de pagamento do mes,
    plr, descontaram inss demais, folha do mes passado, ferias, vale-refeicao, comprovante de renda, desconto estranho no meu
    salario, adicional noturno, quanto ganhei, salario liquido`,
  'Informe de rendimentos': `
    informe do funcionario, quanto o banco me pagou no ano passado, ir do meu salario, imposto retido na folha, documento do rh
    pro leao, declarar meu salario, total que ganhei no ano, papel do empregador, irpf`,

  // Meu cadastro
  'Meus dados': `
    numero da minha conta, numero da agencia, qual minha agencia, dados bancarios, dados da conta pro rh, dados da conta pro
    patrao, passar minha conta pra receber salario, codigo do banco, meu email, mudar email, trocar telefone, mudar meu numero,
    meu endereco, mudar endereco, mudei de endereco, nome completo, alterar nome, minha renda, minha ficha no banco, cadastro,
    foto do perfil, endereco antigo, telefone errado, dados pra deposito, comprovante de conta, meu cpf`,
  'Atualizar cadastro': `
    mudei de casa, mudei de endereco, mudei de cidade, cep, mudei de numero, casei e mudei o sobrenome, mudei de nome, divorciei,
    estado civil, arrumei emprego novo, ganho mais agora, atualizar meu salario, atualizar renda, trocar email, rg novo, nome
    social, endereco errado, comprovante de residencia, atualizar telefone, corrigir cadastro, vou me mudar, separei e mudei o
    nome, nova casa, chip novo, casamento, viuva, separacao, virei autonomo, profissao, renda maior, documentos novos, vou me
    separar, me separei`,
  'Minha privacidade': `
    lgpd, parem de me ligar oferecendo coisa, propaganda, parem de me mandar propaganda, parar de receber oferta, o que o banco
    sabe de mim, quem ve meus dados, quem tem acesso as minhas informacoes, nao compartilhar meus dados, apagar meus dados,
    excluir minhas informacoes, consentimento, venderam meu telefone, cookies, sigilo, nao quero que usem meus dados, vazamento de
    dados, telemarketing, autorizei sem querer, ligacao de telemarketing, meus dados vazaram, chega de ligacao`,
  'Prova de vida': `
    provar que to vivo, provar que estou viva, inss, inss bloqueou meu beneficio, beneficio bloqueado, sou aposentada e nao posso
    sair de casa, recadastramento do aposentado, pensionista todo ano, nao cortar minha aposentadoria, aposentadoria parou de
    cair, minha vo ta acamada, provar que nao morri, servidor, mostrar que nao morreu, meu avo, comparecer no inss, cortaram minha
    pensao`,

  // Segurança
  Senhas: `
    senha, esqueci minha senha, trocar a senha, mudar a senha, trocar a senha do cartao, senha do app, senha bloqueada, travou
    minha senha, desbloquear senha, errei 3 vezes, mudar os 6 numeros, nao lembro os 4 digitos, codigo de 4 numeros, alguem viu
    minha senha, meu ex sabe minha senha, criar senha nova, senha da internet, recuperar senha, pin, nao consigo entrar no app,
    senha errada, nao sei minha senha, digitei a senha errada, senha fraca, senha de letras, refazer a senha, senha do caixa
    eletronico, silabas`,
  'Este telefone': `
    troquei de celular, celular novo, comprei celular novo, liberar celular, liberar aparelho novo, celular nao liberado, celular
    nao autorizado, autorizar meu aparelho, aparelho nao reconhecido, aparelho novo nao deixa pagar, ativar o app no celular novo,
    vou vender meu celular, tirar o banco do celular velho, desconectar o celular antigo, habilitar dispositivo, formatei o
    celular, usar o banco no celular novo, meu celular nao e seguro, segundo celular, tablet, celular emprestado, nao consigo
    pagar no celular novo, instalar no outro celular, confirmar o aparelho, cadastrar celular, meu celular antigo quebrou`,
  Notificações: `
    o app nao me avisa, avisar quando cair pix, aviso, muito aviso no celular, parar de apitar, o celular nao para de apitar,
    silenciar o app, ligar alertas, alerta, avisar quando usarem o cartao, saber na hora que usarem o cartao, avisos que chegaram,
    nao aparece nada quando recebo, desligar propaganda do app, me avisa quando o salario entrar, nao recebo notificacao, vibra
    toda hora, nao fui avisado, aviso de compra, barulho, receber alerta de pix, vibrar, mensagem do app`,
  'Ajustes do aplicativo': `
    configuracoes, configurar o app, esconder meu saldo, esconder quanto tenho, ocultar valores, mexer no jeito do app, versao do
    app, indicar um amigo, personalizar, tirar o saldo da tela, alguem ve meu saldo no onibus, tela inicial, inicio mais simples`,
  'Contas neste celular': `
    entrar com outra conta, trocar de conta, conta do meu marido nesse aparelho, conta da minha mae no meu celular, trocar de
    usuario, tirar conta antiga daqui, tenho duas contas, mudar de perfil, adicionar outra conta aqui, sair da minha conta,
    aparece a conta da minha ex, alternar entre pessoal e empresa, remover conta do celular, deslogar, sair do app, logar com a
    conta do meu pai, logout, celular compartilhado, outra pessoa entra no meu celular, esquecer minha conta`,
  Biometria: `
    entrar com a digital, impressao digital, minha digital nao funciona, reconhecimento facial, entrar com o rosto, meu dedo nao
    funciona, cadastrar o dedo, nao quero digitar senha toda hora, entrar sem senha, o app nao reconhece minha cara, tirei a barba
    e nao me reconhece, selfie, ativar o rosto, camera nao me reconhece, entrar mais rapido, face`,
  'Kov Code': `
    token, codigo pra confirmar no computador, o site pede um codigo, codigo que aparece no site, numero que muda toda hora,
    confirmar pagamento no notebook, autorizar pelo pc, qual codigo ponho no site, entrar no banco pelo computador, site do banco,
    internet banking, pagar pelo notebook, navegador, pc nao entra no banco, acessar no navegador, codigo de acesso do site, gerar
    codigo, pagar conta no computador`,

  // Serviços do Kovara, suporte e atendimento
  'Abra sua conta': `
    abrir conta, abertura de conta, quero ser cliente, minha mae quer conta aqui, abrir mais uma conta, conta salario, conta
    conjunta, conta corrente, conta poupanca, conta universitaria, estrangeiro pode ter conta, que tipos de conta existem, mudar
    de banco pra ca, meu primo quer entrar no banco, documentos pra ter conta, criar conta, conta pra receber salario, conta pro
    meu marido, trazer minha conta, conta nova, ter outra conta`,
  'Shopping Kov': 'o banco tem loja, comprar pelo banco, lojas dentro do app do banco, compras no banco e confiavel',
  'Conversar agora': `
    atendente, falar com atendente, falar com gente de verdade, ser humano, falar com uma pessoa, chat, preciso de ajuda, ajuda,
    suporte, tenho uma duvida, ninguem me responde, to com um problema, reclamar, reclamacao, o app ta com erro, app travando, nao
    funciona, atendimento online, whatsapp, sac, libras, acessibilidade, reembolso, encerrar conta, fechar conta, cancelar conta,
    o caixa nao soltou o dinheiro, falar com alguem, socorro, deu erro, falar com o banco, nao consigo resolver, travou, robo nao
    entende, explicar, desistir da conta, passar mensagem pro banco, como eu faco, nao quero mais essa conta, nao uso mais a
    conta, nao quero mais ser cliente, conta de quem morreu, inventario, minha conta foi bloqueada, conta bloqueada, nao enxergo
    direito, letra pequena, aumentar a letra, nao consigo ler, modo escuro, tela muito clara, idioma, cancelar minha conta,
    penhoraram minha conta, quero morrer, quero me matar, penso em morrer, vontade de morrer, melhor morrer, nao quero mais viver,
    quero sumir, queria morrer, prefiro morrer, suicidio`,
  Telefones: `
    telefone do banco, numero do banco, qual e o numero, ligar pro banco, 0800, sac, ouvidoria, reclamar, reclamacao, whatsapp do
    banco, esse numero que me ligou e do banco, minha vo prefere ligar, fone da central, telefone de emergencia, ligar de fora do
    brasil, atendimento pra surdo, nao sei mexer quero ligar, contato, discar, falar por telefone, emergencia, e uma emergencia`,
  'Emitir senha de atendimento': `
    fila, tirar senha pro caixa, pegar senha, pegar ficha do banco, entrar na fila pelo celular, nao quero esperar na fila, nao
    quero pegar fila, ficha preferencial, gestante, idoso, guardar lugar na fila, papelzinho da fila, guiche, evitar fila, demora
    no banco, prioridade, gravida na fila, cadeirante, ser atendido logo`,
  'Encontre o Kov': `
    caixa eletronico perto, caixa mais proximo, onde sacar, sacar dinheiro, tirar dinheiro vivo, saque, sacar sem cartao, banco 24
    horas, agencia mais proxima, agencia perto, endereco do banco, onde fica o banco, mapa das agencias, to viajando e preciso
    sacar, perto do metro, agencia com rampa, tem banco aqui, depositar dinheiro vivo, depositar no caixa, dinheiro em papel,
    dinheiro em especie, loterica, caixa 24 horas perto de casa, tem caixa no shopping, sacar no fim de semana, sacar no interior,
    pegar dinheiro no caixa, agencia aberta, cidade sem agencia`,
  'Golpe, fraude ou roubo': `
    cai num golpe, golpista, fui enganado, roubo, me roubaram, fui assaltado, furto, levaram meu celular, roubaram meu celular,
    perdi o celular, roubaram minha bolsa, minha carteira sumiu, cartao roubado, cartao clonado, clonaram meu cartao, gastaram no
    meu cartao sem eu saber, compra que nao reconheco, nao reconheco, nao fui eu, cobranca indevida, cobraram duas vezes,
    contestar, estorno, med, hackearam minha conta, invadiram minha conta, clonaram meu whatsapp, usaram meu cpf, fizeram
    emprestimo no meu nome, mandei pix pra golpista, pix pra pessoa errada, mandei pix errado, devolucao do pix, ligaram dizendo
    que era do banco, me ligaram pedindo senha, ligacao estranha, boleto falso, link suspeito, mensagem suspeita, virus,
    sequestro, recuperar meu dinheiro, bandido, ladrao, vitima de fraude, transferi errado, me passaram a perna, chegou um cartao
    que nao pedi, falso gerente, loja falsa, comprei e nunca entregaram, paguei boleto errado, alguem entrou na minha conta,
    denunciar, policia, cai numa conversa, estelionato, falsa central, perdi tudo, abriram conta no meu nome, anuncio falso,
    produto nunca chegou, invasao, boletim de ocorrencia, trambique, chantagem, celular furtado, namorado virtual pediu dinheiro,
    parente pedindo dinheiro, numero desconhecido, bloquear tudo, me assaltaram, perdi meu telefone, nao acho o celular, me
    enganaram, pix foi pra outra pessoa, pix duplicado, tomaram de mim, fingiram ser do banco, sequestraram, sequestrado, deepfake`,
};
