public static partial class ProtoC
{
    // Monsters get stronger with the size of the largest team on the floor.
    public partial class FloorControl
    {
        private const byte BASE_POWER = 1;

        public override void routine(int deltaTime)
        {
            // Compared on each call, but the monsters' buffs are rebuilt only when the power
            // changes, such as when a larger team arrives or the largest one shrinks.
            byte power = freshMonsterPowner();
            if (power != monsterPower)
                changeMonsterPower(power);
        }

        /// <summary>Returns the monster power for the current teams.</summary>
        public byte freshMonsterPowner()
        {
            // Starting from 1 keeps the power at the base without teams or with empty ones. Teams
            // of 1 and 3 members give 3: the largest counts, not the sum.
            byte power = BASE_POWER;
            if (getOwner().team?.teams is { } teams)
                foreach (Team team in teams)
                    power = Math.Max(power, (byte)team.members.Count);
            return power;
        }

        /// <summary>Gives every living monster this power. It keeps its share of hit points.</summary>
        public void changeMonsterPower(byte power)
        {
            uint buff = GlobalConfigReader.getInstance().monster_power_buff_id;
            foreach (BattleUnit unit in getOwner().unitPool)
                if (unit.isMonster() && !unit.isDead())
                    changePower(unit, buff, power);
            // Stored so that the next routine call finds nothing to change.
            monsterPower = power;
        }

        private static void changePower(BattleUnit monster, uint buff, byte power)
        {
            AttributeControl attribute = monster.attribute;
            // Must be read before the buff is removed, as it is the maximum that the current hit
            // points relate to.
            long before = attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.MAX_HP);
            monster.buff.removeBuff(buff);
            // The old buff is already gone, so powers do not pile up. Power 3 passes 2 to tryAdd;
            // the base power leaves the monster without the buff.
            if (power != BASE_POWER)
                monster.buff.tryAdd(buff, (byte)(power - BASE_POWER));

            long after = attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.MAX_HP);
            // With 500 of 1000 hit points and a new maximum of 1500, 500 * 1500 / 1000 gives 750.
            // Multiplying first keeps the precision, and the lower limit of 1 stops rounding from
            // killing a living monster.
            attribute.hp = Math.Max((attribute.hp * after).over(before), 1);
            if (monster.getBattle().writeLogFlag)
                monster.addLog("set hp to {0} by changeMonsterPower", attribute.hp);
        }
    }
}
