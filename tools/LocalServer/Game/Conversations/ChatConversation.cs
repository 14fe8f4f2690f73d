using game.ui.uidata.chat;
using static ProtoC.CHAT_CHANNEL_TYPE;

namespace LocalServer.Game.Conversations;

/// <summary>Resolves the recipients of a chat channel. The guild and room features fill in their channels.</summary>
/// <param name="IsSpeaking">False when the player only loads the history, which a silenced player may do.</param>
public sealed record ChatRouting(Player Player, CHAT_CHANNEL_TYPE Channel, bool IsSpeaking) : ServerEvent
{
    /// <summary>Includes the player. Empty if the player has no such channel.</summary>
    public List<User> Audience { get; } = [];

    /// <summary>The key of the channel's history; null if none is kept.</summary>
    public string? HistoryName { get; set; }
}

/// <summary>The chat channels with their histories, the black list and reports.</summary>
[Conversation]
public static class ChatConversation
{
    private const int NotEnoughDiamonds = 3;
    private const int MaxAttachedItems = 5;

    /// <summary>The digits of a colour; usually it is the level of a season card.</summary>
    private const int MaxColorLength = 8;
    private const int MaxKept = 100;

    public static P_SC_Chat_Ack Speak(Player player, P_CS_Chat_Req request)
    {
        var channel = (CHAT_CHANNEL_TYPE)request.type;
        Refusal.If(player.Detail.level < Settings.world_chat_level_condition);
        Refusal.Unless(request.contents.content.ToString()?.Length is > 0 and <= FChatUI.MAX_TEXT_LENGTH);
        Refusal.If(request.contents.attachedItem.Count > MaxAttachedItems || request.speakerColor.Length > MaxColorLength);
        var info = new ChatInfo
        {
            type = request.type,
            time = player.Now,
            speaker = player.ToChatUser(),
            speakerColor = request.speakerColor,
            content = AttachOwnItems(player, request.contents),
            target = new ChatUser(),
        };

        if (IsWorldwide(channel))
            PayForWorldChat(player, usesDiamonds: request.useMCash != 0);
        if (channel == CCT_PRIVATE)
            Whisper(player, request.target.userID, info);
        else
            Broadcast(Route(player, channel, isSpeaking: true), info);
        return new();
    }

    public static void LoadChatRecord(Player player, P_CS_LoadChatRecord_Req request)
    {
        var channel = (CHAT_CHANNEL_TYPE)request.type;
        var history = channel == CCT_PRIVATE ? player.User.Section<ChatHistory>() : HistoryOf(Route(player, channel, isSpeaking: false));
        var messages = history?.messages.FindAll(info => info.time >= request.startTime && User.FitsIntoBatch(info)) ?? [];
        player.Send(new P_SC_LoadChatRecord_Ack { type = request.type, count = messages.Count });
        player.User.SendInBatches(messages, batch => new P_SC_ChatRecordData_Ntf { infos = batch });
    }

    public static void GetBlackList(Player player, P_CS_GetBlackList_Req _)
    {
        var users = player.User.Section<BlackList>().users;
        player.Send(new P_SC_GetBlackList_Ack { count = users.Count });
        player.User.SendInBatches(users, batch => new P_SC_BlackList_Ntf { blackList = batch });
    }

    public static P_SC_AddBlackList_Ack AddToBlackList(Player player, P_CS_AddBlackList_Req request)
    {
        var other = FindOther(player, request.data.userID);
        var users = player.User.Section<BlackList>().users;
        if (!users.Exists(user => user.userID == other.ID))
            users.Add((other.User.FindCharacter(request.data.characterIndex) ?? other).ToChatUser());
        return new();
    }

    public static P_SC_RemoveBlackList_Ack RemoveFromBlackList(Player player, P_CS_RemoveBlackList_Req request)
    {
        player.User.Section<BlackList>().users.RemoveAll(user => user.userID == request.data.userID);
        return new();
    }

    public static P_SC_ReportChat_Ack Report(Player player, P_CS_ReportChat_Req request)
    {
        Refusal.If(request.reportMask == 0);
        Refusal.If(Math.Max(request.content.ToString().Length, request.report.ToString().Length) > FChatUI.MAX_TEXT_LENGTH);
        FindOther(player, request.speaker.userID).User.Section<ChatReports>().reports.AddRecent(request, MaxKept);
        return new();
    }

    /// <summary>What a hero says in a battle keeps to the same limits.</summary>
    public static void LimitExpression(ActionOffered offered)
    {
        if (offered.Action.type != (byte)ActionType.AT_EXPRESSION)
            return;
        var shown = offered.Action.body.expression;
        if (shown.chatContent.content.ToString()?.Length > FChatUI.MAX_TEXT_LENGTH || shown.chatContent.attachedItem.Count > MaxAttachedItems)
            shown.chatContent = new FChatContent { content = "", attachedItem = [] };
        // What the hero has found on this floor is unknown here, so these can't be replaced.
        shown.chatContent.attachedItem.RemoveAll(attached => !attached.item.IsPossible());
        if (shown.speakerColor.Length > MaxColorLength)
            shown.speakerColor = "";
    }

    /// <summary>
    /// Replaces the attached items by the server's own copies. The client's may be altered, and others could neither show nor load
    /// them.
    /// </summary>
    private static FChatContent AttachOwnItems(Player player, FChatContent content) => new()
    {
        content = content.content,
        attachedItem =
        [
            .. from attached in content.attachedItem
               let own = player.Inventory.Locate(attached.item.getUuid()) is { } slot ? player.Inventory.Find(slot) : null
               where own != null
               select new FChatItem { index = attached.index, item = own },
        ],
    };

    private static ChatUser ToChatUser(this Player player) =>
        new() { userID = (uint)player.ID, characterIndex = (byte)player.Index, nickname = player.Nickname };

    private static Player FindOther(Player player, uint userID) =>
        player.Game.FindUser(userID)?.LastPlayer is { } other && other.ID != player.ID ? other : throw new Refusal();

    /// <summary>The team and raid channels are for finding companions, so they are worldwide too.</summary>
    private static bool IsWorldwide(CHAT_CHANNEL_TYPE channel) => channel is CCT_WORLD or CCT_TEAM or CCT_MPRAID;

    private static void PayForWorldChat(Player player, bool usesDiamonds)
    {
        if (usesDiamonds)
        {
            player.Wallet.Spend(CHARACTER_CASH_TYPE.CCT_MCASH, Settings.world_chat_cost, NotEnoughDiamonds);
            return;
        }
        Refusal.If(player.User.Counters.Get(Period.Day, DAILY_TYPE.DT_WORD_CHAT) >= Settings.free_world_chat_times);
        player.User.Counters.Add(Period.Day, DAILY_TYPE.DT_WORD_CHAT);
    }

    private static ChatRouting Route(Player player, CHAT_CHANNEL_TYPE channel, bool isSpeaking)
    {
        var routing = new ChatRouting(player, channel, isSpeaking);
        if (IsWorldwide(channel))
        {
            routing.Audience.AddRange(player.Game.OnlinePlayers.Select(online => online.User));
            routing.HistoryName = "world";
        }
        else if (channel == CCT_BATTLE)
        {
            routing.Audience.AddRange(player.Seat?.Host.Seats.Select(seat => seat.Player.User) ?? []);
        }
        else
        {
            player.Game.Raise(routing);
        }
        return routing;
    }

    private static ChatHistory? HistoryOf(ChatRouting routing) =>
        routing.HistoryName == null ? null : routing.Player.Game.Store.Get<ChatHistory>($"chat/{routing.HistoryName}");

    private static void Broadcast(ChatRouting routing, ChatInfo info)
    {
        Refusal.If(routing.Audience.Count == 0);
        if (HistoryOf(routing) is { } history)
            history.messages.AddRecent(info, MaxKept);
        routing.Audience.ForEach(user => user.Send(new P_SC_Chat_Brd { info = info }));
    }

    /// <summary>A user who is offline finds the message in the history.</summary>
    private static void Whisper(Player player, uint targetID, ChatInfo info)
    {
        var target = FindOther(player, targetID);
        info.target = target.ToChatUser();
        foreach (var user in (User[])[player.User, target.User])
        {
            user.Section<ChatHistory>().messages.AddRecent(info, MaxKept);
            user.Send(new P_SC_Chat_Brd { info = info });
        }
    }
}

[Record]
public sealed partial class ChatHistory
{
    public List<ChatInfo> messages = [];
}

[Record]
public sealed partial class BlackList
{
    public List<ChatUser> users = [];
}

/// <summary>The chat reports that other players have filed against a user.</summary>
[Record]
public sealed partial class ChatReports
{
    public List<P_CS_ReportChat_Req> reports = [];
}
