import { Component, type Label, type Node } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import { phrase } from '../../texts/phrases';

/** The older home of the legions: a list to choose from, or the player's own. */
export class associationScene extends Component {
  associationShow!: Node;
  jttaskScene!: Node;
  title!: Label;

  goback_btn(): void {
    AudioMng.running.playCancel();
    if (!this.jttaskScene.active) {
      CommonData.openScene('Home_tribal_scene');
      return;
    }
    this.title.text = phrase('associationScene.bt');
    this.jttaskScene.active = false;
    this.associationShow.active = true;
  }
}
