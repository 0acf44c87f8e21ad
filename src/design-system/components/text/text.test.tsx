import { render, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { Label } from '.';

it("a label that isn't accessible is skipped by screen readers", () => {
  render(
    <>
      <Label>lido</Label>
      <Label accessible={false}>só visto</Label>
    </>,
  );
  expect(['lido', 'só visto'].map((text) => screen.getByText(text).getAttribute('aria-hidden'))).toEqual([null, 'true']);
});
