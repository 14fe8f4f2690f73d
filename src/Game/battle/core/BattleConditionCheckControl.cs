/*
 * Answers whether conditions on a battle's units are met, by passing each question to an inner
 * checker bound to the owning battle. That checker supplies the two kill checks for
 * ConditionCheckControl; both walk the unit pool and share one rule for when a monster counts as
 * beaten. It is created in onOwnerDataPrepared, so no check may be made before that call.
 */
using brav.vrk.account;

public static partial class ProtoC
{
    /// <summary>Conditions about the units of the battle.</summary>
    [RegisterControl(typeof(Battle), Routine = true)]
    public partial class BattleConditionCheckControl : BattleControlBase
    {
        private BConditionCheckControl m_bconditionControl;

        public override void onOwnerDataPrepared() => m_bconditionControl = new BConditionCheckControl(getOwner());

        public bool checkCondition(List<ConditionDetail> conditions) => m_bconditionControl.checkCondition(conditions);

        public bool checkConditionGroup(ConditionGroupInfo group) => m_bconditionControl.checkConditionGroup(group);

        public bool checkConditionGroup(uint id) => m_bconditionControl.checkConditionGroup(id);

        private sealed class BConditionCheckControl(Battle owner) : ConditionCheckControl
        {
            /// <summary>Monsters that don't have to be killed.</summary>
            private static bool isExempt(uint id) => id is 9006 or 9007 or 9008;

            /// <summary>
            /// True as well when the pool holds no monsters or just exempt ones.
            /// </summary>
            protected override bool checkKillAll(ConditionDetail condition)
            {
                foreach (BattleUnit unit in owner.unitPool)
                    if (unit.isMonster() && !isExempt(unit.id) && !isBeaten(unit))
                        return false;
                return true;
            }

            /// <summary>
            /// Every monster with the wanted id has to be beaten: one dead and one alive give
            /// false. Unlike checkKillAll, a pool without such a monster also gives false.
            /// </summary>
            protected override bool checkKillUnit(ConditionDetail condition)
            {
                var isThere = false;
                foreach (BattleUnit unit in owner.unitPool)
                {
                    if (!unit.isMonster() || unit.id != condition.conditionValue)
                        continue;
                    if (!isBeaten(unit))
                        return false;
                    isThere = true;
                }
                return isThere;
            }

            /// <summary>Dead or on the players' side.</summary>
            private static bool isBeaten(BattleUnit unit) => (CAMP_TYPE)unit.camp.type == CAMP_TYPE.CT_PLAYER || unit.isDead();
        }
    }
}
