import { Component } from '#engine';
import { CommonData } from '../core/CommonData';

/** Leads on from scenes to which back buttons can lead, but which have no bar. */
export class WayBack extends Component {
  onClick(): void {
    CommonData.onNewShowNextScene(CommonData.goBackSceneName(), false);
  }
}
