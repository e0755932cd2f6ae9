import {
  at,
  Button,
  call,
  Label,
  Mask,
  type NodeAttributes,
  PageView,
  Spine,
  Sprite,
  type TextKey,
} from '#engine';
import { Box, Picture, Text, TextButton } from '../../ui/look';
import { TAB } from '../detail/tab-size';
import { newPreviewLayer } from '../preview/newPreviewLayer';
import { EvolutionBtn as EvolutionButton } from './EvolutionBtn';
import { jinhuaLvUp } from './jinhuaLvUp';
import { DnaPage, PAGE_HEIGHT } from './monsterDna.layout';
import { monsterEvolution as MonsterEvolution } from './monsterEvolution';
import { monsterLockTip as MonsterLockTip } from './monsterLockTip';
import { PathConditions } from './PathConditions';

const { width, height } = TAB;
const conditions = [0, 1, 2];

export function EvolutionTab() {
  return (
    <node name="monsterEvolution" active={false} {...TAB}>
      <MonsterEvolution
        lock={at('lock', PathConditions)}
        open={at('open')}
        scrollView={at('open/pages', PageView)}
        monsterDNAItem={at('page')}
        okBtn={at('open/evolve', EvolutionButton)}
        open_showBtn={at('open/next')}
        MaxLabel={at('open/last')}
        feeding={at('/Canvas/PetScene/jinhuaLvUp', jinhuaLvUp)}
        preview={at('/Canvas/PetScene/newPreviewLayer', newPreviewLayer)}
      />
      <Box name="ground" kind="box_dark" width={width} height={height} />
      <Locked />
      <node name="open">
        <Pages y={34} />
        <EvolveButton y={40} />
        <Text
          name="last"
          look="note"
          y={-196}
          width={width - 40}
          height={28}
          textKey={['已到达进化之路的尽头', '已到達進化之路的盡頭', 'Fully evolved']}
        />
        <TextButton
          name="next"
          tone="blue"
          x={120}
          y={-218}
          width={170}
          height={50}
          size={20}
          textKey={['下一形态', '下一形態', 'Next form']}
          click={call(MonsterEvolution, 'onShowClick')}
        />
      </node>
      <DnaPage />
    </node>
  );
}

function Pages(place: NodeAttributes) {
  return (
    <node name="pages" width={width} height={PAGE_HEIGHT} {...place}>
      <PageView
        content={at('view/content')}
        follows={false}
        end={[call(MonsterEvolution, 'scrollViewEnded')]}
      />
      <node name="view" width={width} height={PAGE_HEIGHT}>
        <Mask />
        <node name="content" height={PAGE_HEIGHT} />
      </node>
    </node>
  );
}

/** Its two looks, for monsters with a further form and without. */
function EvolveButton(place: NodeAttributes) {
  const looks: [name: string, skeleton: string, textKey: TextKey][] = [
    ['jinhua', 'evolve', 'AutoTrans.D3004009'],
    ['tupo', 'breakthrough', ['突破', '突破', 'Break through']],
  ];
  return (
    <node name="evolve" width={240} height={240} {...place}>
      <Button click={[call(MonsterEvolution, 'onJinHuaClick')]} />
      <EvolutionButton jinhua={at('jinhua', Spine)} tupo={at('tupo', Spine)} />
      {looks.map(([name, skeleton, textKey]) => (
        <node name={name}>
          <Spine path={`Spine/${skeleton}/${skeleton}`} />
          <Text look="title" y={-84} width={220} height={40} textKey={textKey} />
        </node>
      ))}
    </node>
  );
}

/** What opens the path, below the form that the monster will take. */
function Locked() {
  return (
    <node name="lock">
      <PathConditions
        lines={conditions.map((index) => at(`conditions/${index}`, MonsterLockTip))}
        lock_Img={at('picture/figure', Spine)}
      />
      <node name="picture" y={190}>
        <node name="figure" scale={1.1}>
          <Spine speed={0} />
        </node>
      </node>
      <Text look="heading" y={-50} width={width - 40} height={34} textKey="AutoTrans.D3004010" />
      <node name="conditions" y={-104}>
        {conditions.map((index) => (
          <node name={String(index)} y={-46 * index}>
            <MonsterLockTip
              st={at('sign', Sprite)}
              strTip={at('text', Label)}
              stFrame={['ui/lock', 'ui/check_mark']}
            />
            <Picture name="sign" x={-180} width={32} height={34} />
            <Text name="text" align="left" size={20} x={20} width={340} height={40} />
          </node>
        ))}
      </node>
    </node>
  );
}
