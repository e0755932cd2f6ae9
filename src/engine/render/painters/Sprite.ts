import { NineSliceSprite, Texture } from 'pixi.js';
import 'pixi.js/sprite-nine-slice';
import { Sprite } from '../../widgets/Sprite';
import type { Painter } from '../painter';
import { takePicture } from '../picture-texture';
import { PictureView } from '../picture-view';
import { leaveTexture } from '../textures';

export const spritePainter: Painter<Sprite, PictureView | NineSliceSprite> = {
  type: Sprite,
  bare: true,

  create(sprite) {
    return sprite.picture?.border ? new NineSliceSprite({ texture: Texture.EMPTY }) : new PictureView();
  },

  fits(view, sprite) {
    return view instanceof NineSliceSprite === Boolean(sprite.picture?.border);
  },

  update(view, sprite) {
    const { node, picture, grey } = sprite;
    const last = view.texture;
    view.texture = picture ? takePicture(picture, sprite, grey) : Texture.EMPTY;
    leaveTexture(last);
    view.tint = node.color;
    const { width, height, anchorX, anchorY } = node;
    if (view instanceof PictureView) {
      view.fill(-anchorX * width, (anchorY - 1) * height, width, height);
      return;
    }
    const [left, top, right, bottom] = picture?.border ?? [0, 0, 0, 0];
    Object.assign(view, { leftWidth: left, topHeight: top, rightWidth: right, bottomHeight: bottom });
    view.setSize(width, height);
    view.anchor.set(anchorX, 1 - anchorY);
  },

  destroy(view) {
    leaveTexture(view.texture);
    view.destroy();
  },
};
