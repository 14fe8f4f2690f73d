public static partial class ProtoC
{
    public partial class BattleUnit
    {
        public partial class BODY
        {
            public partial class EventInfo
            {
                /// <param name="triggerRadius">In thousandths.</param>
                public void init(ushort eventType, int triggerRadius)
                {
                    this.eventType = eventType;
                    // Turns thousandths into whole units, so 2000 gives a radius of 2 and, below,
                    // a square of 4.
                    triggerRaidus = triggerRadius * VInt.EN3;
                    // Derived from the radius, so whoever changes one must change the other.
                    triggerRaidusSq = triggerRaidus * triggerRaidus;
                    isTriggered = 0;
                    (useHistory ??= []).Clear();
                }
            }
        }
    }
}
