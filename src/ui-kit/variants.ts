/** The styles for all switches that are set in `props`, in the order of the sheet. Later ones override earlier ones. */
export function variantStyles<S extends object>(styles: S, props: object): S[keyof S][] {
  const switches = props as Record<string, unknown>;
  return (Object.keys(styles) as (keyof S & string)[]).filter((name) => switches[name] === true).map((name) => styles[name]);
}
