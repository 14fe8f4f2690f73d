/*
 * Binds console words to handlers that read a DebugLine and mostly end in a request or a session
 * call. Account and character can be null, so handlers that read them check first or fall back to
 * nothing. A line with missing or unreadable parameters is mostly dropped without a word; a few
 * handlers log an example or an error instead.
 */
using brav.vrk.achievement.command;
using brav.vrk.achievement.e;
using brav.vrk.battle.logic.net.command;
using brav.vrk.item.command;
using brav.vrk.quest.command;

namespace brav.vrk.battle.logic;

// Words that send requests about the sender's account, friends and quests.
public sealed partial class Debug_Command
{
    private void registerAccountWords()
    {
        registerLocal("friend", onAddFriend);
        registerLocal("confirmFriend", confirmFriend);
        registerLocal("deletefriend", withNumber<uint>(static userID => request(new DeleteFriendCommand(userID))));
        registerLocal("showfriends", onShowFriends);
        registerLocal("sf", onShowFriends);
        registerLocal("blacklist", onDebugAddBlackList);
        // The one word here bound with registerCommand: its handler has work to do on other
        // players' clients too, and asks isOwn itself.
        registerCommand("addMail", onAddMail);
        registerLocal("quest", onQuest);
        registerLocal("achievement", onAchievement);
        registerLocal("finquest", onFinishQuest);
        registerLocal("daily", onDaily);
        registerLocal("buyseasonexp", withNumber<uint>(static exp => request(new BuySeasonExpReqCommand(exp))));
        registerLocal("giftcode", onGiftCode);
        registerLocal("iosreward", onIosReward);
        registerLocal("unlock", static _ => session.sendDebugUnlock());
        registerLocal("shopbuy", onShopBuy);
        registerLocal("forge", onForgeEquip);
        registerLocal("rpeac", onReplaceEquipAttrConfirm);
        registerLocal("rpesc", onReplaceEquipSkillConfirm);
        registerRetired("chat", "tsr");
    }

    private static void onAddFriend(DebugLine line)
    {
        if (line[1] != "")
            request(new AddFriendCommand(line[1]));
    }

    private static void confirmFriend(DebugLine line)
    {
        // The line gives the user first and the answer second, while the command takes them the
        // other way round. "confirmFriend 88888 1" reads user 88888 and answer 1; a third
        // parameter, or an answer above 255, leads to the example instead.
        if (line.tryMatch(out ulong userID, out byte accept))
            request(new ConfirmFriendCommand(accept, userID));
        else
            debuger.log("参数数量不足 example confirmFriend 88888 1");
    }

    private static void onShowFriends(DebugLine line)
    {
        const int SHOWN = 5;
        // Without an account the loop runs over an empty list and prints nothing.
        foreach (var friend in account?.friendControl.friendList.Take(SHOWN) ?? [])
            debuger.log("{0}", friend.userID);
    }

    private static void onDebugAddBlackList(DebugLine line)
    {
        // The second parameter is a position in the friend list, counted from 0, not a user ID:
        // "blacklist add 2" takes the third friend. It must be present, but if it isn't a ushort,
        // as with "-1", the first friend is taken.
        if (line.count < 2 || account?.friendControl.friendList.ElementAtOrDefault(line.getOr<ushort>(2, 0)) is not { } friend)
            return;
        var user = new ChatUser();
        user.initFromFriendDesc(friend);
        // Only "add" blocks the friend; any other first parameter sends the removal.
        request(line[1] == "add" ? new AddBlackListReqCommand(user) : new RemoveBlackListReqCommand(user));
    }

    /// <summary>Every client makes the item, because that draws from the battle's generator.</summary>
    private static void onAddMail(DebugLine line)
    {
        // The order of these tests matters: the item is made before isOwn is asked. With isOwn
        // first, other clients would skip the draw and their generators would no longer agree with
        // the sender's.
        if (!line.tryGet(1, out int itemID) || getAddItem(line.hero, itemID, count: 1) is not { } item || !line.isOwn)
            return;
        var mail = new MultilingualMailData
        {
            id = "test",
            textContents = [new() { title = "test", content = "test" }],
            time = time.now(),
            deadLine = time.now() + time.SECS_PER_HOUR,
            items = [item],
        };
        account?.mailControl.addNewMail([mail]);
    }

    private static void onQuest(DebugLine line)
    {
        if (character?.quest is not { } quests)
            return;
        if (line[1] == "debug")
            quests.checkListener();
        else
            changeGoals(line, quests, static id => request(new TakeQuestRewardCommand(id)), quests.debugAddQuest, quests.debugFinishQuest);
    }

    private static void onAchievement(DebugLine line)
    {
        if (character?.achievement is { } goals)
            changeGoals(line, goals, static id => request(new TakeAchievementRewardCommand(id)), goals.debugAddAchievement, goals.debugFinishAchievement);
    }

    /// <summary>The sub-words that quests and achievements share.</summary>
    private static void changeGoals(DebugLine line, object control, Action<uint> take, Action<uint> add, Action<uint> finish)
    {
        // Null marks a sub-word that isn't one of the three; unless it is "show", it is ignored
        // without a message.
        var change = line[1] switch { "take" => take, "add" => add, "finish" => finish, _ => null };
        // For the other sub-words, line.rest drops the first word, so the ID becomes parameter 1
        // and must be the only one. "quest take 12" calls take with 12; "quest take 12 3" logs the
        // error.
        if (line[1] == "show")
            logLines($"{control}".Split('\n'));
        else if (change != null && line.rest.tryMatch(out uint id))
            change(id);
        else if (change != null)
            debuger.log("error command");
    }

    private static void onFinishQuest(DebugLine line)
    {
        // Raises the achievement event with this ID and sends no request of its own.
        if (line.tryGet(1, out uint id))
            EventModule.raise<UpdateAchievementEvent>(e => e.achID = id);
    }

    private static void onDaily(DebugLine line)
    {
        if (line[1] == "show")
            logLines($"{account?.dailyRecordControl}".Split('\n'));
    }

    private static void onGiftCode(DebugLine line)
    {
        if (line.count == 0)
            logLines("Useage:", "giftcode [code]");
        else
            session.sendIosReward(id: line[1]);
    }

    private static void onIosReward(DebugLine line)
    {
        if (line.count > 0)
            GameCore.getInstance().onDeepLinkResponse(line[1]);
    }

    private static void onShopBuy(DebugLine line)
    {
        // The shop's row must exist because the purchase needs its type; an unknown shop sends
        // neither request.
        if (!line.tryGet(1, out uint shopID) || !line.tryGet(2, out uint goodsID) || !line.tryGet(3, out uint count)
            || ShopReader.getInstance().getItem(shopID) is not { } shop)
            return;
        request(new GetShopBuyDataCommand(shopID, showToast: false));
        request(new BuyShopCommodityCommand((byte)shop.shopType, shopID, goodsID, count));
    }

    private static void onForgeEquip(DebugLine line)
    {
        // Exactly one number is accepted, so a trailing word makes the line do nothing.
        if (!line.tryMatch(out uint drawingID))
            return;
        // The bag is checked here for a spare position, so a full one ends in a toast and no
        // request. The position itself isn't used.
        if (line.hero.asHero().bag.getSparePos(out _, out _))
            request(new ForgeEquipCommand(drawingID));
        else
            toast("背包已满不能打造", SHORT_TOAST);
    }

    private static void onReplaceEquipAttrConfirm(DebugLine line)
    {
        // Only "y" confirms; any other word sends false, and a missing one sends nothing.
        if (line.count >= 1)
            request(new ReplaceEquipAttrConfirmCommand(line[1] == "y"));
    }

    private static void onReplaceEquipSkillConfirm(DebugLine line)
    {
        if (line.count >= 2)
            request(new ReplaceEquipSkillConfirmCommand(line[1] == "y"));
    }
}
