import { Component, type Label } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { MissionCommon } from '../../../core/MissionCommon';
import { tables } from '../../../core/tables/tables';

/** Leads to a place where the player gets something. */
export class getwayItem extends Component {
  label!: Label;

  private way = 0;

  /** Takes the id of a row of `SkipData`. */
  initData(way: number): void {
    this.way = way;
    const jump = tables.SkipData[way];
    this.label.text = jump ? CommonData.set_lg_func(jump.desid) : '';
  }

  onClick(): void {
    MissionCommon.goToScene(this.way, null, this);
  }
}
