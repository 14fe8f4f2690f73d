/*
 * Holds the chat's messages, each fetched once through StringTable.getText with its Chinese text
 * as the argument. Entries with {0} are templates that the caller completes with format, so a
 * reworded text has to keep the placeholder.
 */
namespace game.ui.uidata.chat;

public static class ChatStringTable
{
    public static readonly LangText SelectReportType = StringTable.getText("请选择 举报类型");
    public static readonly LangText WorldChatCost = StringTable.getText("世界聊天花费{0}钻石");
    public static readonly LangText SelectPrivateChatTarget = StringTable.getText("请先选择私聊对象");
    public static readonly LangText CommitRemoveBlack = StringTable.getText("确认将[{0}]移除黑名单");
    public static readonly LangText FreeWorldChatTimes = StringTable.getText("免费*{0}");
    /// <summary>
    /// FChatUI fills in the input's CharacterLimit, which comes from the active season card and is
    /// set for world chat only.
    /// </summary>
    public static readonly LangText SeasonCardWorldChatLimit = StringTable.getText("普通赛季身份卡世界聊天字数不能超过 {0} 个字");
    /// <summary>
    /// The length compared with this limit includes the markup of item links, so a text can look
    /// shorter than the number shown.
    /// </summary>
    public static readonly LangText TextTooLong = StringTable.getText("一条消息不能超过 {0} 个字");
    /// <summary>
    /// Gets the seconds left: sent at 100 with a cooldown of 10, a try at 104 shows 6.
    /// </summary>
    public static readonly LangText SendChatFast = StringTable.getText("发送消息过快，请在{0}秒后重试");
    public static readonly LangText ForbidSpeakSuccess = StringTable.getText("禁言成功");
    public static readonly LangText NoGuild = StringTable.getText("你尚未加入公会");
    public static readonly LangText SelfNotInGuildList = StringTable.getText("你未在公会列表里");
    public static readonly LangText NoForbidAuthority = StringTable.getText("无禁言权限");
    public static readonly LangText TargetNotInGuildList = StringTable.getText("该玩家不在公会列表里");
    public static readonly LangText CanNotForbidTarget = StringTable.getText("无法禁言该玩家");
    public static readonly LangText BanGuildChat = StringTable.getText("你已被公会禁言, 将于{0}后解除");
    public static readonly LangText ForbidFailed = StringTable.getText("禁言失败：{0}");
    public static readonly LangText OldestMessage = StringTable.getText("已经是最早的消息了");
    public static readonly LangText CanNotBlackListFriend = StringTable.getText("好友无法加入黑名单");
    /// <summary>
    /// Shown after the masked text has replaced the input; nothing is sent until the player submits
    /// again.
    /// </summary>
    public static readonly LangText SensitiveText = StringTable.getText("文本包含敏感词");
}
