/** For `CreditPage`: how far a journey of so many steps has come. The first step is 1. */
export const stepOf = (step: number, maxStep: number) => ({
  progress: (step * 100) / maxStep,
  step: `Passo ${step} de ${maxStep}`,
});
