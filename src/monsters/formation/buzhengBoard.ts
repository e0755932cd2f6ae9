import { animate, by, Component, type Label, type RichText, repeat, stopMotions } from '#engine';
import { CommonData } from '../../core/CommonData';
import { phrase } from '../../texts/phrases';

/** How full the line-up is. */
export interface PlacesRecord {
  /** Its power. */
  Value: number;
  /** Places taken, and places open. */
  Cur: number;
  Max: number;
  /** The player level that opens the next place, and its number; 0 when none is left. */
  NextLevel: number;
  NextPos: number;
}

/** Tells about the places of the own line-up. */
export class buzhengBoard extends Component {
  battleValue!: Label;
  posLabel!: RichText;
  tipLable!: RichText;

  initData({ Value, Cur, Max, NextLevel, NextPos }: PlacesRecord): void {
    this.battleValue.text = Value;
    this.posLabel.text = `<color=green>${Cur}</color>/${Max}`;
    this.tipLable.text =
      NextPos === 0
        ? phrase('AutoTrans.3dcd818')
        : CommonData.replaceStr(
            phrase([
              '冒险者<color=green>{0}</color>级开启\r\n第<color=green>{1}</color>个阵位',
              '冒險者<color=green>{0}</color>級開啟\r\n第<color=green>{1}</color>個陣位',
              'Place <color=green>{1}</color> opens at level <color=green>{0}</color>',
            ]),
            NextLevel,
            NextPos,
          );
  }

  /** Points out that all places are taken. */
  shake(): void {
    const { node } = this.posLabel;
    stopMotions(node);
    node.y = 0;
    const move = (y: number) => by(0.01, { y });
    animate(node, repeat(5, move(5), move(-5), move(-5), move(5)));
  }
}
