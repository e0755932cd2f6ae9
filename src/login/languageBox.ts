import { type Button, type Clips, Label, type Node, store } from '#engine';
import { AudioMng } from '../core/AudioMng';
import { CommonData } from '../core/CommonData';
import { LayerCommon } from '../ui/boxes/LayerCommon';

declare module '../core/panels' {
  interface Panels {
    languageBox: languageBox;
  }
}

/** Lets the player choose a language. The whole game speaks it at once. */
export class languageBox extends LayerCommon {
  bg!: Clips;
  /** Holds a button for each language, in their order. */
  layout!: Node;

  private callBack: ((language: number) => void) | null = null;

  override onEnable(): void {
    this.bg.play('showUpBoxAnimation');
    AudioMng.running.playopen();
  }

  initData(current: number, names: readonly string[]): void {
    this.node.active = true;
    for (const [index, choice] of this.layout.children.entries()) {
      choice.at('Label', Label).text = names[index] ?? '';
    }
    this.mark(current);
  }

  set_func(callback: (language: number) => void): void {
    this.callBack = callback;
  }

  select_language_click(_button: Button, value: string): void {
    const language = Number(value);
    CommonData.initLanguageFunc(language);
    store.set('language', value);
    this.mark(language);
    this.callBack?.(language);
  }

  private mark(chosen: number): void {
    for (const [index, choice] of this.layout.children.entries()) {
      choice.at('New Sprite').active = index === chosen;
      choice.scale = index === chosen ? 1 : 0.8;
    }
  }

  override onClose(): void {
    this.closeFunc();
  }

  async closeFunc(): Promise<void> {
    AudioMng.running.playCancel();
    await this.bg.play('showDownBoxAnimation');
    this.node.active = false;
  }
}
