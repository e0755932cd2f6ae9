import { Component, type Node, type Spine } from '#engine';
import { Mode } from './chapters';
import { stageItem } from './stageItem';

/** The base of both maps: a land for each chapter, on a normal and on an elite side, with its stages. */
export abstract class ChapterMap extends Component {
  /** The two sides. */
  stageMapList: Node[] = [];
  /** What the badges of boss stages are copies of. */
  stageBossItem!: Node;
  /** The player's figure, which stands at the stage in progress. */
  playerSke!: Spine;
  /** Tells about a stage. */
  DetailBox!: Node;
  /** The furthest open stage of the normal and of the elite side. */
  maxNorStageId = 0;
  maxEtStageId = 0;
  mode: number = Mode.normal;

  /** How far the player gets on each side. */
  protected lastChapters = [1, 0];
  protected stageItemList = new Map<number, stageItem>();

  protected abstract dress(stage: stageItem, id: number): void;

  protected landOf(chapter: number, mode: number): Node | null {
    return this.stageMapList[mode]?.find(String(chapter)) ?? null;
  }

  /** Its stages have no looks before the server has told of them. */
  protected openLand(land: Node, hasStages: boolean): void {
    this.hideLands();
    for (const node of stagesOf(land)) node.active = hasStages;
    land.parent!.active = true;
    land.active = true;
  }

  protected showLand(land: Node): void {
    this.openLand(land, true);
    this.playerSke.node.active = false;
    this.stageItemList.clear();
    for (const node of stagesOf(land)) {
      const stage = node.get(stageItem) ?? node.attach(stageItem);
      const id = Number(node.name);
      this.dress(stage, id);
      this.stageItemList.set(id, stage);
    }
  }

  protected hideLands(): void {
    for (const side of this.stageMapList) {
      side.active = false;
      for (const land of side.children) land.active = false;
    }
  }
}

/** What is called "0" is the picture of the land. */
function stagesOf(land: Node): Node[] {
  return land.children.filter(({ name }) => name !== '0');
}
