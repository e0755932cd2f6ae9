import { Component } from '#engine';

declare module '../../core/panels' {
  interface Panels {
    UI_scene: UI_scene;
  }
}

/** What the main menu lays over the town and the war map. Its buttons come from `mainUI_Scene`. */
export class UI_scene extends Component {
  /** The ring of buttons around a building. */
  showMiddleButton(shown: boolean): void {
    this.node.at('middlebutton').active = shown;
  }
}
