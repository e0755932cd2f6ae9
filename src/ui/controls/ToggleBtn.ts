import { Component, type Label, type Toggle } from '#engine';

/** A toggle with a word on it, for owners that only read whether it is on. */
export class ToggleBtn extends Component {
  label!: Label;
  toggle!: Toggle;

  onClickTogle(_toggle: Toggle, _data: string): void {}
}
