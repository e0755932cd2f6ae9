import { Component, copy, type Node, type PageView, scenes } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import type { EvolutionNode } from '../../core/CommonData/state';
import { OneAtATime } from '../../core/common/OneAtATime';
import { KovData } from '../../core/KovData';
import type { DnaNode, EvolData, PetRecord } from '../../core/records';
import { readList, tables } from '../../core/tables/tables';
import { inRows } from '../../ui/lists/in-rows';
import type { NewPetScene } from '../NewPetScene';
import type { newPreviewLayer } from '../preview/newPreviewLayer';
import { isComplete, LAST_LEVEL, PAGE } from './dna';
import type { EvolutionBtn } from './EvolutionBtn';
import type { jinhuaLvUp } from './jinhuaLvUp';
import type { monsterDNASkillItem } from './monsterDNASkillItem';
import { monsterDna } from './monsterDna';
import type { PathConditions } from './PathConditions';

export interface EvolutionTabData {
  curPet: PetRecord;
  /** All monsters of the player. */
  dataList: readonly PetRecord[];
  EvolData: EvolData;
}

/** The path of evolution of a monster: page after page of nodes to raise, once it is open. */
export class monsterEvolution extends Component {
  lock!: PathConditions;
  open!: Node;
  scrollView!: PageView;
  /** What the pages are copies of. */
  monsterDNAItem!: Node;
  /** Takes the place of a last page that is complete. */
  okBtn!: EvolutionBtn;
  /** Leads to the preview of the next form. */
  open_showBtn!: Node;
  /** Shows that there is no further page. */
  MaxLabel!: Node;
  /** Here the big nodes eat. */
  feeding!: jinhuaLvUp;
  preview!: newPreviewLayer;

  private data!: EvolutionTabData;
  /** The page shown last. */
  private page = 0;
  private readonly evolution = new OneAtATime();

  initData(data: EvolutionTabData): void {
    const { curPet, EvolData } = data;
    this.data = data;
    const isOpen = this.lock.initData(curPet, EvolData.OpenLimit, this.nextForm);
    this.lock.node.active = !isOpen;
    this.open.active = isOpen;
    if (isOpen) this.show_opne();
  }

  /** Bound to the pages coming to rest. */
  scrollViewEnded(): void {
    const { page, pages } = this.scrollView;
    const last = pages.length - 1;
    if (this.page < last || page < last) pages[page]?.need(monsterDna).runA();
    this.page = page;
    this.showEnd();
  }

  onShowClick(): void {
    if (this.nextForm) this.preview.showJinHuaLayer(this.nextForm, this.data.curPet, this.node);
  }

  onJinHuaClick(): void {
    const { curPet } = this.data;
    this.evolution.run(async () => {
      AudioMng.running.playEvolutionJinHua();
      if (!this.nextForm && !(await this.okBtn.showToPo())) return;
      const { ErrorCode } = await scenes.running.at('Game').need<NewPetScene>('NewPetScene').evolve(curPet);
      // It has broken through already, and is to be seen again.
      if (ErrorCode !== 0) this.okBtn.showState();
    });
  }

  private get nextForm(): number | undefined {
    return readList<number>(tables.MonsterData[this.data.curPet.MonsterId]?.EvolIds)[0];
  }

  private nodesOf(page: number): DnaNode[] {
    return this.data.EvolData.Items.slice(page * PAGE, (page + 1) * PAGE);
  }

  private show_opne(): void {
    const { scrollView, feeding } = this;
    const { EvolveLv, Items } = this.data.EvolData;
    const risen = this.takeRisen();
    scrollView.content?.destroyChildren();
    const pages = inRows(Items, PAGE).slice(0, EvolveLv + 1);
    for (const nodes of pages) this.addPage(nodes, risen);
    scrollView.turnTo(EvolveLv, 0);
    this.page = EvolveLv;
    this.open_showBtn.active = this.nextForm !== undefined;
    this.okBtn.initData(this.nextForm !== undefined);
    this.showEnd();
    const big = this.nodesOf(EvolveLv)[PAGE - 1];
    if (feeding.node.active && big) feeding.initData(this.data.curPet, big, this.data.dataList);
  }

  private addPage(nodes: readonly DnaNode[], risen: number | null): void {
    if (nodes.length < PAGE) return;
    const page = copy(this.monsterDNAItem);
    page.active = true;
    this.scrollView.content?.add(page);
    page.need(monsterDna).initData(nodes, risen, (item) => this.onNode(item));
  }

  /** On the last page shows what comes next, where that is not a node. */
  private showEnd(): void {
    const { EvolveLv, EvolveMaxLv } = this.data.EvolData;
    const isLast = this.page === EvolveLv;
    const isFull = isLast && isComplete(this.nodesOf(EvolveLv));
    this.okBtn.node.active = isFull && EvolveLv < EvolveMaxLv;
    this.MaxLabel.active = isLast && EvolveLv >= EvolveMaxLv;
    this.scrollView.node.active = !isFull;
  }

  private onNode({ data, Type, node, lefyOrRigth }: monsterDNASkillItem): void {
    const { curPet: info, dataList } = this.data;
    AudioMng.running.playopen();
    if (Type === PAGE) {
      CommonData.setCurEvolutionSKillData(null);
      this.feeding.initData(info, data, dataList);
    } else this.tell({ skillData: data, Type, info, lefyOrRigth, place: node.toWorld() });
  }

  /** Opens the tip about a small node, and remembers it: once it has risen the tip comes back. */
  private tell(node: EvolutionNode): void {
    CommonData.setCurEvolutionSKillData(node);
    KovData.panelLoadFunc(this, 'prefabs/TipLayer', null, node);
  }

  /** The id of the node that the player has just raised. Its tip shows again until it has come to its end. */
  private takeRisen(): number | null {
    const last = CommonData.getCurEvolutionSKillData();
    if (last?.info.Id !== this.data.curPet.Id) return null;
    const node = this.data.EvolData.Items.find(({ Id }) => Id === last.skillData.Id);
    if (!node) return null;
    if (node.EvolveLv < LAST_LEVEL) this.tell({ ...last, skillData: node });
    else CommonData.setCurEvolutionSKillData(null);
    return node.EvolveLv > last.skillData.EvolveLv ? node.Id : null;
  }
}
