/** The progress for `CreditPage`. The first step is 1. */
export const stepOf = (step: number, maxStep: number) => ({
  progress: (step * 100) / maxStep,
  step: `Passo ${step} de ${maxStep}`,
});

/** The progress at a step of a flow, found by its name. */
export const stepIn = (steps: { name: string }[], name: string) =>
  stepOf(steps.findIndex((each) => each.name === name) + 1, steps.length);
