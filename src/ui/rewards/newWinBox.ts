import { Label, Node, type Prefab, ProgressBar, type ScrollView, Spine } from '#engine';
import { KovData } from '../../core/KovData';
import type { BattleResultReply, PlayerRecord } from '../../core/records';
import { allRows } from '../../core/tables/tables';
import { CharacterFactoryItem } from '../cells/CharacterFactoryItem';
import type { AniLabel } from '../effects/AniLabel';
import { AniProgress } from '../effects/AniProgress';
import { fitView } from '../lists/fit-view';
import { fillRows } from '../lists/goods-rows';
import { scrollToCell } from '../lists/scroll-to-cell';
import { createGain } from '../monsters/monster-gain';
import { newCopyTipsBox } from './newCopyTipsBox';

declare module '../../core/panels' {
  interface Panels {
    newWinBox: newWinBox;
  }
}

type Learner = Pick<PlayerRecord, 'Level' | 'Exp' | 'NextExp'>;

/** What the box reads of a battle's result. */
type Victory = Omit<BattleResultReply, 'Player' | 'player'> & { Player?: Learner; player?: Learner };

/** Two rows; more scroll. */
const LONGEST_LOOT = 170;

/** The room of a piece of loot. */
const LOOT_SIZE = 76;

const SPARK = 'Spine/levelupspark/levelupspark';

/** Tells of a victory: its stars, what the player and the monsters have learned, and the loot. */
export class newWinBox extends newCopyTipsBox<Victory> {
  /** What the rows of the loot are copies of. */
  contentHor2!: Node;
  monContent!: Node;
  itemSv!: ScrollView;
  /** The prefab that makes the cells. */
  itemFac!: Prefab;
  /** What the bars below each monster are copies of. */
  addItem!: Node;
  expNode!: Node;
  levelLabel!: Label;
  expLabel!: AniLabel;
  expProgressBar!: Node;
  /** All of that stands on it. */
  sheet!: Node;
  /** Its first three children are the places of the stars. */
  starBoxNode!: Node;

  private victory: Victory = {};

  override getAnimation(): string {
    return 'win';
  }

  override initData(victory: Victory): void {
    const { Exp, StarCount, pets = [], getGoods = [] } = victory;
    this.victory = victory;
    // Nothing opens that is to stay empty.
    this.monContent.active = pets.length > 0;
    this.itemSv.node.active = getGoods.length > 0;
    this.sheet.active = Exp !== undefined || Boolean(StarCount) || pets.length + getGoods.length > 0;
    this.monContent.destroyChildren();
    this.itemSv.content?.destroyChildren();
    this.itemSv.scrollToTop();
    this.starBoxNode.active = false;
    this.expNode.active = false;
    this.after(0.25, this.fill);
  }

  onClickTest(): void {
    this.open({
      Player: { Level: 10, Exp: 2015, NextExp: 4501 },
      Exp: 50,
      StarCount: 2,
      pets: [10001, 10004, 10007].map((MonsterId, at) => {
        return { MonsterId, Star: at + 1, UpExp: 100 * at, Exp: 400, CurHp: 100 - 30 * at, Hp: 100 };
      }),
      getGoods: [10001, 10004, 10014, 10015, 20101, 20102].map((Id) => ({ Id, Count: 5 })),
    });
  }

  private fill(): void {
    const { Player, player, Exp, IsLvUp, StarCount, pets = [], getGoods = [] } = this.victory;
    const learner = Player ?? player;
    if (learner && Exp !== undefined) this.showExperience(learner, Exp, Boolean(IsLvUp));
    if (StarCount) this.showStars(StarCount);
    const factory = this.itemFac.template.need(CharacterFactoryItem);
    for (const [at, pet] of pets.entries()) {
      const gain = createGain(pet, this.addItem, factory);
      this._NodeScaleAppearAni(gain, 0.1 * at);
      this.monContent.add(gain);
    }
    const loot = getGoods.map((goods) => factory.createItem(goods, false));
    fillRows(this.itemSv, this.contentHor2, loot, LOOT_SIZE);
    fitView(this.itemSv, LONGEST_LOOT);
    for (const [at, cell] of loot.entries()) {
      this._NodeScaleAppearAni(cell, 0.1 * at, 0.8).then(() => scrollToCell(this.itemSv, cell));
    }
  }

  private showExperience({ Level, Exp, NextExp }: Learner, gained: number, isLevelUp: boolean): void {
    const isGrownUp = NextExp === 0 || Level === allRows('PlayerLevData').at(-1)?.monlv;
    const levels = isLevelUp && !isGrownUp ? 1 : 0;
    const end = isGrownUp ? 1 : Exp / NextExp;
    const start = isGrownUp ? 1 : startOf((Exp - gained) / NextExp, end, isLevelUp);
    const bar = this.expProgressBar;
    this.expNode.active = true;
    this.levelLabel.text = Level - levels;
    this.expLabel.node.need(Label).text = '';
    bar.need(ProgressBar).progress = start;
    bar.find('lvUpSpine')?.destroy();
    const spark = new Node('lvUpSpine');
    bar.add(spark);
    const glitter = KovData._set_loader_spineBone(spark.attach(Spine), SPARK, 'animation', true);
    const begin = (): void => {
      this.raiseBar(spark, Level - levels);
      bar.need(AniProgress).play(start, end, levels);
      this.expLabel.play(0, gained);
    };
    // Without the spark nothing moves. Why it did not come is in the log.
    glitter.then(begin, () => {});
  }

  /** Has the spark run along the bar, and the level rise each time that it is full. */
  private raiseBar(spark: Node, level: number): void {
    const { width, anchorX } = this.expProgressBar;
    const bar = this.expProgressBar.need(AniProgress);
    let shown = level;
    bar.onProcess = (value) => {
      spark.x = (value - anchorX) * width;
    };
    bar.onChargeEnd = () => {
      shown += 1;
      this.levelLabel.text = shown;
      const shine = addSpine(bar.node, 'levelupshine');
      shine.node.x = (0.5 - anchorX) * width;
      shine.end = [() => shine.node.destroy()];
    };
    bar.onAniEnd = () => spark.destroy();
  }

  private showStars(count: number): void {
    this.starBoxNode.active = true;
    for (const [at, place] of this.starBoxNode.children.slice(0, 3).entries()) {
      place.destroyChildren();
      addSpine(place, at < count ? 'starwin' : 'starfail');
    }
  }
}

/** Where the player's bar begins, as a share of the level. */
function startOf(before: number, after: number, isLevelUp: boolean): number {
  const start = before > 0 ? before : before + 1;
  return start > after && !isLevelUp ? 0 : start;
}

/** Plays an effect at a node. */
function addSpine(parent: Node, name: string): Spine {
  const node = new Node();
  parent.add(node);
  const effect = node.attach(Spine);
  KovData._set_loader_spineBone(effect, `Spine/${name}/${name}`, 'animation', false);
  return effect;
}
