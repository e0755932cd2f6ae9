import { EditBox, Label, Spine, Sprite } from '#engine';

export default (
  <node>
    <node name="Canvas" x={480} y={320} width={960} height={640}>
      <node width={400} height={300}>
        <Sprite image="ui/box" />
        <node y={100}>
          <Label text="Cave" color="#402000" />
        </node>
        <node width={200} height={40}>
          <EditBox kind="account" />
        </node>
        <node y={-50} width={200} height={40}>
          <EditBox kind="password" />
        </node>
        <node y={-100}>
          <Spine path="Spine/1002/1002" />
        </node>
      </node>
    </node>
  </node>
);
