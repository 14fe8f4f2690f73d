using brav.vrk.account;
using brav.vrk.battle.logic.room.etc;

namespace LocalServer.Game.Conversations;

/// <summary>Chooses the day's floor for a hunt, and rewards the first three passes of a day.</summary>
[Conversation]
public static class HuntingConversation
{
    /// <summary>The client asks for the floor whose number is the hunt's id.</summary>
    public static void ChooseFloor(BattleCreating creating)
    {
        var (player, request, param) = creating;
        if ((BATTLEFIELD_TYPE)param.type != BATTLEFIELD_TYPE.BFT_HUNT)
            return;
        var day = player.Game.Clock.StartOfDay + ServerClock.TimeZone;
        var (hunt, today) = (HuntingInfoReader.getInstance().getItem((uint)request.floor), HuntingRandomInfoReader.getInstance().getItem((uint)day));
        Refusal.Unless(hunt != null && today != null && hunt.randomConfigIndex < today.floorConfigList.Count && player.Meets(hunt.conditions));
        param.floor = today.floorConfigList[hunt.randomConfigIndex];
        param.body.hunt = new() { raidID = (int)hunt.id, configID = day };
    }

    /// <summary>The validator only reports whether a hero has a guild, so the guild party is determined from the room.</summary>
    public static void NoteGuildParty(RoomDeparted departed)
    {
        var room = departed.Room;
        if (room.Type != DIFFICULTY_TYPE.DT_HUNT)
            return;
        foreach (var (player, _, looks) in room.Members)
        {
            var mates = room.Members.Count(other => other.Looks.guildName.ToString() == looks.guildName.ToString());
            LogOf(player).isInGuildParty = mates >= Settings.guild_hunterReward_member_count_condition;
        }
    }

    /// <summary>The first pass of a hunt on each day earns its first-pass rewards on top.</summary>
    public static void CountPass(HuntPassed passed)
    {
        var (player, pass) = passed;
        player.Send(new P_SC_HuntingPass_Ntf { instanceID = pass.instanceID });
        var counters = player.User.Counters;
        if (counters.Get(Period.Day, DAILY_TYPE.DT_HUNTING) >= HuntingControl.MAX_REWARD_TIMES)
            return;

        var hunt = HuntingInfoReader.getInstance().getItem((uint)pass.instanceID)!;
        var reward = new HuntLog.Reward { huntID = pass.instanceID, groupIDs = [.. hunt.normalPassRewardList] };
        if (counters.Get(Period.Day, DAILY_TYPE.DT_HUNTING, hunt.id) == 0)
            reward.groupIDs.AddRange(hunt.firstPassRewardList);
        if (pass.isGuild && LogOf(player).isInGuildParty)
            reward.groupIDs.AddRange(GuildRewardsOf(player));
        counters.Add(Period.Day, DAILY_TYPE.DT_HUNTING);
        counters.Add(Period.Day, DAILY_TYPE.DT_HUNTING, hunt.id);
        LogOf(player).rewards.Add(reward);
        OfferAtOnce(player);
    }

    public static void CountTrusted(PassTrusted trusted)
    {
        var (player, host, _) = trusted;
        if (host.Type != BATTLEFIELD_TYPE.BFT_HUNT)
            return;
        var pass = new P_CS_HuntingPass_Ntf { instanceID = host.Param.body.hunt.raidID, isGuild = player.User.FindGuild() != null };
        player.Game.Raise(new HuntPassed(player, pass));
    }

    /// <summary>The notice arrives before the unlock action, on which the client claims the reward.</summary>
    public static void OfferOnArrival(HeroReady ready)
    {
        if (LogOf(ready.Seat.Player).rewards.Count > 0)
            Offer(ready.Seat.Player);
    }

    public static P_SC_HuntingPassReward_Ack TakeReward(Player player, P_CS_HuntingPassReward_Req request)
    {
        var inventory = player.InventoryInCamp();
        var rewards = LogOf(player).rewards;
        var reward = rewards.Find(waiting => waiting.huntID == request.instanceID) ?? throw new Refusal();
        rewards.Remove(reward);
        player.Rewards.Grant(reward.groupIDs);
        OfferAtOnce(player);
        return new() { itemVersion = inventory.Version };
    }

    private static HuntLog LogOf(Player player) => player.Section<HuntLog>();

    /// <summary>Newcomers to a guild get nothing from its hunting lodge.</summary>
    private static List<int> GuildRewardsOf(Player player) =>
        player.User.FindGuild() is { } guild && !guild.IsNewcomer(player)
            ? GuildHuntReader.getInstance().getItem((uint)guild.LevelOf(DEVELOPMENT_TYPE.DET_HUNTING))?.rewards ?? []
            : [];

    private static void Offer(Player player)
    {
        var rewards = LogOf(player).rewards;
        player.Send(new P_SC_HuntingRewardInfo_Ntf { instanceID = rewards.FirstOrDefault()?.huntID ?? 0, count = (byte)rewards.Count });
    }

    /// <summary>The hero is usually back in the camp before the validator has finished, so it is unlocked a second time.</summary>
    private static void OfferAtOnce(Player player)
    {
        Offer(player);
        if (LogOf(player).rewards.Count > 0 && player.IsInCamp())
            player.UnlockHero();
    }
}

[Record]
public sealed partial class HuntLog
{
    public List<Reward> rewards = []; // earned but not taken, the oldest first
    public bool isInGuildParty; // in the latest hunt

    [Record]
    public sealed partial class Reward
    {
        public int huntID;
        public List<int> groupIDs = [];
    }
}
