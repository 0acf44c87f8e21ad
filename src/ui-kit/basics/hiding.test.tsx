/*
 * Checks how `KovFade` and `KovTabView` hide content, and who decides what is visible. The
 * components are rendered into a DOM, and hidden content is recognised by what the form submits or
 * by the `inert` attribute. Rendering again with other props plays the part of the owner.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { describe, expect, it, vi } from 'vitest';
import { TextField } from '@/design-system/components/field/TextField';
import { createForm, FormContext } from '@/design-system/form';
import { KovFade, KovTabView } from '.';

describe('KovFade', () => {
  it("keeps its content while it's hidden, but its fields aren't part of the form", () => {
    const form = createForm();
    form.own(() => ({}));
    // Both states use the same tree, so the second render updates the mounted field instead of
    // creating a new one.
    const draw = (visible: boolean) => (
      <FormContext value={form}>
        <KovFade visible={visible}>
          <TextField id="nome" label="Nome" required value="Ana" />
        </KovFade>
      </FormContext>
    );
    const { rerender } = render(draw(true));
    expect(form.submit()).toEqual({ nome: 'Ana' });
    rerender(draw(false));
    // The hidden field gets `null` instead of the form, so even a required field with a value is
    // left out.
    expect(form.submit()).toEqual({});
    // The field is still found, which shows that it was hidden and not unmounted.
    expect(screen.getByLabelText('Nome')).toBeTruthy();
  });
});

describe('KovTabView', () => {
  it('asks its owner to change the tab, and shows the one that the owner selects', () => {
    // Both callbacks write to one list, so that their order is checked too.
    const calls: string[] = [];
    const routes = [
      { key: 'a', title: 'Um' },
      { key: 'b', title: 'Dois' },
    ];
    const draw = (index: number) => (
      <KovTabView
        navigationState={{ index, routes }}
        renderScene={({ route }) => <Text>{`cena ${route.key}`}</Text>}
        onRequestChangeTab={(next) => calls.push(`request ${next}`)}
        onIndexChange={(next) => calls.push(`index ${next}`)}
      />
    );
    // Scenes stay mounted after their first use, so finding a text isn't enough. Those inside an
    // `inert` element are left out.
    const shown = () =>
      screen
        .getAllByText(/cena/)
        .filter((scene) => !scene.closest('[inert]'))
        .map((scene) => scene.textContent);
    const { rerender } = render(draw(0));
    act(() => screen.getByText('Dois').click());
    expect(calls).toEqual(['request 1', 'index 1']);
    // The press has only informed the owner. The index is still 0, so the first scene remains.
    expect(shown()).toEqual(['cena a']);
    rerender(draw(1));
    expect(shown()).toEqual(['cena b']);
  });

  it('changes the tab after a swipe, but not if the phone begins to scroll a list instead', () => {
    const change = vi.fn();
    const routes = [{ key: 'a' }, { key: 'b' }];
    render(
      <KovTabView
        navigationState={{ index: 0, routes }}
        renderScene={({ route }) => <Text>{`cena ${route.key}`}</Text>}
        onIndexChange={change}
      />,
    );
    const target = screen.getByText('cena a');
    // The finger moves from 300 to 100, which is to the left, so the next index is 0 + 1 = 1. Only
    // the last event differs between the two calls.
    function swipe(end: 'touchEnd' | 'touchCancel') {
      const at = (pageX: number) => [{ identifier: 0, target, pageX, pageY: 0 }];
      fireEvent.touchStart(target, { changedTouches: at(300), touches: at(300) });
      for (const x of [280, 100]) fireEvent.touchMove(target, { changedTouches: at(x), touches: at(x) });
      fireEvent[end](target, { changedTouches: at(100), touches: [] });
    }
    // The cancelled swipe comes first, so the single call expected at the end also proves that it
    // left nothing behind.
    swipe('touchCancel');
    expect(change).not.toHaveBeenCalled();
    swipe('touchEnd');
    expect(change).toHaveBeenCalledExactlyOnceWith(1);
  });

  it("has no tab bar if its owner doesn't draw one", () => {
    // A header that returns nothing still counts as the owner's header, so the default tab bar,
    // which would draw a tab for this route, isn't used.
    const renderHeader = vi.fn(() => null);
    render(
      <KovTabView
        navigationState={{ index: 0, routes: [{ key: 'a', title: 'Um' }] }}
        renderScene={() => null}
        renderHeader={renderHeader}
      />,
    );
    expect(screen.queryByRole('tab')).toBeNull();
  });
});
