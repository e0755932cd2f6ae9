import type { ToggleGroup } from '#engine';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import type { MonsterFilter } from '../../../ui/monsters/chooseRect';

const ANY = 999;

/** What the choices stand for, in their order. */
const stars = [ANY, 6, 5, 4, 3, 2];
const rarities = [ANY, 3, 2, 1, 0];
const attacks = [ANY, 1, 2, 3];
const roles = [ANY, 0, 1, 2];

/** Chooses which monsters a strip shows. The choice counts when the popup closes. */
export class sxLayer extends LayerCommon {
  toggleStars!: ToggleGroup;
  togglePros!: ToggleGroup;
  toggleTypes!: ToggleGroup;
  togglePoss!: ToggleGroup;
  toggleSorts!: ToggleGroup;

  private callback: (choice: MonsterFilter) => void = () => {};

  setCallBack(react: (choice: MonsterFilter) => void): void {
    this.callback = react;
  }

  getTypes(): MonsterFilter {
    return {
      Sort: String(this.toggleSorts.chosen),
      Star: stars[this.toggleStars.chosen] ?? ANY,
      Pro: rarities[this.togglePros.chosen] ?? ANY,
      Type: attacks[this.toggleTypes.chosen] ?? ANY,
      Pos: roles[this.togglePoss.chosen] ?? ANY,
    };
  }

  override onClose(): void {
    super.onClose();
    this.callback(this.getTypes());
  }
}
