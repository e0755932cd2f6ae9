import { Drawing } from '../render/drawing';
import type { Picture } from '../resources/picture';
import { resources } from '../resources/resources';

/** Shows a picture. Unless its node's size was given, the node takes the picture's size. */
export class Sprite extends Drawing {
  static readonly copied = ['picture', 'grey'];

  static needs(fields: Record<string, unknown>): string[] {
    return typeof fields.image === 'string' && fields.image !== '' ? [fields.image] : [];
  }

  private _picture: Picture | null = null;
  private _grey = false;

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
}
