/** The styles of the look switches that are set, in the order in which the sheet lists them: later ones win. */
export function variantStyles<S extends object>(styles: S, props: object): S[keyof S][] {
  const switches = props as Record<string, unknown>;
  return (Object.keys(styles) as (keyof S & string)[]).filter((name) => switches[name] === true).map((name) => styles[name]);
}
