import { Arrange, at, Button, call, Label, prefab, Sprite, type TextKey } from '#engine';
import { infScrollView as InfScrollView } from '../../../ui/lists/infScrollView';
import { Box, Panel, Picture, Popup, RedDot, Scroll, Text, TextButton } from '../../../ui/look';
import type { MailRecord } from '../records';
import { MailKind, oldMailScene as OldMailScene } from './oldMailScene';
import { rightContent as RightContent } from './rightContent';

const KINDS: [kind: number, textKey: TextKey][] = [
  [MailKind.system, 'Home_tribal_scene.xtyj'],
  [MailKind.notice, 'Home_tribal_scene.ggyj'],
  [MailKind.player, 'Home_tribal_scene.wjyj'],
];

export default (
  <Popup name="oldMailScene">
    <OldMailScene
      scrollView={at('box/scrollView', InfScrollView<MailRecord>)}
      mailCount={at('box/count', Label)}
      rightContent={at('box/mail', RightContent)}
      topLayoutButton={KINDS.map((_, index) => at(`box/Button${index + 1}`))}
    />
    <Panel
      name="box"
      width={880}
      height={560}
      title={['邮件', '郵件', 'Mail']}
      close={call(OldMailScene, 'closeButton')}
    >
      {KINDS.map(([kind, textKey], index) => (
        <node name={`Button${index + 1}`} x={-300 + 170 * index} y={196} width={160} height={50}>
          <Sprite image="ui/tab_off" />
          <Button click={[call(OldMailScene, 'onClickKind', String(kind))]} />
          <Picture name="Sprite" image="ui/tab_on" width={160} height={50} active={index === 0} />
          <Text look="button" size={20} y={2} width={136} height={30} textKey={textKey} />
          <RedDot name="red" x={70} y={18} width={24} height={24} />
        </node>
      ))}
      <Text name="count" look="heading" x={300} y={196} width={120} height={34} />
      <Scroll
        x={-226}
        y={4}
        width={330}
        height={310}
        list={<InfScrollView itemTemplate={prefab('prefabs/mailContent')} spacing={6} />}
      />
      <Mail />
      <TextButton
        name="take"
        x={-306}
        y={-196}
        width={160}
        height={52}
        size={20}
        textKey={['一键领取', '一鍵領取', 'Take all']}
        click={call(OldMailScene, 'onReceiveButtonClick')}
      />
      <TextButton
        name="delete"
        tone="clay"
        x={-140}
        y={-196}
        width={160}
        height={52}
        size={20}
        textKey={['删除已读', '刪除已讀', 'Delete read']}
        click={call(OldMailScene, 'onDeleteButtonClick')}
      />
    </Panel>
  </Popup>
);

function Mail() {
  return (
    <Box name="mail" kind="board" x={176} y={-28} width={440} height={390}>
      <RightContent
        firstLabel={at('first')}
        eMail={at('eMail')}
        titleLabel={at('eMail/title', Label)}
        contentLabel={at('eMail/content', Label)}
        spriteLabel={at('eMail/kind', Label)}
        giftLayout={at('eMail/goods')}
        gitfItem={prefab('prefabs/CharacterFactoryItem')}
        btnLabel={at('eMail/take', Button)}
        inviteNode={at('eMail/invitation')}
        window={at('/', OldMailScene)}
      />
      <Text
        name="first"
        look="light"
        width={360}
        height={40}
        textKey={['请选择一封邮件', '請選擇一封郵件', 'Choose a mail']}
      />
      <node name="eMail" active={false}>
        <Text name="kind" look="light" size={16} color="#6bbcda" y={170} width={400} height={24} />
        <Text name="title" look="light" size={22} bold y={142} width={400} height={32} />
        <Text
          name="content"
          look="light"
          size={18}
          y={56}
          width={400}
          height={130}
          align="left"
          verticalAlign="top"
        />
        <node name="goods" y={-70} height={100}>
          <Arrange as="row" gapX={10} fits />
        </node>
        <TextButton
          name="take"
          y={-160}
          width={170}
          height={52}
          size={21}
          textKey={['领取', '領取', 'Take']}
          click={call(RightContent, 'get_Button_click_goods')}
        />
        <node name="invitation" y={-160}>
          <TextButton
            x={-90}
            width={150}
            height={52}
            size={21}
            textKey={['同意', '同意', 'Agree']}
            click={call(RightContent, 'get_button_click_agree')}
          />
          <TextButton
            tone="clay"
            x={90}
            width={150}
            height={52}
            size={21}
            textKey={['拒绝', '拒絕', 'Refuse']}
            click={call(RightContent, 'get_button_click_reject')}
          />
        </node>
      </node>
    </Box>
  );
}
