namespace brav.vrk.guild.command;

[Pending]
public sealed class GuildSkillLevelUp(byte id) : Command
{
    public byte skillIndex { get; } = id;
}
