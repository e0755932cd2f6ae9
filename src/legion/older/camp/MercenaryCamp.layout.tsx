import { Arrange, at, call, Label, type NodeAttributes, ScrollView, type TextKey } from '#engine';
import { MEitem } from '../../../ui/cells/MEitem';
import { IconLayout } from '../../../ui/cells/MEitem.prefab';
import { Box, Panel, Picture, PictureButton, Popup, Scroll, Text, TextButton } from '../../../ui/look';
import { associationShow } from '../own/associationShow';
import { Tab } from '../Tab.layout';
import { allYbCell as MercenaryRow } from './allYbCell';
import { allYbOfItem as NamedMercenary } from './allYbOfItem';
import { MercenaryCell } from './MercenaryCell';
import { MercenaryChoose as Picker } from './MercenaryChoose';
import { MercenaryYD as Camp } from './MercenaryYD';
import { mercenaryItem as HiredOut } from './mercenaryItem';
import { xzYBcell as ChoiceRow } from './xzYBcell';

const SCENE = '/Canvas/associationScene';
const WIDTH = 770;

export function MercenaryCamp() {
  return (
    <Popup name="MercenaryYD">
      <Camp
        boxNode={at('box')}
        layout={at('box/layout')}
        own={at('box/own')}
        MercenaryOfAll={at('box/MercenaryOfAll')}
        userPutLayout={at('box/own/userPutLayout')}
        userPutNum={at('box/own/userPutNum/value', Label)}
        scrollView={at('box/MercenaryOfAll/scrollView', ScrollView)}
        petTableViewCell={at('allYbCell')}
        MercenaryChoose={at(`${SCENE}/MercenaryChoose`)}
        associationShow={at(`${SCENE}/associationShow`, associationShow)}
      />
      <Panel
        name="box"
        width={880}
        height={560}
        title={['佣兵营地', '傭兵營地', 'Mercenary Camp']}
        close={call(Camp, 'close_YB_func')}
      >
        <node name="layout" y={196}>
          <Tab
            x={-110}
            width={206}
            textKey={['我的佣兵', '我的傭兵', 'My Mercenaries']}
            click={call(Camp, 'click_myYB_Button')}
          />
          <Tab
            x={110}
            width={206}
            textKey={['全部佣兵', '全部傭兵', 'All Mercenaries']}
            click={call(Camp, 'click_allYB_Button')}
          />
        </node>
        <node name="own">
          <node name="userPutLayout" y={6} width={WIDTH} height={310}>
            <Arrange gapX={10} />
            {[1, 2, 3, 4].map((place) => (
              <Slot name={`slot${place}`} />
            ))}
          </node>
          <node name="userPutNum" x={-230} y={-194}>
            <Text
              x={-40}
              width={220}
              height={34}
              align="right"
              textKey={['已派出的怪兽:', '已派出的怪獸:', 'Hired out:']}
            />
            <Text name="value" bold x={106} width={60} height={34} align="left" />
          </node>
          <TextButton
            name="place"
            tone="orange"
            x={250}
            y={-194}
            width={230}
            textKey={['派出怪兽', '派出怪獸', 'Hire Out']}
            click={call(Camp, 'set_YB_func')}
          />
        </node>
        <node name="MercenaryOfAll" active={false}>
          <Scroll width={WIDTH} height={392} y={-30} />
        </node>
      </Panel>
      <node name="allYbCell" active={false} width={WIDTH} height={160}>
        <MercenaryRow prefabItem={at(`${SCENE}/MercenaryYD/template/allYbOfItem`)} />
        <Arrange gapX={10} />
      </node>
      <node name="template" active={false}>
        <Box name="allYbOfItem" width={185} height={156}>
          <NamedMercenary MEitem={at('MEitem', MEitem)} nickName={at('name', Label)} />
          <IconLayout y={16} size={96} />
          <Text name="name" size={18} y={-56} width={165} height={28} />
        </Box>
      </node>
    </Popup>
  );
}

/** A place for a monster of the player. */
function Slot(place: NodeAttributes) {
  const size = { width: 185, height: 306 };
  return (
    <node {...size} {...place}>
      <HiredOut
        MEitem={at('bg/inSet/MEitem', MEitem)}
        pay={at('bg/inSet/pay/value', Label)}
        accountNum={at('bg/inSet/accountNum/value', Label)}
      />
      <Box name="bg" {...size}>
        <node name="noSet">
          <PictureButton image="ui/plus" width={64} height={64} y={14} click={call(Camp, 'set_YB_func')} />
          <Text look="note" y={-44} width={160} height={28} textKey={['空位', '空位', 'Free']} />
        </node>
        <node name="inSet" active={false}>
          <IconLayout y={80} size={106} />
          <Amount name="pay" y={-2} caption={['雇佣价', '僱傭價', 'Price']} />
          <Amount name="accountNum" y={-52} caption={['收益', '收益', 'Earned']} />
          <TextButton
            name="collect"
            y={-112}
            width={160}
            height={56}
            size={21}
            textKey={['领取', '領取', 'Collect']}
            click={call(HiredOut, 'click_ok_button')}
          />
        </node>
      </Box>
    </node>
  );
}

/** So much sun. */
function Amount({ caption, ...place }: NodeAttributes & { caption: TextKey }) {
  return (
    <node {...place}>
      <Text look="note" size={16} y={14} width={160} height={22} textKey={caption} />
      <Picture image="goods/ui_10004" x={-46} y={-10} width={30} height={30} />
      <Text name="value" bold size={20} x={18} y={-10} width={96} height={26} align="left" />
    </node>
  );
}

/** Takes the place of the camp. */
export function MercenaryChoice() {
  return (
    <Popup name="MercenaryChoose">
      <Picker
        boxNode={at('box')}
        scrollView={at('box/scrollView', ScrollView)}
        petTableViewCell={at('xzYBcell')}
        empty={at('box/empty')}
        camp={at(`${SCENE}/MercenaryYD`, Camp)}
      />
      <Panel
        name="box"
        width={740}
        height={560}
        title={['选择怪兽', '選擇怪獸', 'Choose a Monster']}
        close={call(Picker, 'onClose')}
      >
        <Scroll width={640} height={392} y={34} />
        <Text
          name="empty"
          active={false}
          look="note"
          size={22}
          y={24}
          width={560}
          height={60}
          textKey={['所有怪兽都在忙', '所有怪獸都在忙', 'All your monsters are busy']}
        />
        <TextButton
          name="ok"
          y={-202}
          width={200}
          textKey="associationScene.qd"
          click={call(Picker, 'click_setMonsterOk_func')}
        />
      </Panel>
      <node name="xzYBcell" active={false} width={640} height={128}>
        <ChoiceRow prefabItem={at(`${SCENE}/MercenaryChoose/template/cell`)} />
        <Arrange gapX={10} />
      </node>
      <node name="template" active={false}>
        <node name="cell" width={120} height={120}>
          <MercenaryCell MEitem={at('MEitem', MEitem)} />
          <IconLayout size={104} />
        </node>
      </node>
    </Popup>
  );
}
