import { at, DragonBones, prefab, Spine, Sprite } from '#engine';
import { Text } from '../../ui/look';
import { petWork as PetWork } from './petWork';

export default (
  <node name="petWork">
    <PetWork
      dragonBones={at('dragonBones', Spine)}
      upBones={at('upBones', DragonBones)}
      talk={at('talk')}
      prefab={prefab('prefabs/SubHpLabel')}
    />
    <node name="dragonBones">
      <Spine />
    </node>
    <node name="upBones" active={false} y={60}>
      <DragonBones />
    </node>
    <node name="talk" active={false} anchorX={0.2} anchorY={0} width={210} height={74}>
      <Sprite image="ui/bubble" />
      <Text name="label" size={17} x={63} y={44} width={186} height={44} />
    </node>
  </node>
);
