/*
 * Spends the guild's funds on a higher guild level, on buildings and on skills, and tells whether
 * the guild's smithy unlocks a drawing. The three purchases share one pattern: NeedOwnGuild,
 * refusals, payment, the change itself, then a broadcast to the guild. They also depend on each
 * other, since buildings need a guild level and skills need a level of the skill building.
 * CheckDrawing buys nothing and writes its answer into the forging it is given.
 */
using brav.vrk.guild;

namespace LocalServer.Game.Conversations;

/// <summary>What the president buys with the guild's funds: its level, its buildings and its skills.</summary>
[Conversation]
public static class GuildDevelopmentConversation
{
    public static P_SC_GuildLevelUp_Ack RaiseLevel(Player player, P_CS_GuildLevelUp_Req _)
    {
        var guild = player.NeedOwnGuild();
        // Contribution is a threshold here and isn't spent; the price comes from the funds alone.
        Refusal.If(guild.Data.level >= GuildInfoReader.getInstance().getMaxLevel() || guild.Data.contribution < guild.LevelInfo.needContribution);
        guild.ChangeFunds(-guild.LevelInfo.needGcash);
        guild.Data.level++;
        guild.Broadcast(new P_SC_GuildLevelUp_Ntf());
        return new();
    }

    public static P_SC_GuildDevelopment_Ack Upgrade(Player player, P_CS_GuildDevelopment_Req request)
    {
        var (guild, type) = (player.NeedOwnGuild(), (DEVELOPMENT_TYPE)request.type);
        var building = guild.Development(type);
        // The level rises at once, and upgradeTime blocks the next upgrade until it has passed. A
        // building raised from level 2 at time 1000 by a step of 600 is level 3 immediately and is
        // refused another upgrade until 1600.
        Refusal.If(building.level >= DevelopmentLevel.getMaxLevel(type) || player.Now < building.upgradeTime);
        // The row of the current level describes the step to the next one. The check against the
        // maximum level has to come first, because the result is taken to be non-null.
        var step = DevelopmentLevel.find(type, building.level)!;
        Refusal.If(guild.Data.level < step.checkItem.guildLevel);
        guild.ChangeFunds(-step.checkItem.costGcash);

        // Development can return a building that isn't in the list yet, so it is stored once the
        // upgrade has been paid for.
        if (!guild.Detail.development.Contains(building))
            guild.Detail.development.Add(building);
        (building.level, building.upgradeTime) = (building.level + 1, player.Now + step.upgradeTime);
        guild.Broadcast(new P_SC_GuildDevelopment_Ntf { type = building.type, level = building.level, time = building.upgradeTime });
        return new();
    }

    public static P_SC_GuildSkillLevelUp_Ack RaiseSkill(Player player, P_CS_GuildSkillLevelUp_Req request)
    {
        var guild = player.NeedOwnGuild();
        var info = GuildSkillDetailInfoReader.getInstance().getItem((uint)request.skillIndex) ?? throw new Refusal();
        var skill = guild.Detail.skills.FindOrAdd(learned => learned.skillIndex == info.id, () => new() { skillIndex = (byte)info.id });
        // The skill's level doubles as the index of its next step: level 0 reads the first row,
        // and a level equal to the number of rows finds none and is refused.
        var next = info.levelList.ElementAtOrDefault(skill.level) ?? throw new Refusal();
        // The price is compared with the funds here because the subtraction below bypasses
        // ChangeFunds.
        Refusal.If(guild.Development(DEVELOPMENT_TYPE.DET_SKILL).level < next.needGuildSkillLevel || guild.Detail.gcash < next.costGcash);

        // ChangeFunds would notify the clients, which deduct this price themselves.
        guild.Detail.gcash -= next.costGcash;
        skill.level++;
        guild.Broadcast(new P_SC_GuildSkillLevelUp_Ntf { skillIndex = skill.skillIndex, level = skill.level });
        foreach (var member in guild.Users)
            Guild.Teach(member, skill);
        return new();
    }

    public static void CheckDrawing(GuildForging forging)
    {
        // No guild counts as level 0.
        var level = forging.Player.User.FindGuild()?.LevelOf(DEVELOPMENT_TYPE.DET_BLACKSMITH) ?? 0;
        forging.IsUnlocked = GuildBlackSmithReader.getInstance().getAllItem().Values
            .Any(row => row.id <= level && row.itemList.Contains(forging.DrawingID));
    }
}
