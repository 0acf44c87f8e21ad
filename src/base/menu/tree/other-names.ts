/*
 * Guesses which entries a customer wants from the beginnings of the words typed. Each word is
 * tested against the rows of the table, the matching rows supply labels, and the customer's
 * entries with those labels are scored by how many of the typed words lead to them. Only the top
 * scorers are returned, in table order, so moving a row or a name changes what is shown first.
 * Names must equal the entries' labels exactly: an entry that is renamed in the menu also needs
 * its new name here.
 */
import { foldText } from '@/design-system/search/matchesText';
import { countKeywords, keywordsOf } from './search';

/**
 * What customers type, and the entries that they come for, the best one first. Each customer only has some of them. A word stands for all
 * that begin like it, and is written without accents. "$" is the end of a word.
 */
// biome-ignore format: a table
export const OTHER_NAMES: [words: string, ...entries: string[]][] = [
  // Trouble and help
  ['golpe|frau|roub|furt|clon|hacke|invad|assalt|enganad|med$', 'Golpe, fraude ou roubo'],
  ['contest|estorn|reconhec|devol|errad', 'Golpe, fraude ou roubo', 'Faturas', 'Extrato Pix'],
  ['perd|bloque', 'Meus cartões', 'Golpe, fraude ou roubo'],
  ['desbloq', 'Senhas', 'Meus cartões', 'Este telefone'],
  ['atend|falar|chat|convers|reclam|ajuda|suporte|whats|sac$', 'Conversar agora', 'Telefones'],
  ['ligar|0800|ouvidor', 'Telefones', 'Conversar agora'],
  ['telefone', 'Telefones', 'Meus dados', 'Este telefone'],
  ['gerente|agencia', 'Visitar uma agência', 'Encontre o Kov', 'Agendar atendimento'],
  ['encerr', 'Visitar uma agência', 'Conversar agora'],

  // Companies
  ['funcionari|empregad|folha|fornecedor|lote', 'Liberar remessa', 'Controle de lotes', 'Contratar convênios'],
  ['usuari|socio|operador|procurador', 'Cadastro da empresa', 'Limite empresarial'],
  ['duplicata|recebive', 'Agenda de recebíveis', 'Custódia digital'],

  // Farmers
  ['safra|plant|lavoura|colheita|semente|adubo|insumo|gado|pronaf|rural|fazenda', 'Custeio agropecuário', 'Simulação de crédito rural'],
  ['trator|colheitadeira|irriga', 'Simulação de crédito rural', 'Custeio agropecuário'],
  ['prorrog|alonga', 'Prorrogação de operação', 'Meus empréstimos'],
  ['cpr', 'Cédula de produto rural'],

  // Account
  ['extrato', 'Extrato', 'Extrato Pix'],
  ['comprovante|recibo|lancamento', 'Extrato', 'Extrato Pix', 'Controle de lotes'],
  ['agendad|agendament', 'Extrato', 'Pix periódicos', 'Agenda de boletos', 'Agendar atendimento'],
  ['tarifa|taxa|mensalidade', 'Pacote de serviços', 'Cesta de benefícios'],
  ['assina|aprova|autoriza', 'Pendências', 'Autorizar dependentes'],
  ['salario|holerite', 'Contracheque', 'Liberar remessa', 'Extrato', 'Contratar empréstimo'],
  ['mesada|filh|crianca|menor', 'Pedir dinheiro', 'Conta Brotal', 'Autorizar dependentes', 'Pix periódicos', 'Previdência para crianças'],
  ['abrir|abertura', 'Abra sua conta', 'Conta para sua empresa', 'Conta Brotal'],
  ['pj$|cnpj|mei$', 'Conta para sua empresa', 'Cadastro da empresa'],
  ['poupanca', 'Saldos', 'Transferir', 'Poupança social'],
  ['senha', 'Senhas'],
  ['celular|aparelho', 'Este telefone', 'Recarga de celular', 'Golpe, fraude ou roubo'],
  ['inss', 'Prova de vida', 'Contratar empréstimo'],

  // Paying and receiving
  ['fazer|mandar|enviar', 'Pagar ou transferir', 'Transferir'],
  ['transf|ted$|doc$|deposit', 'Transferir', 'Pagar ou transferir'],
  ['debito|automatic|dda$', 'Agenda de boletos'],
  ['link|vend', 'Kov Pay', 'Cobrar', 'Maquininha Ternio'],
  ['maquin', 'Maquininha Ternio'],
  ['recebe', 'Cobrar', 'Kov Pay', 'Agenda de recebíveis'],
  ['pagar|pagament|luz|agua|imposto|darf|das$|iptu|ipva|barras|multa', 'Pagar boleto', 'Pagar ou transferir'],
  ['limite', 'Limites Pix', 'Ajustar limite', 'Cheque especial', 'Limite empresarial'],
  ['chave', 'Minhas chaves'],
  ['cancel', 'Extrato Pix', 'Pix periódicos', 'Meus cartões', 'Meus seguros'],

  // Cards
  ['2a?$|segunda|via$', 'Solicitar segunda via', 'Agenda de boletos'],
  ['cart', 'Meus cartões', 'Pedir novo cartão', 'Cartão virtual', 'Ajustar limite'],
  ['fatura|compra|parcelar', 'Faturas', 'Meus cartões'],
  ['anuidade', 'Meus cartões', 'Faturas'],
  ['cheg|entreg|rastre', 'Acompanhar entrega'],

  // Loans
  ['precis|emprest|credito|financia|consigna|juro', 'Contratar empréstimo', 'Capital de giro', 'Meus empréstimos'],
  ['antecip|adianta', 'Contratar empréstimo', 'Agenda de recebíveis', 'Custódia digital'],
  ['fgts|aniversario|13o?$|decimo', 'Contratar empréstimo', 'Crédito imobiliário'],
  ['divida|renegocia|quitar|atras', 'Meus empréstimos', 'Faturas', 'Prorrogação de operação'],
  ['casa|imove|apartamento', 'Crédito imobiliário', 'Seguro residencial'],
  ['carro|moto|veiculo', 'Financiar veículo', 'Seguro auto'],
  ['portabil', 'Minhas chaves', 'Contratar empréstimo'],

  // Savings, taxes, insurance, abroad
  ['invest|aplica|tesouro|cdb|lci|lca', 'Central de Investimentos', 'Meus investimentos'],
  ['resgat', 'Minha carteira', 'Meus investimentos', 'Capitalização'],
  ['aposentad|pgbl|vgbl', 'Previdência', 'Contratar previdência'],
  ['bolsa', 'Ações', 'Itens pessoais'],
  ['informe|rendiment', 'Informe de rendimentos', 'Ajuda com IRPF', 'Central de Investimentos'],
  ['irpf|ir$|imposto|renda$|restitu', 'Ajuda com IRPF', 'Restituição do IR'],
  ['sinistro|apolice|guincho|bati', 'Meus seguros'],
  ['dentista', 'Plano dental'],
  ['dolar|euro|moeda|viage', 'Central de câmbio', 'Minha conta no exterior'],
  ['remessa', 'Liberar remessa', 'Central de câmbio'],
  ['milha|ponto', 'Pontos Pontara', 'Pontos da empresa'],
  ['saque|sacar|caixa', 'Encontre o Kov', 'Pix Saque'],
  ['mudar|trocar|alterar|endereco|email|nome', 'Meus dados', 'Cadastro da empresa', 'Senhas', 'Este telefone'],
];

/**
 * `label` is compared with the names in the table, while `description` only feeds the keyword
 * count. The function is generic, so callers get their own objects back.
 */
interface Named {
  label: string;
  description?: string;
}

/** The entries that the customer probably means. If several words were typed, those that most of them lead to. */
export function entriesMeant<E extends Named>(text: string, entries: E[]): E[] {
  // The ordinal sign becomes a plain letter because the table spells it that way: "2ª via" gives
  // "2a" and "via", and both match the row for second copies.
  const typed = foldText(text.replace(/ª/g, 'a')).split(' ');
  // `by` keeps the typed words that matched the row, not just the fact that one did, because the
  // score below is counted per word.
  const said = OTHER_NAMES.map(([words, ...names]) => {
    // Without the group, `^` would bind to the first alternative only, and "abrir" would match the
    // tax row through its `ir$`. With it, `med$` accepts "med" but not "medo".
    const pattern = new RegExp(`^(?:${words})`);
    return { names, by: typed.filter((word) => pattern.test(word)) };
  }).filter(({ by }) => by.length > 0);

  // A word counts once for an entry, however many rows or keywords connect them. Keywords can
  // raise the score of an entry that a row has named, but can't bring in another one. By the table
  // alone, "perdi cartao" gives "Meus cartões" 2, since both words lead there, and "Cartão
  // virtual" 1.
  const score = ({ label, description }: E) =>
    typed.filter(
      (word) =>
        said.some(({ names, by }) => by.includes(word) && names.includes(label)) ||
        countKeywords(keywordsOf(word), label, description) > 0,
    ).length;
  // The set keeps the first position of a label that several rows name, so earlier rows take
  // precedence.
  const names = [...new Set(said.flatMap((each) => each.names))];
  // Names that the customer has no entry for drop out here. If two entries share a label, both
  // stay.
  const found = names.flatMap((name) => entries.filter(({ label }) => label === name));
  // Without any candidates this is -Infinity, which is harmless because the filter below then has
  // nothing to compare and returns an empty list.
  const best = Math.max(...found.map(score));
  return found.filter((entry) => score(entry) === best);
}
