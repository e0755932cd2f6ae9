import { type Button, Component, type Label } from '#engine';

/** A list of two or four choices. Whoever opens it says what they do, shows it and hides it. */
export class selectTypeBox extends Component {
  firstLabel!: Label;
  secondLabel!: Label;
  thirdLabel: Label | null = null;
  fourLabel: Label | null = null;

  private choices: readonly (() => void)[] = [];

  set_label(captions: readonly string[]): void {
    const labels = [this.firstLabel, this.secondLabel, this.thirdLabel, this.fourLabel];
    for (const [index, caption] of captions.entries()) {
      const label = labels[index];
      if (label) label.text = caption;
    }
  }

  set_click_func(choices: readonly (() => void)[]): void {
    this.choices = choices;
  }

  set_two_label(captions: readonly [string, string]): void {
    this.set_label(captions);
  }

  set_two_click_func(choices: readonly [() => void, () => void]): void {
    this.set_click_func(choices);
  }

  click_botton(_button: Button, index: string): void {
    this.choices[Number(index)]?.();
  }
}
