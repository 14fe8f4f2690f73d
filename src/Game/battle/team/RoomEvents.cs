namespace brav.vrk.battle.logic.team.e;

/// <summary>Members of the team room have become ready, or no longer are.</summary>
public sealed class BattleRoomChangeStateEvent : EventBase, IClassObject
{
    public readonly List<CharacterState> characterStates = [];

    public void onClassObjectRelease() => characterStates.Clear();
}

public sealed class BattleRoomOwnerChangeEvent : EventBase;
