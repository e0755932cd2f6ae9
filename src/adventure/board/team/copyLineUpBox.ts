import { Arrange, animate, Component, copy, type Node, stopMotions, store, to } from '#engine';
import { CommonData } from '../../../core/CommonData';
import type { CopyMonsterEntry } from '../../../core/records';
import { monItem } from './monItem';

const STATE = 'copyLineUpBoxState';
const PLACES = 5;

/** The team of the adventure with its health, in a drawer at the edge of the board. */
export class copyLineUpBox extends Component {
  /** Lines up the monsters, which are copies of `monItem`. */
  monList!: Node;
  monItem!: Node;
  /** The drawer, by its right end, and the arrow on it. */
  bgNode!: Node;
  popBtn!: Node;

  /** 1 while the drawer is out where it can be seen. */
  popState = 0;

  override onLoad(): void {
    for (let place = 0; place < PLACES; place += 1) {
      const cell = copy(this.monItem);
      cell.scale = 0.75;
      this.monList.add(cell);
    }
  }

  initData(team: readonly CopyMonsterEntry[]): void {
    this.bgNode.active = team.length > 0;
    for (const [index, cell] of this.monList.children.entries()) {
      const monster = team[index];
      cell.active = monster !== undefined;
      if (monster) cell.need(monItem).initData(monster);
    }
    this.monList.need(Arrange).arrange();
    // Whoever comes by the time door has chosen no adventure: he goes on with his last one.
    const { _curEnterCopyId: chosen, _curcopyId } = CommonData;
    const isNew = chosen !== null && chosen !== _curcopyId;
    if (isNew || store.get(STATE) !== '0') this.PopIn(0);
    else this.PopOut(0);
  }

  /** Shows the team. */
  PopIn(seconds = 0.25): void {
    const { width } = this.monList;
    this.popBtn.angle = 181;
    this.slide(1, seconds, { list: 120, drawer: width + 160, arrow: 0 });
  }

  PopOut(seconds = 0.25): void {
    const { width } = this.monList;
    this.slide(0, seconds, { list: -width - 150, drawer: 150, arrow: -180 });
  }

  onClickPop(): void {
    if (this.popState) this.PopOut();
    else this.PopIn();
  }

  private slide(
    state: number,
    seconds: number,
    place: { list: number; drawer: number; arrow: number },
  ): void {
    this.popState = state;
    store.set(STATE, String(state));
    for (const [node, end] of [
      [this.monList, { x: place.list }],
      [this.bgNode, { x: place.drawer }],
      [this.popBtn, { angle: place.arrow }],
    ] as const) {
      stopMotions(node);
      if (seconds > 0) animate(node, to(seconds, end));
      else Object.assign(node, end);
    }
  }
}
