/** The user agreement as rich text, by language number. */
export const agreement = [
  `欢迎来到 Vellomar！开始游戏前，请您阅读以下条款。登录游戏即表示您同意这些条款。

<color=#ffd75e>1. 您的账号</color>
账号由您本人使用。请妥善保管密码，不要转让、出租或出售账号。

<color=#ffd75e>2. 公平游戏</color>
请不要使用外挂、脚本，也不要利用游戏漏洞。违规的账号可能会被暂停或关闭。

<color=#ffd75e>3. 友善交流</color>
昵称和聊天内容请文明友善。请勿发布违法、欺诈或伤害他人的内容。

<color=#ffd75e>4. 购买</color>
钻石等虚拟物品仅供在游戏中使用，不能兑换现金。未成年人购买前请先征得监护人同意。

<color=#ffd75e>5. 服务变更</color>
游戏会不断更新，内容可能随之调整。停止服务前，我们会在公告中提前通知。

<color=#ffd75e>6. 健康游戏</color>
请合理安排时间，适度游戏，享受健康生活。`,

  `歡迎來到 Vellomar！開始遊戲前，請您閱讀以下條款。登入遊戲即表示您同意這些條款。

<color=#ffd75e>1. 您的帳號</color>
帳號由您本人使用。請妥善保管密碼，不要轉讓、出租或出售帳號。

<color=#ffd75e>2. 公平遊戲</color>
請不要使用外掛、腳本，也不要利用遊戲漏洞。違規的帳號可能會被暫停或關閉。

<color=#ffd75e>3. 友善交流</color>
暱稱和聊天內容請文明友善。請勿發佈違法、詐欺或傷害他人的內容。

<color=#ffd75e>4. 購買</color>
鑽石等虛擬物品僅供在遊戲中使用，不能兌換現金。未成年人購買前請先徵得監護人同意。

<color=#ffd75e>5. 服務變更</color>
遊戲會不斷更新，內容可能隨之調整。停止服務前，我們會在公告中提前通知。

<color=#ffd75e>6. 健康遊戲</color>
請合理安排時間，適度遊戲，享受健康生活。`,

  `Welcome to Vellomar! Please read these terms before you play. By logging in you agree to them.

<color=#ffd75e>1. Your account</color>
Your account is for you alone. Keep your password safe, and do not lend, rent out or sell your account.

<color=#ffd75e>2. Fair play</color>
Do not use cheats or scripts, and do not exploit errors of the game. Accounts that do may be suspended or closed.

<color=#ffd75e>3. Kind words</color>
Keep your nickname and your messages friendly. Nothing unlawful, fraudulent or hurtful, please.

<color=#ffd75e>4. Purchases</color>
Diamonds and other virtual goods can only be used in the game and cannot be turned into money. If you are under age, ask your parents before you buy anything.

<color=#ffd75e>5. Changes</color>
The game keeps growing, and its contents may change. Should the service ever end, the notices will say so in good time.

<color=#ffd75e>6. Play in good health</color>
Take breaks, and enjoy life outside the game as well.`,
];
