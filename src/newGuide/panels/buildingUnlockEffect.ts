/*
 * Loads the picture that belongs to a building, scrolls the town to that building, flies the
 * picture there from the menu and starts the building's effect.
 */
import { animate, Component, clock, type Sprite, scenes, to } from '#engine';
import { KovData } from '../../core/KovData';
import { scrollTo } from '../../core/MissionCommon';
import type { contentFirst } from '../../home/town/contentFirst';
import { MENU, TOWN } from '../anchors/paths';
import { buildingUnLockConfig } from '../anchors/tutorial-buildings';

declare module '../../core/panels' {
  interface Panels {
    buildingUnlockEffect: buildingUnlockEffect;
  }
}

/** The part that unlocks a building flies out of the bag, and the building stands. */
export class buildingUnlockEffect extends Component {
  iconSp!: Sprite;

  /** Settles when the player has seen it. */
  async open(id: number): Promise<void> {
    const icon = this.iconSp.node;
    this.node.active = true;
    icon.active = false;
    await KovData._set_loader_photo(this.iconSp, `goods/ui_${buildingUnLockConfig[id]}`);
    const town = scenes.running.at(TOWN);
    const building = town.at(String(id));
    await scrollTo(building);

    // Measured only after the scrolling, which moves the building in the world. Both places are
    // converted to the icon's parent, the space in which it moves.
    const [start, end] = [scenes.running.at(`${MENU}/allButton/layout`).children[0], building].map((node) => {
      const { x, y } = node!.toWorld();
      return icon.parent!.fromWorld(x, y);
    });
    icon.moveTo(start!.x, start!.y);
    // An earlier flight leaves the opacity at 0, so it is set back here.
    icon.opacity = 255;
    icon.active = true;
    await animate(icon, to(0.5, end!));
    icon.opacity = 0;
    town.need<contentFirst>('contentFirst').showCompleBuildingEffect(id);
    await clock.wait(0.5);
  }
}
