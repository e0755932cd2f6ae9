import { Button, Component, type Label, type Node, type ProgressBar, type RichText } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { CommonData } from '../../../core/CommonData';
import { phrase } from '../../../texts/phrases';
import { newMonsItem } from '../../../ui/cells/newMonsItem';
import type { GatherMonster } from '../records';
import type { caiTeamRight } from './caiTeamRight';
import { type ShownTeam, secondsAtWork } from './gather-teams';
import type { TeamRequests } from './TeamRequests';

/** The order of a list, or of an automatic choice. */
const BY_POWER = 0;
const BY_LOAD = 1;

/** The monsters of a team, what they carry, and what they have gathered. */
export class caiTeamLeft extends Component {
  labelCE!: Label;
  /** Five places, each with a monster or a sign that it is free. */
  heroItemsLayer!: Node;
  hpProgressBar!: ProgressBar;
  hpLable!: Label;
  richtext1!: RichText;
  richtext2!: RichText;
  richtext3!: RichText;
  /** Shows for a team without monsters, and for all others. */
  NoWork!: Node;
  Work!: Node;
  /** What changes the line-up. */
  btnSelecrLayer!: Node;
  _rightNode!: caiTeamRight;
  requests!: TeamRequests;

  data: ShownTeam | null = null;

  initData(team: ShownTeam): void {
    this.data = team;
    const { CE, CurHp, Hp, MonsterItems, TeamFuZhong, TeamFuZhongAdd } = team;
    const isIdle = team.State === 0;
    this.labelCE.text = CE;
    for (const [place, slot] of this.heroItemsLayer.children.entries()) {
      fillSlot(slot, MonsterItems[place]);
      slot.need(Button).interactable = isIdle;
    }
    this.NoWork.active = isIdle && MonsterItems.length === 0;
    this.Work.active = !this.NoWork.active;
    this.btnSelecrLayer.active = isIdle;
    const share = Hp > 0 ? CurHp / Hp : 0;
    this.hpLable.text = `${CurHp}/${Hp}`;
    this.hpProgressBar.progress = share;
    this.hpProgressBar.node.at('bar').color = healthColor(share);
    this.richtext1.text = CommonData.replaceStr(
      '{0}  {1} <color=#ec6513>( {2} )</c>',
      phrase(['队伍负重:', '隊伍負重:', 'Load:']),
      TeamFuZhong,
      `${TeamFuZhongAdd}%`,
    );
    this.richtext2.text = CommonData.replaceStr(
      '{0}  {1}',
      phrase(['怪兽数量:', '怪獸數量:', 'Monsters:']),
      `${MonsterItems.length}/5`,
    );
    this.showGathered();
  }

  /** To be called every second. */
  updataTime(): void {
    if (this.data?.State === 1) this.showGathered();
  }

  /** Lets the server choose the whole team. */
  onClickOneCEHero(): void {
    this.fillTeam();
  }

  onClickCEHero(): void {
    this.fillTeam(BY_POWER);
  }

  onClickFZHero(): void {
    this.fillTeam(BY_LOAD);
  }

  /** A tap on a monster takes it out of the team; a free place opens the list. */
  onClickOneFZHero({ node }: Button): void {
    if (!this.data) return;
    const place = this.heroItemsLayer.children.indexOf(node);
    const { MonsterItems } = this.data;
    if (MonsterItems[place]) this.lineUp(MonsterItems.filter((_monster, at) => at !== place));
    else this._rightNode.listMonsters(BY_LOAD);
  }

  onClearData(): void {
    this.lineUp([]);
  }

  private fillTeam(Type?: number): void {
    if (!this.data) return;
    AudioMng.running.playButton();
    const { TeamId } = this.data;
    this.requests.send({ ActionId: 2182, ...(Type !== undefined && { Type }), TeamId });
  }

  private lineUp(monsters: readonly GatherMonster[]): void {
    if (!this.data) return;
    AudioMng.running.playButton();
    const Mids = JSON.stringify(monsters.map(({ Id }) => Id));
    this.requests.send({ ActionId: 2183, Id: this.data.TeamId, Mids });
  }

  private showGathered(): void {
    if (!this.data) return;
    const { CurProduct, ProductLimit, MinesItems } = this.data;
    const speed = MinesItems ? MinesItems.Speed + MinesItems.SpeedAdd : 0;
    const gathered = CurProduct + (secondsAtWork(this.data) / 3600) * speed;
    this.richtext3.text = CommonData.replaceStr(
      '{0}<color=#ec6513>  {1}</c>{2}',
      phrase(['采集数量:', '採集數量:', 'Gathered:']),
      Math.max(0, Math.floor(gathered)),
      `/${ProductLimit}`,
    );
  }
}

function fillSlot(slot: Node, monster: GatherMonster | undefined): void {
  const item = slot.at('monster/newMonsItem').need(newMonsItem);
  item.node.active = Boolean(monster);
  slot.at('TK_H').active = !monster;
  if (!monster) return;
  // A copy: in a list the same monster is marked as chosen.
  item.init_caiLayer({ ...monster, isRecoverSel: false, isShow: true }, true);
  item.showHpP(true, { isbfb: true });
}

function healthColor(share: number): string {
  if (share < 0.4) return '#d70f0f';
  return share < 0.8 ? '#ffcc00' : '#50c60e';
}
