import type { Rows, WriteText } from './write';

export function homeBtnData(text: WriteText): Rows<'homeBtnData'> {
  return {
    1: {
      rowid: 1,
      position: 1,
      showlev: 1,
      visibleState: 1,
      kinds: 6,
      gotoScene: 1,
      DesId: text('冒险', '冒險', 'Adventure'),
      pic: 'adventure',
    },
  };
}
