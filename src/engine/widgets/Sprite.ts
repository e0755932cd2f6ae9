import { Drawing } from '../render/drawing';
import type { Picture } from '../resources/picture';
import { resources } from '../resources/resources';

/** Shows a picture. Unless its node's size was given, the node takes the picture's size. */
export class Sprite extends Drawing {
  static readonly copied = ['picture', 'grey', 'share'];

  static needs(fields: Record<string, unknown>): string[] {
    return typeof fields.image === 'string' && fields.image !== '' ? [fields.image] : [];
  }

  private _picture: Picture | null = null;
  private _grey = false;
  private _share = 1;

  get picture(): Picture | null {
    return this._picture;
  }
  set picture(picture: Picture | null) {
    this._picture = picture;
    if (picture) this.node.fit(picture.width, picture.height);
    this.redraw();
  }

  /** The picture by its resource path; "" shows none. */
  get image(): string {
    return this._picture?.path ?? '';
  }
  set image(path: string) {
    this.picture = path === '' ? null : resources.picture(path);
  }

  get grey(): boolean {
    return this._grey;
  }
  set grey(grey: boolean) {
    if (grey === this._grey) return;
    this._grey = grey;
    this.redraw();
  }

  /** How much of the picture shows, from 0 to 1: round its middle, from the top on, clockwise. */
  get share(): number {
    return this._share;
  }
  set share(share: number) {
    if (share === this._share) return;
    this._share = share;
    this.redraw();
  }
}
