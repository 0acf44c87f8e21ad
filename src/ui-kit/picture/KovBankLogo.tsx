import { OWN_BANK } from '@/core/text';
import { type Box, leafA11y } from '@/design-system/box';
import { Avatar, avatarSides } from '@/design-system/components/icon/Avatar';
import { BrandMark } from '@/design-system/components/icon/BrandMark';

/** Known banks by their code, with the letters for their logo. */
const banks: Record<string, [name: string, letters: string]> = {
  '033': ['Santander', 'SA'],
  '041': ['Banrisul', 'BA'],
  '104': ['Caixa Econômica Federal', 'CEF'],
  '237': ['Bradesco', 'BR'],
  '341': ['Itaú', 'IT'],
  '745': ['Citibank', 'CI'],
  '748': ['Sicredi', 'SI'],
  '756': ['Sicoob', 'SC'],
};

interface Props extends Box {
  code: string | number;
  size?: 'small' | 'regular';
}

/** A bank's logo. If the bank isn't known, the children are drawn instead. */
export function KovBankLogo({ code, size = 'regular', children, ...props }: Props) {
  if (OWN_BANK.is(code)) return <BrandMark size={avatarSides[size]} />;
  const bank = banks[String(code).padStart(3, '0')];
  if (!bank) return children;
  const [name, letters] = bank;
  return (
    <Avatar
      {...props}
      {...leafA11y({ accessibilityRole: 'image', accessibilityLabel: name, ...props })}
      kind="bank"
      size={size}
      acronym={letters}
    />
  );
}
