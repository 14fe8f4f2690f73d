using brav.vrk.battle.logic.attribute.e;
using brav.vrk.battle.logic.money.e;

public static partial class ProtoC
{
    /// <summary>Changes a hero's gold during a battle.</summary>
    [Record]
    [RegisterControl(typeof(BattleUnit))]
    public partial class MoneyControl : UnitControlBase, ISaveTail
    {
        public int initGCash; // the gold that the hero came with, or last got from the server

        private int m_spentGCash;

        public override void close() => initGCash = m_spentGCash = 0;

        public void dumpTail(Message message) => message.pack(m_spentGCash);

        public void loadTail(Message message) => message.unpack(ref m_spentGCash);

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

        /// <summary>Pays a merchant in the battle.</summary>
        public void spend(int amount)
        {
            getOwner().asHero().charDetailData.gcash -= amount;
            m_spentGCash += amount;
        }

        /// <summary>Returns how much of the gold found in this battle has been spent there again.</summary>
        public int getTurnover()
        {
            var found = getOwner().asHero().charDetailData.gcash - initGCash + m_spentGCash;
            return Math.Clamp(found, 0, m_spentGCash);
        }
    }
}
