import { Clips, Component, type Label, type Node, type Sprite } from '#engine';
import { isBossGone } from '../../arena/boss/records';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import { Scut } from '../../core/net/Scut';
import type { BossDamageItem, BossReportInfo } from '../../core/records';
import { toast } from '../../core/toast';
import { phrase } from '../../texts/phrases';
import type { infScrollView } from '../../ui/lists/infScrollView';
import type { newBattleLogic } from '../newBattleLogic';
import { hurtReportItem } from './hurtReportItem';

const SECONDS_BETWEEN_REPORTS = 6;

/** Tells during the fight against the world boss what all players have done to it, and when it is over. */
export class BattleReport extends Component {
  battle!: newBattleLogic;
  /** The player's own damage. */
  myHurt!: Label;
  /** What the button shows and hides. */
  battleReport!: Node;
  scrollView!: infScrollView<BossDamageItem>;
  btnframe!: Sprite;
  /** Of the button while the list is open, and while it is not. */
  bgSpriteFrame: string[] = [];
  btnLabel!: Label;

  /** The player's damage as the server knew it before the end of this fight. */
  private earlier = 0;
  private entries: readonly BossDamageItem[] = [];
  private lastHitter = 0;

  override onLoad(): void {
    this.scrollView.setItemUpdateFunc((row, _index, entry) =>
      row.need(hurtReportItem).updataItem(entry, this.lastHitter),
    );
    this.node.need(Clips).play('reportTX');
    this.ask();
    this.every(SECONDS_BETWEEN_REPORTS, this.ask);
  }

  override update(): void {
    this.myHurt.text = this.earlier + this.battle.bossLoss;
  }

  private async ask(): Promise<void> {
    const { ErrorCode, ErrorInfo, Data } = await Scut.ask({ ActionId: 2133 }, { isAwaited: false });
    if (!this.exists) return;
    if (ErrorCode === 0) this.take(Data as BossReportInfo);
    else if (ErrorInfo) toast(this, ErrorInfo);
  }

  private take({ Item, EndUserId, State }: BossReportInfo): void {
    this.entries = Item;
    this.lastHitter = EndUserId;
    const own = Item.find(({ Type }) => Type === 1);
    if (own && !this.battle.isOver) this.earlier = own.Damage;
    if (this.battleReport.active) this.showList();
    if (!isBossGone(State)) return;
    this.stopTimer(this.ask);
    CommonData._ifBossDeath = State;
    this.battle.onSurrenderBoss();
  }

  private showList(): void {
    this.scrollView.initItems(this.entries);
  }

  open_BattleReport_Btn(): void {
    AudioMng.running.playButton();
    const opens = !this.battleReport.active;
    this.battleReport.active = opens;
    this.btnframe.image = this.bgSpriteFrame[opens ? 0 : 1] ?? '';
    this.btnLabel.text = phrase(opens ? 'WorldBoss.czb' : 'WorldBoss.ozb');
    if (opens) this.showList();
    else this.node.need(Clips).play('reportTX');
  }
}
