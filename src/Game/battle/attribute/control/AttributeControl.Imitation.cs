/*
 * Gives a unit the lives and defences that another unit kind has on a chosen floor and difficulty.
 * imitate looks these up, keeps them in m_imitation, recalculates and refills the unit, while
 * applyImitation fits the defences into a set of attributes. A save holds just the three lookup
 * keys, and loading resolves them against the tables again.
 */
using brav.vrk.battle.logic.floor;

public static partial class ProtoC
{
    // A training dummy takes over the defences that a kind of unit has on a floor.
    public partial class AttributeControl
    {
        private Imitation? m_imitation;

        /// <summary>Does nothing if the unit kind or the floor doesn't exist.</summary>
        public void imitate(uint unitID, uint floor, byte difficulty)
        {
            if (Imitation.find(unitID, floor, difficulty) is not { } imitation)
                return;
            // Set before the recalculation; hp is read after it, because maxHp belongs to the
            // rebuilt base values.
            m_imitation = imitation;
            reCalcBaseAttr(isFromBuff: false, useCombine: false);
            hp = baseAttribute.maxHp;
            life = imitation.lives;
        }

        private void dumpImitation(Message message)
        {
            message.pack(m_imitation != null);
            if (m_imitation == null)
                return;
            message.pack(m_imitation.unit.id);
            message.pack(m_imitation.floor);
            message.pack(m_imitation.difficulty);
        }

        private void loadImitation(Message message)
        {
            // Reads in the order of dumpImitation. The three keys are consumed even if find
            // returns null, so later reads stay aligned.
            if (message.takePrimitive<byte>() != 0)
                m_imitation = Imitation.find(message.takePrimitive<uint>(), message.takePrimitive<uint>(), message.takePrimitive<byte>());
        }

        private void applyImitation(BattleAttribute attributes)
        {
            // The pattern fails on null, so without an imitation the attributes stay untouched.
            if (m_imitation is not var (unit, floor, difficulty, config))
                return;
            VInt defence = FloorInfoReader.getInstance().getDefStrengthByFloorInfo(floor, difficulty, option: 0);
            fitDefences(attributes, unit, config.monsterLevel, defence);
        }

        private sealed record Imitation(UnitInfo unit, uint floor, byte difficulty, FloorConfigInfo config)
        {
            /// <summary>
            /// lifeRate is in thousandths and the fraction is dropped: 1500 with 3 lives gives 4.
            /// </summary>
            public ushort lives => (ushort)(config.lifeRate * unit.life / 1000);

            public static Imitation? find(uint unitID, uint floor, byte difficulty) =>
                UnitReader.getInstance().getItem(unitID) is { } unit
                && FloorInfoReader.getInstance().getFloorConfig(difficulty, floor, option: 0) is { } config
                    ? new Imitation(unit, floor, difficulty, config)
                    : null;
        }
    }
}
