namespace game.ui.uidata.team;

[Pending]
public sealed class TeamUIData : UIBaseData
{
    public enum SOURCE
    {
        NONE,
        TRANSPORT,
        EXIT,
    }

    public readonly record struct Param(SOURCE source, Handle handle);
}
