namespace brav.vrk.battle.logic.e
{
    /// <summary>A unit takes on the model of another, or returns to its own.</summary>
    public sealed class ChangeModelEvent : EventBase
    {
        public static readonly ChangeModelEvent Instance = new();

        public BattleUnit owner;
        public UnitInfo? demonInfo;

        /// <summary>True when the change starts, false when it ends.</summary>
        public bool positive;

        public byte layer;

        /// <summary>False in the validator, which has no presentation.</summary>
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
    /// <summary>A hero has completed a tutorial step.</summary>
    public sealed class TutorialChangeEvent : EventBase
    {
        public TUTORIAL_FLAG flag;
        public Handle ownerHandle;
    }
}
