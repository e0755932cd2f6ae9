/*
 * Shows one line of the story on the whole screen and reports through the promise from `open` when
 * it is done. A tap during typing only completes the text; the next one hides the node and settles
 * the promise.
 */
import { animate, Component, type Label, to } from '#engine';
import { CommonData } from '../../core/CommonData';
import { tables } from '../../core/tables/tables';
import { aniTyper } from '../../ui/effects/aniTyper';

declare module '../../core/panels' {
  interface Panels {
    storyTeller: storyTeller;
  }
}

/** Types a line of the story over the screen. */
export class storyTeller extends Component {
  storyText!: Label;

  private onEndFunc = (): void => {};

  /** Settles when the player has read it. */
  open(line: number): Promise<void> {
    this.node.active = true;
    this.typer.play(CommonData.set_lg_func(tables.UserGuidDialogData[line]?.DialogId ?? 0));
    this.node.opacity = 0;
    animate(this.node, to(0.5, { opacity: 255 }));
    return new Promise((end) => {
      // Holds one caller at a time: a second `open` before the closing tap replaces it, and the
      // first promise never settles.
      this.onEndFunc = end;
    });
  }

  onClickScr(): void {
    if (this.typer.isTyping) {
      this.typer.endTyping();
      return;
    }
    this.node.active = false;
    this.onEndFunc();
  }

  private get typer(): aniTyper {
    return this.storyText.node.need(aniTyper);
  }
}
