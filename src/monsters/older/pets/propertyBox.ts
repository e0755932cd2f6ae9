/*
 * Fills a small popup about one kind of monster from its table row, adding its class to Panels so
 * that the name propertyBox is typed there.
 */
import type { Label, Sprite } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { tables } from '../../../core/tables/tables';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import type { MEitem } from '../../../ui/cells/MEitem';

declare module '../../../core/panels' {
  interface Panels {
    propertyBox: propertyBox;
  }
}

/** Names a kind of monsters, and tells how it attacks. */
export class propertyBox extends LayerCommon {
  /** Physical and magic. */
  MAFsprite: string[] = [];
  sprite_1!: Sprite;
  petIcon!: MEitem;
  monsterName!: Label;

  initData(monsterId: number): void {
    const row = tables.MonsterData[monsterId];
    // Picture 1 needs mattack above zero; other rows, and an id without a row, get picture 0.
    this.sprite_1.image = this.MAFsprite[row && row.mattack > 0 ? 1 : 0] ?? '';
    this.monsterName.text = row ? CommonData.set_lg_func(row.NameId) : '';
    this.petIcon.initData(monsterId);
    this.petIcon.hiddenInfo();
  }
}
