using static ProtoC.CAMP_RELATION_TYPE;
using static ProtoC.CAMP_TYPE;

public static partial class ProtoC
{
    public partial class CampControl
    {
        private const int NO_HERO = -1;

        private CAMP_TYPE camp => (CAMP_TYPE)type;

        /// <summary>The player whose side the unit is on; 0 in the other camps.</summary>
        public uint getCharacterID() => camp == CT_PLAYER ? body.player.characterID : 0;

        public override void open()
        {
            creater = Handle.INVALID;
            createSkill = Handle.INVALID;
            BattleUnit unit = getOwner();
            if (unit.isHero())
                setCamp(CT_PLAYER, unit.getBattle().playerControl.getPlayerDataByHandle(unit.handle)?.characterId ?? 0);
            else
                setCamp((UNIT_TYPE)unit.type is UNIT_TYPE.HT_WILDLING or UNIT_TYPE.HT_TRAP ? CT_MONSTER : CT_NEUTRAL, characterID: 0);
        }

        /// <summary>Refuses a damaged save whose units have made each other, because every chain must end.</summary>
        public override void openFromBuff()
        {
            int left = getOwner().getBattle().unitPool.Count;
            for (BattleUnit? ancestor = findCreater(); ancestor != null; ancestor = ancestor.camp.findCreater())
                if (left-- == 0)
                    throw new InvalidDataException($"the creators of {getOwner()} form a circle");
        }

        public override void close() => notChangeMaterial = 0;

        /// <summary>Sets the unit that made this one. A unit that descends from this one is refused, since every chain must end.</summary>
        public void setCreater(BattleUnit? unit)
        {
            for (BattleUnit? ancestor = unit; ancestor != null; ancestor = ancestor.camp.findCreater())
                if (ancestor == getOwner())
                    return;
            creater = unit?.handle ?? Handle.INVALID;
        }

        public void setCreateSkill(Skill? skill) => createSkill = skill?.handle ?? Handle.INVALID;

        /// <summary>Changes sides and restarts the unit's AI for the new side.</summary>
        public void join(CAMP_TYPE camp, uint characterID, bool notChangeMaterial)
        {
            debuger.assert(camp == CT_PLAYER || characterID == 0);
            setCamp(camp, characterID);
            if (camp == CT_PLAYER && notChangeMaterial)
                this.notChangeMaterial = 1;

            if (getOwner().ai is not { } ai)
                return;
            ai.stopAI();
            ai.active();
        }

        /// <summary>Returns the unit that made this one, or null if there is none or it has left the battle.</summary>
        /// <param name="recursively">Follows the chain to the first unit that has no creator.</param>
        public BattleUnit? getCreater(bool recursively)
        {
            BattleUnit? unit = findCreater();
            while (recursively && unit != null && unit.camp.creater != Handle.INVALID)
                unit = unit.camp.findCreater();
            return unit;
        }

        /// <summary>Returns the team of the hero behind this unit: 0 if the hero has none, -1 if there is no such hero.</summary>
        public int getTeamID()
        {
            for (BattleUnit? unit = getOwner(); unit?.camp.camp == CT_PLAYER; unit = unit.camp.findCreater())
                if (unit.isHero())
                    return unit.asHero().team.id;
            return NO_HERO;
        }

        public CAMP_RELATION_TYPE getCampRelation(BattleUnit target)
        {
            debuger.assert(target != null, "target is null");
            BattleUnit unit = getOwner();
            if (target.handle == unit.handle)
                return CRT_SELF;
            if (target.camp is not { } other)
                return CRT_NEUTRAL;
            if ((UNIT_TYPE)unit.type == UNIT_TYPE.HT_EVENT && target.isHero())
                return CRT_ENEMY;
            if (camp != other.camp)
                return camp == CT_NEUTRAL || other.camp == CT_NEUTRAL ? CRT_NEUTRAL : CRT_ENEMY;
            if (getCharacterID() != other.getCharacterID())
                return getPlayerRelation(other);
            return unit.isBullet() && creater == target.handle ? CRT_SELF : CRT_ALLY;
        }

        /// <summary>Two players are enemies unless they are in the same team, or one of them has left the battle.</summary>
        private CAMP_RELATION_TYPE getPlayerRelation(CampControl other) =>
            getPlayerTeamID() is { } own && other.getPlayerTeamID() is { } theirs && (own != theirs || own == 0) ? CRT_ENEMY : CRT_ALLY;

        /// <summary>Returns null if the player is no longer in the battle.</summary>
        private int? getPlayerTeamID()
        {
            if (getOwner().isHero())
                return getTeamID();
            Battle battle = getOwner().getBattle();
            if (battle.playerControl.getPlayerDataByPlayerId(getCharacterID()) is not { } player)
                return null;
            return battle.unitPool.findActiveObject(player.handle)?.camp.getTeamID() ?? NO_HERO;
        }

        private BattleUnit? findCreater() => getOwner().getBattle().unitPool.findActiveObject(creater);

        private void setCamp(CAMP_TYPE camp, uint characterID)
        {
            type = (byte)camp;
            if (camp == CT_PLAYER)
                (body.player ??= new()).characterID = characterID;
            else if (camp == CT_MONSTER)
                body.monster ??= new();
        }
    }

    public enum CAMP_RELATION_TYPE : byte
    {
        CRT_SELF,
        CRT_ALLY,
        CRT_NEUTRAL,
        CRT_ENEMY,
    }
}
