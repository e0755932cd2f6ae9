/*
 * Fills the edges of the war map with buttons copied from templates, and passes on what they ask
 * for. The fixed buttons are made on load; the teams and the red dot follow when showLeftBtns and
 * show_Btn_HongDian get their data. Some clicks send a request, others call functions that the
 * scene puts in from outside.
 */
import { Arrange, animate, type Button, by, Component, copy, type Node } from '#engine';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { Scut } from '../../../core/net/Scut';
import type { RequestRecord } from '../../../core/records';
import { toast } from '../../../core/toast';
import { phrase } from '../../../texts/phrases';
import type { TeamState } from '../records';
import type { MapThings } from '../things/MapThings';
import { btButtonNode } from './btButtonNode';
import { dwStateNode } from './dwStateNode';

const MAIL = 1003;
const BACK_TO_CITY = 1005;

/** Seconds in which the row folds. */
const FOLD = 0.5;

/** The buttons over the war map, and what the teams do that gather. The scene opens what they ask for. */
export class btUIScene extends Component {
  /** Copied for each button and for each team. */
  bottomBtnNode!: Node;
  bottomBtnNode2!: Node;
  dwStateNode!: Node;

  bottomLayout1!: Node;
  /** The buttons that can be folded away. */
  bottomLayout2!: Node;
  bottomSwitch!: Node;
  bottomBtn!: Button;
  rightLayout!: Node;
  leftLayout!: Node;
  things!: MapThings;

  /**
   * Does nothing until the scene replaces it. The mail button looks it up at each click, so it may
   * be set after onLoad.
   */
  openMessages = (): void => {};
  /** The mine to which teams could go. */
  chosenMine = (): { x?: number; y?: number } => ({});
  openTeam = (_team: number): void => {};

  /** 1 while the row is folded. */
  private _bottomClickState = 0;
  private showHongDianBtn: btButtonNode[] = [];
  private readonly requests = new OneAtATime();

  override onLoad(): void {
    this.initBottomBtns();
    this.initRightBtns();
  }

  private initBottomBtns(): void {
    const { bottomLayout1, bottomLayout2, bottomSwitch } = this;
    const back = this.addBottom(bottomLayout1, BACK_TO_CITY, () => this.goToCity());
    // Has to come before the rows are arranged below, as their widths depend on it.
    back.setNodeSize(110, 110);
    this.addBottom(bottomLayout2, 1001, () => toast(this, phrase('AutoTrans.3002026')));
    // The mine is asked for at the click and not on load; an empty answer adds nothing to the
    // request.
    this.addBottom(bottomLayout2, 1002, () => this.ask({ ActionId: 2181, ...this.chosenMine() }));
    this.showHongDianBtn = [this.addBottom(bottomLayout2, MAIL, () => this.openMessages())];
    this.addBottom(bottomLayout2, 1004, () => this.ask({ ActionId: 2022, Type: 1 }));
    // Arranged at once, because the next lines need the final widths. With 110 for the city button
    // and four others of 78, layout2 ends at -110 and the switch at -110 - 312 = -422.
    for (const layout of [bottomLayout1, bottomLayout2]) layout.need(Arrange).arrange();
    bottomLayout2.x = bottomLayout1.x - bottomLayout1.width;
    bottomSwitch.x = bottomLayout2.x - bottomLayout2.width;
  }

  private addBottom(layout: Node, id: number, callBack: () => void): btButtonNode {
    const button = this.add(this.bottomBtnNode, layout).need(btButtonNode);
    button.node.y = -12;
    button.initData(id);
    button.setCallBack(callBack);
    return button;
  }

  /**
   * The template carries btButtonNode2, which is found here by its base class, so 2001 is looked
   * up in the table of the subclass.
   */
  private initRightBtns(): void {
    const button = this.add(this.bottomBtnNode2, this.rightLayout).need(btButtonNode);
    button.initData(2001);
    button.setCallBack(() => this.ask({ ActionId: 2210 }));
  }

  private add(template: Node, layout: Node): Node {
    const node = copy(template);
    node.x = 0;
    node.active = true;
    layout.add(node);
    return node;
  }

  private goToCity(): void {
    // During a fight the click is dropped without a message.
    if (!this.things.isFighting) this.things.map.requests.goHome();
  }

  private ask(request: RequestRecord<2022 | 2181 | 2210>): void {
    this.requests.run(() => Scut.sendFrom(this, request));
  }

  /**
   * Builds the list anew each time, so a team that is missing from TeamItems disappears.
   */
  showLeftBtns({ TeamItems }: { TeamItems: TeamState[] }): void {
    this.leftLayout.destroyChildren();
    for (const team of TeamItems) {
      const state = this.add(this.dwStateNode, this.leftLayout).need(dwStateNode);
      state.open = (id) => this.openTeam(id);
      state.initData(team);
    }
  }

  show_Btn_HongDian({ MailRed }: { MailRed: boolean }): void {
    for (const button of this.showHongDianBtn) button.show_hongdian(MailRed);
  }

  async onClickSwitch(): Promise<void> {
    const { bottomBtn, bottomLayout2, bottomSwitch } = this;
    const folds = this._bottomClickState === 0;
    this._bottomClickState = folds ? 1 : 0;
    // The moves are relative, so a second click before the end would start from a place halfway
    // and leave the row shifted.
    bottomBtn.interactable = false;
    // Folding has switched the row off, so it must be on again before it slides back.
    bottomLayout2.active = true;
    // Four buttons of 78 move by 312: the row ends up behind the mask, and the switch goes from
    // -422 to -110, right beside the city button.
    const x = folds ? bottomLayout2.width : -bottomLayout2.width;
    for (const node of [bottomLayout2, bottomSwitch]) animate(node, by(FOLD, { x }));
    // Waiting for this one is enough, since the others take equally long. Half a turn each time
    // points the arrow the other way and then back.
    await animate(bottomBtn.node, by(FOLD, { angle: 180 }));
    bottomBtn.interactable = true;
    bottomLayout2.active = !folds;
  }
}
