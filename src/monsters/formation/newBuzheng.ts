import type { Node, PageView, Sprite } from '#engine';
import { battleLand } from '../../core/battle-land';
import type { BattleKind } from '../../core/battles';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import type { FormationData } from '../../core/records';
import { toast } from '../../core/toast';
import { phrase } from '../../texts/phrases';
import type { Words } from '../../texts/section';
import { LayerCommon } from '../../ui/boxes/LayerCommon';
import { monsterRow, powerOf } from './line-up';
import type { newBuzhengLayer1 } from './newBuzhengLayer1';
import type { newBuzhengLayer2 } from './newBuzhengLayer2';

declare module '../../core/panels' {
  interface Panels {
    newBuzheng: newBuzheng;
  }
}

const OWN_SIDE = 0;
const ENEMY = 1;
/** The first battle of all, in which questions would only frighten. */
const TRIAL = 9999;
/** Where a line-up stands that is only saved. */
const MEADOW = 'Copy/zhanchang1';

/**
 * Lets the player choose the monsters that fight, or a line-up to be saved. Whoever opens it hears the choice and sends
 * it to the server himself:
 *
 *     KovData.panelLoadFunc(this, 'prefabs/newBuzheng', 'initData', reply);
 *     KovData.panelLoadFunc(this, 'prefabs/newBuzheng', 'setCallBack', (ids) => this.fight(ids));
 */
export class newBuzheng extends LayerCommon {
  static needs = () => [battleLand()];

  land!: Sprite;
  layer1!: newBuzhengLayer1;
  layer2!: newBuzhengLayer2;
  layerPgView!: PageView;
  /** Lead to the own side and to the enemy. */
  goto0Node!: Node;
  goto1Node!: Node;

  /** The page that shows: 0 the own side, 1 the enemy. */
  curPage = OWN_SIDE;

  private _data!: FormationData;
  private isSaved = false;
  private kind: BattleKind | undefined;
  /** The team that was to fight last. Its battle would have ended the scene: whoever is still here was refused. */
  private refused: { kind: BattleKind | undefined; team: readonly number[] } | null = null;
  private _callback: ((ids: number[]) => void) | null = null;
  private _zhangliCallBack: ((power: number) => void) | null = null;
  private _clickBack: (() => void) | null = null;

  /**
   * With `isSaved` the line-up is only saved: there is no enemy. A kind of battle with a land of its own has to be told,
   * as nobody knows yet what follows the choice.
   */
  initData(data: FormationData, isSaved = false, kind?: BattleKind): void {
    this.node.active = true;
    this._data = data;
    this.isSaved = isSaved;
    this.kind = kind;
    this.land.image = isSaved ? MEADOW : battleLand(kind);
    this.layer1.initData({ ...data, saveList: this.teamOf(data) }, isSaved);
    this.turnTo(OWN_SIDE, 0);
  }

  /** Hears the ids of the chosen monsters, once. */
  setCallBack(callback: (ids: number[]) => void): void {
    this._callback = callback;
  }

  /** Hears the power of the line-up whenever the player has confirmed one. */
  setZhangliCallBack(callback: (power: number) => void): void {
    this._zhangliCallBack = callback;
  }

  /** What the back button does from now on, in place of closing the dialog. */
  setClickBackCallBack(callback: () => void): void {
    this._clickBack = callback;
  }

  onClickBack(): void {
    if (this._clickBack) this._clickBack();
    else this._onClickBack();
  }

  _onClickBack(): void {
    this.node.active = false;
  }

  setVisiable(isVisible: boolean): void {
    this.node.opacity = isVisible ? 255 : 0;
  }

  onClickOtherInfo(): void {
    if (this.curPage === OWN_SIDE) this.layer2.initData(this._data, this.layer1.team);
    this.turnTo(this.curPage === OWN_SIDE ? ENEMY : OWN_SIDE, 1);
  }

  async onClickBattle(): Promise<void> {
    if (this.hasRoom() && !(await this.asks(QUESTIONS.room))) return;
    if (!this.reachesEnemy() && !(await this.asks(QUESTIONS.reach))) return;
    const { team } = this.layer1;
    if (this._callback && team.length === 0) {
      toast(this, phrase('AutoTrans.3dd4c80'));
      return;
    }
    const callback = this._callback;
    this._callback = null;
    const ids = team.map(({ Id }) => Id);
    // A line-up that was saved since is newer.
    this.refused = this.isSaved ? null : { kind: this.kind, team: ids };
    callback?.(ids);
    this._zhangliCallBack?.(powerOf(team));
    this._onClickBack();
  }

  /** The team to begin with. */
  private teamOf({ pets, saveList }: FormationData): number[] {
    const { refused, isSaved, kind } = this;
    if (!refused || isSaved || kind !== refused.kind) return saveList;
    const team = pets.map(({ Id }) => Id).filter((id) => refused.team.includes(id));
    return team.length > 0 ? team : saveList;
  }

  private turnTo(page: number, seconds: number): void {
    this.curPage = page;
    this.layerPgView.turnTo(page, seconds);
    this.goto0Node.active = page === ENEMY;
    this.goto1Node.active = page === OWN_SIDE && !this.isSaved;
  }

  private hasRoom(): boolean {
    return CommonData.getMonsterBoxNum() > this.layer1.team.length;
  }

  /** Whether somebody can hit what flies highest on the other side. */
  private reachesEnemy(): boolean {
    if (CommonData._curcopyId === TRIAL) return true;
    const highest = (heights: number[]): number => Math.max(-1, ...heights);
    const reach = highest(this.layer1.team.map(({ AttackHeighType }) => AttackHeighType));
    return reach >= highest((this._data.Items ?? []).map((enemy) => monsterRow(enemy)?.flyheightype ?? 0));
  }

  private asks(question: Words): Promise<boolean> {
    KovData.panelLoadFunc(this, 'prefabs/checkBox', 'setText', phrase(question));
    // Whoever closes the dialog before the question has come has not agreed.
    return KovData.panelLoadFunc(this, 'prefabs/checkBox', 'open').catch(() => false);
  }
}

const QUESTIONS = {
  room: [
    '当前仍有可上阵空位是否继续战斗？',
    '當前仍有可上陣空位是否繼續戰鬥？',
    'There is still room in the line-up. Go on all the same?',
  ],
  reach: [
    '敌方队伍中存在无法攻击到的空中怪兽，确定要开始战斗吗？',
    '敵方隊伍中存在無法攻擊到的空中怪獸，確定要開始戰鬥嗎？',
    'The enemy has flying monsters that none of yours can hit. Start the battle all the same?',
  ],
} as const satisfies Record<string, Words>;
