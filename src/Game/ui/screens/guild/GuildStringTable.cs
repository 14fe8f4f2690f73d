namespace game.ui.uidata.guild;

public static class GuildStringTable
{
    public static readonly LangText Guild_Level = StringTable.getText("等级");
    public static readonly LangText InputGuildName = StringTable.getText("请输入公会名称");
    public static readonly LangText InputGuildDeclaration = StringTable.getText("请输入公会宣言");
    public static readonly LangText EditSuccess = StringTable.getText("修改成功！");
    public static readonly LangText EditFailed = StringTable.getText("修改失败");
    public static readonly LangText AnnouencementForbid = StringTable.getText("公告包含敏感词,请重新输入!");
    public static readonly LangText DeclarationForbid = StringTable.getText("宣言包含敏感词,请重新输入!");
    public static readonly LangText SameContent = StringTable.getText("修改的内容相同");
    public static readonly LangText HaveNoMyGuild = StringTable.getText("还没有公会");
    public static readonly LangText CreateLevelLimit = StringTable.getText("等级不得低于{0}级");
    public static readonly LangText NoChooseGuild = StringTable.getText("还没有选择一个公会");
    public static readonly LangText FinishJoinGuild = StringTable.getText("申请发送成功！");
    public static readonly LangText JoinRepeat = StringTable.getText("重复申请");
    public static readonly LangText JoinTimeLimit = StringTable.getText("距离上次退出公会还没超过{0}小时，无法申请");
    public static readonly LangText LevelLimitJoin = StringTable.getText("角色还未达到{0}级，申请失败");
    public static readonly LangText CreateTimeLimit = StringTable.getText("距离上次退出公会还没超过{0}小时，无法创建");
    public static readonly LangText JoinFailed = StringTable.getText("申请发送失败");
    public static readonly LangText DoubleCheckDissolve = StringTable.getText("解散公会将扣除60%的公会币，确定是否解散？");
    public static readonly LangText DoubleCheckLeave = StringTable.getText("退出公会将扣除60%的公会币，确定是否退出？");
    public static readonly LangText DoubleCheckResignation = StringTable.getText("确定退位吗？");
    public static readonly LangText LeaveSuccess = StringTable.getText("已成功退出公会！");
    public static readonly LangText LeaveFailed = StringTable.getText("退出公会失败");
    public static readonly LangText GuildLevelUpSuccess = StringTable.getText("公会升级成功！");
    public static readonly LangText GuildLevelUpFailed = StringTable.getText("公会升级失败");
    public static readonly LangText CreateFailed = StringTable.getText("创建失败");
    public static readonly LangText HandleInitiationListFailed = StringTable.getText("处理列表失败");
    public static readonly LangText HaveGuild = StringTable.getText("对方已有公会");
    public static readonly LangText LeaveCannotJoinGuild = StringTable.getText("对方退出过公会，一天之内无法再加入公会");
    public static readonly LangText Level = StringTable.getText("等级：");
    public static readonly LangText HasFriend = StringTable.getText("已在好友列表中");
    public static readonly LangText KickSuccess = StringTable.getText("成功踢出");
    public static readonly LangText KickFailed = StringTable.getText("踢出失败");
    public static readonly LangText CannotPromotionMyself = StringTable.getText("无法任命自己");
    public static readonly LangText PromotionCountLimit = StringTable.getText("超出该职位可任命的最大人数上限");
    public static readonly LangText PromotionSuccess = StringTable.getText("任命成功");
    public static readonly LangText PromotionFailed = StringTable.getText("任命失败");
    public static readonly LangText Lobby = StringTable.getText("营地中");
    public static readonly LangText Offline = StringTable.getText("离线");
    public static readonly LangText Adventure = StringTable.getText("冒险中");
    public static readonly LangText SelfHaveGuild = StringTable.getText("你已有公会");
    public static readonly LangText JoinGuildSuccess = StringTable.getText("已加入{0}公会");
    public static readonly LangText LevelText = StringTable.getText("级");
    public static readonly LangText LevelUpFinished = StringTable.getText("已完成");
    public static readonly LangText LevelUpLast = StringTable.getText("还剩");
    public static readonly LangText LevelUpFailed = StringTable.getText("升级失败");
    public static readonly LangText GuildLevelLimit = StringTable.getText("公会等级未达到");
    public static readonly LangText AddGuildGold = StringTable.getText("增加{0}公会资金");
    public static readonly LangText AddContribute = StringTable.getText("获得{0}贡献值");
    public static readonly LangText LastDonateCount = StringTable.getText("剩余次数：{0}次");
    public static readonly LangText DoubleCheckDonate = StringTable.getText("确定捐献吗？");
    public static readonly LangText DonateSuccess = StringTable.getText("捐献成功！");
    public static readonly LangText DonateTypeLimit = StringTable.getText("每种捐献每天只能捐献一次");
    public static readonly LangText LevelFull = StringTable.getText("已满级");
    public static readonly LangText DonateCountLimit = StringTable.getText("每日捐献次数已达上限");
    public static readonly LangText TakeRewardFailed = StringTable.getText("领取奖励失败");
    public static readonly LangText ContributionLimit = StringTable.getText("贡献度不足");
    public static readonly LangText LevelUp = StringTable.getText("升级");
    public static readonly LangText DissolveGuildFailed = StringTable.getText("解散公会失败");
    public static readonly LangText DissolveGuildSuccess = StringTable.getText("解散公会成功");
    public static readonly LangText SelfKickedOutGuild = StringTable.getText("你已被踢出公会");
    public static readonly LangText RankLess = StringTable.getText("未上榜");
    public static readonly LangText NoGuild = StringTable.getText("还未加入公会");
    public static readonly LangText NullName = StringTable.getText("备注名不能为空");
    public static readonly LangText SameName = StringTable.getText("名称重复");
    public static readonly LangText SignFailed = StringTable.getText("签到失败");
    public static readonly LangText SkillLeveUpFailed = StringTable.getText("公会技能升级失败");
    public static readonly LangText DoubleCheckKick = StringTable.getText("确定踢出此人吗？");
    public static readonly LangText RankRewardHigh = StringTable.getText("第{0}名");
    public static readonly LangText RankRewardLow = StringTable.getText("第{0}~{1}名");
    public static readonly LangText CannotFindGuild = StringTable.getText("查不到该公会");
    public static readonly LangText SerachCountLimit = StringTable.getText("搜索已达上限");
    public static readonly LangText SerachGuildName = StringTable.getText("搜索公会名");
    public static readonly LangText NewMemberPromotionLimit = StringTable.getText("新人无法被任命");
    public static readonly LangText NewMemberDonateLimit = StringTable.getText("新人无法捐献");
    public static readonly LangText NewMemberQuestLimit = StringTable.getText("新人无法完成公会任务");
    public static readonly LangText LeaveGuild = StringTable.getText("退出公会");
    public static readonly LangText DissolveGuild = StringTable.getText("解散公会");
    public static readonly LangText Gold = StringTable.getText("金币");
    public static readonly LangText Diamond = StringTable.getText("钻石");
    public static readonly LangText Create = StringTable.getText("创建");
    public static readonly LangText Modify = StringTable.getText("修改");
    public static readonly LangText CreateGuild = StringTable.getText("创建公会");
    public static readonly LangText ModifyGuild = StringTable.getText("修改公会信息");
    public static readonly LangText NoYet = StringTable.getText("暂无");
    public static readonly LangText HasApply = StringTable.getText("已申请");
    public static readonly LangText Apply = StringTable.getText("申请");
    public static readonly LangText ApplyJoin = StringTable.getText("申请加入");
    public static readonly LangText DonateMax = StringTable.getText("今日捐献已达上限");
    public static readonly LangText GuildLevel = StringTable.getText("公会等级");
    public static readonly LangText GuildSmith = StringTable.getText("公会铁匠");
    public static readonly LangText GuildBusinessman = StringTable.getText("公会商人");
    public static readonly LangText GuildHunt = StringTable.getText("公会狩猎");
    public static readonly LangText GuildSkill = StringTable.getText("公会技能");
    public static readonly LangText RewardWaitGet = StringTable.getText("领取奖励");
    public static readonly LangText RewardGot = StringTable.getText("已领取");
    public static readonly LangText RewardWeekLimit = StringTable.getText("每周只能领取一次");
    public static readonly LangText GuildBattleLimtTime = StringTable.getText("入口开启时间：每{0}{1}:{2}-{3}:{4}\n积分结算时间：每{0}{5}:{6}");
    public static readonly LangText NextDay = StringTable.getText("次日");
    public static readonly LangText GuildBattleEnterCountLimit = StringTable.getText("每周进入次数不足");
    public static readonly LangText GuildDonateReward = StringTable.getText("每次捐献增加 [FDC330FF]{0}[-] 公会资金，获得 [FDC330FF]{1}[-] 贡献值，大量公会币");

    /// <summary>The guild's level, then its buildings by <see cref="DEVELOPMENT_TYPE"/>.</summary>
    public static readonly LangText[] GUILD_FUNCTION_TITLE_NAME =
    [
        StringTable.getText("公会等级"),
        StringTable.getText("铁匠等级"),
        StringTable.getText("商人等级"),
        StringTable.getText("狩猎等级"),
        StringTable.getText("技能等级"),
    ];

    /// <summary>By <see cref="POSITION_TYPE"/>.</summary>
    public static readonly LangText[] GUILD_POSITION =
    [
        StringTable.getText("会长"),
        StringTable.getText("副会长"),
        StringTable.getText("管理员"),
        StringTable.getText("招募员"),
        StringTable.getText("成员"),
        StringTable.getText("新人"),
    ];
}
