import { Texture } from 'pixi.js';
import { Sprite } from '../../widgets/Sprite';
import type { Painter } from '../painter';
import { takePicture } from '../picture-texture';
import { PictureView } from '../picture-view';
import { leaveTexture } from '../textures';

export const spritePainter: Painter<Sprite, PictureView> = {
  type: Sprite,
  bare: true,

  create: () => new PictureView(),

  update(view, sprite) {
    const { node, picture, grey, share } = sprite;
    const last = view.texture;
    view.texture = picture ? takePicture(picture, sprite, grey) : Texture.EMPTY;
    leaveTexture(last);
    view.tint = node.color;
    const { x, y, width, height } = node.rect;
    if (share === 1) view.fill(x, -y - height, width, height, picture?.border);
    else view.fillShare(x, -y - height, width, height, share);
  },

  destroy(view) {
    leaveTexture(view.texture);
    view.destroy();
  },
};
