namespace brav.vrk.talent.e;

/// <summary>The player asks for a talent's next level.</summary>
public sealed class OnClickLevelUpEvent : EventBase
{
    public uint talentID;
    public uint treeID;
    public byte curLevel;
}

/// <summary>The server has answered. With code 0 the character's state has changed already.</summary>
public abstract class TalentAnswerEvent : EventBase
{
    public int code;
}

public sealed class FinishLvUpTalentEvent : TalentAnswerEvent;

public sealed class FinishResetTalentEvent : TalentAnswerEvent;

public sealed class FinishSelectTreeEvent : TalentAnswerEvent;

public sealed class FinishPrayEvent : TalentAnswerEvent
{
    public PrayCommandType type;
}

public enum PrayCommandType
{
    Guide,
    Common,
    UseItem,
}
