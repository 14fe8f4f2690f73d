using brav.vrk.battle.logic;
using static ProtoC.ABILITY_TYPE;
using static ProtoC.SHADOW_ACTION_TYPE;
using static ProtoC.UNIT_ACTION_CHANNEL_TYPE;
using static ProtoC.UNIT_ACTION_TYPE;

public static partial class ProtoC
{
    // Repeats one recorded frame.
    public partial class ShadowControl
    {
        private const int CORPSE_TIME = 3000;

        private void attach(ShadowFrameData? frame)
        {
            if (frame == null)
            {
                if (!active)
                    finish();
                return;
            }

            if (forbidFollowReference == 0)
                follow(frame.unit.location);
            copyLook(frame.unit, shadow);
            foreach (ShadowAction action in frame.actionList)
                replay(action);
            releaseAll(frame.actionList);
        }

        private void follow(LocationControl recorded)
        {
            // A frame that was recorded while following was forbidden has no position yet.
            if (recorded.position != VInt3.MaxValue_XZ)
                shadow.location.setPosition(recorded.position + locationOffset);
            if (recorded.forward != VInt3.zero)
                shadow.location.forward = recorded.forward;
            if (recorded.moveDirection != VInt3.zero)
                shadow.location.moveDirection = recorded.moveDirection;
        }

        private void replay(ShadowAction action)
        {
            switch ((SHADOW_ACTION_TYPE)action.type)
            {
                case SAT_USE_SKILL:
                    stopSkill();
                    useSkill(action.body.useSkill);
                    break;
                case SAT_STOP_SKILL:
                    breakSkill(action.body.stopSkill);
                    break;
                case SAT_SET_SKILL_DIRECTION:
                    findSkill()?.context.body.SKillCastDirection?.direction = action.body.setSkillDirection.direction;
                    break;
                case SAT_MOVE:
                    setMoveAction();
                    break;
                case SAT_STOP_MOVE:
                    shadow.action.requestIdle();
                    break;
                case SAT_TRY_REVIVE:
                    tryRevive();
                    break;
            }
        }

        private void useSkill(ShadowAction.BODY.UseSkill use)
        {
            if (shadow.skill.useSkillBySkillID(use.skillID, use.level, use.context) is { } started)
                skill = started.handle;
        }

        private void breakSkill(ShadowAction.BODY.Stopkill stop)
        {
            if (findSkill() is not { } running)
                return;
            if (!string.IsNullOrEmpty(stop.breaktemplatePath))
            {
                using var _ = Pooled.take(out SkillUseContext context);
                context.copyFrom(running.context);
                context.trigger = shadow.handle;
                shadow.skill.useSkillCombine(stop.breaktemplatePath, context, running, level: 1);
            }
            if (findSkill()?.getInfo()?.getInfo().id != stop.skillID)
                return;

            if (shadow.action.getAction(UACT_HAND) is { } hand)
            {
                hand.stop();
                shadow.getBattle().actionPool.release(hand);
            }
            stopSkill();
        }

        /// <summary>The skill gets the frame that the hero's skill had before it ended.</summary>
        private void stopSkill()
        {
            Skill? running = findSkill();
            skill = Handle.INVALID;
            running?.routineLogic((int)shadow.getBattle().frame.m_frameDelta);
            if (running?.isActive() != true)
                return;
            running.forceStop();
            shadow.action.forceIdle();
        }

        private void setMoveAction()
        {
            ActionControl action = shadow.action;
            if (action.isAction(UACT_FOOT, UAT_SHADOW_MOVE))
                return;
            if (findHero()?.ability.hasAbility(AT_MOVE_SPELL) == true && action.isAction(UACT_ALL, UAT_SPELL))
            {
                action.changeActionType(UACT_HAND, action.getAction(UACT_ALL));
                action.changeActionType(UACT_ALL, null);
                return;
            }

            using var _ = Pooled.take(out ActionUseContext context);
            context.setMove(isAI: false);
            context.type = (byte)UAT_SHADOW_MOVE;
            action.setAction(UACT_FOOT, context, byTemplate: false, originator: null);
        }

        /// <summary>Revives the hero, as often as its ability allows.</summary>
        private void tryRevive()
        {
            // Since the death, the hero may have been revived by other means, also by another shadow, or have left for good.
            if (findHero() is not { } hero || !hero.isDead() || hero.isEnterSummation()
                || hero.asHero().shadowReviveCount >= hero.ability.getAbilityValue(AT_SHADOW_REVIVE, 0, null, autoReduce: false, null))
                return;

            hero.asHero().shadowReviveCount++;
            hero.revive();
            using var _ = Pooled.take(out SkillUseContext context);
            context.setTarget(shadow, hero, trigger: null);
            shadow.skill.useSkillCombine(GlobalConfigReader.getInstance().shadow_revive_template, context, currentSkill: null, level: 1);
        }

        /// <summary>Ends a shadow whose hero has left and whose recorded frames have run out.</summary>
        private void finish()
        {
            if (!shadow.hasDeadAction())
                shadow.action.forceDead(CORPSE_TIME, Handle.INVALID);
        }

        private Skill? findSkill() => shadow.getBattle().skillPool.findActiveObject(skill);
    }
}
