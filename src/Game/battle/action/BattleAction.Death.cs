using brav.vrk.battle.logic.action.e;
using brav.vrk.battle.logic.team;
using brav.vrk.battle.perform.quest.e;
using static ProtoC.UNIT_TYPE;

public static partial class ProtoC
{
    // The death action, which removes the unit when its time is up, and the action that revives another unit before that.
    public partial class BattleAction
    {
        private const int REVIVE_HP_PART = 10; // a tenth

        /// <summary>A hero who leaves the battle plays no death animation.</summary>
        private bool shouldPerformDeadAnimation(BattleUnit unit) => unit.animation != null
            && ((UNIT_TYPE)unit.type != HT_HERO || (UNIT_ACTION_TYPE)type != UNIT_ACTION_TYPE.UAT_DEAD || body.dead.leave == 0);

        private void doStart_Dead()
        {
            if (getUnit() is not { } unit)
                return;

            if (shouldPerformDeadAnimation(unit))
                addAnimation(AnimationPlayParam.Dead);
            if (!staysOnMap(unit))
                leaveMap(unit);
            if ((UNIT_TYPE)unit.type == HT_HERO)
                settleTeam(unit);
        }

        private static void settleTeam(BattleUnit hero)
        {
            UnitTeamControl control = hero.asHero().team;
            if (control.getTeam() is not { } team)
            {
                control.clearInvitations(InviteType.Team);
                return;
            }
            control.clearInvitations(InviteType.NextFloor);
            team.chooseAll(hero, isGiveup: true);
        }

        /// <summary>A chest drops its rewards after its opening effect has played.</summary>
        private void doRoutine_Dead()
        {
            if (getUnit() is not { } unit || (UNIT_TYPE)unit.type != HT_EVENT || unit.body.eventInfo is not { eventType: 0, isTriggered: 0 } treasure
                || getTime() <= unit.getInfo()!.particleInfo.deadVFXDuration)
                return;
            if (m_battle.unitPool.findActiveObject(body.dead.killerHandle) is { } killer)
                RewardVel.doTreatureReward(unit, killer);
            treasure.isTriggered = 1;
        }

        private void doStop_Dead(BODY.Dead dead)
        {
            if (getUnit() is not { } unit)
                return;

            if (unit.animation is { } animation)
            {
                animation.forceRemoveAnimation(0, AnimationPlayParam.Dead);
                animation.forceRemoveAnimation(1, AnimationPlayParam.Dead);
            }
            if (isForceStop || getLeftTime() > 0)
                return; // another action has replaced it, perhaps in its last frame

            debuger.assert(dead.revive is not (1 or 2), $"{unit} was to be revived");
            unit.close();
            m_battle.unitPool.release(unit);
        }

        private void doStart_RepeDead()
        {
            if (getUnit() is not { } unit)
                return;
            if (shouldPerformDeadAnimation(unit))
                addAnimation(AnimationPlayParam.Dead);
            if ((UNIT_TYPE)unit.type == HT_HERO)
                unit.asHero().team.clearInvitations(InviteType.Team);
        }

        private void doStop_RepelDead()
        {
            if (getUnit() is { } unit && !staysOnMap(unit))
                leaveMap(unit);
            doStop_Dead(body.repelDead.dead);
        }

        private static bool staysOnMap(BattleUnit unit) =>
            (UNIT_TYPE)unit.type is HT_HERO or HT_CORPSE or HT_EVENT or HT_ALTAR_TAOISMCOMPASS or HT_ALTAR_SOUL or HT_ALTAR_CURSE;

        private bool doRoutine_Revive() => getUnit() is { } unit && !unit.isDead() && findRevived()?.isDead() == true;

        private BattleUnit? findRevived() => m_battle.unitPool.findActiveObject(body.revive.target);

        private void doStop_Revive()
        {
            if (isForceStop || getLeftTime() > 0 || !doRoutine_Revive())
                return;
            BattleUnit target = findRevived()!;
            if (target.isEnterSummation())
                return;

            removeForbid(target.ability, FORBID_ABILITY_TYPE.FAT_MOVE);
            removeForbid(target.ability, FORBID_ABILITY_TYPE.FAT_ROTATE);
            target.revive();
            target.attribute.hp = (uint)target.attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.MAX_HP) / REVIVE_HP_PART;
            tellRevival(target);
        }

        private static void removeForbid(AbilityControl ability, FORBID_ABILITY_TYPE type)
        {
            if (ability.getForbidAbility(type) != 0)
                ability.removeForbidAbility(type);
        }

        private void tellRevival(BattleUnit target)
        {
            UnitReviveEvent.Instance.unit = target;
            EventModule.getInstance().dispatchEvent(UnitReviveEvent.Instance);

            bool isLocal = target == m_battle.playerControl.getLocalPlayerBattleUnit();
            QuestReviveEvent revival = isLocal ? new QuestUnitBeReviveEvent() : new QuestUnitReviveEvent();
            revival.revivedUnitHandle = target.handle;
            revival.UnitHandle = unit;
            revival.battleFieldType = (byte)m_battle.floor.getBattleFieldType();
            revival.difficulty = m_battle.floor.difficulty;
            EventModule.getInstance().dispatchEvent(revival);
        }
    }
}
