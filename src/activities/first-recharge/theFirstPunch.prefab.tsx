import { Arrange, at, Button, call, Label, prefab, Spine } from '#engine';
import { Box, Panel, Picture, Popup, Text, TextButton } from '../../ui/look';
import { theFirstPunch as TheFirstPunch } from './theFirstPunch';

export default (
  <Popup name="theFirstPunch">
    <TheFirstPunch
      bg={at('box/goods/list')}
      clickBtn1={at('box/recharge')}
      clickBtn2={at('box/claim')}
      clickBtn3={at('box/claimed')}
      dragon={at('box/monster/figure', Spine)}
      monsterName={at('box/monster/name', Label)}
      Item={prefab('prefabs/CharacterFactoryItem')}
    />
    <Panel
      name="box"
      width={840}
      height={500}
      title="theFirstPunch.sc"
      close={call(TheFirstPunch, 'close_btn')}
    >
      <Box name="monster" kind="box_dark" x={222} y={-8} width={310} height={396}>
        <Text textKey="theFirstPunch.get" y={166} width={280} height={34} />
        <Picture image="altar/pedestal" y={-82} />
        <node name="figure" y={-42} scale={1.2}>
          <Spine />
        </node>
        <node name="touch" y={20} width={260} height={230}>
          <Button click={[call(TheFirstPunch, 'playMonsterAnimation')]} />
        </node>
        <Text name="name" look="picture" size={22} y={-172} width={280} height={36} />
      </Box>
      <node name="words" x={-160} y={150}>
        <Arrange gapX={8} fits />
        <Text look="heading" size={30} textKey="theFirstPunch.cz" />
        <Text look="heading" size={34} color="#c8321c" textKey="theFirstPunch.ryje" />
      </node>
      <Text textKey="theFirstPunch.ts1" x={-160} y={106} width={410} height={36} />
      <Box name="goods" kind="box_dark" x={-160} y={10} width={420} height={134}>
        <node name="list" height={110} scale={0.88}>
          <Arrange gapX={6} fits />
        </node>
      </Box>
      <TextButton
        name="recharge"
        active={false}
        tone="orange"
        x={-160}
        y={-128}
        width={230}
        height={72}
        textKey="theFirstPunch.ts2"
        click={call(TheFirstPunch, 'go_to_shop')}
      />
      <TextButton
        name="claim"
        active={false}
        x={-160}
        y={-128}
        width={230}
        height={72}
        textKey="theFirstPunch.ts4"
        click={call(TheFirstPunch, 'get_shouchong_Award')}
      />
      <Text
        name="claimed"
        active={false}
        look="heading"
        x={-160}
        y={-128}
        width={230}
        height={44}
        textKey="theFirstPunch.ts3"
      />
    </Panel>
  </Popup>
);
