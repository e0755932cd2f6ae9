import { Component, type Label, type Node } from '#engine';

/** The badge over a boss stage: its number, its name and the stars that the player has there. */
export abstract class StageBadge extends Component {
  lvLabel!: Label;
  nameLabel!: Label;
  starList: Node[] = [];
  /** The ground of an elite stage, and of a normal one. */
  bg1!: Node;
  bg2!: Node;

  protected fill(level: number, name: string, stars: number, isElite: boolean): void {
    this.lvLabel.text = level;
    this.nameLabel.text = name;
    for (const [at, star] of this.starList.entries()) star.active = at < stars;
    this.bg1.active = isElite;
    this.bg2.active = !isElite;
  }
}
