// What `navigate` knows of each screen. These are only types, so nothing of this file ships.
import type { Joined } from '@/core/bundles';
import type { AlwaysAllowed, OpenedWith } from '@/core/records';

/** Every bundle has a line here. A new screen joins by its line in one of the bundles' tables. */
type Bundles = [
  typeof import('../gst-vistoria-garantia-qelapp').default,
  typeof import('../ndp-e2e-qelapp').default,
  typeof import('../qel-acl-agenda-qelapp').default,
  typeof import('../qel-afiliados-qelapp').default,
  typeof import('../qel-agronegocio-qelapp').default,
  typeof import('../qel-animacoes-tesvar-multibanco-qelapp').default,
  typeof import('../qel-atendimento-qelapp').default,
  typeof import('../qel-central-cambio-qelapp').default,
  typeof import('../qel-central-cartao-qelapp').default,
  typeof import('../qel-central-credito-pf-qelapp').default,
  typeof import('../qel-consorcios-pagamento-fornecedor-qelapp').default,
  typeof import('../qel-contas-exterior-qelapp').default,
  typeof import('../qel-credito-imobiliario-qelapp').default,
  typeof import('../qel-embarque-conta-pf-qelapp').default,
  typeof import('../qel-embarque-perfil-qelapp').default,
  typeof import('../qel-emissao-senha-atendimento-qelapp').default,
  typeof import('../qel-extrato-qelapp').default,
  typeof import('../qel-kovcash-qelapp').default,
  typeof import('../qel-kovdental-qelapp').default,
  typeof import('../qel-liberacao-credito-rural-qelapp').default,
  typeof import('../qel-mqtt-qelapp').default,
  typeof import('../qel-onboarding-pj-portal-qelapp').default,
  typeof import('../qel-pgt-pagkov-controle-lote-qelapp').default,
  typeof import('../qel-poupanca-social-qelapp').default,
  typeof import('../qel-react-native-investimento').default,
  typeof import('../qel-react-native-login').default,
  typeof import('../qel-react-native-pix').default,
  typeof import('../qel-react-native-rodudoz').default,
  typeof import('../qel-react-native-tervida').default,
  typeof import('../qel-shopping-qelapp').default,
  typeof import('../qel-vip-comercializacao-ternio-qelapp').default,
];
type Bundle = Bundles[number];

type OwnTables = Bundle['scenes'];
type SharedTables = Bundle extends infer Each ? (Each extends { shared: infer Table } ? Table : never) : never;
type Modules = Bundle extends infer Each ? (Each extends { modules: infer Tables } ? Tables : never) : never;
type ValuesOf<Tables> = Tables extends unknown ? Tables[keyof Tables] : never;
type MenuTab = typeof import('@/base/menu/MenuNavigator').menuTabScenes;

type All = Joined<OwnTables | SharedTables | ValuesOf<Modules> | MenuTab>;

/** Stacks inside different screens may each have a "Home". Whoever opens it has to bring the parameters of one of them. */
type ParamsOf<Scene> = Scene extends { screen: (props: infer Props) => any }
  ? Props extends { route: { params?: infer Params } }
    ? unknown extends Params
      ? AlwaysAllowed
      : OpeningOf<Params>
    : AlwaysAllowed
  : never;

type Marked = keyof OpenedWith<unknown>;
/** The mark stays if the screen also opens without parameters, as a step of its flow. */
type OpeningOf<Params> = Marked extends keyof Params
  ? Params[Marked] extends ((params: infer Opening) => void) | undefined
    ? Opening & (object extends Params ? Params : Omit<Params, Marked>)
    : never
  : Params;

type KnownScreens = { [Name in keyof All]: ParamsOf<All[Name]> } & {
  /** A module is opened like a screen. `screen` is the one that it starts on, by default its first. */
  [Module in keyof Joined<Modules>]: { screen?: string; params?: object };
};

declare module '@/core/records/navigation' {
  interface Screens extends KnownScreens {}
}
