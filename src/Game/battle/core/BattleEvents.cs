namespace brav.vrk.battle.logic.e
{
    /// <summary>A unit is to look like another, or like itself again.</summary>
    public sealed class ChangeModelEvent : EventBase
    {
        public static readonly ChangeModelEvent Instance = new();

        public BattleUnit owner;
        public UnitInfo? demonInfo;

        /// <summary>The change begins; otherwise it ends.</summary>
        public bool positive;

        public byte layer;

        /// <summary>Nobody sees a battle that is only validated.</summary>
        public static void fireEvent(BattleUnit? unit, UnitInfo? demonInfo, bool positive, byte layer)
        {
            if (unit == null || unit.getBattle().frame.isValidateMode())
                return;
            Instance.owner = unit;
            Instance.demonInfo = demonInfo;
            Instance.positive = positive;
            Instance.layer = layer;
            EventModule.getInstance().dispatchEvent(Instance);
        }
    }

    public sealed class HeroDeadEvent : EventBase
    {
        public BattleUnit deadHero;
    }
}

namespace brav.vrk.battle.logic.player.e
{
    /// <summary>A hero has come further in the tutorial.</summary>
    public sealed class TutorialChangeEvent : EventBase
    {
        public TUTORIAL_FLAG flag;
        public Handle ownerHandle;
    }
}
