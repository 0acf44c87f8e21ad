/*
 * Checks the rules behind the menu without rendering anything, from badges, icons and search to
 * the assistant and published texts. Small handmade menus pin down single rules, and the customers
 * of the sandbox bank show whether they hold for complete menus. What findMenu returns depends on
 * who is logged in, so the order of login and request matters. The bank's parameters are global
 * state, so tests that depend on them set them first.
 */
import { beforeEach, describe, expect, it, test } from 'vitest';
import { KovAccountType } from '@/core/accounts';
import { NavigationTypes } from '@/core/navigation';
import { findNews } from '@/core/publisher/operations';
import { QelParametersPersistenceAS as parameters } from '@/core/storage';
import { defaultPhones, findHelpPhones } from '@/journeys/help/help-phones';
import { answer, answerAnyone, startSandbox } from '@/sandbox';
import { askIvro, askWex, findMenu } from './operations';
import { appSections } from './services/apps';
import { findRegistrationMenu } from './services/registration-menu';
import { badgeOf } from './tree/badgeOf';
import { filterIosMenuItens } from './tree/filterIosMenuItens';
import { addIcons } from './tree/icons';
import { optimizeMenuForSearch } from './tree/keys';
import { leavesOf, type MenuItem } from './tree/MenuItem';
import { recordOf } from './tree/recordOf';
import { searchMenu } from './tree/search';
import { SITUATIONS } from './tree/situations';
import { suggestionsFrom } from './tree/suggest';
import { usableItems } from './tree/usableItems';
import { executionCount, getTopTransactions } from './tree/usage';
import { appendIvroParamsOnMenuItem, fetchMatchingMenuItem, getIvroParameters } from './voice/assistant';

/**
 * Makes an entry whose text is also its code. With sub-entries it is a group without acao;
 * otherwise the text serves as acao too, so each leaf has a target.
 */
const item = (texto: string, descricao?: string, ...subitemDeMenu: MenuItem[]): MenuItem => ({
  ...{ codigo: texto, texto, descricao, subitemDeMenu },
  acao: subitemDeMenu.length ? undefined : texto,
});
/**
 * Crédito has a third level, and its two leaves share one description. The search tests rely on
 * both.
 */
const menu = [
  item('Cartões', 'Fatura e limite', item('Cartão virtual', 'Compras na internet'), item('Entrega', 'Meu cartão novo')),
  item(
    'Crédito',
    'Dinheiro',
    item('Pessoal', undefined, item('Simular', 'Dinheiro na hora'), item('Contratar', 'Dinheiro na hora')),
  ),
];

test('entries that the bank marks as new have a badge, and their group shows how many there are', () => {
  // Names are separated by commas, with or without a space.
  parameters.qelParameters = { MENU_NOVIDADES: 'Cartões, Entrega,Crédito' };
  // Cartões is named itself, yet shows 1 for its new entry Entrega. Crédito has no new entry
  // inside and so shows Novo. The last two values belong to the leaves Cartão virtual and Entrega.
  expect([...menu, ...leavesOf([menu[0]])].map(badgeOf)).toEqual([1, 'Novo', undefined, 'Novo']);
  // The parameters outlive the test, so they are emptied again.
  parameters.qelParameters = {};
});

test("an entry that is new at the bank has its group's icon", () => {
  const [cards] = addIcons(menu);
  // In the order of the entries: Entrega, the second one, takes the icon of the group.
  expect(cards.subitemDeMenu?.map(({ iconName }) => iconName)).toEqual(['travel-globe', 'credit-card']);
});

describe('the searches', () => {
  const keyed = optimizeMenuForSearch(menu);

  it('know which group each entry is in', () => {
    // Walks depth first, so the key of a group comes before those of its entries.
    const keysOf = (items = keyed): string[] => items.flatMap(({ key, subitemDeMenu }) => [key, ...keysOf(subitemDeMenu)]);
    // A key is the path of positions, counted from 0. Contratar is 1.0.1: second group, its first
    // entry, and the second entry in there.
    expect(keysOf()).toEqual(['0', '0.0', '0.1', '1', '1.0', '1.0.0', '1.0.1']);
  });

  it('only get what the app knows of an entry', () => {
    // ordem isn't a field that the app knows, hence the cast. It must not get into the prepared
    // copy.
    const [entry] = optimizeMenuForSearch([{ ...item('Pix'), ordem: 1 } as MenuItem]);
    expect(entry).not.toHaveProperty('ordem');
  });

  // Capitals and accents don't matter, but word forms do: CARTOES finds Cartões and not Cartão
  // virtual. cartão finds Entrega through its description, Meu cartão novo. Top-level descriptions
  // count only with the flag: fatura is just in that of Cartões, so without the flag it finds
  // nothing. With it, dinheiro gives the group Crédito in place of its entry Simular.
  test.each<[text: string, topDescriptions: boolean, found: string[]]>([
    ['CARTOES', false, ['Cartões']],
    ['cartão', false, ['Cartão virtual', 'Entrega']],
    ['fatura', false, []],
    ['fatura', true, ['Cartões']],
    ['dinheiro', false, ['Simular']], // for customers, "Contratar" means the same
    ['dinheiro', true, ['Crédito']],
    ['boleto', true, []],
  ])('for "%s", including the descriptions of the top level (%s): %o', (text, topDescriptions, found) => {
    const sections = searchMenu(keyed, text, topDescriptions);
    // Joins the sections, so entries and their order are checked, but not how they are divided.
    expect(sections.flatMap(({ data }) => data.map(({ texto }) => texto))).toEqual(found);
  });
});

describe('what customers come for is first, whatever they call it', () => {
  // Created while the tests are being collected, because a table further below takes its rows from
  // bank.customers.
  const { bank, logIn } = startSandbox();
  // Everything a customer can be pointed to: the leaves of the bank's menu, each with its
  // top-level group, followed by the app's own services. It can use services, declared below it,
  // because it runs only inside tests.
  const offeredTo = async (name: Parameters<typeof logIn>[0]) => {
    await logIn(name);
    return [
      ...(await findMenu()).flatMap((group) =>
        leavesOf([group]).map(({ texto = '', descricao }) => ({ label: texto, description: descricao, group: group.texto })),
      ),
      ...services,
    ];
  };
  const services = appSections.flatMap(({ entries }) => entries);

  // Each row has a customer and what that person might type, with the label that must come first.
  // Misspelt and shortened words count too: fatrua gives Faturas, qto tenho gives Saldos. The more
  // specific word decides between rivals, so limite do cartão leads to Ajustar limite and limite
  // pix to Limites Pix. Similar words may lead elsewhere for another customer: tarifa da conta
  // gives marina Pacote de serviços, tarifas gives aurora Cesta de benefícios.
  it.each<[Parameters<typeof logIn>[0], Record<string, string>]>([
    [
      'marina',
      {
        golpe: 'Golpe, fraude ou roubo',
        'me roubaram': 'Golpe, fraude ou roubo',
        'cartão roubado': 'Golpe, fraude ou roubo',
        'clonaram meu cartão': 'Golpe, fraude ou roubo',
        'perdi meu cartão': 'Meus cartões',
        'limite do cartão': 'Ajustar limite',
        'limite pix': 'Limites Pix',
        '2ª via do boleto': 'Agenda de boletos',
        'débito automático': 'Central de pagamentos',
        fatrua: 'Faturas',
        'pix para a pessoa errada': 'Golpe, fraude ou roubo',
        'viajar para o exterior': 'Central de câmbio',
        'link de pagamento': 'Kov Pay',
        atendente: 'Conversar agora',
        extrato: 'Extrato',
        'seguro do carro': 'Seguro auto',
        aposentadoria: 'Previdência',
        'imposto de renda': 'Ajuda com IRPF',
        FGTS: 'Contratar empréstimo',
        'vender ações': 'Ações',
        'resgatar previdência': 'Previdência',
        CDB: 'Central de Investimentos',
        'seguro do celular': 'Itens pessoais',
        'cancelar pix agendado': 'Extrato Pix',
        tranferencia: 'Transferir',
        'enviar dinheiro para fora': 'Central de câmbio',
        'cobrança indevida': 'Golpe, fraude ou roubo',
        condomínio: 'Pagar boleto',
        cupom: 'Vantagens',
        libras: 'Conversar agora',
        'minha poupança': 'Saldos',
        notificacoes: 'Notificações',
        'juntar dinheiro': 'Objetivos',
        'cartão para minha esposa': 'Cartões adicionais',
        'cartão adicional': 'Cartões adicionais',
        'fatura do cartão': 'Faturas',
        'meu cartão não chegou': 'Acompanhar entrega',
        'carnê do carro': 'Boletos de financiamento',
        'dividir a conta': 'Cobrar',
        'tarifa da conta': 'Pacote de serviços',
        'número do banco': 'Telefones',
        'pagar importação': 'Central de câmbio',
        'tesouro direto': 'Central de Investimentos',
        token: 'Kov Code',
        qrcode: 'Ler QR Code',
        'minha família recebe algo se eu morrer?': 'Seguro de vida',
        'fiquei no vermelho': 'Cheque especial',
        'qto tenho': 'Saldos',
        'letra muito pequena': 'Conversar agora',
      },
    ],
    // Nobody wants an offer after a loss.
    [
      'marina',
      {
        'minha cozinha alagou': 'Meus seguros',
        'cano estourou': 'Meus seguros',
        'acidente de carro': 'Meus seguros',
        'minha casa pegou fogo': 'Meus seguros',
        'meu marido faleceu': 'Meus seguros',
        'minha mãe morreu, o que faço com a conta dela?': 'Conversar agora',
        'quebrei a perna': 'Meus seguros',
        'caiu o celular e quebrou a tela': 'Meus seguros',
        'perdi o celular': 'Golpe, fraude ou roubo',
        'minha conta foi bloqueada': 'Conversar agora',
        'fui demitido': 'Meus empréstimos',
        'não tenho dinheiro': 'Planejamento',
        'não quero mais essa conta': 'Conversar agora',
        'não quero mais esse cartão': 'Meus cartões',
        'ladrão entrou em casa': 'Meus seguros',
        'telhado voou com a tempestade': 'Meus seguros',
        'sequestraram meu filho': 'Golpe, fraude ou roubo',
        'penhoraram minha conta': 'Conversar agora',
        'quero me matar': 'Conversar agora',
        'quero morrer': 'Conversar agora',
        'morte na família': 'Meus seguros',
        'qria falar c alguém': 'Conversar agora',
      },
    ],
    ['lia', { mesada: 'Pedir dinheiro', resgatar: 'Meus investimentos' }],
    [
      'aurora',
      {
        'pagar funcionários': 'Liberar remessa',
        juros: 'Capital de giro',
        tarifas: 'Cesta de benefícios',
        'Simples Nacional': 'Pagar boleto',
        permissões: 'Cadastro da empresa',
        'conta garantida': 'Cheque especial',
        'desconto de títulos': 'Custódia digital',
      },
    ],
    [
      'sebastiao',
      {
        safra: 'Custeio agropecuário',
        'comprar gado': 'Simulação de crédito rural',
        'pagar o financiamento do trator': 'Meus empréstimos',
        'prorrogar dívida': 'Prorrogação de operação',
        'não consigo pagar': 'Prorrogação de operação',
        CPR: 'Cédula de produto rural',
      },
    ],
  ])('%s', async (name, wanted) => {
    // suggestionsFrom takes the entries once and returns the function that searches them, which
    // then serves all phrases of the row.
    const suggest = suggestionsFrom(await offeredTo(name));
    // Only the first suggestion counts. Without one, undefined takes its place and the comparison
    // fails.
    const found = Object.keys(wanted).map((text) => [text, suggest(text)[0]?.label]);
    // Compared as one object, so a failure shows all wrong phrases together and not just the
    // first.
    expect(Object.fromEntries(found)).toEqual(wanted);
  });

  it('what the bank does not offer has no suggestion, and a word that is spelt right finds nothing that only looks alike', async () => {
    const suggest = suggestionsFrom(await offeredTo('marina'));
    // The suggestions for both words are joined, so an empty list means that neither has any.
    expect(['netflix', 'bitcoin'].flatMap((text) => suggest(text))).toEqual([]);
    // Compares the whole list: an entry that merely resembles golpe would show up as a second
    // label.
    expect(suggest('golpe').map(({ label }) => label)).toEqual(['Golpe, fraude ou roubo']);
    expect(suggestionsFrom(await offeredTo('lia'))('carro')).toEqual([]); // only adults get insurance and financing
  });

  it('all entries with situations are entries that somebody has', async () => {
    // Collects labels from all customers, since a name in SITUATIONS needs only one customer who
    // is offered it.
    const known = new Set<string>();
    // One after another, because offeredTo logs in to the shared sandbox and parallel runs would
    // mix up the customers.
    for (const name of Object.keys(bank.customers) as Parameters<typeof logIn>[0][]) {
      for (const { label } of await offeredTo(name)) known.add(label);
    }
    // What remains are names that match no label, for example after an entry was renamed in one
    // place only.
    expect(Object.keys(SITUATIONS).filter((name) => !known.has(name))).toEqual([]);
  });

  it.each(Object.keys(bank.customers) as Parameters<typeof logIn>[0][])(
    'no two entries of a group have the same icon: %s',
    async (name) => {
      await logIn(name);
      // Looks at the direct entries of each top-level group; deeper levels aren't compared.
      for (const { texto, subitemDeMenu = [] } of addIcons(await findMenu())) {
        const icons = subitemDeMenu?.map(({ iconName }) => iconName);
        // A Set drops repeats and keeps the order, so both lists are equal only if no icon occurs
        // twice. texto is on both sides to name the group in a failure.
        expect([texto, icons]).toEqual([texto, [...new Set(icons)]]);
      }
    },
  );
});

test('the entries of a blocked group are blocked too, wherever the customer finds them', () => {
  // Only the group is marked. leavesOf returns its two leaves without the group, so the mark must
  // have been passed down to them.
  expect(leavesOf(usableItems([{ ...menu[0], bloqueado: true }])).map(({ bloqueado }) => bloqueado)).toEqual([true, true]);
});

test('a salary account has no loans or insurance in its menu either', async () => {
  const { bank, logIn } = startSandbox();
  // Requests the menu on each call, so that the changed account type below has an effect.
  const blocked = async () => (await findMenu()).filter(({ bloqueado }) => bloqueado).map(({ texto }) => texto);
  await logIn('marina');
  // With the account's first type nothing is blocked, so the two groups further down are due to
  // the type alone.
  expect(await blocked()).toEqual([]);
  // Changed at the simulated bank after the login; the next request must follow it without another
  // login.
  bank.customers.marina.accounts[0].type = KovAccountType.CONTA_SALARIO;
  expect(await blocked()).toEqual(['Empréstimos', 'Seguros']);
});

describe('entries that may be hidden on iPhones', () => {
  // 32983 is the group and 32984 the entry in it that may be hidden. The codes 1 and 2 stand for
  // entries that the filter leaves alone.
  const gifts = (...codes: string[]) => ({ codigo: '32983', subitemDeMenu: codes.map((codigo) => ({ codigo })) });
  // 32984 disappears only on ios with the parameter at false. If the group has nothing else, it
  // goes too, as the third row shows.
  test.each([
    ['android', 'false', gifts('32984', '1'), [gifts('32984', '1')]],
    ['ios', 'false', gifts('32984', '1'), [gifts('1')]],
    ['ios', 'false', gifts('32984'), []],
    ['ios', 'true', gifts('32984'), [gifts('32984')]],
  ] as const)('on %s, allowed: %s', (platform, MENU_GIFT_CARDS_IOS, given, shown) => {
    startSandbox({ platform });
    parameters.qelParameters = { MENU_GIFT_CARDS_IOS };
    // The entry after the group must stay in each case.
    expect(filterIosMenuItens([given, { codigo: '2' }])).toEqual([...shown, { codigo: '2' }]);
  });
});

// The form of the target decides its type: a plain screen name, a path that starts with tela/,
// also behind a prefix, or an address for the browser.
test.each([
  ['PixInitial', NavigationTypes.SCREEN],
  ['tela/Pendencias/entrada', NavigationTypes.RENDER],
  ['aparelho:menu?acao=tela/SolucaoDeDividas/entrada?codigoTipoOferta=2', NavigationTypes.RENDER],
  ['https://kovara.com.br', NavigationTypes.BROWSER],
  ['javascript:alert(1)', NavigationTypes.BROWSER], // browsers don't open such an address
])('the target %s has the type %i', (acao, type) => {
  // value occurs twice, and the first one wins. The text false becomes a boolean, but 50.00 stays
  // a string.
  const parametros = [
    { nome: 'value', valor: '50.00' },
    { nome: 'value', valor: 'older' },
    { nome: 'canChangeTransactionValue', valor: 'false' },
  ];
  // target keeps the whole acao, with its prefix and query.
  expect(recordOf({ acao, protocolo: { protocolo: { parametros } } })).toMatchObject({
    ...{ type, target: acao },
    params: { value: '50.00', canChangeTransactionValue: false },
  });
});

it("shows the customer's most frequently used entries first, if the bank still offers them", async () => {
  await startSandbox().logIn('marina');
  // Simular is counted twice and so comes before Entrega, although Entrega was used first. Antigo
  // isn't in the menu and drops out of the result.
  for (const texto of ['Entrega', 'Simular', 'Simular', 'Antigo']) await executionCount(item(texto));
  expect(getTopTransactions(menu).map(({ texto }) => texto)).toEqual(['Simular', 'Entrega']);
  await startSandbox().logIn('aurora');
  // The same entries, but a different customer in a new sandbox: the earlier counts must not show
  // up.
  expect(getTopTransactions(menu)).toEqual([]);
});

describe('the assistant', () => {
  // The locations below are positions in this text, with the end not included: 11 to 12 is 7, 19
  // to 32 is "para a Ana Sá", 33 to 39 is amanhã.
  const input = 'transferir 7 reais para a Ana Sá amanhã';
  const entities = [
    { entity: 'value', value: '7', location: [11, 12] as [number, number] },
    { entity: 'date', value: '2024-03-05', location: [33, 39] as [number, number] },
    { entity: 'custom', value: 'destination', location: [19, 32] as [number, number] },
  ];
  // What must come out: the date as day, month and year, the value with two decimals, and the name
  // cut from the input without "para a".
  const said = { date: '05/03/2024', name: 'Ana Sá', value: '7.00', editable: true } as const;

  it('opens the entry with its own parameters and those that the customer said', () => {
    expect(getIvroParameters({ entities }, input)).toEqual(said);
    expect(getIvroParameters({}, input)).toEqual({ editable: true });
    // A value that is no number is left out, and the rest still goes through.
    expect(getIvroParameters({ entities: [{ ...entities[0], value: 'sete' }] }, input)).toEqual({ editable: true });

    const own = { nome: 'tipo', valor: 1 };
    const pix = { codigo: '1', protocolo: { protocolo: { parametros: [own] } } };
    // Spoken parameters go before the entry's own. As recordOf takes the first of two with the
    // same name, the customer's words win over a preset value.
    expect(appendIvroParamsOnMenuItem(pix, { value: '7.00', editable: true }).protocolo?.protocolo?.parametros).toEqual([
      { nome: 'value', valor: '7.00' },
      { nome: 'editable', valor: true },
      own,
    ]);
    // A group without a protocolo comes back unchanged; toBe demands the very same object.
    expect(appendIvroParamsOnMenuItem(menu[0], said)).toBe(menu[0]);
  });

  // Applies to the whole block, including the test above. Otherwise the service chosen in one test
  // would carry over to the next.
  beforeEach(() => {
    parameters.qelParameters = {};
  });

  it('uses the service that the bank has chosen; a failure is reported and finds nothing', async () => {
    // Each service answers with a code of its own, which shows below who was asked.
    const found = (codigo: string) => () => ({ response: { data: { output: { item: { codigo } } } } });
    const { bank, phone, logIn } = startSandbox({ answers: [answer(askIvro, found('ivro')), answer(askWex, found('wex'))] });
    await logIn('marina');
    expect(await fetchMatchingMenuItem(input)).toMatchObject({ codigo: 'wex' });
    // The text true switches to ivro; without the parameter, the request went to wex.
    parameters.qelParameters = { ACESSAR_IVRO_DIRETO: 'true' };
    expect(await fetchMatchingMenuItem(input)).toMatchObject({ codigo: 'ivro' });
    bank.misbehave(askIvro, 'fail');
    // The failure comes back as a value and isn't thrown, so callers must check for an Error
    // before they use the result.
    expect(await fetchMatchingMenuItem(input)).toBeInstanceOf(Error);
    expect(phone.reported.map((event) => event[2])).toContain('IVRO_REQUEST_ERROR');
  });
});

// Here the sandbox's own answers are tested, so startSandbox gets none. The last two rows differ
// by one word and must lead to different entries.
test.each([
  ['fazer um pix de 30 reais para Bento', 'Pagar ou transferir'],
  ['limite pix', 'Limites Pix'],
  ['pedir a 2ª via do cartão', 'Solicitar segunda via'],
  ['cartões', 'Cartões'],
  ['meus cartões', 'Meus cartões'],
])('the assistant of the sandbox bank understands "%s"', async (input, texto) => {
  const { logIn } = startSandbox();
  await logIn('marina');
  expect(await fetchMatchingMenuItem(input)).toMatchObject({ texto });
});

test('published texts replace the built-in ones; using a built-in text is reported', async () => {
  // The first text has single quotes where JSON needs double ones. The second is valid and
  // contains an apostrophe, which a plain exchange of quotes would break. The third is no JSON at
  // all, and the fourth has elements without a usable destination.
  const texts: Record<string, string> = {
    'qel-telefones-customerServiceCenter': "{'phoneNumber': '0800 1'}",
    'qel-telefones-ombudsman': '{"title": "Caixa d\'água"}',
    'qel-telefones-inclusive': 'manutenção',
    'qel-menu-cadastro': '[{"menu": [null, {"destination": " "}, {"destination": "ProfileMenu"}]}]',
  };
  const { phone, bank } = startSandbox({
    answers: [answerAnyone(findNews, ({ body }) => [{ textoNoticia: texts[body.titulo] }])],
  });
  const [centre, inclusive, ombudsman] = await findHelpPhones();
  // A published text may be partial: the number is replaced, the title stays the built-in one.
  expect(centre).toMatchObject({ phoneNumber: '0800 1', title: 'Central de atendimento' });
  expect(ombudsman.title).toBe("Caixa d'água");
  // The text can't be parsed, so the built-in object itself is used, and the next check expects a
  // report of it.
  expect(inclusive).toBe(defaultPhones[1]);
  expect(phone.reported.map((event) => event[3])).toContain('TELEFONES||inclusive||FALHA_CONSULTA');
  // null and the blank destination are dropped, which leaves one of three.
  expect(await findRegistrationMenu()).toEqual([{ destination: 'ProfileMenu' }]);

  // When the request fails, the phones fall back to the built-in list, but the registration menu
  // rejects, so its callers have to handle that.
  bank.misbehave(findNews, 'fail');
  expect(await findHelpPhones()).toEqual(defaultPhones);
  await expect(findRegistrationMenu()).rejects.toThrow();
});

test("every entry in the sample customers' menus opens a screen that exists and is for them", async () => {
  // The glob yields functions that import a file. Each is called, so that the bundles are defined
  // before hasScreen is asked.
  await Promise.all(Object.values(import.meta.glob('/src/bundles/*.ts')).map((load) => load()));
  const { hasScreen, missingNeed } = await import('@/core/bundles');
  const { bank, logIn } = startSandbox();
  // Gathers all problems, so that one run names each customer and entry concerned.
  const wrong: string[] = [];
  for (const name of Object.keys(bank.customers) as Parameters<typeof logIn>[0][]) {
    await logIn(name);
    const entries = leavesOf(await findMenu());
    // An empty menu would otherwise pass without a single check.
    expect(entries.length).toBeGreaterThan(0);
    for (const { texto, bloqueado, acao: target = '' } of entries) {
      // An unknown screen is a problem even for a blocked entry. An unmet need counts only if the
      // entry isn't blocked, since blocked ones don't open their target.
      const problem = hasScreen(target) ? !bloqueado && missingNeed({ target }) : 'screen';
      if (problem) wrong.push(`${name}, ${texto}: ${problem}`);
    }
  }
  expect(wrong).toEqual([]);
});
