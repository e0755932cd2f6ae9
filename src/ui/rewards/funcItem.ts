import { Component, type Label, type Sprite } from '#engine';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import { tables } from '../../core/tables/tables';
import { phrase } from '../../texts/phrases';

/** A feature of the game that a level opens. */
export class funcItem extends Component {
  icon!: Sprite;
  funcLabel!: Label;
  /** Which level it takes. */
  lockLabel!: Label;

  setData(featureId: number, isLocked = false): void {
    const row = tables.MainOpenData[featureId];
    if (!row) return;
    KovData._set_loader_photo(this.icon, `LevelActivity/Icon/${row.icon}`);
    this.funcLabel.text = CommonData.set_lg_func(row.nameid);
    this.lockLabel.node.active = isLocked;
    this.lockLabel.text = CommonData.replaceStr(phrase('LevelUpItem.jsdj'), row.openlev);
  }
}
