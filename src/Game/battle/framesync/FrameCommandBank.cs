namespace brav.vrk.battle.logic.framesynchr;

/// <summary>The commands of every frame.</summary>
[Pending]
public class FrameCommandBank
{
    public static bool onConfirmSingleBattleActionNtf(Session session, Message message) => true;

    public static bool onBornEquipsNtf(Session session, Message message) => true;
}
