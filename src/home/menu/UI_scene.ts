import { Component } from '#engine';

declare module '../../core/panels' {
  interface Panels {
    UI_scene: UI_scene;
  }
}

/** What lies over the home and the war map all the time: the ring over a building. */
export class UI_scene extends Component {
  showMiddleButton(isShown: boolean): void {
    this.node.at('middlebutton').active = isShown;
  }
}
