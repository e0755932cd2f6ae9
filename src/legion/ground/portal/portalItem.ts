/*
 * Shows one legion of the portal's list and hands its GroupId to the layer, which sends the
 * request, when the button is tapped.
 */
import { Component, type Label, type Sprite } from '#engine';
import { showPicture } from '../../../ui/cells/refill';
import { nameWithLegion } from '../../../ui/information/player-texts';
import { flagPicture } from '../../emblem';
import type { PortalEntry } from '../records';
import type { portalLayer } from './portalLayer';

/** A legion on whose ground the player can go. */
export class portalItem extends Component {
  titleSprite!: Sprite;
  richtext1!: Label;
  richtext2!: Label;
  richtext3!: Label;
  layer!: portalLayer;

  private GroupId = 0;

  initData({ GroupId, ImgId, AbbName, GroupName, LeaderName, CE }: PortalEntry): void {
    this.GroupId = GroupId;
    // The last two digits of ImgId choose the flag, so 1 and 101 share one.
    showPicture(this.titleSprite, flagPicture(ImgId % 100));
    this.richtext1.text = nameWithLegion({ AbbName, Name: GroupName });
    this.richtext2.text = LeaderName;
    this.richtext3.text = CE;
  }

  onClickback(): void {
    // Needs initData first: until then GroupId is 0.
    this.layer.travelTo(this.GroupId);
  }
}
