import { Component, type Label, type Node, type Sprite } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { tables } from '../../../core/tables/tables';
import { phrase } from '../../../texts/phrases';
import { type GroupBasicData, Right } from '../../records';
import type { btManagerLayer } from './btManagerLayer';

/** Everybody may see the rights of all roles, and who has given how much. */
export const openToAll = { rights: 10019, contributions: 10020 } as const;

/** One of the things that the player may do to run the legion. */
export class btManagerBtn extends Component {
  icon!: Sprite;
  nameLabel!: Label;
  redNode!: Node;

  private _id = 0;
  private _scene: btManagerLayer | null = null;

  initData(right: number, scene: btManagerLayer, legion: GroupBasicData): void {
    this._id = right;
    this._scene = scene;
    this.icon.image = `legion/right_${right % 100}`;
    this.nameLabel.text = nameOf(right);
    this.redNode.active = right === Right.applications && legion.ApplyRed;
  }

  onClick(): void {
    this._scene?.onClickBtn(this._id);
  }
}

function nameOf(right: number): string {
  const row = tables.GroupPowerData[right];
  if (row) return CommonData.set_lg_func(row.nameid);
  return phrase(right === openToAll.rights ? 'associationScene.ckqx' : 'associationScene.gxrank');
}
