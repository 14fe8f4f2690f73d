public static partial class ProtoC
{
    /// <summary>How often a unit has been revived. For a hero the count goes on from floor to floor.</summary>
    [Record]
    [RegisterControl(typeof(BattleUnit))]
    public partial class ReviveControl : UnitControlBase
    {
        public byte reviveTimes;

        public override void close() => reviveTimes = 0;

        public void doRevive() => reviveTimes++;

        public byte getReviveTimes() => reviveTimes;

        public void copyFrom(ReviveControl other) => reviveTimes = other.reviveTimes;
    }
}
