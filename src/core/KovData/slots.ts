import type { Node } from '#engine';
import { ofPlayer } from '../player-state';

/** What screens leave for each other. Slots that begin without a value have none until somebody sets them. */
class Slots {
  /** An upgrade of a home building runs. */
  _isBulidUpLevel = false;

  // Test tower

  /** The towers, as the server lists them. */
  _towerBtnInfo?: TowerEntry[];
  /** The last reply that may list the floors that can be swept. */
  _towerClearList?: { ClearList?: number[] };
  /** The tower being entered, 1 to 3; none outside. */
  _towerPage?: number | null;
  /** The floor chosen. */
  _towerCellId?: number;

  // Altar

  /** How many seats it has. */
  _jtMaxitem?: number;
  /** The friend whose altar is shown; none for the player's own. */
  _jtFirendSitem?: { Id?: number; UserId?: number } | null;
  /** The seat that a monster is to be chosen for. */
  _jtSetId?: number;

  // Others

  /** The row of the older friends hub whose buttons show. */
  _firendOpneNode?: Node | null;
  /** What home building 9 holds. */
  _ttwMaxItem?: number;
  /** The kind of encyclopedia: 1 monsters, 2 totems. */
  _pokedType?: number;

  _close_firendOpneNode(): void {
    const buttons = this._firendOpneNode?.find('showBtn');
    if (buttons) buttons.active = false;
    this._firendOpneNode = null;
  }
}

export const slots = ofPlayer(Slots);

export interface TowerEntry {
  Id: number;
  /** Tries left today. The list goes by its order, so a tower without them keeps its place. */
  TowerItems?: { LeftCount: number };
  /** 0 closed; 1 the tower to begin with. */
  State: number;
  /** What there is to say of it; where it is closed, when it opens. */
  ActOpen: string;
}
