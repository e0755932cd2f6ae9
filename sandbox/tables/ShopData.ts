import type { Rows, WriteText } from './write';

export function ShopData(text: WriteText): Rows<'ShopData'> {
  return {
    4001: {
      NameId: text('9朵玫瑰', '9朵玫瑰', '9 roses'),
      content: JSON.stringify([{ Id: 20301, Count: 9 }]),
    },
  };
}
