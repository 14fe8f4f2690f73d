/*
 * Flies an item to the unit that picks it up and applies its effect there. Each frame
 * doRoutine_ItemMove waits, moves the item one step or, on arrival, calls deliver, which also
 * gives the item back to the unit pool. deliverBeforeLeave takes the same path early when a hero
 * is about to leave. The effect goes to the target alone or to its whole team, and for each
 * receiver a skill, a possible extra ability and a local event follow in that order.
 */
using brav.vrk.account.e;

public static partial class ProtoC
{
    // An item that flies to the unit that picks it up and is used on arrival.
    public partial class BattleAction
    {
        private const byte PLAIN_PICK_UP = 255;

        /// <summary>Delivers an item that is flying to the hero or to its team, since the hero is about to leave.</summary>
        public void deliverBeforeLeave(BattleUnit hero)
        {
            // The type comes first because body.itemMove exists only for this type. A missing or
            // dead target means there is nobody to deliver to.
            if ((UNIT_ACTION_TYPE)type != UNIT_ACTION_TYPE.UAT_ITEM_MOVE || testStop_ItemMove())
                return;
            // Can't be null, since testStop_ItemMove has just found this target.
            BattleUnit target = m_battle.unitPool.findActiveObject(body.itemMove.target)!;
            if (target == hero || hero.asHero().team.isTeamMate(target))
                deliver(target);
        }

        private bool testStop_ItemMove() => m_battle.unitPool.findActiveObject(body.itemMove.target) is not { } target || target.isDead();

        private bool doRoutine_ItemMove(int deltaTime)
        {
            BattleUnit item = getUnit()!;
            ItemInfo info = item.asItem().item.getInfo();
            // True keeps the action alive while the item still lies waiting.
            if (getTime() < info.autoPickUpWaitTime)
                return true;
            if (m_battle.unitPool.findActiveObject(body.itemMove.target) is not { location.isInMap: true } target)
                return false;

            VInt3 position = item.location.position;
            // Read again each frame, so the item follows a target that moves.
            VInt3 destination = target.location.position;
            if ((position - destination).sqrMagnitude > target.getInfo()!.volume)
            {
                VInt speed = GlobalConfigReader.getInstance().item_move_speed;
                item.location.setPosition(LocationControl.getClosePosition(deltaTime, position, destination, speed));
                return true;
            }

            deliver(target);
            return false;
        }

        private void deliver(BattleUnit target)
        {
            BattleUnit item = getUnit()!;
            // Applied before the item is closed and released, because the item's info is read
            // through the unit.
            shareItem(item.asItem().item.getInfo(), target);
            item.close();
            m_battle.unitPool.release(item);
        }

        /// <summary>An item that one hero picks up is applied to the whole team.</summary>
        private void shareItem(ItemInfo info, BattleUnit target)
        {
            // Null for a target that is not a hero as well as for a hero without a team. Both get
            // the effect alone.
            Team? team = target.isHero() ? target.asHero().team.getTeam() : null;
            if (team == null)
            {
                itemUseSkill(info, target);
                return;
            }
            foreach (Handle member in team.members)
                if (m_battle.unitPool.findActiveObject(member) is { } hero)
                    itemUseSkill(info, hero);
        }

        private void itemUseSkill(ItemInfo info, BattleUnit target)
        {
            SkillUseContext context = ClassObjectPool<SkillUseContext>.getInstance().get();
            context.setTarget(target, target, trigger: null);
            target.skill.useSkillBySkillID(info.body.skill.skillID, level: 1, context);
            // The context belongs to the pool again from here on, which is why checkExtraAbility
            // takes one of its own.
            ClassObjectPool<SkillUseContext>.getInstance().release(context);
            checkExtraAbility(info, target);
            tellUse(info, target);
        }

        private static void checkExtraAbility(ItemInfo info, BattleUnit target)
        {
            // The order matters: a plain item returns before the ability lookup, which is made
            // with autoReduce and so must not run without need.
            if (info.autoPickUp == PLAIN_PICK_UP
                || target.ability.findAbilityByType(ABILITY_TYPE.AT_PICK_HP, autoReduce: true, skill: null) is not { } ability)
                return;
            using var _ = Pooled.take(out SkillUseContext context);
            context.setSelf(target, target);
            target.skill.useSkillCombine(ability.getInfo().useSkillCombine, context, currentSkill: null, level: 1);
        }

        private void tellUse(ItemInfo info, BattleUnit target)
        {
            // shareItem comes here for each member, but only the local player's unit raises the
            // event.
            if (m_battle.playerControl.getLocalPlayerBattleUnit() != target)
                return;
            using var _ = Pooled.take(out UseItemsEvent used);
            used.itemID = info.id;
            used.difficulty = m_battle.floor.difficulty;
            used.floor = m_battle.floor.currentFloor;
            EventModule.getInstance().dispatchEvent(used);
        }
    }
}
