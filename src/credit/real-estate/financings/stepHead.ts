/** Where a step of a flow stands among the others, for the head of its page. */
export function stepHead(steps: { name: string }[], name: string) {
  const step = steps.findIndex((each) => each.name === name) + 1;
  return { step: `Passo ${step} de ${steps.length}`, progress: (step * 100) / steps.length };
}
