public static partial class ProtoC
{
    public partial class UnitPassControl
    {
        private const byte NO_TYPE = byte.MaxValue;

        private Battle battle => getOwner().getBattle();

        public override void close()
        {
            bossList.Clear();
            type = NO_TYPE;
            passFrame = 0;
            body.challenge = new();
        }

        /// <summary>Whether the hero has passed the floor itself, not just one of its checkpoints.</summary>
        public bool isPassed() => battle.floor.passedFrame >= 1 && battle.floor.passedFrame == passFrame;

        /// <summary>Whether the hero was present when the floor was passed, but its pass hasn't been recorded yet.</summary>
        public bool isDue() => !isPassed() && battle.floorPassControl.checkPass(getOwner());

        public void setPass()
        {
            if (isPassed())
                return;
            passFrame = (int)battle.floor.passedFrame;
            type = battle.battleBuildParam.type;
        }

        public int findKillBossIndex(int bossID) => bossList.IndexOf(bossID);

        public void setKillBoss(BattleUnit unit, BattleUnit boss) => bossList.Add((int)boss.id);

        /// <summary>Records that the hero has reached a checkpoint now. The last one counts.</summary>
        public void passFloorSubItem(BattleUnit unit)
        {
            type = battle.battleBuildParam.type;
            passFrame = (int)battle.frame.currentFrame;
            if ((BATTLEFIELD_TYPE)type == BATTLEFIELD_TYPE.BFT_CHALLENGE)
                passChallenge(getOwner().equip);
        }

        private void passChallenge(EquipControl equip)
        {
            BODY.Challenge challenge = body.challenge;
            challenge.useTime = battle.floorPassControl.getPassedSeconds();
            challenge.weaponType = (byte)equip.getWeaponType();
            challenge.weaponRankType = equip.startBattleWeapon;
            challenge.endlessdata.checkPoint = (int)battle.floor.raidID;
            challenge.endlessdata.subItem = battle.floor.subItem;
        }
    }
}
