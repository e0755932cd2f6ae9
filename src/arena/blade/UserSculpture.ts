import { Component, type Label, type Node, type RichText, type Spine } from '#engine';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import { phrase } from '../../texts/phrases';
import type { BladeArenaInfo, BladeRankingInfo } from './records';

/** What the statue tells of whoever stands there. */
interface Portrayed {
  NickName: string;
  AdvenId: number;
  CE: number;
}

export type OwnStatue = BladeArenaInfo & Portrayed;
/** Of the first one in the ranking. */
export type TitleStatue = BladeRankingInfo & Portrayed;

const OWN = 1;

/** A player's figure on its pedestal, with a button below it. */
export class UserSculpture extends Component {
  selfname!: Label;
  bone!: Spine;
  levelLabel!: Label;
  CELabel!: Label;
  rangNum!: RichText;
  /** Victories in a row, and the picture that praises them. */
  comboLabel!: RichText;
  comboPic!: Node;
  /** Stands above the first one. */
  titleSp!: Node;
  btn!: Node;
  btnName!: Label;

  private react: (() => void) | null = null;

  /** With mode 1 the player himself, with 2 the first one in the ranking. */
  initData(record: OwnStatue, mode?: 1): void;
  initData(record: TitleStatue, mode: 2): void;
  initData(record: OwnStatue | TitleStatue, mode = OWN): void {
    this.selfname.text = record.NickName;
    KovData._set_player_model(record, this.bone);
    this.titleSp.active = mode !== OWN;
    this.CELabel.text = CommonData.toThousands(record.CE);
    if ('Player' in record) this.showOwn(record);
    else this.levelLabel.text = `Lv${record.Items[0]?.Level ?? 0}`;
  }

  updata_CE(power: number): void {
    this.CELabel.text = power;
  }

  /** Shows the button. */
  set_btnName(caption: string): void {
    this.btn.active = true;
    this.btnName.text = caption;
  }

  setBtnCallBack(react: () => void): void {
    this.react = react;
  }

  onClickBack(): void {
    this.react?.();
  }

  private showOwn({ Player, Rank, WinNum }: BladeArenaInfo): void {
    this.levelLabel.text = `Lv${Player.Level}`;
    this.comboPic.active = WinNum > 1;
    this.rangNum.text = placeText(Rank);
    this.comboLabel.text = CommonData.replaceStr(
      phrase([
        '<color=#4a2412>连胜</c> <color=#3f8f1d>{0}</color>',
        '<color=#4a2412>連勝</c> <color=#3f8f1d>{0}</color>',
        '<color=#4a2412>Streak</c> <color=#3f8f1d>{0}</color>',
      ]),
      WinNum,
    );
  }
}

/** "第 12 名", as rich text for parchment. */
export function placeText(rank: number): string {
  const text = phrase([
    '<color=#000000>第 </c><color=red>{0}</c><color=#000000> 名</color>',
    '<color=#000000>第 </c><color=red>{0}</c><color=#000000> 名</color>',
    '<color=#000000>No. </c><color=red>{0}</c>',
  ]);
  return CommonData.replaceStr(text, rank);
}
