public static partial class ProtoC
{
    public partial class ActionPool
    {
        [Pending]
        protected override BattleAction createObjectByHandle(ActionInfo info, Handle handle) =>
            new() { type = info.type, handle = handle };

        [Pending]
        protected override byte getClassTypeByObject(BattleAction action) => action.type;

        [Pending]
        protected override byte getClassTypeByParam(ActionInfo info) => info.type;

        [Pending]
        protected override Handle getObjectHandle(BattleAction action) => action.handle;

        [Pending]
        protected override void resetObjectHandle(BattleAction action, Handle handle) => action.handle = handle;
    }
}
