/*
 * Lets the customer enter a coupon code, or shows the applied coupon with a way to remove it.
 * Which of the two appears depends on `applied`, which the parent reads from the cart, so the view
 * switches when the cart changes and not by any state kept here. Both actions go through run()
 * with their own failure handler. Known coupon faults appear at the field, other failures go to
 * tellFailure.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { KovError } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { Card } from '@/design-system/components/card/Card';
import { TextField } from '@/design-system/components/field/TextField';
import { showToast } from '@/design-system/components/overlay/showToast';
import { Button } from '@/design-system/components/press/Button';
import { Tag } from '@/design-system/components/tag/Tag';
import { Label } from '@/design-system/components/text/Label';
import { run } from '@/journeys/task/run';
import { tellFailure } from '../shared/tellFailure';
import { cartChanges } from './cart';

const titles = {
  add: 'Ocorreu um problema ao adicionar o cupom de desconto',
  remove: 'Ocorreu um problema ao remover o cupom de desconto',
};

/** The bank's codes for invalid coupons. */
const faults: Record<string, string> = { CUPOM_EXPIRADO: 'Cupom expirado', CUPOM_INVALIDO: 'Cupom inválido' };

export function CouponField({ applied, navigation }: { applied?: string; navigation: Navigation }) {
  const [code, setCode] = useState('');
  const [fault, setFault] = useState('');

  const failToRemove = (failure: Error) => tellFailure(failure, { title: titles.remove }, navigation);
  function failToAdd(failure: Error) {
    // The cast checks nothing: a failure without an errorCode simply finds no entry in `faults`
    // and is told in the general way. CUPOM_EXPIRADO, for instance, puts "Cupom expirado" at the
    // field.
    const known = faults[(failure as KovError).errorCode ?? ''];
    if (known) setFault(known);
    else tellFailure(failure, { title: titles.add }, navigation);
  }
  async function apply() {
    // Spaces around a pasted code are dropped, so a code of nothing but spaces counts as missing
    // and isn't sent.
    const typed = code.trim();
    if (!typed) return setFault('Digite o código do cupom');
    // After a failure the typed code stays in the field, so that the customer can correct it.
    if (!(await run(() => cartChanges.applyCoupon(typed), failToAdd))) return;
    setCode('');
    showToast({ message: 'O cupom foi aplicado com sucesso.' });
  }
  async function remove() {
    if (await run(() => cartChanges.removeCoupon(), failToRemove)) showToast({ message: 'O cupom foi removido.' });
  }

  return (
    <Card>
      {applied ? (
        <View style={{ flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 8 }}>
          <Label>Cupom de desconto</Label>
          <Tag light type="success" label={applied} onRemove={() => void remove()} />
        </View>
      ) : (
        <View style={{ gap: 12 }}>
          <TextField
            keyboard="verbatim"
            label="Cupom de desconto"
            placeholder="Inserir o código do cupom"
            value={code}
            error={fault || undefined}
            onChangeText={(text) => {
              // The fault was about the previous text, so it goes away with the first change.
              setCode(text);
              setFault('');
            }}
          />
          <Button label="Aplicar" kind="secondary" size="small" onPress={() => void apply()} />
        </View>
      )}
    </Card>
  );
}
