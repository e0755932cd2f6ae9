import { Align, Component } from '#engine';

/** Has its node go by the edges of the screen instead of those of its parent. */
export class widgetAttachToCanvas extends Component {
  override onLoad(): void {
    const align = this.node.get(Align) ?? this.node.attach(Align);
    align.to = 'screen';
    align.align();
  }
}
