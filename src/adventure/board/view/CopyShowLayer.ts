import { type Clips, Component, type Label, type Sprite } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { KovData } from '../../../core/KovData';
import { tables } from '../../../core/tables/tables';
import { landOf, TRIAL } from './lands';

/** Names a board when the player comes to it, but not again until he has been to another one. */
export class CopyShowLayer extends Component {
  /** The pictures of the boards, that of the trial first. */
  frameList: string[] = [];
  titleLabel!: Label;
  contentLabel!: Label;
  icon!: Sprite;
  bg!: Sprite;
  clips!: Clips;

  /** It covers the board, unseen, until that knows which one it is. */
  override onLoad(): void {
    this.node.on('touchStart', (touch) => touch.stop());
    this.node.opacity = 0;
  }

  begin(): void {
    const copy = CommonData._curcopyId;
    if (copy === null || copy === CommonData._CopyShowLayer) {
      this.node.active = false;
      return;
    }
    CommonData._CopyShowLayer = copy;
    this.node.opacity = 255;
    this.show(copy);
  }

  private async show(copy: number): Promise<void> {
    const row = tables.CopyDetailsData[copy];
    const place = copy === TRIAL ? 0 : copy > 10 ? copy - 10 : copy;
    this.icon.image = this.frameList[place] ?? this.frameList[0] ?? '';
    KovData._set_loader_photo(this.bg, `Copy/zhanchang${landOf(copy)}`);
    this.titleLabel.text = row ? CommonData.set_lg_func(row.NameId) : '';
    this.contentLabel.text = row ? CommonData.set_lg_func(row.DesId) : '';
    await this.clips.play('CopyShowLayer');
    this.after(2, this.leave);
  }

  private async leave(): Promise<void> {
    await this.clips.play('CopyShowLayer2');
    this.node.active = false;
  }
}
