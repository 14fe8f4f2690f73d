namespace brav.vrk.battle.logic.framesynchr;

/// <summary>The actions of one frame.</summary>
[Pending]
public sealed class FrameSyncData;
