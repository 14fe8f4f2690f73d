using brav.vrk.battle.logic.attribute.e;
using brav.vrk.battle.logic.money.e;

public static partial class ProtoC
{
    /// <summary>Changes a hero's gold during a battle.</summary>
    [Record]
    [RegisterControl(typeof(BattleUnit))]
    public partial class MoneyControl : UnitControlBase
    {
        public int initGCash; // the gold that the hero came with, or last got from the server

        public override void close() => initGCash = 0;

        /// <summary>Adds gold or takes it away, scaled by the hero's gold bonus. Ignored for other units.</summary>
        public void change(int delta)
        {
            BattleUnit unit = getOwner();
            if (!unit.isHero())
                return;
            var scaled = (int)(delta * (unit.attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.GAIN_GCASH) + 100) / 100);
            BattleInfoEvent.dispatch(unit, BattleInfoType.GCash, scaled);
            unit.asHero().charDetailData.gcash += scaled;
            MoneyChangeEvent.raise(unit);
        }

        /// <summary>Returns how much gold the hero has got and paid in this battle.</summary>
        public (int earned, int spent) getTurnover()
        {
            BattleUnit unit = getOwner();
            int spent = unit.getBattle().battleShopControl.getSpentGold(unit.handle);
            int earned = unit.asHero().charDetailData.gcash - initGCash + spent;
            return earned < 0 ? (0, spent - earned) : (earned, spent);
        }
    }
}
