import {
  Arrange,
  bringNews,
  type Clips,
  Component,
  harmless,
  isSceneEnding,
  Label,
  type Node,
  type TextKey,
} from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { phrase } from '../../texts/phrases';

declare module '../../core/panels' {
  interface Panels {
    PromptBox: PromptBox;
  }
}

/** What a layout writes: a text for each label of its group, by name. "." is the group itself. */
interface Layout {
  group: number;
  title?: TextKey;
  texts(a: string, b: string): Record<string, string>;
}

const spend = (question: TextKey) => (a: string) => ({
  Label1: phrase('prefab.ts20'),
  Label3: a,
  Label2: phrase(question),
});
const two = (a: string, b: string) => ({ Label3: a, Label4: b });

/** How wide its texts can get. */
const TEXT_WIDTH = 540;

/** By number. What a layout does not write keeps the text that it had. */
const LAYOUTS: Record<number, Layout> = {
  1: { group: 0, texts: (a) => ({ '.': a }) },
  2: { group: 1, title: 'prefab.ts15', texts: (a, b) => ({ Label2: a, Label4: b }) },
  3: { group: 2, title: 'prefab.ts16', texts: (a) => ({ Label3: a }) },
  4: { group: 3, texts: (a) => ({ '.': a }) },
  5: { group: 2, texts: (a) => ({ Label3: a, Label2: phrase('prefab.ts17') }) },
  6: {
    group: 3,
    texts: (a, b) => ({ '.': `<color=#ffffff>${a}</c><color=#ff30e9>${harmless(b)}</c>` }),
  },
  7: { group: 3, texts: (a) => ({ '.': phrase('prefab.ts18') + harmless(a) + phrase('prefab.ts19') }) },
  8: { group: 4, texts: (a) => ({ Label3: a }) },
  9: { group: 3, texts: (a) => ({ '.': a }) },
  10: { group: 5, texts: two },
  11: { group: 2, texts: spend('prefab.ts21') },
  12: { group: 6, texts: two },
  13: { group: 2, texts: spend('prefab.ts22') },
  14: { group: 2, texts: spend('prefab.ts23') },
  15: { group: 7, texts: two },
};

/**
 * Asks the player something, or tells something: call `AccordingContent`, then `textType`, then say what the
 * buttons do. One box serves all questions of a scene.
 */
export class PromptBox extends Component {
  bg!: Clips;
  /** Two buttons, and one. */
  type1!: Node;
  type2!: Node;
  titleLabel!: Label;
  /** One group of labels for each kind of text. */
  contentLabel!: Node;
  type2Label!: Node;
  type3Label!: Node;
  richcontentLabel!: Node;
  type4Label!: Node;
  type5Label!: Node;
  type6Label!: Node;
  type7Label!: Node;

  private confirm: (() => void) | null = null;
  private cancel: (() => void) | null = null;
  private isClosing = false;

  override onEnable(): void {
    this.appear();
    this.node.need(AudioMng).playopen();
  }

  override onDisable(): void {
    if (!isSceneEnding()) this.node.need(AudioMng).playCancel();
  }

  /** Shows the box: 1 with two buttons, anything else with one. */
  AccordingContent(kind: number): void {
    this.node.active = true;
    bringNews(this.node);
    // It may still be on its way out.
    if (this.isClosing) this.appear();
    this.type1.active = kind === 1;
    this.type2.active = kind !== 1;
  }

  textType(layout: number, a: string | number = '', b: string | number | null = ''): void {
    const known = LAYOUTS[layout];
    if (!known) return;
    const [first, second] = [String(a), String(b ?? '')];
    this.open_Label_type(known.group, layout === 9 ? second : known.title && phrase(known.title));
    const group = this.groups[known.group]!;
    for (const [name, text] of Object.entries(known.texts(first, second))) group.at(name, Label).text = text;
    this.fit(group);
  }

  /** Shows one group of labels. Without a title the box has its usual one. */
  open_Label_type(index: number, title?: string): void {
    for (const [at, group] of this.groups.entries()) group.active = at === index;
    this.titleLabel.text = title || phrase('prefab.wxts');
  }

  /** Stays for later questions too, until another one takes its place. */
  set_call_func(confirm: (() => void) | null): void {
    this.confirm = confirm;
  }

  /** Also what the single button does. Runs once at most. */
  set_cancel_func(cancel: (() => void) | null): void {
    this.cancel = cancel;
  }

  confirmClickButton(): void {
    this.leave(() => this.confirm?.());
  }

  type2ButtonClick(): void {
    this.leave(() => {
      const { cancel } = this;
      this.cancel = null;
      cancel?.();
    });
  }

  close(): void {
    if (this.node.active) this.leave(() => {});
  }

  private get groups(): Node[] {
    return [
      this.contentLabel,
      this.type2Label,
      this.type3Label,
      this.richcontentLabel,
      this.type4Label,
      this.type5Label,
      this.type6Label,
      this.type7Label,
    ];
  }

  /** A sentence with a long name in it gets as small as it must. */
  private fit(group: Node): void {
    group.get(Arrange)?.arrange();
    group.scale = Math.min(1, TEXT_WIDTH / group.width);
  }

  private appear(): void {
    this.isClosing = false;
    this.stopTimer(this.hide);
    this.bg.play('showBoxAnimation');
  }

  private leave(answer: () => void): void {
    if (this.isClosing) return;
    this.isClosing = true;
    this.bg.play('hiddenBoxAnimation');
    this.after(this.bg.lengthOf('hiddenBoxAnimation'), this.hide);
    // It may open the box again.
    answer();
  }

  private hide(): void {
    this.node.active = false;
  }
}
