import { Align, at, DragonBones } from '#engine';
import { Cover } from '../boxes/Cover';
import { LoadingNode } from './LoadingNode';

/** Scenes that are to begin behind a door have it above all their other nodes. */
export default (
  <node name="LoadingNode" width={960} height={640}>
    <Align left={0} right={0} top={0} bottom={0} />
    <LoadingNode ani={at('door', DragonBones)} />
    <node name="door" width={960} height={640}>
      <Cover />
      <DragonBones path="Copy/door/door" />
    </node>
  </node>
);
