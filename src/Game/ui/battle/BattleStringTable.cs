namespace Assets.Scripts.game.ui.uidata.battle;

/// <summary>The texts of the battle screen and of the battle's notices.</summary>
public static class BattleStringTable
{
    public static readonly LangText Single = StringTable.getText("单机");
    public static readonly LangText Online = StringTable.getText("联机");
    public static readonly LangText Video = StringTable.getText("录像");
    public static readonly LangText Verify = StringTable.getText("验证");
    public static readonly LangText AlreadyClosed = StringTable.getText("已关闭");
    public static readonly LangText WaitingReConnect = StringTable.getText("等待重连");
    public static readonly LangText AreConnect = StringTable.getText("正在连接");
    public static readonly LangText TheConnect = StringTable.getText("已连接");
    public static readonly LangText NotLogin = StringTable.getText("未登录");
    public static readonly LangText HasLogin = StringTable.getText("已登录");
    public static readonly LangText ThisLayerCanUseTreasureMap = StringTable.getText("本层有可以使用的藏宝图");
    public static readonly LangText JoinRoomFailed = StringTable.getText("加入房间失败");
    public static readonly LangText RoomNotYetOpen = StringTable.getText("尚未开启");
    public static readonly LangText RoomInfoError = StringTable.getText("房间信息错误");
    public static readonly LangText TeamMatesNeedHelp = StringTable.getText("有队友死亡，请先去复活队友");
    public static readonly LangText FriendRequestHasExpired = StringTable.getText("该好友请求已失效");
    public static readonly LangText BattleDataAnomaly = StringTable.getText("战场数据异常,即将回到主城");
    public static readonly LangText NextLayerCondition = StringTable.getText("需要清理所有的魔物才能前往下一层");
    public static readonly LangText ThePlayerIsOnTheBlackList = StringTable.getText("该玩家已在黑名单中");
    public static readonly LangText BackPackSpaceRemaining = StringTable.getText("背包空间仅剩 {0} 格");
    public static readonly LangText PropertyPointHasBeenReset = StringTable.getText("已重置属性点");
    public static readonly LangText GoldNotMeet = StringTable.getText("金币不足！");
    public static readonly LangText CheckPointAlter = StringTable.getText("副本关卡变更");
    public static readonly LangText TeamVoiceTips = StringTable.getText("开启队伍语音");
    public static readonly LangText YoukickedByRoomOwner = StringTable.getText("你被房主移出了房间");
    public static readonly LangText DeblockSuccess = StringTable.getText("解锁成功");
    public static readonly LangText DeblockFail = StringTable.getText("解锁失败");
    public static readonly LangText FriendInviteYouGoBattle = StringTable.getText("您的好友 {0} 邀请你前往战场");
    public static readonly LangText YourInviteReject = StringTable.getText("您的邀请被 {0} 拒绝了");
    public static readonly LangText YourInviteUnLockThisDungeon = StringTable.getText("您邀请的 {0}未解锁该团本");
    public static readonly LangText AddResurrectionCoin = StringTable.getText("添加复活币 {0}");
    public static readonly LangText FightChangeError = StringTable.getText("战斗数据有异常变动，已经矫正");
    public static readonly LangText GetNewSeasonIdentity = StringTable.getText("获得新的赛季身份");
    public static readonly LangText ConvertSuccessRewardWillSendEmail = StringTable.getText("兑换成功，奖励将被发送到邮箱");
    public static readonly LangText ConvertFail = StringTable.getText("兑换失败:");
    public static readonly LangText ConditionNotEnough = StringTable.getText("不满足条件");
    public static readonly LangText BattleMemberEnoughBackHome = StringTable.getText("战场人数已满，即将返回主城");
    public static readonly LangText InviteReject = StringTable.getText("邀请被拒绝");
    public static readonly LangText MakeTeamSuccess = StringTable.getText("组队成功");
    public static readonly LangText TargetRoomAlreadyTransmit = StringTable.getText("目标房间已经传送过了，不能再前往");
    public static readonly LangText AlterAlreadyUse = StringTable.getText("祭坛已经被用过了");
    public static readonly LangText DataCheckingCannotDiscardItem = StringTable.getText("数据校验中,无法丢弃道具");
}
