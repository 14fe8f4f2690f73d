public static partial class ProtoC
{
    // Actions come from their class pool and keep the bodies of earlier uses, so that the next of the same kind needs no
    // new one. Whoever fills a body sets every field of it.
    public partial class Action : IClassObject
    {
        /// <summary>Takes an action of a type from the pool.</summary>
        public static Action take(ActionType type)
        {
            Action action = ClassObjectPool<Action>.getInstance().get();
            action.type = (byte)type;
            return action;
        }

        /// <summary>Lets go of the one large body: a whole hero.</summary>
        void IClassObject.onClassObjectRelease() => body.putUnit = null!;
    }
}
