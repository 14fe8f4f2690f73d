namespace brav.vrk.battle.logic.activity;

/// <summary>A running activity in its place among the others.</summary>
[Pending]
public sealed class ActivityData
{
    public ActivityInfo m_data;

    public ushort getActivityID() => m_data.id;
}
