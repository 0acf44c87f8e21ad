/*
 * Checks how contacts are grouped and how the picker recovers from a refused permission. The
 * second test runs the picker on a sandbox phone and replaces the phone's functions along the way,
 * so the order of its steps matters.
 */
import { render, screen, waitFor } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { OverlayHost } from '@/design-system/overlay';
import { press } from '@/journeys/flow/testing';
import { pretendKit } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import { ContactPicker } from './ContactPicker';
import { sectionizeContacts } from './contacts';

it('sorts contacts by name, including those with only a part of it', () => {
  // Each id is the contact's place in this list, so the result below shows the new order.
  const contacts = [{ givenName: 'bia' }, { familyName: 'Álvares' }, { givenName: '24h' }, { phoneNumbers: [{ number: '190' }] }];
  const sections = sectionizeContacts(contacts.map((contact, place) => ({ id: String(place), ...contact })));
  // `Álvares` lands under A because accents are folded. `190` sorts before `24h`, and their group
  // comes last although digits sort before letters.
  expect(sections.map(({ title, data }) => [title, data.map(({ id }) => id)])).toEqual([
    ['A', ['1']],
    ['B', ['0']],
    ['#', ['3', '2']],
  ]);
});

it("if an iPhone's customer has refused access, opens the settings and continues from there", async () => {
  pretendKit();
  const { phone, logIn } = startSandbox({ platform: 'ios' });
  await logIn('marina');
  phone.KovRNContacts.requestPermission = async () => false;
  phone.KovRNSettings.openSettings = vi.fn();
  const onSelect = vi.fn();
  render(
    <>
      <ContactPicker name="tavares" onSelect={onSelect} />
      <OverlayHost />
    </>,
  );
  await press('Permitir acesso');
  await screen.findByText(/^Para transferir para um contato de sua agenda/);
  await press('PERMITIR');
  await waitFor(() => expect(phone.KovRNSettings.openSettings).toHaveBeenCalled());

  // Access must be granted before `OnResume` is emitted, because that event makes the picker read
  // the contacts again.
  phone.KovRNContacts.isAllowed = async () => true;
  phone.KovRNContacts.getAll = async () => [
    { id: '1', givenName: 'Rui', familyName: 'Tavares' },
    { id: '2', givenName: 'Ana' },
  ];
  phone.emit('OnResume');
  // Only Rui matches `tavares`, so he is selected without a press.
  await waitFor(() => expect(onSelect).toHaveBeenCalledWith(expect.objectContaining({ id: '1' })));
});
