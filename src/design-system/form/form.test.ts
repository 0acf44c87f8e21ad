/*
 * These tests drive `createForm` directly, without rendering a component. Each one registers stub
 * fields and usually an owner, calls `submit`, and then looks at what reached the owner, the
 * fields or the scroller. The order of the setup matters: `submit` does nothing until an owner is
 * registered, and fields without an element keep the order in which they were registered. The
 * functions returned by `register` and `own` stand in for a component that unmounts.
 */
import { describe, expect, it, vi } from 'vitest';
import { createForm, type FormField } from '.';

/**
 * A stub with a fixed value and a fixed validation result: an empty `message` makes it valid, any
 * other text makes it invalid. It has no `element`, so sorting leaves it where it was registered
 * unless a test adds one.
 */
const field = (key: string, value: string | number, message = ''): FormField => ({
  key,
  getValue: () => value,
  validate: vi.fn(() => message),
  focus: vi.fn(),
});

describe('createForm', () => {
  // The 1250 of `price` must turn up only in the third argument of `onSubmit`, and not in the
  // returned values either.
  it('passes the values of the fields on the screen to its owner, and amounts in cents apart from them', () => {
    const form = createForm();
    const onSubmit = vi.fn();
    form.register(field('name', 'Ana'));
    form.register({ ...field('price', 1250), givesCents: true });
    // This field is invalid on purpose. If `leave()` didn't remove it, `submit` would return null
    // instead of the values.
    const leave = form.register(field('gone', 'x', 'Campo obrigatório'));
    form.own(() => ({ onSubmit }));
    leave();

    expect(form.submit('send')).toEqual({ name: 'Ana' });
    expect(onSubmit).toHaveBeenCalledWith({ name: 'Ana' }, 'send', { price: 1250 });
  });

  // The last column is the number of fields that get validated. Without the option all three are
  // checked, and `a` and `c` are reported. With it the loop stops after `a`, so `b` and `c` are
  // never asked.
  it.each([
    [false, { a: 'A falta', c: 'C falta' }, 3],
    [true, { a: 'A falta' }, 1],
  ])("doesn't submit with an invalid field (one error at a time: %s)", (oneErrorAtATime, errors, checked) => {
    const form = createForm();
    const fields = [field('a', '', 'A falta'), field('b', 'ok'), field('c', '', 'C falta')];
    for (const each of fields) form.register(each);
    const owner = { onSubmit: vi.fn(), onError: vi.fn(), oneErrorAtATime };
    form.own(() => owner);

    expect(form.submit()).toBeNull();
    expect(owner.onSubmit).not.toHaveBeenCalled();
    expect(owner.onError).toHaveBeenCalledWith(errors);
    // Counts the fields whose `validate` spy was called at least once.
    expect(fields.filter(({ validate }) => vi.mocked(validate).mock.calls.length)).toHaveLength(checked);
    expect(fields[0].focus).toHaveBeenCalledTimes(1);
    // `c` is invalid too, but the focus goes only to the first invalid field, even when all errors
    // are collected.
    expect(fields[2].focus).not.toHaveBeenCalled();
  });

  it('checks the fields from top to bottom and scrolls to the first invalid one', () => {
    const form = createForm();
    // Both inputs are attached to the document in this order, because `compareDocumentPosition`
    // gives a dependable order only for elements in the same tree.
    const [top, bottom] = [1, 2].map(() => document.body.appendChild(document.createElement('input')));
    // Registered in the reverse of the screen order, so the test fails if the order of
    // registration decides.
    form.register({ ...field('last', '', 'falta'), element: () => bottom });
    form.register({ ...field('appeared later', '', 'falta'), element: () => top });
    const scrollTo = vi.fn();
    form.addScroller(scrollTo);
    // An owner without callbacks is enough, but there has to be one: without it `submit` returns
    // before it checks any field.
    form.own(() => ({}));
    form.submit();
    expect(form.fromTop().map(({ key }) => key)).toEqual(['appeared later', 'last']);
    // Both fields are invalid, yet there is a single call, with the upper element.
    expect(scrollTo.mock.calls).toEqual([[top]]);
  });

  it('follows the order on the screen, even if a field appeared later', () => {
    const form = createForm();
    const [above, below] = [document.createElement('i'), document.createElement('i')];
    document.body.append(above, below);
    form.register({ ...field('below', ''), element: () => below });
    form.register({ ...field('above', ''), element: () => above });
    expect(form.fromTop().map(({ key }) => key)).toEqual(['above', 'below']);
  });

  it('belongs to its first owner until that one closes, then to the next', () => {
    const form = createForm();
    const submitted: string[] = [];
    // No owner is registered yet, so the result is null although there is no invalid field.
    expect(form.submit()).toBeNull();
    const leave = form.own(() => ({ onSubmit: () => submitted.push('first') }));
    form.own(() => ({ onSubmit: () => submitted.push('second') }));
    form.submit();
    // Owners are kept in a `Set`, which remembers insertion order, so removing the first makes the
    // second the current one.
    leave();
    form.submit();
    expect(submitted).toEqual(['first', 'second']);
  });
});
