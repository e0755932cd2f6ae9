import { Arrange, at, call, Label, type NodeAttributes, ProgressBar, prefab, Sprite } from '#engine';
import { Bar, Box, CloseButton, Picture, Text, TextButton } from '../../../ui/look';
import { Page } from '../Page.layout';
import { btTaskItem as Task } from './btTaskItem';
import { btTaskNode as Mission } from './btTaskNode';
import { btTaskScene as Missions } from './btTaskScene';

const SCENE = '/Canvas/associationScene';
const CARD = { width: 240, height: 326 };
const PLACES = [-1, 0, 1];

export function BountyMissions() {
  return (
    <Page
      name="jttaskScene"
      logic={
        <Missions
          itemList={PLACES.map((place) => at(`panel/mission${place + 2}`, Mission))}
          flashCount={at('panel/refresh/price/value', Label)}
        />
      }
    >
      {PLACES.map((place) => (
        <MissionCard name={`mission${place + 2}`} x={place * (CARD.width + 8)} y={24} />
      ))}
      <TextButton
        name="refresh"
        tone="blue"
        y={-172}
        width={250}
        height={56}
        click={call(Missions, 'onClickFlash')}
      >
        <Text
          look="button"
          size={20}
          x={-34}
          y={4}
          width={130}
          height={28}
          textKey={['换一批', '換一批', 'Get Others']}
        />
        <node name="price" x={62} y={3}>
          <Picture image="goods/ui_10001" x={-14} width={30} height={30} />
          <Text name="value" look="button" size={20} x={26} width={50} height={28} align="left" />
        </node>
      </TextButton>
    </Page>
  );
}

function MissionCard(place: NodeAttributes) {
  return (
    <Box active={false} {...CARD} {...place}>
      <Mission
        info1={at('info1', Task)}
        info2={at('info2', Task)}
        rewardNode={at('rewardNode')}
        rewardBtn={at('rewardBtn')}
        close={at('close')}
        getgood={prefab('prefabs/getgood')}
        totemItem={prefab('prefabs/totemItem')}
        missions={at(`${SCENE}/jttaskScene`, Missions)}
      />
      <TaskPart name="info1" y={100} />
      <TaskPart name="info2" y={-16} />
      <node name="rewardNode" y={-118} width={220} height={70} scale={0.76}>
        <Arrange gapX={5} scaled fits />
      </node>
      <TextButton
        name="rewardBtn"
        active={false}
        tone="orange"
        y={-118}
        width={180}
        height={60}
        textKey={['领取奖励', '領取獎勵', 'Claim']}
        click={call(Mission, 'onClickGetReward')}
      />
      <CloseButton
        active={false}
        x={106}
        y={150}
        width={36}
        height={36}
        click={call(Mission, 'onClickClose')}
      />
    </Box>
  );
}

function TaskPart(place: NodeAttributes) {
  return (
    <node width={224} height={112} {...place}>
      <Task
        title={at('title', Label)}
        content={at('content', Label)}
        bar={at('bar', ProgressBar)}
        barLabel={at('bar/label', Label)}
        infoNode={at('infoNode')}
        addNode={at('addNode')}
        lv={at('infoNode/lv', Label)}
        nameLb={at('infoNode/name', Label)}
        sp={at('infoNode/sp', Sprite)}
        mark={at('mark')}
        missions={at(`${SCENE}/jttaskScene`, Missions)}
      />
      <Text name="title" bold size={18} x={-8} y={44} width={196} height={24} />
      <Text name="content" look="note" size={14} y={15} width={214} height={34} />
      <Bar name="bar" tone="green" x={-56} y={-28} width={104} height={24}>
        <Text name="label" look="picture" size={14} y={1} width={90} height={18} />
      </Bar>
      <Picture name="mark" image="ui/check_mark" x={-98} y={-26} width={30} height={30} />
      <node name="infoNode" x={56} y={-28}>
        <Picture name="sp" x={-32} width={38} height={38} />
        <Text name="lv" size={14} x={24} y={10} width={66} height={20} align="left" />
        <Text name="name" size={14} x={24} y={-10} width={66} height={20} align="left" />
      </node>
      <TextButton
        name="addNode"
        x={56}
        y={-28}
        width={108}
        height={50}
        size={17}
        textKey={['接受', '接受', 'Take']}
        click={call(Task, 'addTask')}
      />
    </node>
  );
}
