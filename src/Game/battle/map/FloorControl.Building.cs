using brav.vrk.battle.logic.room.etc;

public static partial class ProtoC
{
    public partial class FloorControl
    {
        private const string NO_ENDLESS_FLOOR = "无法找到该层对应的无尽挑战配置，";

        public FloorControl() { }

        public FloorControl(Battle owner) : base(owner)
        {
            monsterPower = BASE_POWER;
            if (owner.battleBuildParam is not { } param)
                return;

            currentFloor = (int)param.floor;
            difficulty = param.difficulty;
            optionIndex = param.floorDetailIndex;
            raidID = findRaid(param);
            if ((BATTLEFIELD_TYPE)param.type == BATTLEFIELD_TYPE.BFT_HUNT)
                setHunt((uint)param.body.hunt.configID);
        }

        private static uint findRaid(BattleBuildParam param)
        {
            switch ((BATTLEFIELD_TYPE)param.type)
            {
                case BATTLEFIELD_TYPE.BFT_TEAMROOM:
                    return (uint)param.body.teamRoom.raidID;
                case BATTLEFIELD_TYPE.BFT_TEAMRAID:
                    return (uint)param.body.raid.raidID;
                case BATTLEFIELD_TYPE.BFT_HUNT:
                    return (uint)param.body.hunt.raidID;
                case BATTLEFIELD_TYPE.BFT_CHALLENGE:
                    uint raid = EndlessInfoReader.getInstance().findRaidID(param.floor);
                    debuger.assert(raid != EndlessInfoReader.NO_RAID, $"{NO_ENDLESS_FLOOR}{param.floor}");
                    return raid;
                default:
                    return 0;
            }
        }

        private void setHunt(uint configID)
        {
            HuntingRandomInfo? hunt = HuntingRandomInfoReader.getInstance().getItem(configID);
            debuger.assert(hunt != null, $"no hunt {configID}");
            weaponBuff.weaponType = hunt.weaponBuff.weaponType;
            weaponBuff.buff = hunt.weaponBuff.buff;
            (bossBuff ??= []).AddRange(hunt.bossBuffList);
        }
    }
}
