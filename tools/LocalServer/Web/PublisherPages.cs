using System.Net;

namespace LocalServer.Web;

/// <summary>The publisher's pages that the sign-in and the settings link to.</summary>
internal static class PublisherPages
{
    public static void SendLicence(HttpListenerContext request) => request.SendText("""
        用户协议：这是一个在你自己的电脑上运行的示例游戏。你可以随意游玩，请善待其他玩家。游戏里没有真实付费。

        User agreement: this is a sample game that runs on your own computer. Play as you like, and be kind to other players. Nothing in it costs real money.

        使用者協議：這是一個在你自己的電腦上執行的範例遊戲。你可以隨意遊玩，請善待其他玩家。遊戲裡沒有真實付費。

        利用規約：これはあなた自身のパソコンで動くサンプルゲームです。自由に遊び、他のプレイヤーには親切にしてください。実際のお金は一切かかりません。

        이용 약관: 이 게임은 여러분의 컴퓨터에서 실행되는 샘플 게임입니다. 자유롭게 즐기고 다른 플레이어를 배려해 주세요. 실제 결제는 없습니다.
        """);

    public static void SendPrivacy(HttpListenerContext request) => request.SendText("""
        隐私政策：你的账号、角色和聊天记录只保存在这台电脑的游戏数据文件夹里。删除该文件夹，它们就一并删除。

        Privacy policy: your account, characters and chats are kept only in the game's data folder on this computer. Delete the folder to delete them.

        隱私政策：你的帳號、角色和聊天記錄只保存在這台電腦的遊戲資料夾裡。刪除該資料夾，它們就一併刪除。

        プライバシーポリシー：アカウント、キャラクター、チャットはこのパソコンのゲームデータフォルダーにのみ保存されます。フォルダーを削除すればすべて消えます。

        개인정보 처리방침: 계정, 캐릭터, 대화는 이 컴퓨터의 게임 데이터 폴더에만 저장됩니다. 폴더를 삭제하면 모두 삭제됩니다.
        """);

    public static void SendAccount(HttpListenerContext request) => request.SendText("""
        账号：在这台电脑上游玩无需注册，所有角色都属于同一个测试账号，没有需要管理的内容。

        Account: nobody needs to register on this computer. All characters belong to one test account, so there is nothing to manage.

        帳號：在這台電腦上遊玩無需註冊，所有角色都屬於同一個測試帳號，沒有需要管理的內容。

        アカウント：このパソコンで遊ぶのに登録は不要です。キャラクターはすべて一つのテストアカウントに属し、管理するものはありません。

        계정: 이 컴퓨터에서는 가입할 필요가 없습니다. 모든 캐릭터가 하나의 테스트 계정에 속하므로 관리할 내용이 없습니다.
        """);

    public static void SendCustomerService(HttpListenerContext request) => request.SendText("""
        客服：这个示例游戏没有客服人员。游戏出错时，会把错误记录在下面的文件夹里。

        Customer service: nobody is on duty for this sample game. When something goes wrong, the game keeps a record of it in the folder below.

        客服：這個範例遊戲沒有客服人員。遊戲出錯時，會把錯誤記錄在下面的資料夾裡。

        カスタマーサービス：このサンプルゲームには担当者がいません。問題が起きると、ゲームは下のフォルダーに記録を残します。

        고객 센터: 이 샘플 게임에는 담당자가 없습니다. 문제가 생기면 게임이 아래 폴더에 기록을 남깁니다.

        Windows: %LOCALAPPDATA%\Emberlamp\problems
        Linux: ~/.local/share/Emberlamp/problems
        """);
}
