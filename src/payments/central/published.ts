const changes = { automaticDebit: { title: 'Contas em débito automático' } };

export const published = { 'qel-pf-central-pgto-home': [{ textoNoticia: JSON.stringify(changes) }] };
