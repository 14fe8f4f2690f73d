/*
 * Turns events of a hero into actions that its shadows can replay. The generic base finds the hero
 * through getHero, walks its shadowList, drops shadows that are gone or forbid this type of
 * action, and hands each remaining one its own pooled ShadowAction through addAction. A subclass
 * names the event, the action type and the unit concerned, and overrides fill if the action needs
 * more than its type. The hero's list must exist by then, which ShadowOwnerControl.open takes care
 * of.
 */
using brav.vrk.battle.logic;
using brav.vrk.battle.logic.action.e;
using brav.vrk.battle.logic.e;
using brav.vrk.battle.logic.skill.e;
using static ProtoC.SHADOW_ACTION_TYPE;

public static partial class ProtoC
{
    /// <summary>Forwards an event of a hero to each of its shadows as a <see cref="ShadowAction"/>.</summary>
    public abstract class ShadowRecorder<E>(SHADOW_ACTION_TYPE type) : EventHandler where E : EventBase
    {
        /// <summary>
        /// The cast to E relies on each subclass being registered for the same event type that it
        /// passes as E.
        /// </summary>
        public override void onEvent(EventBase e)
        {
            BattleUnit hero = getHero((E)e);
            if (!hero.isHero())
                return;

            foreach (Handle handle in hero.asHero().shadowList)
            {
                // A handle may outlive its unit, so it is looked up among the active units, and a
                // miss skips that shadow without ending the loop for the others.
                if (hero.getBattle().unitPool.findActiveObject(handle) is not { } shadow || isForbidden(shadow.asShadow().control))
                    continue;
                // Taken inside the loop because fill writes data that differs between shadows, and
                // each control receives an action of its own.
                ShadowAction action = ClassObjectPool<ShadowAction>.getInstance().get();
                action.type = (int)type;
                fill(action.body, (E)e, shadow);
                shadow.asShadow().control.addAction(action);
            }
        }

        protected abstract BattleUnit getHero(E e);

        protected virtual void fill(ShadowAction.BODY body, E e, BattleUnit shadow) { }

        /// <summary>
        /// Moves and skills have separate switches. A revive can't be switched off, so a hero's
        /// death reaches a shadow even if both flags are set.
        /// </summary>
        private bool isForbidden(ShadowControl shadow) => type switch
        {
            SAT_MOVE or SAT_STOP_MOVE => shadow.forbidFollowReference != 0,
            SAT_TRY_REVIVE => false,
            _ => shadow.forbidSkillReference != 0,
        };
    }

    [RegisterEvent(typeof(UseSkillEvent))]
    public sealed class onUseSkillEvent() : ShadowRecorder<UseSkillEvent>(SAT_USE_SKILL)
    {
        protected override BattleUnit getHero(UseSkillEvent e) => e.caster;

        protected override void fill(ShadowAction.BODY body, UseSkillEvent e, BattleUnit shadow)
        {
            // Creates the member if the action lacks one and otherwise reuses it. The fields are
            // overwritten below either way.
            body.useSkill ??= new() { context = new SkillUseContext() };
            body.useSkill.skillID = e.skillID;
            body.useSkill.level = e.level;
            body.useSkill.context.copyFrom(e.context);
            // Must follow copyFrom, which would otherwise put the hero's originator back.
            body.useSkill.context.originator = shadow.handle;
        }
    }

    [RegisterEvent(typeof(BreakSkillEvent))]
    public sealed class onBreakSkillEvent() : ShadowRecorder<BreakSkillEvent>(SAT_STOP_SKILL)
    {
        protected override BattleUnit getHero(BreakSkillEvent e) => e.caster;

        protected override void fill(ShadowAction.BODY body, BreakSkillEvent e, BattleUnit shadow)
        {
            body.stopSkill ??= new();
            body.stopSkill.breaktemplatePath = e.breaktemplatePath;
            body.stopSkill.skillID = e.skillID;
        }

        [RegisterEvent(typeof(SetSkillDirectionEvent))]
        public sealed class onSetSkillDirectionEvent() : ShadowRecorder<SetSkillDirectionEvent>(SAT_SET_SKILL_DIRECTION)
        {
            protected override BattleUnit getHero(SetSkillDirectionEvent e) => e.caster;

            protected override void fill(ShadowAction.BODY body, SetSkillDirectionEvent e, BattleUnit shadow) =>
                (body.setSkillDirection ??= new()).direction = e.direction;
        }

        [RegisterEvent(typeof(ShadowMoveEvent))]
        public sealed class onShadowMoveEvent() : ShadowRecorder<ShadowMoveEvent>(SAT_MOVE)
        {
            protected override BattleUnit getHero(ShadowMoveEvent e) => e.caster;
        }

        [RegisterEvent(typeof(ShadowStopMoveEvent))]
        public sealed class onShadowStopMoveEvent() : ShadowRecorder<ShadowStopMoveEvent>(SAT_STOP_MOVE)
        {
            protected override BattleUnit getHero(ShadowStopMoveEvent e) => e.caster;
        }

        [RegisterEvent(typeof(HeroDeadEvent))]
        public sealed class onHeroDeadEvent() : ShadowRecorder<HeroDeadEvent>(SAT_TRY_REVIVE)
        {
            protected override BattleUnit getHero(HeroDeadEvent e) => e.deadHero;
        }
    }
}
