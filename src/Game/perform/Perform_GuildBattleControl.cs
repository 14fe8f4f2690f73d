namespace brav.vrk.battle.perform.common;

/// <summary>Shows who is dead in a guild battle, and for how long.</summary>
[Pending]
[RegisterControl(typeof(Battle), LateRoutine = true)]
public sealed class Perform_GuildBattleControl(Battle owner) : BattleControlBase(owner)
{
    public void addDeadPlayerInfo(Handle hero) { }
}
