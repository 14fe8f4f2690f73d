using System.Net;

namespace LocalServer.Web;

/// <summary>The user agreement and the privacy policy, which the sign-in links to.</summary>
internal static class Agreements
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
}
