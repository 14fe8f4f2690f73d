using brav.vrk.battle.logic.floor;

namespace game.ui.uidata.transport;

public static class TransportStringTable
{
    public static readonly LangText FLOORINFO = StringTable.getText("第{0}层");
    public static readonly LangText ERROR_ROOMCHANGE = StringTable.getText("你不是房主，无法选择");
    public static readonly LangText NOFLOOR = StringTable.getText("没有解锁的关卡");
    public static readonly LangText PleaseSelectFriendInviting = StringTable.getText("请先选择一位好友再邀请");
    public static readonly LangText InvitationSend = StringTable.getText("已发送邀请");
    public static readonly LangText InvitationSendFail = StringTable.getText("发送邀请失败");
    public static readonly LangText Rank = StringTable.getText("{0}排行榜");

    public static void showInvitationResult(bool isSent) => Toast.middle(isSent ? InvitationSend : InvitationSendFail);

    public static string getFloorRankName() => Rank.format(TransportTypeInfoReader.getInstance().getHighestTransportTypeName());
}
