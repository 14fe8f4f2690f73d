/*
 * Handles a user's characters from creation to logout. CreateCharacter checks the index and the
 * name, then Complete fills in the first level and equipment. SelectCharacter attaches a character
 * to the connection, and LogOut detaches it again. The champion is the character in play: choosing
 * another one retires it and changes lastCharacterIndex, which GetChangeIndex later reports.
 */
using System.Diagnostics.CodeAnalysis;
using brav.vrk.account.season;
using brav.vrk.battle.logic.reward.etc;

namespace LocalServer.Game.Conversations;

/// <summary>Creating, selecting and logging out characters.</summary>
[Conversation]
public static class CharacterConversation
{
    /// <summary>
    /// Also the answer to a nickname that isn't valid.
    /// </summary>
    private const int NameTaken = 3;
    private const int MaxNicknameLength = 32;

    public static P_SC_CreateCharacter_Ack CreateCharacter(User user, P_CS_CreateCharacter_Req request)
    {
        // With three unlocked slots, the indexes 0 to 2 are accepted, whichever slots those are,
        // as long as no character has the index yet.
        var (index, nickname) = (request.characterIndex, request.nickname.ToString());
        // The index counts the characters. It isn't the number of an unlocked slot, because slots can be unlocked in any order.
        Refusal.Unless(index >= 0 && index < user.Record.unlockList.Count && user.FindCharacter(index) == null);
        Refusal.Unless(IsValidNickname(nickname), NameTaken);

        var player = new Player(user, index);
        // The name is claimed before anything else is filled in, so a name that is taken ends the
        // request before any equipment is created.
        Refusal.Unless(player.TrySetNickname(nickname), NameTaken);
        player.Detail.preData = request.preData;
        // Comes before the event, so that its handlers find a character with a level and items.
        Complete(player);
        user.Game.Raise(new CharacterCreated(player));
        return new() { characterID = index };
    }

    public static P_SC_SelectCharacter_Ack SelectCharacter(User user, P_CS_SelectCharacter_Req request)
    {
        var champion = user.FindChampion();
        // The champion's existing object is used again if that character is asked for. Otherwise
        // the character is looked up, and an unknown index is refused.
        var player = champion?.Index == request.characterIndex ? champion : user.FindCharacter(request.characterIndex) ?? throw new Refusal();
        // Selecting the champion again changes nothing in the records. Any other character takes
        // its place.
        if (!player.IsChampion())
        {
            user.RetireChampion();
            user.Record.lastCharacterIndex = player.Index;
        }
        user.Connection!.Select(player);
        return new() { detailData = player.ToDetail() };
    }

    public static P_SC_CharacterLogOut_Ack LogOut(User user, P_CS_CharacterLogOut_Req _)
    {
        // Read before the selection is cleared, because the notices still need the player. It is
        // null if no character was selected.
        var player = user.Connection!.Player;
        user.Connection.Select(null);
        if (player is { Game.IsPlain: true })
            SendLateNotices(player);
        return new();
    }

    public static P_SC_UnlockCharSolt_Ack UnlockSlot(User user, P_CS_UnlockCharSolt_Req request)
    {
        var (record, prices) = (user.Record, Settings.create_character_cost_list);
        // Each slot has its own price, found by its index, so an index beyond the price list is
        // refused, as is a slot that is already unlocked. All checks come before the payment.
        Refusal.If(request.index >= prices.Count || record.unlockList.Contains(request.index));
        Refusal.If(record.mcash < prices[request.index]);

        // No character is selected here, so there is no wallet.
        record.mcash -= prices[request.index];
        record.unlockList.Add(request.index);
        user.Send(new P_SC_MoneyChange_Ntf { type = (byte)CHARACTER_CASH_TYPE.CCT_MCASH, value = record.mcash });
        return new();
    }

    /// <summary>Experience only changes through gains and rewards, so a report that differs from the stored values is refused.</summary>
    public static P_SC_ExpChange_Ack CheckExperience(Player player, P_CS_ExpChange_Req report)
    {
        Refusal.Unless((report.level, report.exp) == (player.Detail.level, player.Detail.exp));
        return new();
    }

    /// <summary>Asks which character returns after a guild battle.</summary>
    public static P_SC_GetChangeIndex_Ack GetChangeIndex(User user, P_CS_GetChangeIndex_Req _)
    {
        LoginConversation.EndOldToken(user);
        // Without a champion there is no character to return to, which -1 tells the client.
        return new() { charIndex = user.FindChampion() == null ? -1 : user.Record.lastCharacterIndex };
    }

    /// <summary>Gives a character the first level and equipment, unless it has them.</summary>
    internal static void Complete(Player player)
    {
        var detail = player.Detail;
        // Level 0 marks a character that hasn't been set up. The items are checked separately
        // below, so one with a level but no items gets only the equipment.
        if (detail.level == 0)
        {
            detail.characterID = (ulong)player.Index;
            detail.level = 1;
            detail.card = SeasonCardUtils.NORMAL;
            detail.createTime = player.Now;
            detail.worldID = GameServer.WorldID;
        }
        if (player.Section<StoredItems>().entries.Count == 0)
            Outfit(player);
    }

    internal static bool IsValidNickname([NotNullWhen(true)] string? nickname) =>
        Names.IsValid(nickname, MaxNicknameLength);

    /// <summary>Notices about a character can arrive when it has just been left.</summary>
    private static void SendLateNotices(Player player)
    {
        // Sent through the user, since the connection has no selected character any more.
        player.User.Send(new P_SC_UpdateExtractorData_Ntf { data = new Extractor(player).Data });
        player.User.Send(new P_SC_MokuaiExpChange_Ntf { exp = new BlockCollection(player).Experience });
        player.User.Send(new P_SC_RemoveMokuai_Ntf { uuid = "" });
    }

    private static void Outfit(Player player)
    {
        var inventory = player.Inventory;
        inventory.Put(new Slot(BAG_TYPE.BT_BAGLIST, 0), player.Game.Items.Create(Settings.initial_bag));

        // Other content may mean something else by the setting.
        if (RewardGroupReader.getInstance().getItem(Settings.init_equip_reward) == null)
            return;
        // The reward group is drawn as often as the setting says. A draw can give several rewards
        // and a reward several items, which are joined into one sequence.
        var items = Enumerable.Range(0, Settings.init_equip_reward_count)
            .SelectMany(_ => player.Game.Random.DrawRewards(Settings.init_equip_reward))
            .SelectMany(reward => player.Rewards.CreateItems(reward.entry, reward.count));
        foreach (var item in items)
        {
            // An item is worn if its slot is still free. Of two weapons for the same slot, the
            // first is worn and the second is added to the inventory.
            if (FirstSlotOf(item) is { } slot && inventory.Find(slot) == null)
                inventory.Put(slot, item);
            else
                inventory.Add(item);
        }
    }

    /// <summary>
    /// Only the first slot an item allows is considered. Null for anything that isn't equipment or
    /// names no slot.
    /// </summary>
    private static Slot? FirstSlotOf(Item item) =>
        item.type == (byte)ITEM_TYPE.IT_EQUIP && item.getGenerateInfo().slot1 is [var first, ..] ? Slot.Worn((EQUIP_SLOT_TYPE)first) : null;
}
