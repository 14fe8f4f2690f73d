/*
 * Fills a new floor's state from the parameters that the battle was built with. The constructor
 * copies the floor, difficulty and variant, lets findRaid choose the raid for the battle's type,
 * and for a hunt also loads its buffs through setHunt. The raid is checked later, in open, and not
 * during construction.
 */
using brav.vrk.battle.logic.room.etc;

public static partial class ProtoC
{
    public partial class FloorControl
    {
        /// <summary>
        /// Says that no endless challenge configuration was found for the floor; open appends the
        /// floor's number.
        /// </summary>
        private const string NO_ENDLESS_FLOOR = "无法找到该层对应的无尽挑战配置，";

        public FloorControl() { }

        public FloorControl(Battle owner) : base(owner)
        {
            // Set before the early return, so that a battle without build parameters also starts
            // at the base power.
            monsterPower = BASE_POWER;
            if (owner.battleBuildParam is not { } param)
                return;

            currentFloor = (int)param.floor;
            difficulty = param.difficulty;
            optionIndex = param.floorDetailIndex;
            raidID = findRaid(param);
            // The hunt part of the body is read only for a hunt, as its contents depend on the
            // type.
            if ((BATTLEFIELD_TYPE)param.type == BATTLEFIELD_TYPE.BFT_HUNT)
                setHunt((uint)param.body.hunt.configID);
        }

        /// <summary>An update can remove the checkpoint of a running challenge. Whoever returns to it then goes home.</summary>
        public override void open() =>
            debuger.assert(raidID != EndlessInfoReader.NO_RAID, $"{NO_ENDLESS_FLOOR}{currentFloor}");

        private static uint findRaid(BattleBuildParam param)
        {
            // Each case reads the part of the body that belongs to its type. A challenge names no
            // raid in its parameters, so its raid is looked up by floor. Other types get 0.
            switch ((BATTLEFIELD_TYPE)param.type)
            {
                case BATTLEFIELD_TYPE.BFT_TEAMROOM:
                    return (uint)param.body.teamRoom.raidID;
                case BATTLEFIELD_TYPE.BFT_TEAMRAID:
                    return (uint)param.body.raid.raidID;
                case BATTLEFIELD_TYPE.BFT_HUNT:
                    return (uint)param.body.hunt.raidID;
                case BATTLEFIELD_TYPE.BFT_CHALLENGE:
                    return EndlessInfoReader.getInstance().findRaidID(param.floor);
                default:
                    return 0;
            }
        }

        /// <summary>A hunt whose row an update has removed goes on without its buffs.</summary>
        private void setHunt(uint configID)
        {
            if (HuntingRandomInfoReader.getInstance().getItem(configID) is not { } hunt)
                return;
            // The weapon buff is overwritten, while the boss buffs are added to whatever the list
            // already holds.
            weaponBuff.weaponType = hunt.weaponBuff.weaponType;
            weaponBuff.buff = hunt.weaponBuff.buff;
            (bossBuff ??= []).AddRange(hunt.bossBuffList);
        }
    }
}
