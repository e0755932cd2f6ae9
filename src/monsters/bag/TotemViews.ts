import { Component, type Node, type RichText } from '#engine';
import { CommonData } from '../../core/CommonData';
import { tables } from '../../core/tables/tables';
import { phrase } from '../../texts/phrases';
import type { slideBtn } from '../../ui/controls/slideBtn';
import type { BagTotem } from './records';

/** What the drop-down menu offers. */
const View = { byLevel: 0, ofQuality: 1, ofPlace: 2, bySet: 3 } as const;

/** How the player wants to see his totems: in an order, or those of a quality or a place only. */
export class TotemViews extends Component {
  /** How many there are. */
  titleLabel!: RichText;
  chooseNode!: Node;
  toggleStarList!: slideBtn;
  togglePosList!: slideBtn;

  onChange = (): void => {};
  private view: number = View.byLevel;
  /** 0 means all. */
  private quality = 0;
  private place = 0;

  override onLoad(): void {
    this.toggleStarList.onToggleFunc = (quality) => this.onStarSelToggle(Number(quality));
    this.togglePosList.onToggleFunc = (place) => this.onPosSelToggle(Number(place));
  }

  onSxPaixu(view: number): void {
    this.view = view;
    this.onChange();
  }

  onStarSelToggle(quality: number): void {
    if (quality === this.quality) return;
    this.quality = quality;
    this.onChange();
  }

  onPosSelToggle(place: number): void {
    if (place === this.place) return;
    this.place = place;
    this.onChange();
  }

  isWanted({ TotemId }: BagTotem): boolean {
    const row = tables.TotemData[TotemId];
    if (this.view === View.ofQuality) return this.quality === 0 || row?.start === this.quality;
    if (this.view === View.ofPlace) return this.place === 0 || row?.location === this.place;
    return true;
  }

  /** Whether totems stand by their sets, and not by their levels. */
  get isBySet(): boolean {
    return this.view === View.bySet;
  }

  /** Whether qualities or places stand above the list. */
  get hasChoices(): boolean {
    return this.node.active && (this.view === View.ofQuality || this.view === View.ofPlace);
  }

  showCount(count: number): void {
    const title = phrase('AutoTrans.D3c3aa10');
    this.titleLabel.text = CommonData.replaceStr('{0}:<color=green>{1}</color>', title, count);
    showChoice(this.toggleStarList, this.view === View.ofQuality, this.quality);
    showChoice(this.togglePosList, this.view === View.ofPlace, this.place);
  }
}

function showChoice(slide: slideBtn, isOffered: boolean, choice: number): void {
  slide.node.active = isOffered;
  if (isOffered) slide.scrollToPos(choice);
}
