import { Button, Component, type Label, type Node, type Sprite } from '#engine';
import { CommonData } from '../../../core/CommonData';
import type { SlotLevel } from '../../../core/tables/rows';
import { readList, tables } from '../../../core/tables/tables';
import { phrase } from '../../../texts/phrases';
import type { ShownTeam } from './gather-teams';

/** From this VIP level on there is one more team. */
const VIP = 4;

/** The research that brings the last one. */
const RESEARCH = 900100;

/** The tab of a team, or of one that is still to come. */
export class caiBtnSelect extends Component {
  teamLog!: Node;
  /** The ground of a tab without a team, and what brings one. */
  teamLogBg!: Node;
  teamlogText!: Label;
  /** What the team is doing. */
  teamState!: Sprite;
  bg!: Sprite;
  /** Of the team that shows, and of the others. */
  bgSpriteFrame: string[] = [];
  nameLabel!: Label;

  initData({ open, State, TeamName }: ShownTeam): void {
    this.showTeam(true);
    this.bg.image = this.bgSpriteFrame[open === 1 ? 0 : 1] ?? '';
    this.nameLabel.text = TeamName;
    this.nameLabel.color = open === 1 ? '#81ff3d' : '#4f96ad';
    this.teamState.image = State === 1 ? 'tileMap/ui_icon_caiji' : 'tileMap/ui_icon_zzz';
  }

  noOpen(slot: number): void {
    this.showTeam(false);
    this.teamlogText.text = conditionOf(slot);
  }

  private showTeam(isOpen: boolean): void {
    for (const part of [this.teamLog, this.teamState.node, this.nameLabel.node]) part.active = isOpen;
    for (const part of [this.teamLogBg, this.teamlogText.node]) part.active = !isOpen;
    this.node.need(Button).interactable = isOpen;
  }
}

/** What the player lacks for a team. The last two come with a research and a VIP level, in whichever order. */
function conditionOf(slot: number): string {
  const [, second] = readList<SlotLevel>(CommonData.getConstantData('Zhudiduiwushuliang'));
  const { Level = 0, VipLv = 0 } = CommonData.getPlayerInfo() ?? {};
  const needed = second?.Level ?? 0;
  if (slot === 1 || (slot === 2 && Level < needed))
    return phrase([`${needed}级开启`, `${needed}級開啟`, `Opens\nat level ${needed}`]);
  const isForVip = slot === 2 ? VipLv >= VIP : VipLv < VIP;
  if (isForVip)
    return phrase([
      `达到\n会员${VIP}等级\n开启`,
      `達到\n會員${VIP}等級\n開啟`,
      `Opens\nat VIP\nlevel ${VIP}`,
    ]);
  const research = CommonData.set_lg_func(tables.NeiChengTecData[RESEARCH]?.nameId ?? 0);
  return phrase([`研究\n${research}\n开启`, `研究\n${research}\n開啟`, `Research\n${research}\nto open`]);
}
