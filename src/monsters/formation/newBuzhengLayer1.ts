import {
  Component,
  contains,
  type Label,
  type Node,
  type Prefab,
  type Sprite,
  scenes,
  type Touch,
} from '#engine';
import { CommonData } from '../../core/CommonData';
import { Latest } from '../../core/common/Latest';
import { KovData } from '../../core/KovData';
import { Scut } from '../../core/net/Scut';
import type { FormationData, PetRecord } from '../../core/records';
import { toast } from '../../core/toast';
import { phrase } from '../../texts/phrases';
import { boneItem } from '../../ui/cells/boneItem';
import { newMonsItem } from '../../ui/cells/newMonsItem';
import type { infScrollView } from '../../ui/lists/infScrollView';
import { brief } from './briefing';
import type { buzhengBoard } from './buzhengBoard';
import type { buzhengBoard2 } from './buzhengBoard2';
import { lineUp, monsterRow, powerOf } from './line-up';
import type { newBuzhenMonsterPreview } from './newBuzhenMonsterPreview';
import { ANY, type newBuzhenSxLayer } from './newBuzhenSxLayer';

/** A monster to choose from. The list marks those in the line-up. */
export type Candidate = PetRecord & { isSelect?: boolean };

/** A finger that has moved so far across the list scrolls it. */
const SCROLLS = 5;
/** The most places that a formation can have. */
const ALL_PLACES = 5;
/** In this part of the test tower nothing fights that cannot fly. */
const FLYING_ONLY = 3;
/** The steps of the tutorial in which a tap on a figure would only lead astray. */
const FIRST_STEPS = 2;

/** The own side of the formation: a tap in the list places a monster on the board, or takes it off. */
export class newBuzhengLayer1 extends Component {
  scrollView!: infScrollView<Candidate>;
  boardLeft!: buzhengBoard;
  /** The briefing about the enemy. */
  boardRight!: buzhengBoard2;
  /** What the figures on the board are made from. */
  prefabItem2!: Prefab;
  /** On the ground, from the front to the back. */
  places!: Node;
  monsterLayer!: Node;
  sxLayer!: newBuzhenSxLayer;
  buzhengPreview!: newBuzhenMonsterPreview;
  /** On the button that ends the choice: into battle, or saved. */
  saveSprite!: Sprite;
  saveFrame: string[] = [];
  saveLabel!: Label;

  /** The line-up, in the order in which the monsters were placed. */
  team: readonly Candidate[] = [];

  private data!: FormationData;
  private rarity = ANY;
  /** What the finger on the screen has picked: a monster of the list, or one on the board. */
  private listed: Candidate | null = null;
  private placed: Candidate | null = null;
  private readonly previews = new Latest();

  override onLoad(): void {
    this.node.on('touchStart', this.pick, this);
    this.node.on('touchMove', this.follow, this);
    this.node.on('touchEnd', this.use, this);
    this.node.on('touchCancel', this.drop, this);
    this.scrollView.setItemUpdateFunc((row, index) =>
      row.need(newMonsItem).updateItem(index, this.scrollView.currenArray, true),
    );
    this.sxLayer.setSelFunc((rarity) => {
      this.rarity = rarity;
      this.showCandidates();
    });
  }

  initData(data: FormationData, isSaved = false): void {
    this.data = data;
    this.previews.forget();
    this.buzhengPreview.node.active = false;
    this.boardRight.node.active = !isSaved;
    if (!isSaved) this.showEnemy(data);
    this.saveSprite.image = this.saveFrame[isSaved ? 1 : 0] ?? '';
    this.saveLabel.text = phrase(isSaved ? ['保存', '儲存', 'Save'] : ['开战', '開戰', 'Fight']);
    this.monsterLayer.destroyChildren();
    this.team = data.pets.filter((pet) => data.saveList.includes(pet.Id) && !isDead(pet) && isAdmitted(pet));
    for (const pet of this.team) this.addFigure(pet);
    this.showTeam();
  }

  /** Opens the choice of rarities. */
  onClicksxLayer(): void {
    this.sxLayer.onClickSx();
  }

  onClickPlace(): void {
    toast(this, phrase(['点击下方的怪兽上阵', '點擊下方的怪獸上陣', 'Tap a monster below to place it here']));
  }

  /** Leads to what is still to come. */
  onClickToggle(_control: Component, value: string): void {
    if (value === '1')
      toast(
        this,
        phrase(['功能开发中，敬请期待', '功能開發中，敬請期待', 'Still in the making. Stay tuned!']),
      );
  }

  /** Forgets what the finger has picked. */
  clearPicks(): void {
    this.listed = null;
    this.placed = null;
  }

  // Touches

  private pick(touch: Touch): void {
    this.clearPicks();
    // A finger that stops the gliding list means none of it.
    if (touch.taker) return;
    const isTouched = (node: Node): boolean => node.active && contains(node.worldBox, touch.x, touch.y);
    const row = isTouched(this.scrollView.node) && this.scrollView.allItems.find(isTouched);
    if (row) this.listed = row.need(newMonsItem<Candidate>).getData();
    else
      this.placed =
        this.monsterLayer.children
          .findLast(isTouched)
          ?.need(boneItem<Candidate>)
          .getData() ?? null;
  }

  private follow({ x, startX }: Touch): void {
    if (this.listed && Math.abs(x - startX) >= SCROLLS) this.clearPicks();
  }

  /** A monster can be dragged from the list onto the board. A finger taken away where it came down means none. */
  private drop(touch: Touch): void {
    if (Math.hypot(touch.x - touch.startX, touch.y - touch.startY) < SCROLLS) this.clearPicks();
    else this.use();
  }

  private use(): void {
    const { listed, placed } = this;
    this.clearPicks();
    if (listed) this.choose(listed);
    else if (placed) this.look(placed);
  }

  private choose(candidate: Candidate): void {
    const isPlaced = this.team.includes(candidate);
    const refusal = isPlaced ? this.whyNotRemove() : this.whyNotAdd(candidate);
    if (refusal) {
      toast(this, refusal);
      return;
    }
    if (isPlaced) this.remove(candidate);
    else {
      this.team = [...this.team, candidate];
      this.addFigure(candidate);
    }
    this.showTeam();
  }

  /** Tells more about a monster on the board. */
  private look(pet: Candidate): void {
    if (CommonData._guidBig > FIRST_STEPS) this.preview(pet);
    const refusal = this.whyNotRemove();
    if (refusal) toast(this, refusal);
  }

  private preview({ Id }: Candidate): void {
    const isLatest = this.previews.begin();
    const Type = scenes.running.name === 'NewLegionGround' ? 1 : 0;
    Scut.send({ ActionId: 2212, Id, Type }, (sheet) => {
      if (isLatest() && this.node.shown) this.buzhengPreview.initData(sheet);
    });
  }

  // Rules

  private whyNotAdd(candidate: Candidate): string | null {
    const places = CommonData.getMonsterBoxNum();
    if (this.team.length >= places) {
      this.boardLeft.shake();
      return places === ALL_PLACES
        ? phrase('AutoTrans.3dcba88')
        : CommonData.replaceStr(phrase('AutoTrans.3dd2ab8'), CommonData.getNextMonsterBoxNum().Level);
    }
    if (isDead(candidate)) return phrase('AutoTrans.3ce6dd0');
    const race = monsterRow(candidate)?.raceType;
    return this.team.some((pet) => monsterRow(pet)?.raceType === race) ? phrase('AutoTrans.3db9f98') : null;
  }

  private whyNotRemove(): string | null {
    return this.team.length === 1 ? phrase('AutoTrans.3dd2e78') : null;
  }

  // What shows

  private showEnemy({ Items = [], RivalCE = 0 }: FormationData): void {
    this.boardRight.initData(brief(phrase('AutoTrans.3db6b18'), RivalCE, Items, (row) => row.aType));
  }

  private showTeam(): void {
    const next = CommonData.getNextMonsterBoxNum();
    const places = CommonData.getMonsterBoxNum();
    for (const [rank, place] of this.places.children.entries()) {
      place.active = rank >= this.team.length && rank < places;
    }
    this.boardLeft.initData({
      Value: powerOf(this.team),
      Cur: this.team.length,
      Max: places,
      NextLevel: next.Level,
      NextPos: next.Id,
    });
    lineUp(this.monsterLayer);
    this.showCandidates();
  }

  private showCandidates(): void {
    for (const pet of this.data.pets as Candidate[]) pet.isSelect = this.team.includes(pet);
    this.scrollView.initItems(this.data.pets.filter((pet) => this.isListed(pet)).sort(byUse));
  }

  private isListed(pet: Candidate): boolean {
    return isAdmitted(pet) && (this.rarity === ANY || monsterRow(pet)?.pro === this.rarity);
  }

  private addFigure(pet: Candidate): void {
    const figure = this.prefabItem2.create();
    this.monsterLayer.add(figure);
    figure.need(boneItem).initData(pet);
  }

  private remove(pet: Candidate): void {
    this.team = this.team.filter((other) => other !== pet);
    this.monsterLayer.children.find((figure) => figure.need(boneItem).getData() === pet)?.destroy();
  }
}

function isAdmitted(pet: Candidate): boolean {
  return KovData._towerPage !== FLYING_ONLY || monsterRow(pet)?.flyheightype !== 0;
}

/** Where no health is kept from battle to battle, everybody lives. */
function isDead({ CurHp }: Candidate): boolean {
  return (CurHp ?? 1) <= 0;
}

/** The line-up first, then in the order of the kinds. */
function byUse(one: Candidate, other: Candidate): number {
  return (
    Number(other.isSelect) - Number(one.isSelect) ||
    (monsterRow(one)?.IndexId ?? 0) - (monsterRow(other)?.IndexId ?? 0) ||
    other.Level - one.Level ||
    other.MonsterId - one.MonsterId
  );
}
