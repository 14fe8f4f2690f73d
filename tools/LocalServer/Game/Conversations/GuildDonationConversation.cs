/*
 * Handles what a guild member does once or step by step each day: signing in, donating, and taking
 * rewards for the guild's number of donations. Sign-ins and donations are limited by the user's
 * daily counters, while the taken milestones are kept in the Membership section and start afresh
 * when the day changes. Donate raises the guild's dayContribution, which TakeMilestone then
 * compares with the milestone's id.
 */
using static ProtoC.DAILY_TYPE;

namespace LocalServer.Game.Conversations;

/// <summary>What a member can do each day: sign in, donate and take the milestones' rewards.</summary>
[Conversation]
public static class GuildDonationConversation
{
    private const int AlreadyDonated = 2;
    private const uint SignInRewardGroup = 36000;

    public static P_SC_GuildSign_Ack SignIn(Player player, P_CS_GuildSign_Req _)
    {
        // Called for its check alone; the guild itself isn't needed.
        player.NeedGuild();
        Refusal.If(player.User.Counters.Get(Period.Day, DT_SIGN) > 0);
        player.User.Counters.Add(Period.Day, DT_SIGN);
        return new() { itemList = player.Rewards.Grant(SignInRewardGroup), itemVersion = player.Inventory.Version };
    }

    public static P_SC_GuildDonate_Ack Donate(Player player, P_CS_GuildDonate_Req request)
    {
        var guild = player.NeedGuild();
        var donation = GuildDonateReader.getInstance().getItem(request.type) ?? throw new Refusal();
        Refusal.If(guild.IsNewcomer(player));
        // The type must equal the number of donations already made today, so the types are used in
        // ascending order and once each. After one donation, type 1 is accepted and type 0 is
        // refused as already donated.
        Refusal.Unless(request.type == player.User.Counters.Get(Period.Day, DT_DONATE_COUNT), AlreadyDonated);
        player.Wallet.Pay(donation.costs);
        player.Wallet.Add(CHARACTER_CASH_TYPE.CCT_GUILDCASH, (int)donation.guildCoin);
        player.User.Counters.Add(Period.Day, DT_DONATE_COUNT);

        guild.Credit(player, (int)donation.contribution);
        // Added directly instead of through ChangeFunds; the amount reaches the clients in the
        // broadcast below.
        guild.Detail.gcash += (int)donation.guildGcash;
        // Counts donations, not their amounts.
        guild.Data.dayContribution++;
        guild.AddNews(DYNAMIC_TYPE.DYT_DONATE, player.Nickname, number: request.type);
        guild.Broadcast(new P_SC_GuildDonate_Ntf { userID = player.ID, contribution = (int)donation.contribution, gcash = (int)donation.guildGcash });
        return new();
    }

    public static P_SC_TakeDonateReward_Ack TakeMilestone(Player player, P_CS_TakeDonateReward_Req request)
    {
        var inventory = player.InventoryInCamp();
        var milestone = GuildDonateRewardReader.getInstance().getItem((uint)request.id) ?? throw new Refusal();
        var taken = MilestonesTakenToday(player.User);
        // A milestone's id is also the number of donations it needs: id 10 can be taken once the
        // guild has made 10.
        Refusal.If(player.NeedGuild().Data.dayContribution < request.id || taken.Contains(request.id));
        taken.Add(request.id);
        return new() { itemList = player.Rewards.Grant(milestone.rewards), itemVersion = inventory.Version };
    }

    /// <summary>
    /// Returns the stored list itself, so what a caller adds to it is remembered. The first call on
    /// a new day replaces the list with an empty one, whether it comes from taking a reward or from
    /// loading the guild data.
    /// </summary>
    internal static List<int> MilestonesTakenToday(User user)
    {
        var (membership, today) = (user.Section<Membership>(), user.Game.Clock.StartOfDay);
        if (membership.milestoneDay != today)
            (membership.milestoneDay, membership.takenMilestones) = (today, []);
        return membership.takenMilestones;
    }
}
