import { Align, at, Button, call, DragonBones, Label, ProgressBar, ScrollView } from '#engine';
import { Canvas, Game } from '../../core/scene';
import {
  BackButton,
  Backdrop,
  Bar,
  Box,
  Panel,
  PictureButton,
  Scroll,
  Text,
  TextButton,
} from '../../ui/look';
import { BossBattleScene as Lobby } from './BossBattleScene';
import { bossFinishBox as BossFinishBox } from './bossFinishBox';
import { Ending, LAST_HIT, Rewards } from './boxes.layout';
import { LastHit, RankedHit, ROW } from './hits.layout';
import { tfReward as TfReward } from './tfReward';

export default (
  <node>
    <Canvas coversBars panels={['helpInfomationBox', 'rowNewOpinion']}>
      <Lobby
        scrollView={at('ranking/scrollView', ScrollView)}
        bosshurtItem={at('templates/bosshurtItem')}
        dragon={at('boss/dragon', DragonBones)}
        bossLevel={at('boss/about/level', Label)}
        bossName={at('boss/about/name', Label)}
        bossDiss={at('boss/about/text', Label)}
        gradeProgressBar={at('boss/about/life', ProgressBar)}
        hurtPercent={at('boss/about/percent', Label)}
        Valiant={at('boss/fights/count', Label)}
        inWhichTime={at('boss/time', Label)}
        ownerHurt={at('ranking/own')}
        ownerHurtNo={at('ranking/ownNo')}
        lastHurt={at('ranking/last')}
        lastHurtNo={at('ranking/lastNo')}
        shuaxin={at('boss/challenge', Button)}
        shuxinLabel={at('boss/challenge/text', Label)}
        tfReward={at('tfReward', TfReward)}
        bossFinishBox={at('bossFinishBox', BossFinishBox)}
      />
      <Backdrop image="Copy/zhanchang4" />
      <Boss />
      <Ranking />
      <BackButton click={call(Lobby, 'go_back')} />
      <Corner />
      <node name="templates" active={false}>
        <RankedHit name="bosshurtItem" />
      </node>
      <Rewards />
      <Ending />
    </Canvas>
    <Game />
  </node>
);

function Boss() {
  return (
    <node name="boss" x={-200}>
      <node name="dragon" x={10} y={-160} scale={1.7}>
        <DragonBones />
      </node>
      <node name="touch" y={-50} width={300} height={260}>
        <Button click={[call(Lobby, 'playMonsterAnimation')]} zoom={1} />
      </node>
      <Box name="about" kind="box" x={15} y={222} width={370} height={150}>
        <Text name="level" look="heading" size={22} x={-128} y={48} width={80} height={32} align="left" />
        <Text name="name" look="heading" x={48} y={48} width={250} height={34} align="left" />
        <Bar name="life" tone="red" y={14} width={334} height={28} />
        <Text name="percent" look="picture" size={18} y={14} width={200} height={24} />
        <Text name="text" look="note" y={-36} width={334} height={58} />
      </Box>
      <Text name="time" look="picture" size={22} y={-190} width={360} height={32} />
      <TextButton
        name="challenge"
        tone="orange"
        y={-240}
        width={230}
        height={72}
        click={call(Lobby, 'flash_scene')}
      />
      <node name="fights" y={-292}>
        <Text
          look="picture"
          size={18}
          x={-40}
          width={150}
          height={26}
          align="right"
          textKey={['出战次数', '出戰次數', 'Your fights']}
        />
        <Text name="count" look="picture" size={18} x={80} width={70} height={26} align="left" />
      </node>
    </node>
  );
}

function Ranking() {
  return (
    <Panel name="ranking" x={230} width={470} height={600} title={['伤害排行', '傷害排行', 'Damage']}>
      <Scroll y={84} width={ROW.width} height={330} />
      <Text
        look="note"
        y={-98}
        width={374}
        height={24}
        align="left"
        textKey={['我的伤害', '我的傷害', 'Your damage']}
      />
      <RankedHit name="own" active={false} kind="row_selected" y={-142} />
      <Nobody name="ownNo" y={-142} textKey={['还没有出手', '還沒有出手', 'You have not hit him yet']} />
      <Text look="note" y={-188} width={374} height={24} align="left" textKey={LAST_HIT} />
      <LastHit name="last" active={false} y={-230} />
      <Nobody name="lastNo" y={-230} textKey={['还没有人出手', '還沒有人出手', 'Nobody has hit him yet']} />
    </Panel>
  );
}

function Nobody({
  name,
  y,
  textKey,
}: {
  name: string;
  y: number;
  textKey: readonly [string, string, string];
}) {
  return (
    <Box name={name} kind="box_dark" active={false} y={y} {...ROW}>
      <Text look="note" width={360} height={30} textKey={textKey} />
    </Box>
  );
}

function Corner() {
  return (
    <node name="corner" width={80} height={300}>
      <Align left={16} top={110} />
      <PictureButton name="rewards" image="boss/rewards" y={100} click={call(Lobby, 'open_tfreward')} />
      <PictureButton name="shop" image="boss/shop" y={20} click={call(Lobby, 'go_shop')} />
      <PictureButton name="help" image="ui/button_round" y={-56} click={call(Lobby, 'open_info_box')}>
        <Text look="button" text="?" y={2} width={40} height={40} />
      </PictureButton>
    </node>
  );
}
