import { Component, copy, type Node, type Sprite } from '#engine';
import { Branch, type TechBranchReply } from './records';
import { techSkill } from './techSkill';
import { guideOf, isLevelOf, readTechs, type Tech, techRows } from './techs';
import type { upgradeSkill } from './upgradeSkill';

/** Links that light up when all techs before them have been researched. That opens the techs behind them. */
export interface TechLinkGroup {
  /** Places of the links among those of the tree. */
  Items: readonly number[];
  /** Row ids of the techs before them. */
  Ids: readonly number[];
}

/** The tree of a branch of research. This is that of the development, from which the others derive. */
export class techInfoLayer extends Component {
  /** Each has its light in "New Sprite". */
  linkSprite: Sprite[] = [];
  /** The places of the techs, tier by tier, and what the techs are copies of. */
  skillFrame: Node[] = [];
  techSkill!: Node;

  readonly NodeType: number = Branch.development;
  private techs: Tech[] = [];
  /** By their numbers within the branch. */
  private readonly nodes = new Map<number, techSkill>();

  getLinkData(): readonly TechLinkGroup[] {
    return [
      { Items: [0, 1, 2, 3, 4, 5], Ids: [700101, 700201] },
      { Items: [12, 13], Ids: [700301] },
      { Items: [6, 7], Ids: [700401] },
      { Items: [14, 15], Ids: [700501] },
      { Items: [8, 9, 10, 11, 16, 17, 18, 19], Ids: [700601, 700701] },
    ];
  }

  override onLoad(): void {
    const rows = techRows().filter(({ level, bigtype }) => level === 0 && bigtype === this.NodeType);
    rows.sort((one, other) => one.layer - other.layer || one.index - other.index);
    for (const [place, row] of rows.entries()) {
      const node = copy(this.techSkill);
      node.active = true;
      this.skillFrame[place]?.add(node);
      const skill = node.need(techSkill);
      skill.initData(row);
      this.nodes.set(row.index, skill);
    }
    this.every(1, this.scheduleCallback);
  }

  /** Shows how far the player is, also on the panel if it is open. */
  initData(reply: TechBranchReply, panel: upgradeSkill): void {
    this.techs = readTechs(reply);
    const open = new Set(this.updataLink());
    for (const tech of this.techs) {
      const skill = this.nodes.get(tech.TypeId);
      skill?.updateSkill(
        tech,
        guideOf(tech.TitleCfg).every((id) => open.has(id)),
      );
      if (skill) skill.callBack = () => panel.open(tech);
    }
    const shown = panel.node.active && panel.getData();
    const fresh =
      shown && this.techs.find(({ Type, TypeId }) => Type === shown.Type && TypeId === shown.TypeId);
    if (fresh) panel.initData(fresh);
  }

  /** The research under way ends at another time. */
  upDataCurUpSkill(end: number): void {
    const running = this.techs.find(({ LeftTimeStamp }) => LeftTimeStamp > 0);
    if (running) running.LeftTimeStamp = end;
  }

  /** Lights the links behind what has been researched, and gives the ids that lead on from there. */
  private updataLink(): number[] {
    const isKnown = (id: number) => this.techs.some((tech) => tech.Level > 0 && isLevelOf(id, tech));
    const lit = this.getLinkData().filter(({ Ids }) => Ids.every(isKnown));
    for (const place of lit.flatMap(({ Items }) => Items)) {
      const light = this.linkSprite[place]?.node.at('New Sprite');
      if (light) light.active = true;
    }
    return lit.flatMap(({ Ids }) => Ids);
  }

  private scheduleCallback(): void {
    for (const skill of this.nodes.values()) skill.doSomething();
  }
}
