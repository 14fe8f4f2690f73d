using brav.vrk.guild.e;

namespace brav.vrk.guild.command;

/// <param name="type">The number of donations that the player has made today.</param>
public sealed class GuildDonateCommand(byte type) : GuildCommand<P_SC_GuildDonate_Ack>
{
    protected override bool expectsRefusal(int code) => true;

    protected override void send() => session.sendGuildDonate(type);

    protected override void handle(P_SC_GuildDonate_Ack ack) => EventModule.raise<FinishGuildDonateEvent>(e => e.errCode = ack.code);
}

public sealed class GuildLevelUpCommand : GuildCommand<P_SC_GuildLevelUp_Ack>
{
    protected override void send() => session.sendGuildLevelUp();

    protected override void handle(P_SC_GuildLevelUp_Ack ack)
    {
        if (ack.code == 0 && guild != null)
            guild.selfInfo.mainInfo.data.level++;
        EventModule.raise<FinishGuildLevelUpEvent>(e => e.errorCode = ack.code);
    }
}

/// <summary>Starts the upgrade of a building, given by its <see cref="DEVELOPMENT_TYPE"/>.</summary>
public sealed class GuildDevelopment(byte type) : GuildCommand<P_SC_GuildDevelopment_Ack>
{
    public bool isAbout(DEVELOPMENT_TYPE building) => type == (byte)building;

    protected override void send() => session.sendGuildDevelopment(type);

    protected override void handle(P_SC_GuildDevelopment_Ack ack) =>
        EventModule.raise<FinishGuildDevelopmentEvent>(e => (e.errCode, e.type) = (ack.code, type));
}

public sealed class GuildSkillLevelUp(byte id) : GuildCommand<P_SC_GuildSkillLevelUp_Ack>
{
    public bool isAbout(byte skillIndex) => id == skillIndex;

    protected override void send() => session.sendGuildSkillLevelUp(id);

    protected override void handle(P_SC_GuildSkillLevelUp_Ack ack) =>
        EventModule.raise<FinishGuildSkillLevelUpEvent>(e => e.errCode = ack.code);
}
