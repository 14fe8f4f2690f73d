namespace game.ui.uidata.friend;

public static class FriendStringTable
{
    public static readonly LangText NoExistFriend = StringTable.getText("不存在的好友");
    public static readonly LangText ConfirmDeleteFriend = StringTable.getText("确认删除好友");
    public static readonly LangText BattleNOPrivateChat = StringTable.getText("冒险中不能密语");
    public static readonly LangText NameEmpty = StringTable.getText("昵称不能为空");
    public static readonly LangText NameSensitiveWord = StringTable.getText("昵称包含敏感词");
    public static readonly LangText HasSendFriendInvite = StringTable.getText("已发送好友邀请");
    public static readonly LangText AlreadyFriend = StringTable.getText("已经是好友了");
    public static readonly LangText NoGuild = StringTable.getText("你尚未加入公会");
    public static readonly LangText NoAuthority = StringTable.getText("权限不足");
    public static readonly LangText NoExistUser = StringTable.getText("不存在的用户");
    public static readonly LangText UserOffLine = StringTable.getText("用户不在线");
    public static readonly LangText AlreadyGuild = StringTable.getText("该玩家已加入其他公会");
    public static readonly LangText HasSendGuildInvite = StringTable.getText("已发送公会邀请");
    public static readonly LangText LevelLimit = StringTable.getText("该玩家当前角色未满{0}级");
    public static readonly LangText FullMember = StringTable.getText("公会人员已满");
    public static readonly LangText ExitedGuild = StringTable.getText("该玩家退出公会未满{0}小时，无法邀请");
    public static readonly LangText GuildInviteFailed = StringTable.getText("公会邀请失败：{0}");
    public static readonly LangText AcceptInviteFailed = StringTable.getText("接受邀请失败：{0}");
    public static readonly LangText SelfExitedGuild = StringTable.getText("你退出公会未满{0}小时，无法接受邀请");
    public static readonly LangText NotThisGuild = StringTable.getText("该公会不存在");
    public static readonly LangText HasJoinGuild = StringTable.getText("该玩家已加入该公会");
    public static readonly LangText SearchLimit = StringTable.getText("搜索已达上限");
}
