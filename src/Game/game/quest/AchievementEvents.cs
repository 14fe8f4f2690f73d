/*
 * Events that name an achievement by id only, without its objectives.
 */
namespace brav.vrk.achievement.e;

public sealed class NewAchievementEvent : EventBase
{
    public uint achID;
    public uint isShow;
    public bool isFinished;
}

public sealed class UpdateAchievementEvent : EventBase
{
    public uint achID;
}
