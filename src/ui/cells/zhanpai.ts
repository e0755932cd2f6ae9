import { Component, type Label } from '#engine';

/** Holds a label for its layout. */
export class zhanpai extends Component {
  label!: Label;
}
