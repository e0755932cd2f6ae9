import { Align, at, type Children, call, DragonBones, Label, prefab, type TextKey } from '#engine';
import { Canvas, Game } from '../../core/scene';
import { Sweep } from '../../social/radar/Sweep.layout';
import { BackButton, Backdrop, Box, colors, PictureButton, Text, TextButton, Title } from '../../ui/look';
import { Radar_scene as Radar } from './Radar_scene';

declare module '#engine' {
  interface Scenes {
    RadarScanning: true;
  }
}

const SCREEN = { width: 960, height: 640 };

export default (
  <node>
    <Canvas panels={['hostToolBox', 'MosterDoubtful', 'helpInfomationBox']}>
      <node name="Radar_scene" {...SCREEN}>
        <Align left={0} right={0} top={0} bottom={0} />
        <Radar
          blips={at('enemy')}
          enemyFight={prefab('prefabs/fight')}
          radarNode={at('sweep')}
          radarBones={at('sweep/radarBones', DragonBones)}
          countLabel={at('tries/value', Label)}
          jianyuLabel={at('prison/value', Label)}
        />
        <Backdrop image="chouGuai/map_chouguai" />
        <node name="enemy" />
        <Sweep />
        <node name="head" height={66}>
          <Align top={16} />
          <Title textKey="RadarScanning.zb" />
        </node>
        <node name="again" height={64}>
          <Align bottom={20} />
          <TextButton
            name="button"
            width={220}
            textKey="RadarScanning.zcss"
            click={call(Radar, 'openRadar')}
          />
        </node>
        <Counter name="prison" textKey="RadarScanning.jyrl">
          <Align left={20} bottom={26} />
        </Counter>
        <Counter name="tries" textKey="RadarScanning.sycs">
          <Align right={20} bottom={26} />
        </Counter>
        <PictureButton name="help" image="ui/button_round" click={call(Radar, 'open_info_box')}>
          <Align right={20} top={20} />
          <Text look="button" text="?" y={2} width={40} height={40} />
        </PictureButton>
        <BackButton click={call(Radar, 'close_btn')} />
      </node>
    </Canvas>
    <Game />
  </node>
);

function Counter({ name, textKey, children }: { name: string; textKey: TextKey; children: Children }) {
  return (
    <Box name={name} kind="board" width={270} height={46}>
      {children}
      <Text look="light" size={20} align="left" x={-35} width={170} height={30} {...{ textKey }} />
      <Text name="value" look="light" bold color={colors.gold} x={90} width={66} height={30} align="right" />
    </Box>
  );
}
