public static partial class ProtoC
{
    /// <summary>The actions of all units. An action object is only reused for the same type, because it keeps its body.</summary>
    [Record]
    [RegisterControl(typeof(Battle), Routine = true)]
    public partial class ActionPool : BattleObjectPool<BattleAction, ActionInfo>
    {
        public BattleAction? findActiveAction(Handle handle) => findActiveObject(handle);

        /// <summary>Runs every action and stops those that have finished. Follow-up actions may run in the same pass.</summary>
        public override void routine(int deltaTime)
        {
            foreach (BattleAction action in this)
            {
                if (!action.isForceStop && action.routine(deltaTime) && !action.isFinished() && !action.isFinishedBySkill())
                    continue;
                action.stop();
                release(action);
            }
        }

        public override void openFromBuff()
        {
            foreach (BattleAction action in this)
                action.setBattle(getOwner());
        }

        public override void close()
        {
            foreach (BattleAction action in this)
            {
                action.close();
                release(action);
            }
            base.close();
        }

        protected override BattleAction createObjectByHandle(ActionInfo info, Handle handle)
        {
            var action = new BattleAction((UNIT_ACTION_TYPE)info.type) { handle = handle };
            action.setBattle(getOwner());
            return action;
        }

        protected override void resetObjectHandle(BattleAction action, Handle handle) => action.handle = handle;

        protected override Handle getObjectHandle(BattleAction action) => action.handle;

        protected override byte getClassTypeByParam(ActionInfo info) => info.type;

        protected override byte getClassTypeByObject(BattleAction action) => action.type;
    }
}
