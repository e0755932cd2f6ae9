import { Align, DragonBones, Label, Mask, Spine, Sprite, Tilt } from '#engine';

/** One of each thing that can be drawn, standing still. */
export default (
  <node>
    <node name="Canvas" x={480} y={320} width={960} height={640}>
      <Align left={0} right={0} top={0} bottom={0} />
      <node width={500} height={400}>
        <Sprite image="ui/panel" />
        <node y={120} opacity={128}>
          <Sprite image="ui/button_green" />
          <Label text="领取成果" outlineColor="#204000" />
        </node>
        <node x={-120} y={-20} width={80} height={80} angle={20}>
          <Mask />
          <Sprite image="ui/gear" grey />
        </node>
        <node y={-120}>
          <Spine path="Spine/1001/1001" speed={0} />
        </node>
        <node x={150} y={60} width={120} height={90}>
          <Tilt />
          <node y={20}>
            <Sprite image="ui/star" />
          </node>
        </node>
        <node x={130} y={-60} scale={0.2}>
          <DragonBones path="logo/logo" speed={0} />
        </node>
      </node>
    </node>
  </node>
);
