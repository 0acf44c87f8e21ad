/**
 * Wraps texts the way the publisher sends them: a list whose first entry holds them as JSON in
 * `resumo`.
 */
const news = (texts: object) => [{ resumo: JSON.stringify(texts) }];

/**
 * The keys are the titles that texts.ts requests. In `content` the order counts: first "Saiba
 * mais", then the notice.
 */
export const published = {
  infoPixHorarioNoturnoInicio: news({
    lead: 'HORÁRIO NOTURNO',
    title: 'Você escolhe quando a noite começa',
    description: 'À noite vale um limite próprio, que protege sua conta nas horas de maior risco.',
  }),
  infoPixHorarioNoturnoSucesso: news({
    lead: 'HORÁRIO NOTURNO',
    content: [
      {
        title: 'Quando o novo horário passa a valer?',
        description: 'Um início mais cedo vale na hora. Um início mais tarde vale depois de 24 horas, para sua segurança.',
      },
      { title: 'Novo horário registrado', description: 'Se você escolheu um início mais tarde, ele vale em 24 horas.' },
    ],
  }),
};
